import type {ScreenProps} from '#/navigation/routes'
import {other, ownPage, ownSite, payment} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {PageCleanupScript} from './pageScripts'

const KIND: WebViewKind = {
  rules: [
    [ownPage, 'load'],
    [payment(['paytm', 'ccavenue']), 'load'],
    [ownSite, 'deepLink'],
    [other, 'outside'],
  ],
  settings: {cacheMode: 'LOAD_NO_CACHE', allowsFullscreenVideo: true},
  walksBack: {arrow: true, button: true},
}
const ignore = () => {}

/** A page that anybody may read, signed in or not: the terms, the privacy policy, how to complain. */
export const ExtWebViewScreen = ({route: {params}}: ScreenProps<'ExtWebViewScreen'>) => (
  <ProductWebView
    kind={KIND}
    params={params.params ?? params}
    scriptAtStart={PageCleanupScript.external}
    scriptAtEnd={PageCleanupScript.external}
    onMessage={ignore}
  />
)
