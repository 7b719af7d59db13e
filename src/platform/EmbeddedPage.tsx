import {useRef} from 'react'
import {WebView} from 'react-native-webview'
import {BaseConfig} from './BaseConfig'
import type {EmbeddedPageProps} from './types'

/** Video services show nothing to whoever doesn't say where it is shown. A browser says so by itself. */
const headers = {Referer: `${BaseConfig.BREVANT_BASE_URL}${BaseConfig.URL_DOMAIN_EXTENSION}/`}

/** A piece of somebody else's page. It can tell the app nothing, and learns nothing from it. */
export function EmbeddedPage({address, onLeave, style}: EmbeddedPageProps) {
  const isThere = useRef(false)
  return (
    <WebView
      source={{uri: address, headers}}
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
