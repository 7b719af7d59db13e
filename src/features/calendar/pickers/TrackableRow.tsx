import {useEffect, useState} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {CheckIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, NAME_LINES} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import type {Trackable} from './kinds'

interface TrackableRowProps {
  choice: Trackable
  kind: 'college' | 'exam'
  isChosen: boolean
  onPress: () => void
}

/** A college or an exam to track. When it is chosen, its logo flips and shows a tick. */
export function TrackableRow({choice: {label, logo}, kind, isChosen, onPress}: TrackableRowProps) {
  const [turn] = useState(() => new Animated.Value(isChosen ? 1 : 0))
  useEffect(() => {
    Animated.timing(turn, {toValue: isChosen ? 1 : 0, duration: 200, useNativeDriver: nativeDriver}).start()
  }, [turn, isChosen])
  const side = (from: string, to: string) => ({
    transform: [{rotateY: turn.interpolate({inputRange: [0, 1], outputRange: [from, to]})}],
  })

  return (
    <PressableFade
      activeOpacity={0.8}
      onPress={onPress}
      accessibilityRole="checkbox"
      accessibilityState={{checked: isChosen}}
      accessibilityLabel={label}
      style={[styles.row, isChosen && styles.chosen]}
    >
      <View style={styles.logo}>
        <Animated.View style={[styles.side, side('0deg', '180deg')]}>
          <Picture
            uri={logo}
            isWhole
            fallback={<PlaceholderTile kind={kind} style={styles.logo} />}
            style={styles.logo}
          />
        </Animated.View>
        <Animated.View style={[styles.side, side('180deg', '360deg')]}>
          <CheckIcon color={THEME_COLORS.WHITE_COLOR} />
        </Animated.View>
      </View>
      <CustomText
        numberOfLines={NAME_LINES}
        fontSize={14}
        lineHeight={20}
        fontFamily={FONTS.POPPINS_MEDIUM}
        color={isChosen ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.DARK_5}
        style={styles.label}
      >
        {label}
      </CustomText>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginVertical: 4,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_2_5,
  },
  chosen: {backgroundColor: THEME_COLORS.PURPLE_MAIN},
  logo: {width: 32, height: 32, borderRadius: 4},
  side: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backfaceVisibility: 'hidden',
  },
  label: {flex: 1},
})
