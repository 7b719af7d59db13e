import type {ScreenProps} from '#/navigation/routes'
import {detailRules, reddit} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {checkSlugUrl, markedAddress} from './pageAddress'
import {PageCleanupScript} from './pageScripts'
import {signedInOrNot} from './signInPages'

const KIND: WebViewKind = {
  // A link that shares a report there has the report's own address in it.
  rules: [[reddit, 'outside'], ...detailRules],
  toAddress: url => markedAddress(checkSlugUrl(url)),
  prepare: signedInOrNot,
  settings: {allowsInlineMediaPlayback: true},
  hasFoot: true,
}

/** A report of the news site, by its slug or its whole address. */
export const NewsDetailScreen = ({route: {params}}: ScreenProps<'NewsDetail'>) => (
  <ProductWebView kind={KIND} params={params} scriptAtEnd={PageCleanupScript.news} />
)
