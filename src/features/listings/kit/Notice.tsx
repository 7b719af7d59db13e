import {type ReactNode, useEffect, useEffectEvent} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {useInsets} from '#/ui/insets'
import {OverScreen} from '#/ui/OverScreen'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS} from '#/ui/theme'

interface NoticeProps {
  visible: boolean
  text: string
  icon?: ReactNode
  onHide: () => void
  /** Milliseconds until it goes by itself. */
  lasts: number
  style: StyleProp<ViewStyle>
}

/** A short message at the foot of the screen, whatever part of the screen it belongs to. */
export function Notice({visible, text, icon, onHide, lasts, style}: NoticeProps) {
  const insets = useInsets()
  const hide = useEffectEvent(onHide)
  // Another text is another message, with its own time.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (!visible) return
    const timer = setTimeout(() => hide(), lasts)
    return () => clearTimeout(timer)
  }, [visible, text, lasts])

  return (
    <OverScreen>
      {visible && (
        <PressableFade
          onPress={onHide}
          accessibilityRole="alert"
          style={[styles.card, {marginBottom: insets.bottom + 16}, style]}
        >
          {icon}
          <CustomText style={styles.text}>{text}</CustomText>
        </PressableFade>
      )}
    </OverScreen>
  )
}

const styles = StyleSheet.create({
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    paddingRight: 16,
    borderRadius: 12,
    overflow: 'hidden',
  },
  text: {
    flex: 1,
    marginLeft: 16,
    paddingVertical: 12,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: COLORS.WHITE_COLOR,
  },
})
