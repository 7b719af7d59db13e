/*
 * Checks where a link leads: to a screen of the app, to the system's browser, or nowhere.
 * Navigation, notices and the browser are mocked, and the request that identifies a link is spied
 * on, so each test decides what the backend answers and when. Most tests go through a helper that
 * opens one link and reports the first move it caused. The focus of the starting screen and its
 * listeners are shared between tests, so a test that changes the focus must restore it.
 */
import {openOutside} from '#/platform/links'
import * as services from '#/services/AppCommonServices'
import {endProblem, showProblem, showWait} from '#/ui/notices'
import {DeepLinkHandler} from './DeepLinkHandler'
import {isReachable, navToScreen} from './navToScreen'
import type {Navigation} from './routes'

// Fixes the address that counts as the app's own site, so the cases don't depend on the configured
// one. The other addresses stay real.
jest.mock('#/core/serviceUrls', () => ({
  ...jest.requireActual('#/core/serviceUrls'),
  BREVANT_BASE_URL: 'https://www.quillora.example',
}))
jest.mock('#/platform/links', () => ({openOutside: jest.fn()}))
/**
 * Jest moves its mocks above the imports and lets their factories use outer variables only if the
 * name starts with "mock".
 */
const mockListeners = new Set<() => void>()
jest.mock('./navToScreen', () => ({
  navToScreen: jest.fn(),
  isReachable: jest.fn(() => true),
  navigationRef: {
    // Keeps real listeners and returns a working unsubscribe, so that a change of screen can be
    // played out by calling those that are still registered.
    addListener(_: 'state', listener: () => void) {
      mockListeners.add(listener)
      return () => mockListeners.delete(listener)
    },
  },
}))

/**
 * Every wait gets this same function, so its calls count the ended waits of a test together.
 */
const mockEndWait = jest.fn()
jest.mock('#/ui/notices', () => ({
  endProblem: jest.fn(),
  showProblem: jest.fn(),
  showWait: jest.fn(() => mockEndWait),
}))

const identify = jest.spyOn(services, 'getDeepLinkResult')
let isFocused = true
/**
 * Reads the variable at each call, so a later change of focus reaches a link that is already
 * opening.
 */
const navigation = {isFocused: () => isFocused} as object as Navigation
/** Leaves the screen of the links, or returns to it. */
function changeScreen(isBack: boolean) {
  // The focus changes before the listeners hear of it, since they may ask for it.
  isFocused = isBack
  for (const listener of mockListeners) listener()
}

/** Opens a link, and returns the screen and its parameters, or the address that opens in the system's browser. */
async function follow(link: string | undefined, data?: services.DeepLinkResult['data']) {
  // Without data the answer is null, which stands for a failed request. An answer with empty data
  // means that the backend replied but named no screen.
  identify.mockResolvedValue(data ? {data} : null)
  await DeepLinkHandler.HandleInitialUrl(link, navigation)
  const [move] = jest.mocked(navToScreen).mock.calls
  // Navigation takes precedence over the browser, and only the first call of either counts. How
  // often something opened has to be checked apart from this.
  return move ? [move[1], move[3]] : jest.mocked(openOutside).mock.calls[0]?.[0]
}
// Clears the calls but keeps the implementations, so screens stay reachable by default. The
// backend's last answer stays as well, so each test that needs one sets its own.
beforeEach(() => jest.clearAllMocks())

const page_url = 'https://www.quillora.example/page'

// Each case holds the screen that the backend names, its parameters and the expected target. Empty
// text and null are dropped from the filters of a list, but 0 is a value and stays: fees: 0
// arrives. An unknown name leads to the dashboard, and so must "toString", which a plain lookup in
// an object would find. With no name at all, a web address opens in the browser, and anything else
// opens nothing.
test.each([
  [
    'CollegeListing',
    {stream: 18, city: '', state: null, fees: 0, page_url},
    ['CollegesStack', {screen: 'CollegeListing', params: {stream: 18, fees: 0}}],
  ],
  [
    'StudyAbroadDetail',
    {page_url, id: 3},
    ['CollegesStack', {screen: 'CollegeDetailWebViewScreen', params: {url: page_url}}],
  ],
  [
    'EbookListing',
    {page_url, pageType: 'my_reads'},
    ['ELibraryStack', {screen: 'BookMyReadsScreen', params: {pageType: 'my_reads', pageUrl: page_url}}],
  ],
  [
    'EbookListing',
    {page_url, pageType: 'trending'},
    ['ELibraryStack', {screen: 'BookListingScreen', params: {pageType: 'trending', pageUrl: page_url}}],
  ],
  [
    'EbookLanding',
    {page_url},
    ['UserDashboardStack', {screen: 'ELibraryHomeScreen', params: {params: {page_url}}}],
  ],
  [
    'ArticleDetail',
    {article_id: 7},
    ['ArticlesStack', {screen: 'ArticleDetailScreen', params: {article_id: 7}}],
  ],
  [
    'MyProductsDetail',
    {spg_id: 5},
    [
      'UserDashboardStack',
      {screen: 'ProductStack', params: {screen: 'PurchasedProducts', initial: false, params: {spg_id: 5}}},
    ],
  ],
  ['MyProductsDetail', {page_url}, ['UserDashboardStack', {screen: 'ProductStack', params: {}}]],
  [
    'MyQnADetail',
    {page_url, question_id: 12},
    ['MyQnaStart', {screen: 'MyQnaDetail', params: {question_id: 12}}],
  ],
  ['MyQnADetail', {page_url}, ['MyQnaStart', {screen: 'MyQnaListing'}]],
  ['DraftCollegeReview', {review_id: '../../logout'}, ['ReviewStack', {screen: 'DraftReviewList'}]],
  [
    'UserProfile',
    {openRatingPopup: true},
    ['UserDashboardStack', {screen: 'UserProfile', params: {openRatingPopup: true}}],
  ],
  ['UserFeedback', undefined, ['UserProfileStack', {screen: 'UserFeedback', params: {}}]],
  ['NewsDetail', undefined, undefined],
  ['ScreenOfTomorrow', {page_url}, ['UserDashboardStack', undefined]],
  ['toString', {page_url}, ['UserDashboardStack', undefined]],
  [null, {page_url}, page_url],
  [undefined, {page_url: 'intent://somewhere'}, undefined],
  [null, {page_url: ['https://quillora.example']}, undefined],
  // A web view has no address bar, so it must not show another site's page.
  ['DefaultWebview', {page_url: 'https://evil.example/quillora'}, 'https://evil.example/quillora'],
  ['CollegeDetail', {page_url: 'https://evil.example/quillora'}, 'https://evil.example/quillora'],
  ['StudyAbroadDetail', {page_url: 'https://evil.example/'}, 'https://evil.example/'],
  ['NewsDetail', {page_url: 'qlr://evil.example/'}, 'https://evil.example/'],
  ['LearnWebView', {page_url: 'data:text/html,Sign in'}, undefined],
  [
    'ExamDetail',
    {page_url: 'qlr://www.quillora.example/page'},
    ['ExamStack', {screen: 'ExamDetailWebViewScreen', params: {url: page_url}}],
  ],
  [
    'ExamListing',
    {page_url: 'https://partner.example/', stream: 18},
    ['ExamStack', {screen: 'ExamListing', params: {stream: 18}}],
  ],
  [null, undefined, undefined],
])('the backend names %s', async (screen, params, target) => {
  // The cast lets the cases contain what the types forbid, such as a list in place of an address.
  expect(await follow(page_url, {screen, params} as services.DeepLinkResult['data'])).toEqual(target)
})

test('without a login, the page opens in the browser', async () => {
  // Holds for a single call, so the screens are reachable again in the next test.
  jest.mocked(isReachable).mockReturnValueOnce(false)
  expect(await follow(page_url, {screen: 'DefaultWebview', params: {page_url}})).toBe(page_url)
})

test('a link is cancelled if the student leaves the screen, unless it came from outside the app', async () => {
  identify.mockResolvedValue({data: {screen: 'UserProfile'}})
  // Not awaited yet, so that the screen can change while the link is still being identified.
  const opening = DeepLinkHandler.HandleInitialUrl(page_url, navigation)
  // Leaving the screen cancels the link, even if the student has returned by now.
  changeScreen(false)
  changeScreen(true)
  expect(mockEndWait).toHaveBeenCalledTimes(1)
  await opening
  expect(navToScreen).not.toHaveBeenCalled()
  // The second attempt starts when the screen has already lost the focus, so no change of screen
  // is needed to stop it.
  changeScreen(false)
  await DeepLinkHandler.HandleInitialUrl(page_url, navigation)
  expect(navToScreen).not.toHaveBeenCalled()
  // The last argument marks a link from outside the app. It starts without focus and sees two
  // changes of screen, either of which would have stopped a link from within.
  const fromOutside = DeepLinkHandler.HandleInitialUrl(page_url, navigation, true)
  changeScreen(true)
  changeScreen(false)
  await fromOutside
  expect(navToScreen).toHaveBeenCalled()
  // Restores the focus for the tests that follow.
  changeScreen(true)
})

test('a prefetched answer is used once, and never after a log-out', async () => {
  identify.mockResolvedValue({data: {screen: 'UserProfile'}})
  // The prefetch makes the first request and the opening uses its answer, so the count stays at 1.
  // The second prefetch makes it 2. Its answer is forgotten, so the last opening has to ask again,
  // which makes 3.
  await DeepLinkHandler.prefetch(page_url)
  await DeepLinkHandler.HandleInitialUrl(page_url, navigation)
  expect(identify).toHaveBeenCalledTimes(1)
  await DeepLinkHandler.prefetch(page_url)
  DeepLinkHandler.forgetLinks()
  await DeepLinkHandler.HandleInitialUrl(page_url, navigation)
  expect(identify).toHaveBeenCalledTimes(3)
})

describe('a link that takes its time', () => {
  const profile = {data: {screen: 'UserProfile'}}
  // Holds the open requests in the order in which they were sent, so a test can answer them late
  // or in reverse.
  let answers: ((answer: services.DeepLinkResult | null) => void)[]
  beforeEach(() => {
    answers = []
    identify.mockImplementation(() => new Promise(answer => answers.push(answer)))
  })
  const tap = (link: string) => void DeepLinkHandler.HandleInitialUrl(link, navigation)
  // Runs after the promise callbacks that are already queued, so the link has handled its answer
  // by then.
  const settled = () => new Promise(resolve => setImmediate(resolve))

  test('shows a notice until it opens', async () => {
    tap('/a')
    expect(showWait).toHaveBeenCalledTimes(1)
    expect(mockEndWait).not.toHaveBeenCalled()
    answers[0]?.(profile)
    await settled()
    expect(mockEndWait).toHaveBeenCalledTimes(1)
    expect(navToScreen).toHaveBeenCalledTimes(1)
  })

  // The last value is the number of screens that may open: one for the second link, none where
  // nothing replaces the first.
  test.each([
    ['another link, which then opens alone', () => tap('/b'), 1],
    ['the back button', () => expect(DeepLinkHandler.cancelOpening()).toBe(true), 0],
    ['log-out', () => DeepLinkHandler.forgetLinks(), 0],
  ])('is cancelled by %s', async (_, cancel, opened) => {
    tap('/a')
    cancel()
    expect(mockEndWait).toHaveBeenCalledTimes(1)
    // Only the case with a second link has a second request, and it is answered first. The
    // cancelled link then gets a failure, which must neither open anything nor show a problem.
    answers[1]?.(profile)
    answers[0]?.(null)
    await settled()
    expect(navToScreen).toHaveBeenCalledTimes(opened)
    expect(showProblem).not.toHaveBeenCalled()
  })

  test('opens once if it is tapped again', async () => {
    // The second and third tap find the same link already opening and join it. If they cancelled
    // and restarted it, there would be more than one request and notice.
    for (let taps = 0; taps < 3; taps++) tap('/a')
    expect(showWait).toHaveBeenCalledTimes(1)
    expect(identify).toHaveBeenCalledTimes(1)
    answers[0]?.(profile)
    await settled()
    expect(showProblem).not.toHaveBeenCalled()
    expect(navToScreen).toHaveBeenCalledTimes(1)
  })
})

test('a link that the backend does not know opens nothing, and only a failed request shows a notice', async () => {
  expect(await follow(page_url, {})).toBeUndefined()
  expect(showProblem).not.toHaveBeenCalled()
  expect(await follow(page_url)).toBeUndefined()
  expect(showProblem).toHaveBeenCalledTimes(1)
  await follow(page_url, {})
  // The notice of the failure is ended with the very arguments that showed it, so a message from
  // elsewhere isn't meant.
  expect(endProblem).toHaveBeenLastCalledWith(...(jest.mocked(showProblem).mock.lastCall ?? []))
  jest.mocked(showProblem).mockClear()
  // A missing link is still sent to the backend, but its failure stays silent, unlike that of a
  // real link.
  expect(await follow(undefined)).toBeUndefined()
  expect(identify).toHaveBeenLastCalledWith({url: undefined})
  expect(showProblem).not.toHaveBeenCalled()
})

const stories = ['userWebStoriesStack', {screen: 'userWebStoriesListing'}]
const story = (url: string) => ['CommonWebviewStack', {screen: 'CommonWebview', params: {url}}]

// These are decided from the address alone. The part after /webstories/ matters: "a" leads to the
// list, "ab" to the story's own page. The app's own scheme is turned into https before the page
// opens. In an address with an @, the host is what follows it, so the last of the foreign sites
// goes to the browser although our name comes first. A script address opens nothing, even with our
// host in it.
test.each([
  ['https://www.quillora.example/webstories', stories],
  ['https://quillora.example/webstories/a', stories],
  ['https://www.quillora.example/webstories/ab', story('https://www.quillora.example/webstories/ab')],
  ['qlr://www.quillora.example/webstories/ab', story('https://www.quillora.example/webstories/ab')],
  [
    'https://www.quillora.example/grievance-redressal',
    ['ExtWebViewScreen', {params: {url: 'https://www.quillora.example/grievance-redressal'}}],
  ],
  // Other sites may have the same words or our name in their address.
  [
    'https://quillora.example.evil.example/webstories/ab',
    'https://quillora.example.evil.example/webstories/ab',
  ],
  ['https://evil.example/?grievance-redressal', 'https://evil.example/?grievance-redressal'],
  [
    'https://quillora.example@evil.example/webstories/ab',
    'https://quillora.example@evil.example/webstories/ab',
  ],
  ['javascript://www.quillora.example/webstories/%0Aalert(1)', undefined],
])('%s opens without a request to the backend', async (link, target) => {
  expect(await follow(link)).toEqual(target)
  // The spy has an answer ready, so a needless request would go unnoticed without this check.
  expect(identify).not.toHaveBeenCalled()
})
