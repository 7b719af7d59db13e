import {useImperativeHandle, useRef} from 'react'
import {Platform} from 'react-native'
import {WebView} from 'react-native-webview'
import type {WebPageProps} from './types'

/** A view that has asked for a page and got nothing yet stands at a tenth of the way, or what a phone makes of that. */
const NOTHING_YET = 0.11

const place = (address: string) => address.split('#')[0]

export function WebPage({
  address,
  scriptAtStart,
  scriptAtEnd,
  mayOpen,
  onNewWindow,
  onMessage,
  onStage,
  settings,
  ref,
}: WebPageProps) {
  const view = useRef<WebView>(null)
  const shown = useRef(address)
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

  // iPhones ask about these, too.
  const staysInPage = (url: string) => url.startsWith('javascript:') || place(url) === place(shown.current)

  return (
    <WebView
      ref={view}
      source={{uri: address}}
      // Everything is for `mayOpen` to judge.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({url, isTopFrame}) =>
        (isTopFrame !== false && staysInPage(url)) || mayOpen(url, isTopFrame === false)
      }
      setSupportMultipleWindows={!!onNewWindow}
      onOpenWindow={onNewWindow && (({nativeEvent}) => onNewWindow(nativeEvent.targetUrl))}
      injectedJavaScriptBeforeContentLoaded={scriptAtStart}
      injectedJavaScript={scriptAtEnd}
      onMessage={({nativeEvent}) => onMessage(nativeEvent.data, nativeEvent.url)}
      onLoadStart={({nativeEvent: {url, loading}}) => {
        // Android tells of jumps within a page, and of addresses that a script only writes down; nothing loads then.
        const isLoad = Platform.OS === 'android' ? loading : !url.includes('#') || !staysInPage(url)
        if (isLoad) onStage('asked')
        shown.current = url
      }}
      onLoadProgress={({nativeEvent: {progress}}) => {
        if (progress > NOTHING_YET) onStage(progress < 1 ? 'coming' : 'there')
      }}
      onLoad={() => onStage('there')}
      onNavigationStateChange={state => {
        canGoBack.current = state.canGoBack
      }}
      onError={() => onStage('failed')}
      onHttpError={({nativeEvent}) => {
        if (nativeEvent.statusCode >= 500) onStage('failed')
      }}
      // A phone that is short of memory ends the pages first.
      onRenderProcessGone={() => onStage('failed')}
      onContentProcessDidTerminate={() => onStage('failed')}
      setBuiltInZoomControls={false}
      sharedCookiesEnabled
      {...settings}
    />
  )
}
