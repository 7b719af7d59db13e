/*
 * Shows two controlled address fields, with a divider between them, and checks what is typed into
 * them. The texts live in the parent: each keystroke goes up through a handler, comes back as a
 * prop and is tested again on that render. The two tests are exported too, so that the
 * verification page can hold back its button by the same rules that colour the hints here.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Path, Svg} from '#/platform/svg'
import {TextField} from '#/ui/form/TextField'
import {LinkedinIcon} from '#/ui/icons'
import {CustomText, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

const FACEBOOK = /(facebook|fb)\.(com|me)\/(\w*#!\/)?([\w-]+\/)*[\w.-]/
/**
 * The path must begin with one of these three words: linkedin.com/in/asha-verma matches,
 * linkedin.com/company/x does not.
 */
const LINKEDIN = /linkedin\.com\/(pub|in|profile)/

/**
 * Without the `g` flag a pattern keeps no position between calls, so testing on each render gives
 * the same answer for the same text.
 */
export const isFacebookPage = (text: string) => FACEBOOK.test(text)
export const isLinkedInPage = (text: string) => LINKEDIN.test(text)

interface URLInputProps {
  facebookURL: string
  linkedInURL: string
  handleFacebookUrlChange: (text: string) => void
  handleLinkedinUrlChange: (text: string) => void
}

/** Takes the addresses of the student's Facebook and LinkedIn profiles. */
export const URLInput = ({
  facebookURL,
  linkedInURL,
  handleFacebookUrlChange,
  handleLinkedinUrlChange,
}: URLInputProps) => (
  <>
    <AddressField
      label="Share your Facebook page url"
      logo={<FacebookLogo />}
      example="https://www.facebook.com/asha.verma"
      value={facebookURL}
      onChange={handleFacebookUrlChange}
      isValid={isFacebookPage(facebookURL)}
    />
    <Or />
    <AddressField
      label="Share your LinkedIn page url"
      logo={<LinkedinIcon color={THEME_COLORS.BLUE_2} />}
      example="https://www.linkedin.com/in/asha-verma"
      value={linkedInURL}
      onChange={handleLinkedinUrlChange}
      isValid={isLinkedInPage(linkedInURL)}
    />
  </>
)

interface AddressFieldProps {
  label: string
  logo: ReactNode
  example: string
  value: string
  onChange: (text: string) => void
  isValid: boolean
}

function AddressField({label, logo, example, value, onChange, isValid}: AddressFieldProps) {
  // Both addresses are optional, so an empty field shows the example instead of an error. The hint
  // turns into the error from the first character until the pattern matches.
  const isInvalid = value !== '' && !isValid
  return (
    <View style={styles.field}>
      <Heading4 text={label} textStyle={styles.label} />
      <TextField
        label=""
        accessibilityLabel={label}
        icon={logo}
        placeholder="Enter url"
        value={value}
        onChangeText={onChange}
        autoCapitalize="none"
        autoCorrect={false}
        inputMode="url"
      />
      <CustomText style={isInvalid && styles.invalid}>
        {isInvalid ? 'Please enter a valid URL' : `Example - ${example}`}
      </CustomText>
    </View>
  )
}

/** A divider between alternatives. */
export const Or = () => (
  <View style={styles.or}>
    <View style={styles.rule} />
    <CustomText>or</CustomText>
    <View style={styles.rule} />
  </View>
)

const FacebookLogo = () => (
  <Svg width={20} height={20} viewBox="0 0 24 24" fill="none" stroke={THEME_COLORS.BLUE_2} strokeWidth={1.5}>
    <Path
      d="M18 2h-3a5 5 0 0 0-5 5v3H7v4h3v8h4v-8h3l1-4h-4V7a1 1 0 0 1 1-1h3Z"
      strokeLinejoin="round"
      strokeLinecap="round"
    />
  </Svg>
)

const styles = StyleSheet.create({
  field: {gap: 4},
  label: {fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  invalid: {color: COLORS.COLOR_RED_13},
  or: {flexDirection: 'row', alignItems: 'center', gap: 12},
  rule: {flex: 1, height: 1, backgroundColor: THEME_COLORS.PURPLE_2},
})
