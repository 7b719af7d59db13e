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
import {DeepLinkHandler} from './DeepLinkHandler'
import {navigationRef} from './navToScreen'
import {pageTitle} from './pageTitle'
import {RootStack} from './RootStack'

const attributionOptions = {
  devKey: BaseConfig.APPFLYER_DEV_KEY,
  // In debug mode, the service writes the user's data to the device's log.
  isDebug: !IS_APP_LIVE,
  appId: BaseConfig.APP_ID_IOS,
  onInstallConversionDataListener: true,
  onDeepLinkListener: true,
}

/**
 * AppsFlyer resolves its own links and reports their targets. An iPhone reports the links themselves, too, but the
 * backend doesn't know them.
 */
const isForAppsFlyer = (link?: string | null) =>
  PLATFORM === 'ios' && link?.startsWith(`https://${BaseConfig.APPFLYER_LINK_HOST}/`)

/** Listens to deep links of every source. The store keeps the newest one until the dashboard opens it. */
function useIncomingLinks() {
  const dispatch = useAppDispatch()

  useEffect(() => {
    const storeLink = (link?: string | null) => {
      if (link) dispatch(setDeepLinkUrl(link))
    }
    const storeSystemLink = (link: string | null) => {
      if (!isForAppsFlyer(link)) storeLink(link)
    }
    const unsubscribes: (() => void)[] = []

    if (PLATFORM === 'ios') {
      unsubscribes.push(
        onAttributedLink(event => storeLink(event.data?.deep_link_value)),
        onInstallData(() => {}),
      )
      // Last, since it reports the link that led to the installation only once, right at its start.
      startAttribution(attributionOptions)
    }
    unsubscribes.push(onPushClick(event => storeLink(event?.wzrk_dl)))
    getLaunchLink().then(
      link => {
        storeSystemLink(link)
        if (link?.includes('https://')) pushEvent(ClevertapEvents.deep_link_organic, {page_url: link})
      },
      () => {},
    )
    unsubscribes.push(onLink(event => storeSystemLink(event.url)))

    return () => {
      for (const stop of unsubscribes) stop()
    }
  }, [dispatch])
}

/** What the phone's back button does if the current screen doesn't handle it. */
function goBackOneScreen() {
  if (DeepLinkHandler.cancelOpening()) return true
  if (!navigationRef.canGoBack()) return false
  navigationRef.goBack()
  return true
}

/** Puts the screen's name into crash reports and into the title of the browser's tab. */
function trackScreen() {
  const route = navigationRef.getCurrentRoute()
  if (!route) return
  setCrashAttribute('screen', route.name)
  showPageTitle(pageTitle(route.name))
}
/** The container would use the names of the routes as titles. */
const NO_TITLE = {enabled: false}

/** All screens of the app, and the sheets that cover them when the connection or the session is lost. */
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
