/*
 * Renders a button that is inactive, ready or busy. It requests nothing itself: the caller does so
 * in `onClick` and reports progress through `isBusy`. The spinner is 16 wide like the icon it
 * replaces, so the label doesn't move.
 */
import {ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {BrochureFilledSVGIcon} from './BrochureFilledSVGIcon'

interface DownloadBrochureCtaProps {
  onClick: () => void
  /** The accessible name's second part, where a page has several such buttons. */
  of?: string | null
  /**
   * Off by default, so a caller that leaves this out gets a button that can't be pressed.
   */
  isActive?: boolean
  /** The brochure is being requested. Disables the button. */
  isBusy?: boolean
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/**
 * For callers to show after a success; the button itself doesn't display it.
 */
export const BROCHURE_SENT = 'Brochure Downloaded and sent to the registered Email ID'

export function DownloadBrochureCta({
  onClick,
  of,
  isActive = false,
  isBusy = false,
  containerStyle,
  textStyle,
}: DownloadBrochureCtaProps) {
  // Without `of`, or with null or an empty string, the accessible label stays undefined, and
  // screen readers fall back to the visible text.
  return (
    <PressableFade
      onPress={onClick}
      disabled={!isActive || isBusy}
      aria-disabled={!isActive || isBusy}
      aria-busy={isBusy}
      hitSlop={4}
      accessibilityLabel={of ? `Download brochure: ${of}` : undefined}
      style={[styles.button, containerStyle]}
    >
      {isBusy ? <ActivityIndicator size={16} color={THEME_COLORS.WHITE_COLOR} /> : <BrochureFilledSVGIcon />}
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
