import {type Ref, useState} from 'react'
import {StyleSheet, TextInput as SystemInput, type TextInputProps} from 'react-native'
import {useInSight} from './form/FormScroll'
import {COLORS, FONTS, THEME_COLORS} from './theme'

export type {TextInputProps}
export type TextInputRef = SystemInput

interface Props extends TextInputProps {
  /** The error message, for screen readers. */
  error?: string | false | null
  ref?: Ref<SystemInput>
}

/** The digits of India's scripts, which phones may write even with their number pads. */
const LOCAL_DIGITS =
  '०१२३४५६७८९০১২৩৪৫৬৭৮৯੦੧੨੩੪੫੬੭੮੯૦૧૨૩૪૫૬૭૮૯୦୧୨୩୪୫୬୭୮୯௦௧௨௩௪௫௬௭௮௯౦౧౨౩౪౫౬౭౮౯೦೧೨೩೪೫೬೭೮೯൦൧൨൩൪൫൬൭൮൯᱐᱑᱒᱓᱔᱕᱖᱗᱘᱙۰۱۲۳۴۵۶۷۸۹٠١٢٣٤٥٦٧٨٩'
/** Also replaces the decimal point of Urdu. */
const plainNumber = (text: string) =>
  text.replaceAll('٫', '.').replace(/\D/g, character => {
    const index = LOCAL_DIGITS.indexOf(character)
    return index < 0 ? character : `${index % 10}`
  })

/** The base of every text input. One with a number pad gets plain digits, whatever the phone's language is. */
export function TextInput({error, style, value, onChangeText, ...props}: Props) {
  const listeners = useInSight(props)
  const [typed, setTyped] = useState('')
  const hasNumberPad = props.keyboardType?.endsWith('-pad')
  return (
    <SystemInput
      allowFontScaling={false}
      // Disables Android's full-screen editor for landscape and low screens.
      disableFullscreenUI
      underlineColorAndroid={COLORS.TRANSPARENT}
      placeholderTextColor={COLORS.COLOR_GREY_18}
      // Phones use the hint, browsers the aria attribute.
      accessibilityHint={error || undefined}
      {...{'aria-invalid': !!error}}
      {...props}
      // Forms drop blanks at the start. A field for words keeps them, since the next one may belong there.
      value={value && !props.keyboardType && typed.trimStart() === value ? typed : value}
      onChangeText={text => {
        setTyped(text)
        onChangeText?.(hasNumberPad ? plainNumber(text) : text)
      }}
      {...listeners}
      style={[styles.input, style]}
    />
  )
}

const styles = StyleSheet.create({
  input: {
    fontFamily: FONTS.POPPINS_REGULAR,
    fontSize: 14,
    color: THEME_COLORS.DARK_MAIN,
    includeFontPadding: false,
    // Overrides the minimum width of inputs in browsers.
    minWidth: 0,
    // Removes Android's default padding, which shifts the text in boxes of a fixed height.
    paddingVertical: 0,
    // Removes the browser's focus ring: the field has its own.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
