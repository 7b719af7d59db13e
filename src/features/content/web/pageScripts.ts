/**
 * Scripts that adapt the product's pages to the app. They are written in ES2015, since the web views of phones may be
 * old.
 */
import {DEVICE_TYPE} from '#/core/flags'
import {OWN_PAGE} from '#/core/ownSites'

const post = (text: string) => `window.ReactNativeWebView.postMessage(${text})`

/** Removes all matching elements. */
const remove = (...selectors: string[]) =>
  selectors.map(selector => `document.querySelectorAll('${selector}').forEach(element => element.remove())`)
const style = (selector: string, property: string, value: string) =>
  `document.querySelectorAll('${selector}').forEach(element => { element.style.${property} = '${value}' })`

/**
 * Requests the page again with the device's type. It is synchronous, so that the site knows the type before the page
 * sends other requests. In a frame, that would block the app itself, so there it isn't.
 */
const requestAgain = `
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
const scrollOnHashChange = `window.addEventListener('hashchange', () => {${scrollToAnchor}})`

/** Runs each step, even if an earlier one throws. */
const tryEach = (steps: string[]) => steps.map(step => `try {${step}} catch (error) {}`).join('\n')
const cleanup = ({now, later = []}: {now: string[]; later?: string[]}) =>
  later.length ? `${tryEach(now)}\nsetTimeout(() => {\n${tryEach(later)}\n}, 1000)` : tryEach(now)

const noTopSpace = style('.main-container', 'paddingTop', '0px')
const SITE_PARTS = ['.breadCrumb', '.footerLinks', '.commonSignin', '.textiMonial', '.commonFooter']

/** Payments lead through other sites. A bank ends the session if a script of ours changes its page or requests it again. */
export const onOwnPages = (script: string) => `if (${OWN_PAGE}.test(location.href)) {${script}\n}`

/** Removes what the app has itself: the pages' header, their footer, and the invitations to sign in. */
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
      requestAgain,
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
      requestAgain,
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
    later: [requestAgain, scrollOnHashChange, scrollToAnchor],
  }),
  exam: cleanup({
    now: [...remove('header', '.appBlk'), noTopSpace, ...remove(...SITE_PARTS, '.footer')],
    later: [requestAgain, scrollOnHashChange, scrollToAnchor],
  }),
  news: cleanup({
    now: [...remove('header', '.appBlk'), noTopSpace, ...remove(...SITE_PARTS, '.footer', '.news_knowMore')],
    later: [requestAgain, scrollOnHashChange, scrollToAnchor],
  }),
}

/** Lets a web story's share button and `navigator.share` open the phone's share sheet. */
export const StoryShareScript = `(() => {
  if (!document.body) return
  const share = data => ${post("JSON.stringify({type: 'share', data: data})")}
  const shareStory = event => {
    event.preventDefault()
    event.stopImmediatePropagation()
    share({title: document.title, url: location.href})
  }
  // The story renders its controls in shadow roots, and renders them again for some of its pages.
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
