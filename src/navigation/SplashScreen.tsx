import {CommonActions, useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {CommonService, UserAuthService} from '#/core/loginStore'
import {isSet} from '#/core/records'
import {wait} from '#/core/timing'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {leaveApp} from '#/platform/back'
import {openOutside} from '#/platform/links'
import {SPLASH_LEAVING} from '#/platform/motions'
import {preloadFonts} from '#/platform/preloadFonts'
import type {AppVersionRecord} from '#/services/AppApi'
import {fetchLatestVersion} from '#/services/latestVersion'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {AppBase} from '#/ui/AppBase'
import {THEME_COLORS} from '#/ui/theme'
import {DeepLinkHandler} from './DeepLinkHandler'
import type {LazyScreen, NestedRoute} from './lazyScreen'
import {navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION, type Navigation} from './routes'
import {SplashLogo, type SplashStage} from './SplashLogo'
import {HomeStack, MobileInputScreen, OnboardingScreen} from './startScreens'
import {UpdatePrompt} from './UpdatePrompt'
import {useBackButton} from './useBackButton'

const VERSION_CHECK_MS = 1500

interface NextScreen {
  screen: LazyScreen
  /** How long the logo still shows, in milliseconds. */
  delay: number
  open: (navigation: Navigation) => void
}

const HOME: NextScreen = {
  screen: HomeStack,
  delay: 2000,
  // Shows the page that was preloaded behind the splash.
  open: navigation => navToScreen(navigation, APP_SCREENS.HOME_STACK, NAV_ACTION.REPLACE),
}
const SIGN_IN: NextScreen = {
  screen: MobileInputScreen,
  delay: 2400,
  open: navigation => navToScreen(navigation, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.REPLACE),
}
const SLIDES: NextScreen = {
  screen: OnboardingScreen,
  delay: 2400,
  open: navigation => {
    navToScreen(navigation, APP_SCREENS.ONBOARDING_SCREEN, NAV_ACTION.REPLACE)
    CommonService.setOnBoardingScreenStatus()
  },
}

/** Whether a link leads to the home page, which opens anyway. */
const isHome = ({screen, params}: NestedRoute) =>
  screen === APP_SCREENS.USER_DASHBOARD_STACK &&
  (!params?.screen || params.screen === APP_SCREENS.USER_DISCOVERY_SCREEN)

async function findNextScreen() {
  const login = await UserAuthService.checkUserLogin()
  if (login.result) return HOME
  return (await CommonService.getOnBoardingScreenStatus()) === 'true' ? SIGN_IN : SLIDES
}

/** The first screen of every start: checks for an update, then opens the home page, the sign-in or the onboarding. */
export function SplashScreen() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const [start, setStart] = useState({withVersionCheck: true})
  const [update, setUpdate] = useState<AppVersionRecord>()
  const [isUpdateShown, setUpdateShown] = useState(false)
  const [stage, setStage] = useState<SplashStage>('waiting')

  useBackButton(leaveApp)
  useNetworkStatus(() => setStart({withVersionCheck: true}))

  // Preloads the home page behind the splash, including its data and its pictures.
  useEffect(() => {
    UserAuthService.checkUserLogin().then(({result}) => {
      if (!result) return
      navigation.dispatch(CommonActions.preload(APP_SCREENS.HOME_STACK))
      preloadFonts()
    })
  }, [navigation])

  // Preloads the code of the page that a deep link opens.
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  useEffect(() => {
    if (!link) return
    let isWaiting = true
    UserAuthService.checkUserLogin().then(async ({result}) => {
      if (!result) return
      const route = await DeepLinkHandler.prefetch(link)
      if (!isHome(route)) HomeStack.preload(route)
      // The home page waits while a link is pending, which a link to itself doesn't need.
      else if (isWaiting) dispatch(clearDeepLinkUrl())
    })
    return () => {
      isWaiting = false
    }
  }, [link, dispatch])

  // If the connection was lost, a second check runs. Its failure must not let the student past the prompt.
  const mayLeave = useEffectEvent(() => !isUpdateShown)

  useEffect(() => {
    let hasEnded = false
    /** Never resolves once the splash has unmounted or restarted, so that the code that awaits it stops there. */
    const unlessEnded = <Result,>(step: Promise<Result>) =>
      new Promise<Result>(resolve => {
        step.then(result => {
          if (!hasEnded) resolve(result)
        })
      })

    async function openNextScreen() {
      setStage('waiting')
      if (start.withVersionCheck) {
        await unlessEnded(wait(VERSION_CHECK_MS))
        const latest = await unlessEnded(fetchLatestVersion())
        if (latest) {
          setUpdate(latest)
          setUpdateShown(true)
          return
        }
        if (!mayLeave()) return
      }
      const next = await unlessEnded(findNextScreen())
      next.screen.preload()
      setStage('ready')
      await unlessEnded(wait(next.delay - SPLASH_LEAVING))
      setStage('leaving')
      await unlessEnded(wait(SPLASH_LEAVING))
      // The backend may have refused the login meanwhile.
      const {open} = await unlessEnded(findNextScreen())
      open(navigation)
    }

    openNextScreen()
    return () => {
      hasEnded = true
    }
  }, [start, navigation])

  return (
    <AppBase bgColor={THEME_COLORS.PURPLE_MAIN} barStyle="light-content">
      <View style={styles.centred}>
        <SplashLogo stage={stage} />
      </View>
      <UpdatePrompt
        visible={isUpdateShown}
        message={update?.version_message}
        mandatory={isSet(update?.force_update)}
        onUpdate={() => update?.url && openOutside(update.url)}
        onCancel={() => {
          setUpdateShown(false)
          setStart({withVersionCheck: false})
        }}
      />
    </AppBase>
  )
}

const styles = StyleSheet.create({
  centred: {flex: 1, alignItems: 'center', justifyContent: 'center'},
})
