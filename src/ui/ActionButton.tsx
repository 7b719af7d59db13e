/*
 * Draws a label on a pressable coloured box, where `isActive` decides both whether it reacts and
 * how opaque it is.
 */
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {PressableFade} from './PressableFade'
import {Text} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface ActionButtonProps {
  /**
   * If missing or empty, `Action Cta` is shown.
   */
  label?: string
  /**
   * Must be passed as true: without it the button is disabled, at an opacity of 0.6.
   */
  isActive?: boolean
  onClick?: () => void
  /**
   * Overrides the base style, except for `opacity`, which comes last in the list.
   */
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** The button of sheets and dialogs. */
export function ActionButton({label, isActive = false, onClick, style, textStyle}: ActionButtonProps) {
  return (
    <PressableFade
      disabled={!isActive}
      onPress={() => onClick?.()}
      hitSlop={4}
      style={[styles.button, style, {opacity: isActive ? 1 : 0.6}]}
    >
      <Text style={[styles.label, textStyle]}>{label || 'Action Cta'}</Text>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: THEME_COLORS.PRIMARY,
    paddingVertical: 6,
    borderRadius: 8,
  },
  label: {
    color: THEME_COLORS.WHITE_COLOR,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    fontWeight: '600',
  },
})
