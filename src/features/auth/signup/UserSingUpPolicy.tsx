import {StyleSheet, View} from 'react-native'
import {PRIVACY_POLICY_URL, TERMS_OF_USE_URL} from '#/core/serviceUrls'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type Navigation} from '#/navigation/routes'
import {CheckboxFilledSVG, CheckboxUnfilled} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Text} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

interface Props {
  isGiven: boolean
  onChange: (isGiven: boolean) => void
  navigation: Navigation
}

/** The checkbox for the consent that the sign-up requires. */
export function UserSingUpPolicy({isGiven, onChange, navigation}: Props) {
  const link = (label: string, url: string) => (
    <Text
      style={styles.link}
      accessibilityRole="link"
      onPress={() => navToScreen(navigation, APP_SCREENS.EXT_WEB_VIEW_SCREEN, NAV_ACTION.NAVIGATE, {url})}
    >
      {label}
    </Text>
  )

  return (
    <View style={styles.row}>
      <PressableFade
        accessibilityRole="checkbox"
        accessibilityLabel="I agree"
        accessibilityState={{checked: isGiven}}
        onPress={() => onChange(!isGiven)}
        hitSlop={12}
      >
        {isGiven ? <CheckboxFilledSVG /> : <CheckboxUnfilled />}
      </PressableFade>
      <CustomText style={styles.text}>
        I agree to Quillora's {link('Privacy Policy', PRIVACY_POLICY_URL)} and{' '}
        {link('Terms & Conditions', TERMS_OF_USE_URL)} and provide consent to be contacted for promotion via
        mail, sms, whatsapp, etc.
      </CustomText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-start', marginBottom: 12},
  text: {flex: 1, marginHorizontal: 5, fontSize: 12, lineHeight: 18, color: THEME_COLORS.GRAY_SCALE_500},
  link: {fontSize: 12, lineHeight: 18, color: THEME_COLORS.BLUE_2, textDecorationLine: 'underline'},
})
