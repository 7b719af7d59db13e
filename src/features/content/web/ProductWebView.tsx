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
import {isAiChat} from './aiChat'
import {decide, type WebViewUrlRules} from './linkRules'
import {markedAddress} from './pageAddress'
import {handleEventPushOnMessage} from './pageMessages'
import type {Preparation} from './signInPages'
import {useOpening} from './useOpening'
import {WebviewAppbar} from './WebviewAppbar'

/** What the pages of one screen have otherwise than those of the others. */
export interface WebViewKind {
  rules: WebViewUrlRules
  toAddress?: (url: string) => string
  /** Without it the pages get no login. */
  prepare?: Preparation
  settings?: WebPageSettings
  /** Stands in the page's place until it comes. */
  loader?: ReactNode
  /** What goes through the pages' history before it leaves the screen. Else both leave at once. */
  walksBack?: {arrow: boolean; button: boolean}
  /** What asks for a window of its own stays out of the view; a document goes to the reader. */
  hasWindows?: boolean
  /** Leaves room below the page. */
  hasFoot?: boolean
}

interface ProductWebViewProps extends Pick<WebPageProps, 'scriptAtStart' | 'scriptAtEnd'> {
  kind: WebViewKind
  /** Of the screen's route: whoever opens the screen anew gets the page anew. */
  params: {url?: string}
  onMessage?: (text: string) => void
}

/** A page of the web inside the app, under the bar that leads back. */
export function ProductWebView({
  kind,
  params,
  onMessage = handleEventPushOnMessage,
  ...scripts
}: ProductWebViewProps) {
  const {rules, toAddress = markedAddress, prepare, settings, loader, walksBack, hasWindows, hasFoot} = kind
  const navigation = useNavigation()
  const page = useRef<WebPageHandle>(null)
  const {address, view, stage, report, retry} = useOpening(params, async isOpen => {
    const isAllowed = !prepare || (await prepare(isOpen))
    return isAllowed && params.url ? toAddress(params.url) : undefined
  })

  const back = (walks = false) => {
    if (!walks || !page.current?.goBack()) navigation.goBack()
  }
  useBackButton(() => back(walksBack?.button))

  const mayOpen = (target: string, isFrame?: boolean) => {
    const decision = decide(rules, target, address ?? '', isFrame)
    if (decision === 'deepLink') DeepLinkHandler.HandleInitialUrl(target, navigation)
    if (decision === 'outside') openOutside(target)
    return decision === 'load'
  }
  const openWindow = (target: string) => {
    if (target.includes('.pdf'))
      navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
        screen: APP_SCREENS.BOOK_READER_VIEW_SCREEN,
        params: {pdf_url: target},
      })
    else if (target) mayOpen(target)
  }

  return (
    <AppBase showTopStatusBar>
      <WebviewAppbar onBackPress={() => back(walksBack?.arrow)} />
      <Body style={[styles.body, hasFoot && styles.foot]}>
        {stage === 'failed' ? (
          <PageLost onRetry={retry} />
        ) : (
          address && (
            <WebPage
              key={view}
              ref={page}
              address={address}
              mayOpen={mayOpen}
              onNewWindow={hasWindows ? openWindow : undefined}
              // The product's pages may lead to others, which have nothing to say here.
              onMessage={(text, sender) => (isOwnPage(sender) || isAiChat(sender)) && onMessage(text)}
              onStage={report}
              settings={{webviewDebuggingEnabled: !IS_APP_LIVE, ...settings}}
              {...scripts}
            />
          )
        )}
        {(stage === 'requested' || stage === 'loading') && (
          <View style={styles.cover}>{loader ?? <Waiting />}</View>
        )}
      </Body>
    </AppBase>
  )
}

/** An iPhone's web view keeps clear of the keyboard by itself. */
const Body = isAndroid ? AboveKeyboard : View

const Waiting = () => (
  <View style={styles.waiting}>
    <ActivityIndicator color={THEME_COLORS.PURPLE_MAIN} accessibilityLabel="Loading" />
  </View>
)

const styles = StyleSheet.create({
  body: {flex: 1},
  foot: {marginBottom: actuatedNormalizeVertical(16)},
  cover: {position: 'absolute', inset: 0, backgroundColor: THEME_COLORS.WHITE_COLOR},
  waiting: {flex: 1, alignItems: 'center', justifyContent: 'center'},
})
