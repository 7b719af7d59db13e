/*
 * Shows pages of several sorts in one ProductWebView. The address decides the scripts and the
 * handler of messages: web stories get the script and handler for sharing, other pages get the
 * common cleanup, and the AI chat also gets a script made from the params.
 */
import {handleShareEventOnMessage} from '#/core/helpers'
import type {ScreenProps} from '#/navigation/routes'
import {isAiChat, saveAuthToLocalStorage} from './aiChat'
import {blank, blocked, other, ownPage, ownSite, payment, video} from './linkRules'
import {ProductWebView, type WebViewKind} from './ProductWebView'
import {markedAddress} from './pageAddress'
import {PageCleanupScript, StoryShareScript} from './pageScripts'
import {signedInOnly} from './signInPages'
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

/**
 * Only 'load' lets the view follow a link. 'deepLink' passes it to DeepLinkHandler, 'outside' to
 * openOutside, and 'block' drops it.
 */
const KIND: WebViewKind = {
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
  // Without a URL, ProductWebView gets no address and mounts no page.
  const {url = ''} = params
  const isStory = url.includes('/webstories')
  const script = isStory ? StoryShareScript : PageCleanupScript.common
  const login = isAiChat(url) ? saveAuthToLocalStorage(params) : undefined

  // The login comes before the other script, and is dropped if undefined. An undefined `onMessage`
  // selects ProductWebView's default handler.
  return (
    <ProductWebView
      kind={KIND}
      params={params}
      scriptAtStart={[login, script].filter(Boolean).join('\n')}
      scriptAtEnd={script}
      onMessage={isStory ? handleShareEventOnMessage : undefined}
    />
  )
}
