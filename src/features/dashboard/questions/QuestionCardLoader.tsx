import {useContext, useEffect, useState} from 'react'
import {ActivityIndicator, Animated, StyleSheet, View} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {useModalQueue} from '#/platform/modalQueue'
import {FullScreenModal, PageInFront} from '#/ui/FullScreenModal'
import {CheckIcon} from '#/ui/icons'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** A notice that blocks the page while an answer is being saved and the page reloads. "Back" works once it is saved. */
export function QuestionCardLoader({isSaved}: {isSaved: boolean}) {
  const [isClosed, setClosed] = useState(false)
  const isMyTurn = useModalQueue(useContext(PageInFront) && !isClosed)
  const [offset] = useState(() => new Animated.Value(-TOP))

  useEffect(() => {
    if (isMyTurn) Animated.timing(offset, {toValue: 0, duration: 300, useNativeDriver: nativeDriver}).start()
  }, [isMyTurn, offset])
  if (!isMyTurn) return null

  return (
    <FullScreenModal onBackPress={() => setClosed(isSaved)}>
      <View style={styles.veil}>
        <Animated.View style={[styles.notice, {transform: [{translateY: offset}]}]}>
          {isSaved ? (
            <CheckIcon size={20} color={COLORS.WHITE_COLOR} />
          ) : (
            <ActivityIndicator size="small" color={COLORS.WHITE_COLOR} />
          )}
          <CustomText role="status" style={styles.text}>
            Hold on, we are updating your preferences!
          </CustomText>
        </Animated.View>
      </View>
    </FullScreenModal>
  )
}

/** The lower edge of the notice. */
const TOP = SCREEN.HEIGHT * 0.16

const styles = StyleSheet.create({
  veil: {flex: 1, alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.1)'},
  notice: {
    position: 'absolute',
    bottom: SCREEN.HEIGHT - TOP,
    width: '70%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 10,
    backgroundColor: THEME_COLORS.GREEN_3,
  },
  text: {flexShrink: 1, fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.WHITE_COLOR},
})
