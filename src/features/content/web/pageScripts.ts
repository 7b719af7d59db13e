/**
 * What the app does to the product's pages, as scripts for them. They run in whatever web view a phone has, so they
 * are written in the JavaScript of 2015.
 */
import {DEVICE_TYPE} from '#/core/flags'

const post = (text: string) => `window.ReactNativeWebView.postMessage(${text})`

/** Takes all such elements out of the page. */
const remove = (...selectors: string[]) =>
  selectors.map(selector => `document.querySelectorAll('${selector}').forEach(element => element.remove())`)
const style = (selector: string, property: string, value: string) =>
  `document.querySelectorAll('${selector}').forEach(element => { element.style.${property} = '${value}' })`

/**
 * Tells the site once more that a phone asks, before the page asks for anything else. In a frame the app itself would
 * have to wait for the answer, so there nobody does.
 */
const askAgain = `
  const request = new XMLHttpRequest()
  request.open('GET', location.href, window !== window.top)
  request.setRequestHeader('device-type', '${DEVICE_TYPE}')
  request.send()`

const reportToken = `
  const token = document.querySelector('meta[name="csrf-token"]')
  if (token) ${post('token.content')}`

const reportRequests = `
  const open = XMLHttpRequest.prototype.open
  XMLHttpRequest.prototype.open = function () {
    this.addEventListener('load', () => ${post("'AJAX Call Completed'")})
    return open.apply(this, arguments)
  }`

const scrollToAnchor = `
  const target = location.hash && document.getElementById(decodeURIComponent(location.hash.slice(1)))
  if (target) target.scrollIntoView()`
const followAnchors = `window.addEventListener('hashchange', () => {${scrollToAnchor}})`

/** One after the other, whatever becomes of the one before. */
const tryEach = (steps: string[]) => steps.map(step => `try {${step}} catch (error) {}`).join('\n')
const cleanup = ({now, later = []}: {now: string[]; later?: string[]}) =>
  later.length ? `${tryEach(now)}\nsetTimeout(() => {\n${tryEach(later)}\n}, 1000)` : tryEach(now)

const noTopSpace = style('.main-container', 'paddingTop', '0px')
const SITE_PARTS = ['.breadCrumb', '.footerLinks', '.commonSignin', '.textiMonial', '.commonFooter']

/** Takes from the product's pages what the app has itself: their header, their footer, the offers to sign in. */
export const PageCleanupScript = {
  common: cleanup({
    now: remove(
      '.appBlk',
      '.breadCrumb',
      '.footerLinks',
      '.newfooter-3',
      '.footer',
      '.commonSignin',
      '.textiMonial',
      '.commonFooter',
    ),
    later: [
      askAgain,
      reportToken,
      reportRequests,
      ...remove(
        '.newfooter-3',
        'header',
        '.header',
        '.qlr-header',
        '.footer',
        '.breadcrumb',
        '.static_page_navigation',
      ),
      scrollToAnchor,
    ],
  }),
  external: cleanup({
    now: [...remove('.appBlk'), noTopSpace, ...remove(...SITE_PARTS)],
    later: [
      askAgain,
      ...remove('header', '.header', '.footer', '.newfooter-3', '.breadcrumb'),
      scrollToAnchor,
    ],
  }),
  learning: cleanup({
    now: remove(
      '.ec-header-footer-section-desktop',
      '.ec-header-footer-section-mob',
      '.aap-promotion-banner',
    ),
  }),
  college: cleanup({
    now: [
      ...remove('.header', '.article_premium_strip', '.commonFooter'),
      style('.fat_footer', 'display', 'none'),
      ...remove('.article_breadcrumb', '.studyabroad_breadcrumb_bg', '.commonSignin'),
    ],
    later: [askAgain, followAnchors, scrollToAnchor],
  }),
  exam: cleanup({
    now: [...remove('header', '.appBlk'), noTopSpace, ...remove(...SITE_PARTS, '.footer')],
    later: [askAgain, followAnchors, scrollToAnchor],
  }),
  news: cleanup({
    now: [...remove('header', '.appBlk'), noTopSpace, ...remove(...SITE_PARTS, '.footer', '.news_knowMore')],
    later: [askAgain, followAnchors, scrollToAnchor],
  }),
}

/** Gives a web story's share button, and whatever the page shares by itself, to the phone's share sheet. */
export const StoryShareScript = `(() => {
  if (!document.body) return
  const share = data => ${post("JSON.stringify({type: 'share', data: data})")}
  const shareStory = event => {
    event.preventDefault()
    event.stopImmediatePropagation()
    share({title: document.title, url: location.href})
  }
  // The story draws its controls in shadow roots, and anew with some of its pages.
  const hook = root => {
    const button = root.querySelector('.i-amphtml-story-share-control.i-amphtml-story-button:not([data-hooked])')
    if (!button)
      return Array.from(root.querySelectorAll('*')).some(element => element.shadowRoot && hook(element.shadowRoot))
    button.dataset.hooked = 'true'
    button.addEventListener('click', shareStory, true)
    return true
  }
  hook(document)
  new MutationObserver(() => hook(document)).observe(document.body, {childList: true, subtree: true})
  if (navigator.share)
    navigator.share = data => {
      share(data)
      return Promise.resolve()
    }
})()`
