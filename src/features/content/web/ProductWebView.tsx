import {useNavigation} from '@react-navigation/native'
import {type ReactNode, useRef} from 'react'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {IS_APP_LIVE, isAndroid} from '#/core/flags'
import {isOwnPage} from '#/core/ownSites'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {openOutside} from '#/platform/links'
import type {WebPageHandle, WebPageProps, WebPageSettings} from '#/platform/types'
import {WebPage} from '#/platform/WebPage'
import {AppBase} from '#/ui/AppBase'
import {AboveKeyboard} from '#/ui/form/AboveKeyboard'
import {PageLost} from '#/ui/PageLost'
import {actuatedNormalizeVertical} from '#/ui/scaling'
import {THEME_COLORS} from '#/ui/theme'
import {decide, isWebPage, orderPage, video, type WebViewUrlRules} from './linkRules'
import {withAppMarker} from './pageAddress'
import {handleEventPushOnMessage} from './pageMessages'
import {onOwnPages} from './pageScripts'
import {usePageLoad} from './usePageLoad'
import {WebviewAppbar} from './WebviewAppbar'
import type {PrepareLogin} from './webViewLogin'

/** The differences between the screens with web pages. */
export interface WebViewKind {
  rules: WebViewUrlRules
  toAddress?: (url: string) => string
  /** Gives the login to the pages. Without it, they get none. */
  prepareLogin?: PrepareLogin
  settings?: WebPageSettings
  /** Covers the page until it has loaded. */
  loader?: ReactNode
  /** Whether the arrow and the phone's back button go to the previous page in the view first. */
  goesBackInPage?: {arrow: boolean; button: boolean}
  /** Handles links that open a new window: PDFs open in the app's reader, and others follow the link rules. */
  opensWindows?: boolean
  /** Leaves some space below the page. */
  hasBottomSpace?: boolean
}

interface ProductWebViewProps extends Pick<WebPageProps, 'scriptAtStart' | 'scriptAtEnd'> {
  kind: WebViewKind
  /** The route's params. New ones load the page again. */
  params: {url?: string}
  onMessage?: (text: string) => void
}

/** A web page inside the app, below a header. */
export function ProductWebView({
  kind,
  params,
  onMessage = handleEventPushOnMessage,
  scriptAtStart = '',
  scriptAtEnd = '',
}: ProductWebViewProps) {
  const {
    rules,
    toAddress = withAppMarker,
    prepareLogin,
    settings,
    loader,
    goesBackInPage,
    opensWindows,
    hasBottomSpace,
  } = kind
  const navigation = useNavigation()
  const page = useRef<WebPageHandle>(null)
  const {address, viewKey, current, onPage, stage, onStage, retry} = usePageLoad(params, async isOpen => {
    const isAllowed = !prepareLogin || (await prepareLogin(isOpen))
    return isAllowed && params.url ? toAddress(params.url) : undefined
  })
  /**
   * A payment begins on an order's page, and leads to any gateway and bank. Until it is back on our sites, the app doesn't
   * interfere with their pages, frames, windows and errors. A video isn't part of a payment: its links leave the app.
   */
  const isForeign = (target: string) => isOwnPage(address ?? '') && !isOwnPage(target)
  const isAway = isForeign(current) && !video(current)
  const isPaying = isAway || orderPage(current)

  const back = (inPage = false) => {
    if (!inPage || !page.current?.goBack()) navigation.goBack()
  }
  useBackButton(() => back(goesBackInPage?.button))

  const follow = (target: string, isFrame?: boolean) => {
    const decision = decide(rules, target, address ?? '', {isFrame})
    if (decision === 'deepLink') DeepLinkHandler.HandleInitialUrl(target, navigation)
    if (decision === 'outside') openOutside(target)
    return decision === 'load'
  }
  const mayOpen = (target: string, isFrame?: boolean) => {
    // Links to payment apps may contain any text, so the rules don't fit.
    if (isPaying && !isWebPage(target)) {
      openOutside(target)
      return false
    }
    if (isAway || (isPaying && !isOwnPage(target))) return true
    const opens = follow(target, isFrame)
    // An order's page may only redirect to the gateway, and Android reports no page before it has arrived.
    if (opens && !isFrame && orderPage(target)) onPage(target)
    return opens
  }
  const openWindow = (target: string) => {
    if (!target.includes('.pdf')) return !!target && follow(target)
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.BOOK_READER_VIEW_SCREEN,
      params: {pdf_url: target},
    })
    return false
  }

  return (
    <AppBase showTopStatusBar>
      <WebviewAppbar onBackPress={() => back(goesBackInPage?.arrow)} />
      <Body style={[styles.body, hasBottomSpace && styles.bottomSpace]}>
        {stage === 'failed' ? (
          <PageLost onRetry={retry} />
        ) : (
          address && (
            <WebPage
              key={viewKey}
              ref={page}
              address={address}
              mayOpen={mayOpen}
              onPage={onPage}
              onNewWindow={opensWindows && !isAway ? openWindow : undefined}
              // Ignores messages from other sites, to which the product's pages may link.
              onMessage={(text, sender) => isOwnPage(sender) && onMessage(text)}
              onStage={onStage}
              showsErrorPage={isForeign}
              settings={{webviewDebuggingEnabled: !IS_APP_LIVE, ...settings}}
              scriptAtStart={onOwnPages(scriptAtStart)}
              scriptAtEnd={onOwnPages(scriptAtEnd)}
            />
          )
        )}
        {!isAway && stage !== 'loaded' && stage !== 'failed' && (
          <View style={styles.cover}>{loader ?? <CentredSpinner />}</View>
        )}
      </Body>
    </AppBase>
  )
}

/** On iOS, the web view avoids the keyboard itself. */
const Body = isAndroid ? AboveKeyboard : View

const CentredSpinner = () => (
  <View style={styles.waiting}>
    <ActivityIndicator color={THEME_COLORS.PURPLE_MAIN} accessibilityLabel="Loading" />
  </View>
)

const styles = StyleSheet.create({
  body: {flex: 1},
  bottomSpace: {marginBottom: actuatedNormalizeVertical(16)},
  cover: {position: 'absolute', inset: 0, backgroundColor: THEME_COLORS.WHITE_COLOR},
  waiting: {flex: 1, alignItems: 'center', justifyContent: 'center'},
})
