/** Outside services of advertising, tracking and the like, which the product's pages must not load in the app. */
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
  // Where an installation came from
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
  // Twitter. The first one would else be found in "microsoft.com", too.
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

/** Whether an address belongs to the product's sites. What it asks for, after "?", tells nothing. */
export function checkQlrUrl(address = '') {
  if (address.startsWith('mailto:')) return false
  const [place = ''] = address.split('?')
  return place.includes('quillora') || place.includes('qlr')
}

/** load: in the view. deepLink: in the screen that stands for it. outside: by whatever the phone has for it. */
type Decision = 'load' | 'block' | 'deepLink' | 'outside'
type Condition = (address: string, page: string) => boolean
/** The first row that holds decides. */
export type WebViewUrlRules = [holds: Condition, decision: Decision][]

const including =
  (texts: readonly string[]): Condition =>
  address =>
    texts.some(text => address.includes(text))

export const blank: Condition = address => address === 'about:blank'
export const ownPage: Condition = (address, page) => address === page
export const video = including(['youtube.com/embed'])
export const ownSite: Condition = address => checkQlrUrl(address)
export const blocked = including(blockAdPatterns)
export const other: Condition = () => true
export const payment = including
export const reddit = including(['reddit.com'])
/** Mail, telephone and the like. A web view would answer with an error. */
export const noWebPage: Condition = address => !/^(https?|about|blob|data):/i.test(address)

/** For the pages of one thing each: a college, an exam, a report. */
export const detailRules: WebViewUrlRules = [
  [ownPage, 'load'],
  [video, 'load'],
  [blank, 'block'],
  [ownSite, 'deepLink'],
  [blocked, 'block'],
  [other, 'outside'],
]

export function decide(rules: WebViewUrlRules, address: string, page: string, isFrame = false): Decision {
  const [, decision = 'load'] = rules.find(([holds]) => holds(address, page)) ?? []
  if (!isFrame) return decision
  // A map or a video within a page asks for its address by itself: nobody has tapped a link.
  return rules.some(([holds, what]) => what === 'block' && holds(address, page)) ? 'block' : 'load'
}
