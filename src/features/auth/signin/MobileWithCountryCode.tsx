import {useState} from 'react'
import {ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useAppSelector} from '#/store/hooks'
import {FieldError} from '#/ui/form/FieldError'
import {CustomText, Heading4} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {mobileDigits} from '../fields/patterns'
import {BulletDropDownSVGIcon} from './artwork'

export const COUNTRY_CODE = '+91'
export const MOBILE_LENGTH = 10

interface Props {
  label?: string
  value: string
  /** Called with the digits of the number, without the country code. */
  onChangeText: (digits: string) => void
  onFocus?: () => void
  /** Called for the keyboard's "done" key. */
  onSubmit?: () => void
  error?: string
  /** Shows a spinner while the number is being checked. */
  verificationStatus?: boolean
  style?: StyleProp<ViewStyle>
}

/** A field for a mobile number. The country code is always India's. */
export function MobileWithCountryCode({
  label = 'Enter mobile number',
  value,
  onChangeText,
  onFocus,
  onSubmit,
  error,
  verificationStatus = false,
  style,
}: Props) {
  const [isFocused, setFocused] = useState(false)
  const isPlaceUnknown = useAppSelector(state => !!state.userSignUpFields.ipinfoLocationError)

  const change = (text: string) => {
    const number = mobileDigits(text)
    if (number.length <= MOBILE_LENGTH) onChangeText(number)
  }

  return (
    <View style={style}>
      <Heading4 text={label} />
      <View style={[styles.row, isFocused && styles.focused]}>
        <CustomText style={styles.code}>{COUNTRY_CODE}</CustomText>
        {isPlaceUnknown && <BulletDropDownSVGIcon />}
        <View style={styles.separator} />
        <TextInput
          value={value}
          onChangeText={change}
          onFocus={() => {
            setFocused(true)
            onFocus?.()
          }}
          onBlur={() => setFocused(false)}
          onSubmitEditing={onSubmit}
          placeholder="10-digit number"
          keyboardType="number-pad"
          returnKeyType="done"
          autoComplete="tel"
          textContentType="telephoneNumber"
          accessibilityLabel={label}
          error={error}
          style={styles.input}
        />
        {verificationStatus && (
          <ActivityIndicator accessibilityLabel="Checking" size="small" color={THEME_COLORS.PRIMARY} />
        )}
      </View>
      <FieldError message={error} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    marginTop: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.PURPLE_2_70,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  focused: {borderColor: THEME_COLORS.PURPLE_MAIN},
  code: {fontSize: 16, lineHeight: 22, color: THEME_COLORS.DARK_5},
  separator: {width: 1, height: 24, marginHorizontal: 12, backgroundColor: THEME_COLORS.PURPLE_2},
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    fontSize: 16,
    fontFamily: FONTS.POPPINS_MEDIUM,
  },
})
