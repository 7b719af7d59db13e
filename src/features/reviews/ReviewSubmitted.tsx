import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {useVisitor} from '#/core/useVisitor'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {ActionButton} from '#/ui/ActionButton'
import {ThankYouPage} from '#/ui/ThankYouPage'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {ReviewSentSVG} from './drawings'

export function ReviewSubmitted() {
  const navigation = useNavigation()
  useVisitor('write_review_submit_success')
  const writeAnother = () => navToScreen(navigation, APP_SCREENS.START_REVIEW, NAV_ACTION.RESET)
  const goHome = () => navToScreen(navigation, APP_SCREENS.USER_DASHBOARD_STACK, NAV_ACTION.NAVIGATE)

  return (
    <ThankYouPage
      header={<HeaderNavigation color={THEME_COLORS.DARK_MAIN} />}
      drawing={<ReviewSentSVG />}
      title="Review submitted successfully "
      text={
        " Thank you for submitting your review. \nIt's pending approval from moderators \nwhich typically takes 24-72 hrs. \nYou’ll be notified once it gets approved"
      }
    >
      <View style={styles.buttons}>
        <ActionButton label="Write another review" isActive onClick={writeAnother} style={styles.button} />
        <ActionButton
          label="Return to homepage"
          isActive
          onClick={goHome}
          style={[styles.button, styles.outlined]}
          textStyle={styles.onOutlined}
        />
      </View>
    </ThankYouPage>
  )
}

const styles = StyleSheet.create({
  buttons: {gap: 12, marginTop: 'auto'},
  button: {minHeight: 44, borderWidth: 1, borderColor: THEME_COLORS.PRIMARY},
  outlined: {backgroundColor: COLORS.WHITE_COLOR},
  onOutlined: {color: THEME_COLORS.PRIMARY},
})
