/*
 * Shows the learning site in ProductWebView, with its own cleanup script and link rules that keep
 * web pages in the view.
 */
import type {ScreenProps} from '#/navigation/routes'
import {noWebPage, other} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {PageCleanupScript} from './pageScripts'
import {signedInOnly} from './signInPages'
import {WebviewSkeleton} from './WebviewSkeleton'

/**
 * No rule gives 'deepLink', so a followed link doesn't lead to the app's own screens as it can
 * from CommonWebview.
 */
const KIND: WebViewKind = {
  rules: [
    [noWebPage, 'outside'],
    [other, 'load'],
  ],
  prepare: signedInOnly('everything'),
  settings: {cacheMode: 'LOAD_NO_CACHE', allowsFullscreenVideo: true},
  loader: <WebviewSkeleton />,
  walksBack: {arrow: true, button: false},
}

/** The learning site, in which students find their way as in a browser. */
export const LearnWebView = ({route: {params}}: ScreenProps<'LearnWebView'>) => (
  <ProductWebView kind={KIND} params={params} scriptAtEnd={PageCleanupScript.learning} />
)
