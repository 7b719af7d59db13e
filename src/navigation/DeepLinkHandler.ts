import {isOwnPage} from '#/core/ownSites'
import {textOf} from '#/core/records'
import {untilNextPress} from '#/platform/doubleTap'
import {openOutside} from '#/platform/links'
import {type DeepLinkParams, getDeepLinkResult} from '#/services/AppCommonServices'
import {endProblem, showProblem, showWait} from '#/ui/notices'
import type {Way} from './lazyScreen'
import {isReachable, navToScreen} from './navToScreen'
import type {ScreenIn, StackName} from './routes'
import {APP_SCREENS, NAV_ACTION, type Navigation, type RouteName} from './routes'

type Params = DeepLinkParams | undefined
type Target = [name: RouteName, params?: object]

// What a screen gets of a link's parameters. Nothing at all: it can't be opened without them.
const cleaned = (params: Params) =>
  Object.fromEntries(
    Object.entries(params ?? {}).filter(
      ([key, value]) => key !== 'page_url' && value !== null && value !== '',
    ),
  )
const copied = (params: Params) => ({...params})
const url = (params: Params) => params && {url: params.page_url}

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
  // It may have come with the link, and becomes part of the requests' addresses.
  return /^[\w-]+$/.test(textOf(id) ?? '') ? id : undefined
}

/** For a screen that shows one thing. Without its id, the student can find it in a list. */
const detail =
  <Stack extends StackName>(name: Stack, inner: ScreenIn<Stack>, key: string, list: ScreenIn<Stack>) =>
  (params: Params): Target => {
    const id = idOf(params, key)
    return [name, id ? {screen: inner, params: {[key]: id}} : {screen: list}]
  }

const S = APP_SCREENS

/** The screens that the backend names in its answers about links. */
const SCREENS: Record<string, (params: Params) => Target | undefined> = {
  DiscoverScreen: screen(S.USER_DASHBOARD_STACK, S.USER_DISCOVERY_SCREEN, cleaned),
  CollegeListing: screen(S.COLLEGES_STACK, S.COLLEGE_LISTING, cleaned),
  CollegeDetail: screen(S.COLLEGES_STACK, S.COLLEGE_WEB_VIEW_SCREEN, url),
  NewsHome: screen(S.NEWS_STACK, S.NEWS_HOME, url),
  NewsDetail: screen(S.NEWS_STACK, S.NEWS_DETAIL, url),
  NewsListing: screen(S.NEWS_STACK, S.NEWS_LISTING, url),
  ExamListing: screen(S.EXAM_STACK, S.EXAM_LISTING, cleaned),
  ExamDetail: screen(S.EXAM_STACK, S.EXAM_DETAIL_WEB_VIEW_SCREEN, url),
  StudyAbroadListing: screen(S.COLLEGES_STACK, S.STUDY_ABROAD_LISTING, cleaned),
  StudyAbroadDetail: screen(S.COLLEGES_STACK, S.COLLEGE_WEB_VIEW_SCREEN, url),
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
      ? // Beneath it lies the tab's first page, or the student would never get there.
        {screen: S.PURCHASED_PRODUCTS, initial: false, params: copied(params)}
      : {},
  ),
  DefaultWebview: screen(S.COMMON_WEBVIEW_STACK, S.COMMON_WEBVIEW, url),
  LearnWebView: screen(S.COMMON_WEBVIEW_STACK, S.LEARN_WEBVIEW, url),
  UserFeedback: screen(S.USER_PROFILE_STACK, S.USER_FEEDBACK, copied),
  UserProfile: screen(S.USER_DASHBOARD_STACK, S.USER_PROFILE, copied),
}

/** Pages that the app shows without asking the backend, by a part of their address. */
const LOCAL_PAGES: [part: string, target: (link: string) => Target][] = [
  ['grievance-redressal', link => [S.EXT_WEB_VIEW_SCREEN, {params: {url: link}}]],
  [
    '/webstories',
    link => {
      const [, story = ''] = link.split('/webstories')
      return story.length > 2
        ? [S.COMMON_WEBVIEW_STACK, {screen: S.COMMON_WEBVIEW, params: {url: toWebAddress(link)}}]
        : [S.USER_WEB_STORIES_STACK, {screen: S.USER_WEB_STORIES_LISTING}]
    },
  ],
]

/** The app's own links name the same pages as the site's. */
const toWebAddress = (link: string) => link.replace('qlr://', 'https://')

/** Whoever writes a link can make anything of its parameters. An address is a text. */
const withWebPage = ({page_url, ...params}: DeepLinkParams): DeepLinkParams =>
  typeof page_url === 'string' ? {...params, page_url} : params

const localTarget = (link: string | undefined) =>
  link && LOCAL_PAGES.find(([part]) => link.includes(part))?.[1](link)

/** What the backend tells of the link that waits for the splash to end. */
let ahead: {link: string; answer: ReturnType<typeof getDeepLinkResult>} | undefined

async function lookUp(link: string | undefined) {
  const known = ahead?.link === link ? await ahead?.answer : undefined
  ahead = undefined
  return known ?? getDeepLinkResult({url: link})
}

const NOT_OPENED = 'The page could not be opened. Please try again.'

/** A link that was tapped, while the backend is asked about it. */
interface Opening {
  link?: string
  /** The answers that are still to come: one for each tap. */
  lookUps: number
  end: () => void
}
let opening: Opening | undefined

function startOpening(link: string | undefined, navigation: Navigation, isWantedAnywhere: boolean): Opening {
  opening?.end()
  const hideSign = link ? showWait('Opening…') : undefined
  const stopListening = isWantedAnywhere ? undefined : navigation.addListener('blur', () => started.end())
  const started = {
    link,
    lookUps: 0,
    end() {
      if (opening === started) opening = undefined
      hideSign?.()
      stopListening?.()
    },
  }
  return started
}

/** What the backend tells of a link, unless the student has turned to something else by then. */
async function identify(link: string | undefined, navigation: Navigation, isWantedAnywhere: boolean) {
  if (!isWantedAnywhere && !navigation.isFocused()) return
  if (!opening || opening.link !== link) opening = startOpening(link, navigation, isWantedAnywhere)
  const mine = opening
  if (!isWantedAnywhere) untilNextPress(mine.end)

  mine.lookUps++
  const answer = await lookUp(link)
  mine.lookUps--
  // Who taps the same link again may do so because its first request hangs. Whichever answer comes first counts.
  if (opening !== mine || (!answer && mine.lookUps > 0)) return
  mine.end()
  // Else a button would seem dead wherever the connection is poor. What has no link opens nothing anyway.
  if (answer) endProblem(NOT_OPENED)
  else if (link) showProblem(NOT_OPENED)
  return answer
}

async function findTarget(
  link: string | undefined,
  navigation: Navigation,
  isWantedAnywhere: boolean,
): Promise<Target | undefined> {
  const localPage = localTarget(link)
  if (link && localPage) {
    // Web views get logins and listen to their pages, so another site's page must not reach one.
    if (isOwnPage(toWebAddress(link))) return localPage
    openInBrowser(link)
    return
  }

  const data = (await identify(link, navigation, isWantedAnywhere))?.data
  if (!data) return
  const params = data.params && withWebPage(data.params)
  if (data.screen == null) return openInBrowser(params?.page_url)
  return targetOf(data.screen, params)
}

const targetOf = (screen: string, params: Params): Target | undefined =>
  Object.hasOwn(SCREENS, screen) ? SCREENS[screen]?.(params) : [S.USER_DASHBOARD_STACK]

function openInBrowser(address: string | undefined): undefined {
  // Other schemes could start another app, or a script.
  const page = address && toWebAddress(address)
  if (page && /^https?:\/\//i.test(page)) openOutside(page)
}

export const DeepLinkHandler = {
  /** Asks where a link leads that can't be opened yet. Tells the way there through the signed-in app. */
  async askAhead(link: string): Promise<Way> {
    let target = localTarget(link)
    if (!target) {
      const answer = getDeepLinkResult({url: link})
      ahead = {link, answer}
      const {screen: name, params: given} = (await answer)?.data ?? {}
      target = name ? targetOf(name, given) : undefined
    }
    const [screen, params] = target ?? []
    return {screen, params}
  },

  /**
   * Opens the screen that a link stands for, or its page in the system's browser while that screen is out of reach.
   * A link that leads nowhere does nothing, and one that can't be looked up says so; this never fails. The backend may
   * take a while to tell where it leads, and a sign shows that it was asked. Whoever leaves the screen meanwhile or taps
   * something else stays where they are, unless the link is wanted anywhere.
   */
  async HandleInitialUrl(link: string | undefined, navigation: Navigation, isWantedAnywhere = false) {
    const target = await findTarget(link, navigation, isWantedAnywhere)
    if (!target) return
    const [name, params] = target
    if (isReachable(navigation, name)) navToScreen(navigation, name, NAV_ACTION.NAVIGATE, params)
    else openInBrowser(link)
  },

  /** After a log-out: an answer for the last student never comes. */
  forgetOpening() {
    opening?.end()
    ahead = undefined
  },
}
