/**
 * The screens that show pages of the web, each with what its pages have otherwise than those of the others. They stand
 * together so that all of it loads when the first one is opened, and nothing before.
 */

import type {ScreenProps} from '#/navigation/routes'
import {isAiChat, saveAuthToLocalStorage} from './aiChat'
import {CollegeDetailSkeleton} from './CollegeDetailSkeleton'
import {
  blank,
  blocked,
  detailRules,
  noWebPage,
  other,
  ownPage,
  ownSite,
  payment,
  reddit,
  video,
} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {checkSlugUrl, markedAddress} from './pageAddress'
import {handleShareEventOnMessage} from './pageMessages'
import {PageCleanupScript, StoryShareScript} from './pageScripts'
import {signedInOnly, signedInOrNot} from './signInPages'
import {WebviewSkeleton} from './WebviewSkeleton'

const ORDERS = [
  'paytm',
  'ccavenue',
  '/payment-success',
  '/payment-fail',
  '/payment-processing',
  '/order-success',
  '/order-failure',
  '/order-processing',
  '/invoice',
  '/thank-you?token',
  '/order-summary',
]

const SITE_PAGE: WebViewKind = {
  rules: [
    [blank, 'block'],
    [ownPage, 'load'],
    [video, 'load'],
    [payment(ORDERS), 'load'],
    [ownSite, 'deepLink'],
    [blocked, 'block'],
    [other, 'outside'],
  ],
  toAddress: url => markedAddress(url, ''),
  prepare: signedInOnly('login'),
  settings: {
    cacheEnabled: false,
    cacheMode: 'LOAD_NO_CACHE',
    javaScriptCanOpenWindowsAutomatically: true,
    allowsFullscreenVideo: true,
    allowsInlineMediaPlayback: true,
    textZoom: 100,
  },
  loader: <WebviewSkeleton />,
  hasWindows: true,
}

/** Any page of the product's sites: those without a screen of their own, web stories, the AI chat. */
export function CommonWebview({route: {params}}: ScreenProps<'CommonWebview'>) {
  const {url = ''} = params
  const isStory = url.includes('/webstories')
  const script = isStory ? StoryShareScript : PageCleanupScript.common
  const login = isAiChat(url) ? saveAuthToLocalStorage(params) : undefined

  return (
    <ProductWebView
      kind={SITE_PAGE}
      params={params}
      scriptAtStart={[login, script].filter(Boolean).join('\n')}
      scriptAtEnd={script}
      onMessage={isStory ? handleShareEventOnMessage : undefined}
    />
  )
}

const OPEN_PAGE: WebViewKind = {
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
    kind={OPEN_PAGE}
    params={params.params ?? params}
    scriptAtStart={PageCleanupScript.external}
    scriptAtEnd={PageCleanupScript.external}
    onMessage={ignore}
  />
)

const LESSON: WebViewKind = {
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
  <ProductWebView kind={LESSON} params={params} scriptAtEnd={PageCleanupScript.learning} />
)

const COLLEGE: WebViewKind = {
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
  <ProductWebView kind={COLLEGE} params={params} scriptAtEnd={PageCleanupScript.college} />
)

const EXAM: WebViewKind = {
  rules: detailRules,
  prepare: signedInOrNot,
  settings: {cacheEnabled: false, cacheMode: 'LOAD_NO_CACHE', allowsInlineMediaPlayback: true},
  hasFoot: true,
}

/** An exam's page. */
export const ExamDetailScreen = ({route: {params}}: ScreenProps<'ExamDetailWebViewScreen'>) => (
  <ProductWebView kind={EXAM} params={params} scriptAtEnd={PageCleanupScript.exam} />
)

const REPORT: WebViewKind = {
  // A link that shares a report there has the report's own address in it.
  rules: [[reddit, 'outside'], ...detailRules],
  toAddress: url => markedAddress(checkSlugUrl(url)),
  prepare: signedInOrNot,
  settings: {allowsInlineMediaPlayback: true},
  hasFoot: true,
}

/** A report of the news site, by its slug or its whole address. */
export const NewsDetailScreen = ({route: {params}}: ScreenProps<'NewsDetail'>) => (
  <ProductWebView kind={REPORT} params={params} scriptAtEnd={PageCleanupScript.news} />
)
