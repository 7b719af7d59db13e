import {useRef} from 'react'
import {WebView} from 'react-native-webview'
import {BaseConfig} from './BaseConfig'
import type {EmbeddedPageProps} from './types'

/** Video services refuse requests without a referrer. Browsers add one themselves. */
const headers = {Referer: `${BaseConfig.BREVANT_BASE_URL}${BaseConfig.URL_DOMAIN_EXTENSION}/`}

/** Part of a third-party page, such as a video. It exchanges no messages with the app. */
export function EmbeddedPage({address, onLeave, style}: EmbeddedPageProps) {
  const hasLoaded = useRef(false)
  return (
    <WebView
      source={{uri: address, headers}}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({url, isTopFrame}) => {
        // Allows redirects until the page has loaded.
        if (isTopFrame === false || !hasLoaded.current) return /^(https?|about|blob|data):/i.test(url)
        onLeave(url)
        return false
      }}
      onLoad={() => {
        hasLoaded.current = true
      }}
      thirdPartyCookiesEnabled={false}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      // By default, the view fills its parent's height instead of having its own.
      style={[style, {flex: 0}]}
    />
  )
}
