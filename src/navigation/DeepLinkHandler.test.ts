import {openOutside} from '#/platform/links'
import * as services from '#/services/AppCommonServices'
import {showProblem} from '#/ui/notices'
import {DeepLinkHandler} from './DeepLinkHandler'
import {isReachable, navToScreen} from './navToScreen'
import type {Navigation} from './routes'

jest.mock('#/core/serviceUrls', () => ({
  ...jest.requireActual('#/core/serviceUrls'),
  BREVANT_BASE_URL: 'https://www.quillora.example',
}))
jest.mock('#/platform/links', () => ({openOutside: jest.fn()}))
jest.mock('./navToScreen', () => ({navToScreen: jest.fn(), isReachable: jest.fn(() => true)}))

jest.mock('#/ui/notices', () => ({showProblem: jest.fn()}))

const identify = jest.spyOn(services, 'getDeepLinkResult')
const leave: (() => void)[] = []
const navigation = {
  isFocused: () => true,
  addListener: (_: 'blur', listener: () => void) => {
    leave.push(listener)
    return () => {}
  },
} as object as Navigation

/** Where a link leads: the screen and its parameters, or the address that the system's browser gets. */
async function follow(link: string | undefined, data?: services.DeepLinkResult['data']) {
  identify.mockResolvedValue(data ? {data} : null)
  await DeepLinkHandler.HandleInitialUrl(link, navigation)
  const [move] = jest.mocked(navToScreen).mock.calls
  return move ? [move[1], move[3]] : jest.mocked(openOutside).mock.calls[0]?.[0]
}
beforeEach(() => jest.clearAllMocks())

const page_url = 'https://www.quillora.example/page'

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
    {id: 5},
    [
      'UserDashboardStack',
      {screen: 'ProductStack', params: {screen: 'PurchasedProducts', initial: false, params: {id: 5}}},
    ],
  ],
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
  [null, undefined, undefined],
])('the backend names %s', async (screen, params, target) => {
  expect(await follow(page_url, {screen, params} as services.DeepLinkResult['data'])).toEqual(target)
})

test('someone who is signed out gets the page in the browser', async () => {
  jest.mocked(isReachable).mockReturnValueOnce(false)
  expect(await follow(page_url, {screen: 'DefaultWebview', params: {page_url}})).toBe(page_url)
})

test('whoever has gone on before the backend answers stays there, unless the link has come from outside', async () => {
  const gone = {...navigation, isFocused: () => false}
  identify.mockResolvedValue({data: {screen: 'UserProfile'}})
  await DeepLinkHandler.HandleInitialUrl(page_url, gone)
  expect(navToScreen).not.toHaveBeenCalled()
  const opening = DeepLinkHandler.HandleInitialUrl(page_url, navigation)
  // They have come back by now, and wait for it no more.
  for (const listener of leave) listener()
  await opening
  expect(navToScreen).not.toHaveBeenCalled()
  await DeepLinkHandler.HandleInitialUrl(page_url, gone, () => true)
  expect(navToScreen).toHaveBeenCalled()
})

test('of two links that were tapped, the last one opens, whichever answer comes first', async () => {
  identify.mockResolvedValueOnce(null).mockResolvedValueOnce({data: {screen: 'UserProfile'}})
  const first = DeepLinkHandler.HandleInitialUrl(page_url, navigation)
  await Promise.all([first, DeepLinkHandler.HandleInitialUrl(page_url, navigation)])
  expect(showProblem).not.toHaveBeenCalled()
  expect(navToScreen).toHaveBeenCalledTimes(1)
})

test('a link that the backend does not know opens nothing, and only one that it was not asked about says so', async () => {
  expect(await follow(page_url, {})).toBeUndefined()
  expect(showProblem).not.toHaveBeenCalled()
  expect(await follow(page_url)).toBeUndefined()
  expect(showProblem).toHaveBeenCalledTimes(1)
  jest.mocked(showProblem).mockClear()
  expect(await follow(undefined)).toBeUndefined()
  expect(identify).toHaveBeenLastCalledWith({url: undefined})
  expect(showProblem).not.toHaveBeenCalled()
})

const stories = ['userWebStoriesStack', {screen: 'userWebStoriesListing'}]
const story = (url: string) => ['CommonWebviewStack', {screen: 'CommonWebview', params: {url}}]

test.each([
  ['https://www.quillora.example/webstories', stories],
  ['https://quillora.example/webstories/a', stories],
  ['https://www.quillora.example/webstories/ab', story('https://www.quillora.example/webstories/ab')],
  ['qlr://www.quillora.example/webstories/ab', story('https://www.quillora.example/webstories/ab')],
  [
    'https://www.quillora.example/grievance-redressal',
    ['ExtWebViewScreen', {params: {url: 'https://www.quillora.example/grievance-redressal'}}],
  ],
  // Another site may carry the same words, or our name as a part of its own.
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
])('%s needs no answer of the backend', async (link, target) => {
  expect(await follow(link)).toEqual(target)
  expect(identify).not.toHaveBeenCalled()
})
