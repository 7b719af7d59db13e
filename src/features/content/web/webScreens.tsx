/**
 * The screens with web pages, and the settings of each. They are in one file, so that they share one chunk of code. It
 * loads when the first of them opens.
 */

import type {ScreenProps} from '#/navigation/routes'
import {isAiChat, saveAuthToLocalStorage} from './aiChat'
import {CollegeDetailSkeleton} from './CollegeDetailSkeleton'
import {
  blank,
  blocked,
  detailRules,
  gateway,
  noWebPage,
  orderPage,
  other,
  ownPage,
  ownSite,
  reddit,
  video,
} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {checkSlugUrl, withAppMarker} from './pageAddress'
import {handleShareEventOnMessage} from './pageMessages'
import {PageCleanupScript, StoryShareScript} from './pageScripts'
import {WebviewSkeleton} from './WebviewSkeleton'
import {optionalLogin, requireLogin} from './webViewLogin'

const SITE_PAGE: WebViewKind = {
  rules: [
    [blank, 'block'],
    [ownPage, 'load'],
    [video, 'load'],
    [gateway, 'load'],
    [orderPage, 'load'],
    [ownSite, 'deepLink'],
    [blocked, 'block'],
    [other, 'outside'],
  ],
  toAddress: url => withAppMarker(url, ''),
  prepareLogin: requireLogin('login'),
  settings: {
    cacheEnabled: false,
    cacheMode: 'LOAD_NO_CACHE',
    javaScriptCanOpenWindowsAutomatically: true,
    allowsFullscreenVideo: true,
    allowsInlineMediaPlayback: true,
    textZoom: 100,
  },
  loader: <WebviewSkeleton />,
  opensWindows: true,
}

/** Pages of the product's sites without a screen of their own, including web stories and the AI chat. */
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

const PUBLIC_PAGE: WebViewKind = {
  rules: [
    [ownPage, 'load'],
    [gateway, 'load'],
    [ownSite, 'deepLink'],
    [other, 'outside'],
  ],
  settings: {cacheMode: 'LOAD_NO_CACHE', allowsFullscreenVideo: true},
  goesBackInPage: {arrow: true, button: true},
}
const ignore = () => {}

/** Public pages, such as the terms and the privacy policy. They also open without a login. */
export const ExtWebViewScreen = ({route: {params}}: ScreenProps<'ExtWebViewScreen'>) => (
  <ProductWebView
    kind={PUBLIC_PAGE}
    params={params.params ?? params}
    scriptAtStart={PageCleanupScript.external}
    scriptAtEnd={PageCleanupScript.external}
    onMessage={ignore}
  />
)

const LEARNING_PAGE: WebViewKind = {
  rules: [
    [noWebPage, 'outside'],
    [other, 'load'],
  ],
  prepareLogin: requireLogin('everything'),
  settings: {cacheMode: 'LOAD_NO_CACHE', allowsFullscreenVideo: true},
  loader: <WebviewSkeleton />,
  goesBackInPage: {arrow: true, button: false},
}

/** The learning site. All its links open in the view, as in a browser. */
export const LearnWebView = ({route: {params}}: ScreenProps<'LearnWebView'>) => (
  <ProductWebView kind={LEARNING_PAGE} params={params} scriptAtEnd={PageCleanupScript.learning} />
)

const COLLEGE_PAGE: WebViewKind = {
  rules: detailRules,
  prepareLogin: optionalLogin,
  settings: {
    cacheMode: 'LOAD_NO_CACHE',
    allowsFullscreenVideo: true,
    allowsInlineMediaPlayback: true,
    allowsPictureInPictureMediaPlayback: true,
  },
  loader: <CollegeDetailSkeleton />,
  hasBottomSpace: true,
}

/** A college's page, in India or abroad. */
export const CollegeDetailWebViewScreen = ({route: {params}}: ScreenProps<'CollegeDetailWebViewScreen'>) => (
  <ProductWebView kind={COLLEGE_PAGE} params={params} scriptAtEnd={PageCleanupScript.college} />
)

const EXAM_PAGE: WebViewKind = {
  rules: detailRules,
  prepareLogin: optionalLogin,
  settings: {cacheEnabled: false, cacheMode: 'LOAD_NO_CACHE', allowsInlineMediaPlayback: true},
  hasBottomSpace: true,
}

export const ExamDetailScreen = ({route: {params}}: ScreenProps<'ExamDetailWebViewScreen'>) => (
  <ProductWebView kind={EXAM_PAGE} params={params} scriptAtEnd={PageCleanupScript.exam} />
)

const NEWS_PAGE: WebViewKind = {
  // Before the other rules, since the link that shares a news item there also contains the item's own address.
  rules: [[reddit, 'outside'], ...detailRules],
  toAddress: url => withAppMarker(checkSlugUrl(url)),
  prepareLogin: optionalLogin,
  settings: {allowsInlineMediaPlayback: true},
  hasBottomSpace: true,
}

/** A news item, by its slug or its address. */
export const NewsDetailScreen = ({route: {params}}: ScreenProps<'NewsDetail'>) => (
  <ProductWebView kind={NEWS_PAGE} params={params} scriptAtEnd={PageCleanupScript.news} />
)
