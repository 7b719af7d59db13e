/*
 * Renders a bar with one button that fills its width, coloured by an entry of `LOOKS` and by
 * whether it's disabled. A press goes to `onSubmit` first and then to `setRedirect`, if there is
 * one.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {PressableFade} from './PressableFade'
import {Text} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

interface BottomButtonsProps {
  onSubmit: () => void
  submitButtonText: string
  /** Called with true after each press. */
  setRedirect?: (redirect: boolean) => void
  isDisabled?: boolean
  look?: keyof typeof LOOKS
  /** Without an outer margin, for the footer of a `FormFrame`. */
  inFrame?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/**
 * The keys are the values that `look` accepts, so a new entry also widens the prop's type. Only
 * the disabled state has a label colour here; an enabled label is white in each look, from the
 * styles.
 */
const LOOKS = {
  orange: {
    button: THEME_COLORS.PRIMARY,
    disabled: {button: THEME_COLORS.PRIMARY_BUTTON_DISABLED, label: COLORS.WHITE_COLOR},
  },
  purple: {
    button: THEME_COLORS.PURPLE_MAIN,
    disabled: {button: THEME_COLORS.PURPLE_2, label: THEME_COLORS.DARK_4},
  },
}

/** The submit bar at the foot of a form. */
export function BottomButtons({
  onSubmit,
  submitButtonText,
  setRedirect,
  isDisabled = false,
  look = 'orange',
  inFrame,
  containerStyle,
}: BottomButtonsProps) {
  const {button, disabled} = LOOKS[look]
  const submit = () => {
    onSubmit()
    // Follows as soon as `onSubmit` returns. A promise from it isn't awaited, so true doesn't mean
    // that the submission succeeded. If `onSubmit` throws, this call is skipped.
    setRedirect?.(true)
  }
  return (
    <View style={[styles.bar, inFrame && styles.inFrame, containerStyle]}>
      <PressableFade
        disabled={isDisabled}
        onPress={submit}
        hitSlop={2}
        style={[styles.button, {backgroundColor: isDisabled ? disabled.button : button}]}
      >
        <Text style={[styles.label, isDisabled && {color: disabled.label}]}>{submitButtonText}</Text>
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: COLORS.WHITE_COLOR,
    paddingVertical: 14,
    marginHorizontal: 24,
  },
  inFrame: {marginHorizontal: 0, paddingVertical: 0},
  button: {flex: 1, borderRadius: 8, paddingVertical: 10},
  label: {
    color: COLORS.WHITE_COLOR,
    fontSize: 14,
    fontWeight: '700',
    fontFamily: FONTS.POPPINS_REGULAR,
    textAlign: 'center',
  },
})
