import {isOwnPage} from '#/core/ownSites'
import {textOf} from '#/core/records'
import {openOutside} from '#/platform/links'
import {type DeepLinkParams, getDeepLinkResult} from '#/services/AppCommonServices'
import {endProblem, showProblem, showWait} from '#/ui/notices'
import type {NestedRoute} from './lazyScreen'
import {isReachable, navigationRef, navToScreen} from './navToScreen'
import type {ScreenIn, StackName} from './routes'
import {APP_SCREENS, NAV_ACTION, type Navigation, type RouteName} from './routes'

type Params = DeepLinkParams | undefined
type Target = [name: RouteName, params?: object]

// These pick a screen's parameters from those of a link. If they return nothing, the screen doesn't open.
const cleaned = (params: Params) =>
  Object.fromEntries(
    Object.entries(params ?? {}).filter(
      ([key, value]) => key !== 'page_url' && value !== null && value !== '',
    ),
  )
const copied = (params: Params) => ({...params})
const url = (params: Params) => params && {url: params.page_url}
/** For a screen with a web view. It has no address bar, so another site's page opens in the browser instead. */
const ownPage = (params: Params) => {
  const page = toWebAddress(textOf(params?.page_url) ?? '')
  return isOwnPage(page) ? {url: page} : undefined
}

const screen =
  <Stack extends StackName>(
    name: Stack,
    inner: ScreenIn<Stack>,
    pick: (params: Params) => object | undefined,
  ) =>
  (params: Params): Target | undefined => {
    const picked = pick(params)
    return picked && [name, {screen: inner, params: picked}]
  }

const idOf = (params: Params, key: string) => {
  const id = params?.[key]
  // The id may come from an untrusted link, and becomes part of request URLs.
  return /^[\w-]+$/.test(textOf(id) ?? '') ? id : undefined
}

/** For a detail screen. Without a valid id, the list opens instead. */
const detail =
  <Stack extends StackName>(name: Stack, inner: ScreenIn<Stack>, key: string, list: ScreenIn<Stack>) =>
  (params: Params): Target => {
    const id = idOf(params, key)
    return [name, id ? {screen: inner, params: {[key]: id}} : {screen: list}]
  }

const S = APP_SCREENS

/** The screens, by their names in the backend's answers about links. */
const SCREENS: Record<string, (params: Params) => Target | undefined> = {
  DiscoverScreen: screen(S.USER_DASHBOARD_STACK, S.USER_DISCOVERY_SCREEN, cleaned),
  CollegeListing: screen(S.COLLEGES_STACK, S.COLLEGE_LISTING, cleaned),
  CollegeDetail: screen(S.COLLEGES_STACK, S.COLLEGE_WEB_VIEW_SCREEN, ownPage),
  NewsHome: screen(S.NEWS_STACK, S.NEWS_HOME, url),
  NewsDetail: screen(S.NEWS_STACK, S.NEWS_DETAIL, ownPage),
  NewsListing: screen(S.NEWS_STACK, S.NEWS_LISTING, url),
  ExamListing: screen(S.EXAM_STACK, S.EXAM_LISTING, cleaned),
  ExamDetail: screen(S.EXAM_STACK, S.EXAM_DETAIL_WEB_VIEW_SCREEN, ownPage),
  StudyAbroadListing: screen(S.COLLEGES_STACK, S.STUDY_ABROAD_LISTING, cleaned),
  StudyAbroadDetail: screen(S.COLLEGES_STACK, S.COLLEGE_WEB_VIEW_SCREEN, ownPage),
  AskQnA: screen(S.MY_QNA_START, S.MY_QNA_ASK, url),
  MyQnAListing: screen(S.MY_QNA_START, S.MY_QNA_LISTING, url),
  MyQnADetail: detail(S.MY_QNA_START, S.MY_QNA_DETAIL, 'question_id', S.MY_QNA_LISTING),
  CollegeReviewStart: screen(S.START_REVIEW_STACK, S.START_REVIEW, cleaned),
  DraftCollegeReview: detail(S.START_REVIEW_STACK, S.WRITE_REVIEW, 'review_id', S.DRAFT_REVIEWS),
  VerifiedReview: detail(S.START_REVIEW_STACK, S.VERIFIED_REVIEW, 'review_id', S.DRAFT_REVIEWS),
  CollegeReviewPreview: detail(S.START_REVIEW_STACK, S.DETAIL_REVIEW, 'review_id', S.DRAFT_REVIEWS),
  EbookListing: params => {
    const inner = params?.pageType === 'my_reads' ? S.BOOK_MY_READS_SCREEN : S.BOOK_LISTING_SCREEN
    const {pageType, page_url: pageUrl} = params ?? {}
    return params && [S.E_LIBRARY_STACK, {screen: inner, params: {pageType, pageUrl}}]
  },
  EbookLanding: screen(S.USER_DASHBOARD_STACK, S.E_LIBRARY_HOME, params => ({params})),
  ArticleDetail: detail(S.ARTICLES_STACK, S.ARTICLE_DETAILS_SCREEN, 'article_id', S.ARTICLE_LISTING),
  EbookDetail: detail(S.E_LIBRARY_STACK, S.BOOK_DETAIL_SCREEN, 'ebook_id', S.BOOK_LISTING_SCREEN),
  MyProducts: screen(S.USER_DASHBOARD_STACK, S.PRODUCTS_STACK, copied),
  MyProductsDetail: screen(S.USER_DASHBOARD_STACK, S.PRODUCTS_STACK, params =>
    idOf(params, 'spg_id')
      ? // Keeps the tab's first page below it. Otherwise the student couldn't reach that page.
        {screen: S.PURCHASED_PRODUCTS, initial: false, params: copied(params)}
      : {},
  ),
  DefaultWebview: screen(S.COMMON_WEBVIEW_STACK, S.COMMON_WEBVIEW, ownPage),
  LearnWebView: screen(S.COMMON_WEBVIEW_STACK, S.LEARN_WEBVIEW, ownPage),
  UserFeedback: screen(S.USER_PROFILE_STACK, S.USER_FEEDBACK, copied),
  UserProfile: screen(S.USER_DASHBOARD_STACK, S.USER_PROFILE, copied),
}

/** Pages that open without a request to the backend, by a part of their address. */
const LOCAL_PAGES: [part: string, target: (link: string) => Target][] = [
  ['grievance-redressal', link => [S.EXT_WEB_VIEW_SCREEN, {params: {url: link}}]],
  [
    '/webstories',
    link => {
      const [, story = ''] = link.split('/webstories')
      return story.length > 2
        ? [S.COMMON_WEBVIEW_STACK, {screen: S.COMMON_WEBVIEW, params: {url: link}}]
        : [S.USER_WEB_STORIES_STACK, {screen: S.USER_WEB_STORIES_LISTING}]
    },
  ],
]

/** Replaces the app's own scheme, whose links have the same paths as the web site. */
const toWebAddress = (link: string) => link.replace(/^qlr:\/\//, 'https://')

/** Drops a `page_url` that isn't a text, since the parameters may come from an untrusted link. */
const withWebPage = ({page_url, ...params}: DeepLinkParams): DeepLinkParams =>
  typeof page_url === 'string' ? {...params, page_url} : params

const localTarget = (link: string | undefined) =>
  link && LOCAL_PAGES.find(([part]) => link.includes(part))?.[1](toWebAddress(link))

/** The backend's answer about the deep link that opens after the splash. */
let prefetched: {link: string; answer: ReturnType<typeof getDeepLinkResult>} | undefined

async function requestTarget(link: string | undefined) {
  const prefetchedAnswer = prefetched?.link === link ? await prefetched?.answer : undefined
  prefetched = undefined
  return prefetchedAnswer ?? getDeepLinkResult({url: link})
}

const NOT_OPENED = 'The page could not be opened. Please try again.'

/** The link whose target is being requested. */
let opening: {link?: string; cancel: () => void; end: () => void} | undefined

/**
 * Requests the target of a link. Resolves to nothing if the student presses "Back", leaves the screen or opens another
 * link first, and never if the student logs out.
 */
const lookUp = (link: string | undefined, isStillThere: () => boolean) =>
  new Promise<Awaited<ReturnType<typeof requestTarget>> | undefined>(resolve => {
    const hideNotice = showWait('Opening…')
    // Not the screen's own "blur" event, which doesn't come if its whole stack closes.
    const stopListening = navigationRef.addListener('state', () => {
      if (!isStillThere()) cancel()
    })
    const end = () => {
      opening = undefined
      hideNotice()
      stopListening()
    }
    const cancel = () => {
      end()
      resolve(undefined)
    }
    const thisOpening = {link, cancel, end}
    opening = thisOpening

    requestTarget(link).then(answer => {
      if (opening !== thisOpening) return
      end()
      // Without this notice, a button would seem dead on a poor connection.
      if (answer) endProblem(NOT_OPENED)
      else if (link) showProblem(NOT_OPENED)
      resolve(answer)
    })
  })

async function findTarget(
  link: string | undefined,
  isStillThere: () => boolean,
): Promise<Target | undefined> {
  const localPage = localTarget(link)
  if (link && localPage) {
    // Web views pass the login to their pages and accept messages from them, so they must not open another site.
    if (isOwnPage(toWebAddress(link))) return localPage
    openInBrowser(link)
    return
  }

  const data = (await lookUp(link, isStillThere))?.data
  if (!data) return
  const params = data.params && withWebPage(data.params)
  const target = data.screen == null ? undefined : targetOf(data.screen, params)
  return target ?? openInBrowser(params?.page_url)
}

const targetOf = (screen: string, params: Params): Target | undefined =>
  Object.hasOwn(SCREENS, screen) ? SCREENS[screen]?.(params) : [S.USER_DASHBOARD_STACK]

function openInBrowser(address: string | undefined): undefined {
  // Other schemes could start another app, or a script.
  const page = address && toWebAddress(address)
  if (page && /^https?:\/\//i.test(page)) openOutside(page)
}

export const DeepLinkHandler = {
  /** Requests the target of a link that can't open yet, and returns its route in the signed-in app. */
  async prefetch(link: string): Promise<NestedRoute> {
    let target = localTarget(link)
    if (!target) {
      const answer = getDeepLinkResult({url: link})
      prefetched = {link, answer}
      const {screen: name, params: given} = (await answer)?.data ?? {}
      target = name ? targetOf(name, given) : undefined
    }
    const [screen, params] = target ?? []
    return {screen, params}
  },

  /**
   * Opens the screen of a link, or its web page in the system's browser if that screen isn't reachable before the
   * sign-in. Never rejects: an unknown link does nothing, and a failed request shows a notice. So does one that takes
   * long. A link opens only if the student is still on the screen where it was tapped, unless it is from outside the app.
   */
  async HandleInitialUrl(link: string | undefined, navigation: Navigation, isFromOutside = false) {
    const isStillThere = () => isFromOutside || navigation.isFocused()
    const isOpening = opening && opening.link === link
    if (isOpening || !isStillThere()) return
    opening?.cancel()
    const target = await findTarget(link, isStillThere)
    if (!target) return
    const [name, params] = target
    if (isReachable(navigation, name)) navToScreen(navigation, name, NAV_ACTION.NAVIGATE, params)
    else openInBrowser(link)
  },

  /**
   * Cancels the link that is being opened, and returns whether there was one. Called by "Back", and where a student
   * leaves a link without leaving the screen, as when a sheet closes.
   */
  cancelOpening() {
    const isOpening = !!opening
    opening?.cancel()
    return isOpening
  },

  /** Called at log-out, so that a tapped link doesn't open for the next student. */
  forgetLinks() {
    opening?.end()
    prefetched = undefined
  },
}
