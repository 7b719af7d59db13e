import {useEffect, useEffectEvent, useState} from 'react'
import {Animated, Easing, Image, StyleSheet, View} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {leaveApp} from '#/platform/back'
import {ActionButton} from '#/ui/ActionButton'
import {Sheet} from '#/ui/Sheet'
import {SCREEN} from '#/ui/scaling'
import {CustomText, Heading2} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {useDiscover} from '../useDiscover'
import type {Invitation} from './idp'

interface IdpHalfScreenPopupProps {
  invitation?: Invitation
  onStart: (kind: string) => void
  onClose: () => void
}

/** Invites the student to a questionnaire. The first invitation closes after a timeout. */
export function IdpHalfScreenPopup({invitation, onStart, onClose}: IdpHalfScreenPopupProps) {
  const name = useDiscover(({user}) => user?.name)
  return (
    <Sheet
      visible={!!invitation}
      locked
      onBackWhileLocked={leaveApp}
      label="Personalize your dashboard"
      height={SCREEN.HEIGHT / 1.8}
    >
      {invitation?.isFirst && <ProgressBar onEnd={onClose} />}
      <View style={styles.body}>
        <Image source={require('../../../../assets/images/onboarding_third.webp')} style={styles.picture} />
        <Heading2
          text={name ? `Hi, ${name}` : 'Hi!'}
          numberOfLines={2}
          textStyle={[styles.centred, styles.greeting]}
        />
        <CustomText fontSize={14} lineHeight={21} style={styles.centred}>
          Personalize your dashboard by quickly answering a few questions
        </CustomText>
        <ActionButton
          label="Start"
          isActive
          onClick={() => invitation && onStart(invitation.kind)}
          style={styles.start}
        />
      </View>
    </Sheet>
  )
}

const LASTS_MS = 10_000

function ProgressBar({onEnd}: {onEnd: () => void}) {
  const [offset] = useState(() => new Animated.Value(-SCREEN.WIDTH))
  const end = useEffectEvent(onEnd)
  useEffect(() => {
    const run = Animated.timing(offset, {
      toValue: 0,
      duration: LASTS_MS,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    })
    run.start(({finished}) => finished && end())
    return () => run.stop()
  }, [offset])
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, {transform: [{translateX: offset}]}]} />
    </View>
  )
}

const styles = StyleSheet.create({
  body: {flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 12, padding: 24},
  picture: {flex: 1, width: '100%', resizeMode: 'contain'},
  centred: {textAlign: 'center'},
  greeting: {fontSize: 22},
  start: {alignSelf: 'stretch', minHeight: 48, backgroundColor: THEME_COLORS.PURPLE_MAIN},
  track: {height: 5, overflow: 'hidden', backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BORDER},
  fill: {width: SCREEN.WIDTH, height: 5, backgroundColor: THEME_COLORS.PRIMARY},
})
