import {StyleSheet, View} from 'react-native'
import {useVisitor} from '#/features/account/useVisitor'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {AppBase} from '#/ui/AppBase'
import {Celebration} from '#/ui/Celebration'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {ReviewSentSVG} from './drawings'

/** Thanks for a review, and tells what becomes of it. */
export function ReviewSubmitted({navigation}: ScreenProps<'ReviewSubmitted'>) {
  useVisitor('write_review_submit_success')
  return (
    <AppBase showTopStatusBar showBottomStatusBar>
      <HeaderNavigation color={THEME_COLORS.DARK_MAIN} />
      <Celebration>
        <ReviewSentSVG />
      </Celebration>
      <View style={styles.texts}>
        <CustomText role="heading" style={styles.title}>
          {'Review submitted successfully '}
        </CustomText>
        <CustomText style={styles.notice}>
          {
            " Thank you for submitting your review. \nIt's pending approval from moderators \nwhich typically takes 24-72 hrs. \nYou’ll be notified once it gets approved"
          }
        </CustomText>
      </View>
      <View style={styles.buttons}>
        <PressableFade
          onPress={() => navToScreen(navigation, APP_SCREENS.START_REVIEW, NAV_ACTION.NAVIGATE)}
          style={[styles.button, styles.filled]}
        >
          <CustomText style={[styles.label, styles.onFilled]}>Write another review</CustomText>
        </PressableFade>
        <PressableFade
          onPress={() => navToScreen(navigation, APP_SCREENS.USER_DASHBOARD_STACK, NAV_ACTION.NAVIGATE)}
          style={styles.button}
        >
          <CustomText style={styles.label}>Return to homepage</CustomText>
        </PressableFade>
      </View>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  texts: {marginTop: 28, marginHorizontal: 24, gap: 16},
  title: {
    fontSize: 24,
    lineHeight: 32,
    fontFamily: FONTS.POPPINS_MEDIUM,
    textAlign: 'center',
    color: THEME_COLORS.DARK_MAIN,
  },
  notice: {fontSize: 14, lineHeight: 22, fontFamily: FONTS.POPPINS_MEDIUM, textAlign: 'center'},
  buttons: {marginTop: 'auto', gap: 12, padding: 24},
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.PRIMARY,
  },
  filled: {backgroundColor: THEME_COLORS.PRIMARY},
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PRIMARY},
  onFilled: {color: COLORS.WHITE_COLOR},
})
