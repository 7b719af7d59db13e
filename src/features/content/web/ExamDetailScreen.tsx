/*
 * Shows an exam's page in ProductWebView, with the link rules for detail pages and the cleanup
 * script for exams.
 */
import type {ScreenProps} from '#/navigation/routes'
import {detailRules} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {PageCleanupScript} from './pageScripts'
import {signedInOrNot} from './signInPages'

/**
 * Has no loader, so ProductWebView covers the loading page with its centred spinner.
 */
const KIND: WebViewKind = {
  rules: detailRules,
  prepare: signedInOrNot,
  settings: {cacheEnabled: false, cacheMode: 'LOAD_NO_CACHE', allowsInlineMediaPlayback: true},
  hasFoot: true,
}

/** An exam's page. */
export const ExamDetailScreen = ({route: {params}}: ScreenProps<'ExamDetailWebViewScreen'>) => (
  <ProductWebView kind={KIND} params={params} scriptAtEnd={PageCleanupScript.exam} />
)
