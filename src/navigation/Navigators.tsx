import {NavigationContainer} from '@react-navigation/native'
import {useEffect} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {IS_APP_LIVE, PLATFORM} from '#/core/flags'
import {onAttributedLink, onInstallData, startAttribution} from '#/platform/attribution'
import {BaseConfig} from '#/platform/BaseConfig'
import {onBack} from '#/platform/back'
import {setCrashAttribute} from '#/platform/crashReports'
import {onPushClick} from '#/platform/engagement'
import {getLaunchLink, onLink} from '#/platform/links'
import {showPageTitle} from '#/platform/pageTitle'
import {setDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch} from '#/store/hooks'
import {ConnectionLostError} from './ConnectionLostError'
import {navigationRef} from './navToScreen'
import {pageTitle} from './pageTitle'
import {RootStack} from './RootStack'

const attributionOptions = {
  devKey: BaseConfig.APPFLYER_DEV_KEY,
  // It would tell the phone's log who uses the app, and how.
  isDebug: !IS_APP_LIVE,
  appId: BaseConfig.APP_ID_IOS,
  onInstallConversionDataListener: true,
  onDeepLinkListener: true,
}

/** Listens to links of every source. The newest waits in the store until the dashboard opens it. */
function useIncomingLinks() {
  const dispatch = useAppDispatch()

  useEffect(() => {
    const keep = (link?: string | null) => {
      if (link) dispatch(setDeepLinkUrl(link))
    }
    const stops: (() => void)[] = []

    if (PLATFORM === 'ios') {
      stops.push(
        onAttributedLink(event => keep(event.data?.deep_link_value)),
        onInstallData(() => {}),
      )
      // Only now: it tells at once of the link that led to the installation, and only once.
      startAttribution(attributionOptions)
    }
    stops.push(onPushClick(event => keep(event?.wzrk_dl)))
    getLaunchLink().then(
      link => {
        keep(link)
        if (link?.includes('https://')) pushEvent(ClevertapEvents.deep_link_organic, {page_url: link})
      },
      () => {},
    )
    stops.push(onLink(event => keep(event.url)))

    return () => {
      for (const stop of stops) stop()
    }
  }, [dispatch])
}

/** The back button, where no screen has a use of its own for it. */
function goBackOneScreen() {
  if (!navigationRef.canGoBack()) return false
  navigationRef.goBack()
  return true
}

/** So that a crash report tells where it happened, and a browser's tab what is open. */
function trackScreen() {
  const route = navigationRef.getCurrentRoute()
  if (!route) return
  setCrashAttribute('screen', route.name)
  showPageTitle(pageTitle(route.name))
}
/** The container would show the names of the routes. */
const NO_TITLE = {enabled: false}

/** Every screen of the app, and the guard beside them. */
export function Navigators() {
  useIncomingLinks()
  useEffect(() => onBack(goBackOneScreen), [])

  return (
    <NavigationContainer ref={navigationRef} onStateChange={trackScreen} documentTitle={NO_TITLE}>
      <RootStack />
      <ConnectionLostError />
    </NavigationContainer>
  )
}
