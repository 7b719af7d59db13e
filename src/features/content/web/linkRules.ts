/** Advertising, tracking and other outside services, which the product's pages must not load in the app. */
export const blockAdPatterns = [
  // Advertising
  'googlesyndication.com',
  'adtrafficquality.google',
  'google.com/sodar',
  'doubleclick.net',
  'amazon-adsystem.com',
  'flurry.com',
  'admob.com',
  'tapjoy.com',
  'chartboost.com',
  'adcolony.com',
  'vungle.com',
  'appodeal.com',
  'inmobi.com',
  'airpush.com',
  'leadbolt.com',
  'smartadserver.com',
  'pubmatic.com',
  'openx.net',
  'criteo.com',
  'rubiconproject.com',
  'mopub.com',
  // Install attribution
  'appsflyer.com',
  'adjust.com',
  'kochava.com',
  'branch.io',
  'singular.net',
  // Analytics and experiments
  'moengage.com',
  'firebase.googleapis.com',
  'mixpanel.com',
  'segment.com',
  'heapanalytics.com',
  'optimizely.com',
  // Payment widgets
  'klarna.com',
  'trustly.com',
  // Twitter. The slashes keep the first one from matching "microsoft.com".
  '//t.co/',
  'ads-twitter.com',
  'platform.twitter.com',
  'analytics.twitter.com',
  'syndication.twitter.com',
  'ads-api.twitter.com',
  'twttr.com',
  // Captchas
  'recaptcha.net',
  'google.com/recaptcha/',
]

/** Whether an address belongs to the product's sites. Ignores the query, which may contain any text. */
export function checkQlrUrl(address = '') {
  if (/^(mailto|intent):/.test(address)) return false
  const [place = ''] = address.split('?')
  return place.includes('quillora') || place.includes('qlr')
}

/** "load" in the view, open as a "deepLink" in a screen of the app, or open "outside" the app. */
type Decision = 'load' | 'block' | 'deepLink' | 'outside'
/** `page` is the address with which the view was opened. */
type Condition = (address: string, page: string) => boolean
/** The first rule whose condition holds decides. */
export type WebViewUrlRules = [holds: Condition, decision: Decision][]

const including =
  (texts: readonly string[]): Condition =>
  address =>
    texts.some(text => address.includes(text))

export const blank: Condition = address => address === 'about:blank'
export const ownPage: Condition = (address, page) => address === page
export const video = (address: string) => /^https:\/\/(www\.)?youtube\.com\/embed/.test(address)
export const ownSite: Condition = address => checkQlrUrl(address)
export const blocked = including(blockAdPatterns)
export const other: Condition = () => true

export const isWebPage = (address: string) => /^(https?|about|blob|data):/i.test(address)
/** Links to payment apps contain the same texts, but no web view can load them. */
const pageWith =
  (...texts: string[]) =>
  (address: string) =>
    isWebPage(address) && texts.some(text => address.includes(text))
export const gateway = pageWith('paytm', 'ccavenue')
export const orderPage = pageWith(
  '/payment-success',
  '/payment-fail',
  '/payment-processing',
  '/order-success',
  '/order-failure',
  '/order-processing',
  '/invoice',
  '/thank-you?token',
  '/order-summary',
)
export const reddit = including(['reddit.com'])
/** Schemes such as "mailto:" and "tel:", for which a web view would show an error. */
export const noWebPage: Condition = address => !isWebPage(address)

/** For the detail pages of colleges, exams and news. */
export const detailRules: WebViewUrlRules = [
  [ownPage, 'load'],
  [video, 'load'],
  [blank, 'block'],
  [ownSite, 'deepLink'],
  [blocked, 'block'],
  [other, 'outside'],
]

export function decide(
  rules: WebViewUrlRules,
  address: string,
  page: string,
  {isFrame = false} = {},
): Decision {
  const [, decision = 'load'] = rules.find(([holds]) => holds(address, page)) ?? []
  if (!isFrame) return decision
  // Frames, such as a map or a video, load by themselves, so they must not open a screen or another app.
  return rules.some(([holds, what]) => what === 'block' && holds(address, page)) ? 'block' : 'load'
}
