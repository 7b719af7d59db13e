/*
 * Lists the settings: two switches, links to pages, the logout and the deletion of the account.
 * Each switch gets its state and its press handler from a hook of its own, so this screen only
 * lays them out. The other rows either navigate through `to` or, for the logout, run a handler. A
 * pending request for deletion changes the end of the list.
 */
import {ScrollView, StyleSheet} from 'react-native'
import {isSet} from '#/core/records'
import {PRIVACY_POLICY_URL, TERMS_OF_USE_URL} from '#/core/serviceUrls'
import {useVisitor} from '#/core/useVisitor'
import {logOut} from '#/navigation/logOut'
import {APP_SCREENS} from '#/navigation/routes'
import {useAppDispatch} from '#/store/hooks'
import {AppBase} from '#/ui/AppBase'
import {DocumentIcon, LogOutIcon, ShieldIcon, TrashIcon, UserIcon} from '#/ui/icons'
import {CustomText} from '#/ui/Text'
import {TopBar} from '#/ui/TopBar'
import {THEME_COLORS} from '#/ui/theme'
import {MenuRow, pageAt} from './MenuRow'
import {SwitchRow} from './SwitchRow'
import {useCalendarSwitch} from './useCalendarSwitch'
import {usePushSwitch} from './usePushSwitch'

export function SettingScreen() {
  const dispatch = useAppDispatch()
  // `push` and `calendar` have the same shape, `isOn` and `press`, which fits the properties of
  // `SwitchRow`.
  const push = usePushSwitch()
  const calendar = useCalendarSwitch()
  // Drives two things that belong together: it disables the row for the deletion, so that the form
  // can't be opened from here again, and shows the text that explains why.
  const isDeletionPending = isSet(useVisitor('settings')?.delete_account_request)

  return (
    <AppBase showTopStatusBar showBottomStatusBar>
      <TopBar title="Settings" />
      <ScrollView contentContainerStyle={styles.page}>
        <SwitchRow
          label="Push notifications"
          note="Receive updates related to latest news, alerts offers and much more"
          isOn={push.isOn}
          onPress={push.press}
        />
        <SwitchRow label="Sync with Google Calendar" isOn={calendar.isOn} onPress={calendar.press} />
        <MenuRow icon={UserIcon} label="View profile" to={[APP_SCREENS.EDIT_PROFILE_STACK]} />
        <MenuRow icon={ShieldIcon} label="Privacy policy" to={pageAt(PRIVACY_POLICY_URL)} />
        <MenuRow icon={DocumentIcon} label="Disclaimer" to={pageAt(TERMS_OF_USE_URL)} />
        <MenuRow icon={LogOutIcon} label="Log out" onPress={() => logOut(dispatch)} />
        <MenuRow
          icon={TrashIcon}
          label="Delete account"
          to={[APP_SCREENS.USER_PROFILE_STACK, {screen: APP_SCREENS.DELETE_SCREEN}]}
          disabled={isDeletionPending}
        />
        {isDeletionPending && (
          <CustomText color={THEME_COLORS.SECONDARY_BUTTON_TEXT} style={styles.note}>
            Account deletion request is raised. Confirmation mail shall be sent within 30 days.
          </CustomText>
        )}
      </ScrollView>
    </AppBase>
  )
}

/**
 * The bottom padding belongs to the scrolled content, so the last row or the note can be scrolled
 * clear of the edge.
 */
const styles = StyleSheet.create({
  page: {paddingHorizontal: 16, paddingBottom: 24},
  note: {marginTop: 8},
})
