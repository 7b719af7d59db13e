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
import type {LazyScreen, Way} from './lazyScreen'
import {navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION, type Navigation} from './routes'
import {SplashLogo, type SplashStage} from './SplashLogo'
import {HomeStack, MobileInputScreen, OnboardingScreen} from './startScreens'
import {UpdatePrompt} from './UpdatePrompt'
import {useBackButton} from './useBackButton'

const VERSION_CHECK_MS = 1500

interface NextScreen {
  screen: LazyScreen
  /** How long the logo still shows. */
  delay: number
  open: (navigation: Navigation) => void
}

const HOME: NextScreen = {
  screen: HomeStack,
  delay: 2000,
  // With what has been opened behind the splash.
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

/** Whether a link leads where the app opens anyway. */
const isHome = ({screen, params}: Way) =>
  screen === APP_SCREENS.USER_DASHBOARD_STACK &&
  (!params?.screen || params.screen === APP_SCREENS.USER_DISCOVERY_SCREEN)

async function findNextScreen() {
  const login = await UserAuthService.checkUserLogin()
  if (login.result) return HOME
  return (await CommonService.getOnBoardingScreenStatus()) === 'true' ? SIGN_IN : SLIDES
}

/** The first screen of every start: asks for a newer version of the app, then leads to where the user belongs. */
export function SplashScreen() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const [start, setStart] = useState({withVersionCheck: true})
  const [update, setUpdate] = useState<AppVersionRecord>()
  const [isUpdateShown, setUpdateShown] = useState(false)
  const [stage, setStage] = useState<SplashStage>('waiting')

  useBackButton(leaveApp)
  useNetworkStatus(() => setStart({withVersionCheck: true}))

  // Opened behind the splash, the home page has its code, its answers and its pictures when it comes into sight.
  useEffect(() => {
    UserAuthService.checkUserLogin().then(({result}) => {
      if (!result) return
      navigation.dispatch(CommonActions.preload(APP_SCREENS.HOME_STACK))
      preloadFonts()
    })
  }, [navigation])

  // The page that a link leads to has its code by then.
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  useEffect(() => {
    if (!link) return
    let isWaiting = true
    UserAuthService.checkUserLogin().then(async ({result}) => {
      if (!result) return
      const way = await DeepLinkHandler.askAhead(link)
      if (!isHome(way)) HomeStack.preload(way)
      // The home page needn't wait any longer for another to take its place.
      else if (isWaiting) dispatch(clearDeepLinkUrl())
    })
    return () => {
      isWaiting = false
    }
  }, [link, dispatch])

  // The connection may go again before a second check: that must not open the way past the prompt.
  const mayGoOn = useEffectEvent(() => !isUpdateShown)

  useEffect(() => {
    let isOver = false
    /** Stays unanswered once the splash has closed or begun anew, so that whatever waits for it goes no further. */
    const still = <Result,>(step: Promise<Result>) =>
      new Promise<Result>(resolve => {
        step.then(result => {
          if (!isOver) resolve(result)
        })
      })

    async function goOn() {
      setStage('waiting')
      if (start.withVersionCheck) {
        await still(wait(VERSION_CHECK_MS))
        const latest = await still(fetchLatestVersion())
        if (latest) {
          setUpdate(latest)
          setUpdateShown(true)
          return
        }
        if (!mayGoOn()) return
      }
      const next = await still(findNextScreen())
      next.screen.preload()
      setStage('goingOn')
      await still(wait(next.delay - SPLASH_LEAVING))
      setStage('leaving')
      await still(wait(SPLASH_LEAVING))
      // The backend may have refused the login meanwhile.
      const {open} = await still(findNextScreen())
      open(navigation)
    }

    goOn()
    return () => {
      isOver = true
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
