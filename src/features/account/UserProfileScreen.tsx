import {ScrollView, StyleSheet, View} from 'react-native'
import {DashboardHeader} from '#/features/dashboard/DashboardHeader'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName, type ScreenProps} from '#/navigation/routes'
import {AppBase} from '#/ui/AppBase'
import {ActivityIcon, EditIcon, FeedbackIcon, QuestionsIcon, SettingsIcon} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'
import {MenuRow} from './MenuRow'

/** The tab of everything that is the student's own. */
export function UserProfileScreen({navigation}: ScreenProps<'UserProfile'>) {
  const open = (stack: RouteName, screen?: RouteName) => () =>
    navToScreen(navigation, stack, NAV_ACTION.NAVIGATE, screen && {screen})

  return (
    <AppBase showTopStatusBar statusBgColor={THEME_COLORS.PURPLE_2_5} bgColor={THEME_COLORS.PURPLE_2_5}>
      <DashboardHeader page_source="profile_drawer" />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <MenuRow icon={EditIcon} label="Edit profile" onPress={open(APP_SCREENS.EDIT_PROFILE_STACK)} />
          <MenuRow icon={QuestionsIcon} label="My QnA" onPress={open(APP_SCREENS.MY_QNA_START)} />
          <MenuRow
            icon={ActivityIcon}
            label="My activity"
            onPress={open(APP_SCREENS.MY_ACTIVITY_STACK, APP_SCREENS.MY_ACTIVITY_SCREEN)}
          />
          <MenuRow
            icon={FeedbackIcon}
            label="Send feedback"
            onPress={open(APP_SCREENS.USER_PROFILE_STACK, APP_SCREENS.USER_FEEDBACK)}
          />
          <MenuRow
            icon={SettingsIcon}
            label="Settings"
            onPress={open(APP_SCREENS.USER_PROFILE_STACK, APP_SCREENS.SETTING_SCREEN)}
          />
        </View>
      </ScrollView>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  page: {padding: 16},
  card: {paddingHorizontal: 16, borderRadius: 12, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
