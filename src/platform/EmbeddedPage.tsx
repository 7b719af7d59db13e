import {useRef} from 'react'
import {WebView} from 'react-native-webview'
import type {EmbeddedPageProps} from './types'

/** A piece of somebody else's page. It can tell the app nothing, and learns nothing from it. */
export function EmbeddedPage({address, onLeave, style}: EmbeddedPageProps) {
  const isThere = useRef(false)
  return (
    <WebView
      source={{uri: address}}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({url, isTopFrame}) => {
        // Until it has come, it may be sent on to another address.
        if (isTopFrame === false || !isThere.current) return /^(https?|about|blob|data):/i.test(url)
        onLeave(url)
        return false
      }}
      onLoad={() => {
        isThere.current = true
      }}
      thirdPartyCookiesEnabled={false}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      style={style}
    />
  )
}
