/** Loads a page into the frame of WebPage.web.tsx, and controls its navigation. */
import type {WebPageProps} from './types'

export interface PageVisit {
  address: string
  /** The body of a form's POST. */
  body?: BodyInit
}
export interface FrameHooks
  extends Pick<
    WebPageProps,
    'scriptAtStart' | 'scriptAtEnd' | 'mayOpen' | 'onNewWindow' | 'onMessage' | 'onStage'
  > {
  onGo: (visit: PageVisit, isReplacing: boolean) => void
}

/** A browser can fetch only pages of the app's own origin. */
const isReadable = (address: string) => new URL(address).origin === location.origin

/** Returns nothing if the page can't be fetched or isn't HTML, so that the frame has to open the address itself. */
export async function fetchPage({address, body}: PageVisit, signal: AbortSignal) {
  if (!isReadable(address)) return
  const answer = await fetch(address, {
    signal,
    cache: 'no-store',
    headers: {accept: 'text/html'},
    ...(body && {method: 'POST', body}),
  })
  if (answer.status >= 500) throw new Error(`The page answers ${answer.status}.`)
  if (!answer.headers.get('content-type')?.includes('html')) return
  return {address: answer.url + new URL(address).hash, html: await answer.text()}
}

export function writePage(
  view: Window & typeof globalThis,
  {address, html}: {address: string; html: string},
  {scriptAtStart, scriptAtEnd, mayOpen, onNewWindow, onMessage, onStage, onGo}: FrameHooks,
) {
  const {document} = view
  const run = (script = '') => view.eval(`(() => {${script}\n})()`)
  const openWindow = (target: string) => {
    if (!onNewWindow || onNewWindow(target)) view.location.assign(target)
  }

  document.open()
  view.history.replaceState(null, '', address)
  Object.assign(view, {
    ReactNativeWebView: {postMessage: (text: unknown) => onMessage(`${text}`, view.location.href)},
    open(target?: string | URL) {
      if (target) openWindow(new URL(target, document.baseURI).href)
      return null
    },
  })

  // For navigation by links, forms and scripts. Browsers before 2026 may lack this API.
  view.navigation?.addEventListener('navigate', event => {
    const {destination, hashChange, navigationType, formData} = event
    const isNew = navigationType === 'push'
    if (destination.sameDocument) {
      // Adds no history entry, since the browser's back button belongs to the app.
      if (hashChange && isNew) {
        event.preventDefault()
        view.location.replace(destination.url)
      }
    } else if (!mayOpen(destination.url)) {
      event.preventDefault()
    } else if (isReadable(destination.url)) {
      event.preventDefault()
      onGo({address: destination.url, body: formData ? bodyOf(formData) : undefined}, !isNew)
    }
  })
  view.addEventListener('click', event => {
    const link = event.composedPath().find(isLink)
    if (!link || event.defaultPrevented) return
    if (link.target && link.target !== '_self') openWindow(link.href)
    // Adds no history entry, also in browsers without that API.
    else if (link.hash && link.href.startsWith(`${view.location.href.split('#')[0]}#`))
      view.location.replace(link.href)
    else return
    event.preventDefault()
  })
  view.addEventListener('submit', ({target}) => (target as Element).removeAttribute('target'))
  document.addEventListener('readystatechange', () => {
    if (document.readyState === 'interactive') run(scriptAtEnd)
    if (document.readyState === 'complete') onStage('loaded')
  })

  run(scriptAtStart)
  document.write(html)
  document.close()
}

/** `instanceof` would fail, since the frame has its own `HTMLAnchorElement`. */
const isLink = (node: EventTarget): node is HTMLAnchorElement =>
  'localName' in node && node.localName === 'a' && 'href' in node && node.href !== ''

const bodyOf = (form: FormData) => {
  const fields = [...form].filter((field): field is [string, string] => typeof field[1] === 'string')
  return fields.length === [...form].length ? new URLSearchParams(fields) : form
}
