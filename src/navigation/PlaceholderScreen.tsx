import {ScrollView, StyleSheet, View} from 'react-native'
import {SafeAreaView} from 'react-native-safe-area-context'
import {openOutside} from '#/platform/links'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName, type ScreenProps} from './routes'
import {usePendingDeepLink} from './usePendingDeepLink'

interface Link {
  label: string
  to: RouteName
  params?: object
  action?: typeof NAV_ACTION.NAVIGATE | typeof NAV_ACTION.REPLACE | typeof NAV_ACTION.RESET
}

const HOME: Link = {
  label: 'Home',
  to: APP_SCREENS.HOME_STACK,
  params: {screen: APP_SCREENS.USER_DASHBOARD_STACK, params: {}},
  action: NAV_ACTION.RESET,
}

/** Ways on from screens that would else be dead ends. */
const LINKS: Partial<Record<RouteName, Link[]>> = {
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: [
    {label: 'Enter the code', to: APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN},
    {label: 'Sign up', to: APP_SCREENS.USER_PROFILE},
  ],
  [APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN]: [
    {label: 'Verify by e-mail', to: APP_SCREENS.EMAIL_VERIFY_SCREEN},
    HOME,
  ],
  [APP_SCREENS.EMAIL_VERIFY_SCREEN]: [HOME],
  [APP_SCREENS.USER_DETAILS]: [{label: 'Education', to: APP_SCREENS.USER_EDUCATION_DETAILS}],
  [APP_SCREENS.USER_EDUCATION_DETAILS]: [{label: 'Goals', to: APP_SCREENS.USER_GOALS}],
  [APP_SCREENS.USER_GOALS]: [HOME],
  [APP_SCREENS.UPDATE_PROFILE_FIRST]: [{label: 'Next page', to: APP_SCREENS.UPDATE_PROFILE_SECOND}, HOME],
  [APP_SCREENS.UPDATE_PROFILE_SECOND]: [HOME],
  [APP_SCREENS.USER_DISCOVERY_SCREEN]: [
    {
      label: 'Colleges in India',
      to: APP_SCREENS.COLLEGES_STACK,
      params: {screen: APP_SCREENS.COLLEGE_LISTING},
    },
    {
      label: 'Study abroad',
      to: APP_SCREENS.COLLEGES_STACK,
      params: {screen: APP_SCREENS.STUDY_ABROAD_LISTING},
    },
    {label: 'Exams', to: APP_SCREENS.EXAM_STACK, params: {screen: APP_SCREENS.EXAM_LISTING}},
  ],
}

/** Stands in for a screen that isn't built yet. */
export function PlaceholderScreen(props: object) {
  const {route, navigation} = props as ScreenProps<RouteName>
  const links = LINKS[route.name] ?? []
  const {url} = route.params
  const isPage = typeof url === 'string' && /^https?:/.test(url)

  return (
    <SafeAreaView style={styles.screen} edges={['top', 'left', 'right']}>
      {navigation.canGoBack() && (
        <PressableFade style={styles.back} accessibilityLabel="Back" onPress={() => navigation.goBack()}>
          <Text style={styles.backLabel}>‹ Back</Text>
        </PressableFade>
      )}
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.title} accessibilityRole="header">
          {route.name}
        </Text>
        <Text style={styles.note}>This page is on its way.</Text>
        <View style={styles.links}>
          {links.map(({label, to, params, action = NAV_ACTION.NAVIGATE}) => (
            <PressableFade
              key={label}
              style={styles.link}
              accessibilityRole="link"
              onPress={() => navToScreen(navigation, to, action, params)}
            >
              <Text style={styles.linkLabel}>{label}</Text>
            </PressableFade>
          ))}
          {isPage && (
            <PressableFade style={styles.link} accessibilityRole="link" onPress={() => openOutside(url)}>
              <Text style={styles.linkLabel}>Open in the browser</Text>
            </PressableFade>
          )}
        </View>
      </ScrollView>
    </SafeAreaView>
  )
}

/** Until the dashboard is there, links from outside are opened from here. */
export function DiscoverPlaceholder(props: object) {
  usePendingDeepLink((props as ScreenProps<'UserDiscoveryScreen'>).navigation)
  return <PlaceholderScreen {...props} />
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: THEME_COLORS.WHITE_COLOR},
  back: {alignSelf: 'flex-start', paddingHorizontal: 24, paddingVertical: 12},
  backLabel: {fontSize: 16, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
  content: {flexGrow: 1, padding: 24, justifyContent: 'center', alignItems: 'center'},
  title: {fontSize: 20, lineHeight: 30, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  note: {marginTop: 4, fontSize: 14, fontFamily: FONTS.POPPINS_REGULAR, color: THEME_COLORS.DARK_4},
  links: {
    marginTop: 24,
    alignSelf: 'stretch',
    maxWidth: 320,
    width: '100%',
    marginHorizontal: 'auto',
    gap: 12,
  },
  link: {
    paddingVertical: 14,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  linkLabel: {fontSize: 14, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
})
