import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface SignUpCtaProps {
  label?: string
  isActive?: boolean
  onClick?: () => void
  style?: StyleProp<ViewStyle>
}

/** The main button of the pages for sign-in and sign-up. */
export function SignUpCta({label, isActive = false, onClick, style}: SignUpCtaProps) {
  return (
    <PressableFade
      disabled={!isActive}
      onPress={() => onClick?.()}
      style={[styles.button, style, {backgroundColor: isActive ? THEME_COLORS.PRIMARY : '#ffd1b3'}]}
    >
      <Text style={styles.label}>{label || 'Action Cta'}</Text>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  button: {
    height: 52,
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  label: {
    color: THEME_COLORS.WHITE_COLOR,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    fontWeight: '600',
  },
})
