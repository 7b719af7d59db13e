/*
 * Shows a college's page by giving ProductWebView the route's params, the link rules for detail
 * pages and the cleanup script for colleges.
 */
import type {ScreenProps} from '#/navigation/routes'
import {CollegeDetailSkeleton} from './CollegeDetailSkeleton'
import {detailRules} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {PageCleanupScript} from './pageScripts'
import {signedInOrNot} from './signInPages'

/**
 * Defined outside the component, so all renders share one object. The skeleton replaces
 * ProductWebView's default spinner.
 */
const KIND: WebViewKind = {
  rules: detailRules,
  prepare: signedInOrNot,
  settings: {
    cacheMode: 'LOAD_NO_CACHE',
    allowsFullscreenVideo: true,
    allowsInlineMediaPlayback: true,
    allowsPictureInPictureMediaPlayback: true,
  },
  loader: <CollegeDetailSkeleton />,
  hasFoot: true,
}

/** A college's page, in India or abroad. */
export const CollegeDetailWebViewScreen = ({route: {params}}: ScreenProps<'CollegeDetailWebViewScreen'>) => (
  <ProductWebView kind={KIND} params={params} scriptAtEnd={PageCleanupScript.college} />
)
