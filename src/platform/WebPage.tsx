import {useImperativeHandle, useRef} from 'react'
import {Platform} from 'react-native'
import {WebView} from 'react-native-webview'
import type {WebPageProps} from './types'

/** Web views report a progress of 0.1, or a rounding error more, before anything has arrived. */
const INITIAL_PROGRESS = 0.11

/**
 * iPhones also ask about these. Android doesn't ask about POST forms and "Back". Opened outside the view, a payment would
 * lose the form's data.
 */
const STAYS_IN_VIEW = ['formsubmit', 'formresubmit', 'backforward']

const withoutHash = (address: string) => address.split('#')[0]

export function WebPage({
  address,
  scriptAtStart,
  scriptAtEnd,
  mayOpen,
  onPage,
  onNewWindow,
  onMessage,
  onStage,
  showsErrorPage,
  settings,
  ref,
}: WebPageProps) {
  const view = useRef<WebView>(null)
  const currentUrl = useRef(address)
  const canGoBack = useRef(false)

  useImperativeHandle(
    ref,
    () => ({
      goBack() {
        if (canGoBack.current) view.current?.goBack()
        return canGoBack.current
      },
    }),
    [],
  )

  // iPhones also ask about "javascript:" links and jumps within the page.
  const staysInPage = (url: string) =>
    url.startsWith('javascript:') || withoutHash(url) === withoutHash(currentUrl.current)

  return (
    <WebView
      ref={view}
      source={{uri: address}}
      // Lets `mayOpen` decide on every address.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({url, isTopFrame, navigationType}) => {
        const isFrame = isTopFrame === false
        const staysInView = STAYS_IN_VIEW.includes(navigationType) && url.startsWith('http')
        const opens = (!isFrame && (staysInView || staysInPage(url))) || mayOpen(url, isFrame)
        // The page stays, even if another was expected: a link may redirect to one that is refused.
        if (!opens) onPage?.(currentUrl.current)
        return opens
      }}
      setSupportMultipleWindows={!!onNewWindow}
      onOpenWindow={
        onNewWindow &&
        (({nativeEvent: {targetUrl}}) => {
          if (onNewWindow(targetUrl))
            view.current?.injectJavaScript(`location = ${JSON.stringify(targetUrl)}`)
        })
      }
      injectedJavaScriptBeforeContentLoaded={scriptAtStart}
      injectedJavaScript={scriptAtEnd}
      onMessage={({nativeEvent}) => onMessage(nativeEvent.data, nativeEvent.url)}
      onLoadStart={({nativeEvent: {url, loading}}) => {
        // Android also reports jumps within the page and `history.pushState`, which load nothing.
        const isJump = url.includes('#') && staysInPage(url)
        if (!isJump && (Platform.OS !== 'android' || loading)) onStage('requested')
        currentUrl.current = url
        onPage?.(url)
      }}
      onLoadProgress={({nativeEvent: {progress}}) => {
        if (progress > INITIAL_PROGRESS) onStage(progress < 1 ? 'loading' : 'loaded')
      }}
      onLoad={() => onStage('loaded')}
      onNavigationStateChange={state => {
        canGoBack.current = state.canGoBack
        // iPhones report `history.pushState` only here. Android also reports addresses that didn't open.
        if (Platform.OS === 'android') return
        currentUrl.current = state.url
        onPage?.(state.url)
      }}
      onError={() => onStage('failed')}
      onHttpError={({nativeEvent}) => {
        if (nativeEvent.statusCode >= 500 && !showsErrorPage?.(nativeEvent.url)) onStage('failed')
      }}
      // When memory is low, the phone kills the web view's process.
      onRenderProcessGone={() => onStage('failed')}
      onContentProcessDidTerminate={() => onStage('failed')}
      setBuiltInZoomControls={false}
      sharedCookiesEnabled
      {...settings}
    />
  )
}
