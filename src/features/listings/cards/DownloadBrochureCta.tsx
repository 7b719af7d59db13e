/*
 * Draws a full-width style button with an icon and a fixed label, and hands each press to the
 * caller's `onClick`. It keeps no state: whether it can be pressed depends on `isActive` alone.
 */
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {BrochureFilledSVGIcon} from './drawings'

export interface DownloadBrochureCtaProps {
  onClick: () => void
  /**
   * Left out, it counts as false, so the button stays disabled until a caller passes true.
   */
  isActive?: boolean
  /**
   * Comes after the base style, so its keys win: ExamCard sets both margins to 0 this way.
   */
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

export function DownloadBrochureCta({
  onClick,
  isActive = false,
  containerStyle,
  textStyle,
}: DownloadBrochureCtaProps) {
  return (
    <PressableFade
      onPress={onClick}
      disabled={!isActive}
      aria-disabled={!isActive}
      hitSlop={4}
      style={[styles.button, containerStyle]}
    >
      <BrochureFilledSVGIcon />
      <Text style={[styles.label, textStyle]}>Download brochure</Text>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 36,
    marginHorizontal: 10,
    marginVertical: 5,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  label: {
    fontSize: 12,
    lineHeight: 18,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.WHITE_COLOR,
  },
})
