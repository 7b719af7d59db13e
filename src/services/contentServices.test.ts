import {failed} from '#/core/backend'
import * as hosts from '#/core/serviceUrls'
import {ArticleService} from './ArticleService'
import {BaseCommonService} from './BaseCommonService'
import {DashboardCommonService} from './DashboardCommonService'
import {DiscoverCommonService, DiscoverRecords} from './DiscoverCommonService'
import {EditProfileService} from './EditProfileService'
import {ELibraryService} from './ELibraryService'
import {Exam} from './Exam'
import {MyQna} from './MyQna'
import {Product} from './Product'
import {ProfileTabServices} from './ProfileTabServices'
import {recordingServer} from './recordingServer'

const server = recordingServer()

const user = {user_id: 7}
const lists = {user_id: 7, stream: [18, 21], city: [], page: null}
/** The body of all requests. */
const form = {user_id: 7, text: 'as typed'}

/** The arguments of each member, and the request that it makes. All but GET requests send the form. */
const REQUESTS: [
  host: string,
  service: object,
  members: Record<string, [...args: unknown[], request: string]>,
][] = [
  [
    hosts.BREVANT_BASE_URL,
    BaseCommonService,
    {getTallimoRepo: [user, 'GET /dj-api/user-dashboard-featured-college?user_id=7']},
  ],
  [
    hosts.BASE_URL_SEARCH,
    BaseCommonService,
    {
      getPopularSearchRepo: [{domain: 'www'}, 'GET /api/1/popular-searches?domain=www'],
      getMainSearchRepo: [{q: 'law & order'}, 'GET /api/1/search?q=law+%26+order'],
      postSearchReportRepo: [form, 'POST /api/1/search-report'],
    },
  ],
  [
    hosts.CAREER_QNA_BASE_URL,
    MyQna,
    {
      getMyQnaQuestions: [{question_id: 4}, 'GET /api/1/qna/my-qna?question_id=4'],
      getMyQnaReport: ['GET /api/1/qna/report'],
      postMyQnaReport: [form, 'POST /api/1/qna/report'],
      postMyQnaComment: [form, 'POST /api/1/qna/comment'],
      postMyQnaUpVote: [{is_upvote: 0}, form, 'POST /api/1/qna/upvote?is_upvote=0'],
    },
  ],
  [hosts.BASE_URL_BACKEND_SERVICE, MyQna, {postCareerAskQuestion: [form, 'POST /api/1/qna-ask-question/']}],
  [
    hosts.BASE_URL_LISTING,
    Exam,
    {
      getExamListing: [lists, 'GET /api/1/exams/listing?user_id=7&stream=18,21'],
      getExamFilter: [lists, 'GET /api/1/exams/filters?user_id=7&stream=18,21'],
    },
  ],
  [
    hosts.CAREER_QNA_BASE_URL,
    Exam,
    {postShortlistExam: [form, 'POST /api/1/dashboard/user/entity/shortlist']},
  ],
  [
    hosts.BASE_URL_BACKEND_SERVICE,
    Exam,
    {getExamDownloadBrochure: [lists, 'GET /api/1/exam/download-brochure?user_id=7&stream=18,21']},
  ],
  [
    hosts.BASE_URL_EBOOKS,
    ELibraryService,
    {
      getEBookLandingRepo: [lists, 'GET /api/1/ebooks/landing-page?user_id=7&stream=18,21'],
      getEBookListingRepo: [lists, 'GET /api/1/ebooks/listing?user_id=7&stream=18,21'],
      getEBookFilterRepo: [lists, 'GET /api/2/ebooks/ebook-filter?user_id=7&stream=18,21'],
      getEBookDetailRepo: [lists, 'GET /api/1/ebook?user_id=7&stream=18,21'],
      getEbookReviewRepo: [lists, 'GET /api/1/ebook/reviews?user_id=7&stream=18,21'],
      postEbookReviewRepo: [{body: form}, 'POST /api/1/ebook/reviews'],
      getEbookRelevantRepo: [lists, 'GET /api/1/ebook/relevant-ebooks?user_id=7&stream=18,21'],
      getEbookTrandingRepo: [lists, 'GET /api/1/ebook/trending-ebooks?user_id=7&stream=18,21'],
      getEbookCategoryRepo: [lists, 'GET /api/1/ebook/ebook-category?user_id=7&stream=18,21'],
      getEbookDownloadMailer: [lists, 'GET /api/1/ebook/download-ebook?user_id=7&stream=18,21'],
    },
  ],
  [
    hosts.BASE_URL_LISTING,
    ArticleService,
    {
      getArticleListRepo: [lists, 'GET /api/1/app-article-listing?user_id=7&stream=18,21'],
      getArticleFilterRepo: [lists, 'GET /api/1/app-article-filter?user_id=7&stream=18,21'],
    },
  ],
  [
    hosts.BASE_URL_BACKEND_SERVICE,
    ArticleService,
    {getArticleDetailRepo: [lists, 'GET /api/1/app-article-detail?user_id=7&stream=18,21']},
  ],
  [
    hosts.BASE_URL_BACKEND_SERVICE,
    Product,
    {
      getPurchasedProduct: [user, 'GET /api/1/myproducts?user_id=7'],
      getRecommendedProduct: [user, 'GET /api/1/recommended-products?user_id=7'],
      getMultipleProducts: [user, 'GET /api/1/myproducts/multiple-offering?user_id=7'],
      getProductDetail: [user, 'GET /api/1/myproducts/multiple-offering/detail?user_id=7'],
      postShimpent: [form, 'POST /api/1/myproducts/address'],
    },
  ],
  [
    hosts.BASE_URL_USER_DASHBOARD,
    EditProfileService,
    {
      getUserDetailOverviewRepo: [user, 'GET /api/1/dashboard/user/detail/overview?user_id=7'],
      postUserDetailUpdateRepo: [form, 'POST /api/1/dashboard/user/detail/update'],
      getUserDetailFieldsRepo: [user, 'GET /api/1/dashboard/user/detail/fields?user_id=7'],
      getEducationHistoryOverviewRepo: [user, 'GET /api/1/dashboard/education-history/overview?user_id=7'],
      postEducationHistoryUpdateRepo: [form, 'POST /api/1/dashboard/education-history/update'],
      getEducationHistoryFieldsRepo: [user, 'GET /api/1/dashboard/education-history/details?user_id=7'],
      delEducationHistoryRepo: [form, 'DELETE /api/1/dashboard/education-history/delete'],
      getWorkExperienceOverviewRepo: [user, 'GET /api/1/dashboard/work-experience/overview?user_id=7'],
      postWorkExperienceUpdateRepo: [form, 'POST /api/1/dashboard/work-experience/update'],
      getWorkExperienceFieldsRepo: [user, 'GET /api/1/dashboard/work-experience/details?user_id=7'],
      delWorkExperienceRepo: [form, 'DELETE /api/1/dashboard/work-experience/delete'],
      getTargetExamOverviewRepo: [user, 'GET /api/1/dashboard/targeted-exam/overview?user_id=7'],
      postTargetExamUpdateRepo: [form, 'POST /api/1/dashboard/targeted-exam/update'],
      getTargetExamFieldsRepo: [user, 'GET /api/1/dashboard/targeted-exam/fields?user_id=7'],
      delTargetExamRepo: [form, 'DELETE /api/1/dashboard/targeted-exam/delete'],
      getEducationPreferenceOverviewRepo: [
        user,
        'GET /api/1/dashboard/education-preference/overview?user_id=7',
      ],
      postEducationPreferenceUpdateRepo: [form, 'POST /api/1/dashboard/education-preference/update'],
      getEducationPreferenceFieldsRepo: [user, 'GET /api/1/dashboard/education-preference/details?user_id=7'],
      delEducationPreferenceRepo: [form, 'DELETE /api/1/dashboard/education-preference/delete'],
    },
  ],
  [
    hosts.BASE_URL_USER_DASHBOARD,
    DiscoverCommonService,
    {
      getIntroDataRepo: [user, 'GET /api/1/dashboard/user/intro?user_id=7'],
      getDiscoverStreamRepo: [user, 'GET /api/1/dashboard/user/streams?user_id=7'],
      getNewsListingRepo: [user, 'GET /api/1/side-panel/news?user_id=7'],
      getExamCategoriesLinksRepo: [user, 'GET /api/1/dashboard/discover/exam?user_id=7'],
      getQuestionCardRepo: [user, 'GET /api/2/dashboard/user/question-card?user_id=7'],
      postQuestionCardRepo: [form, 'POST /api/1/dashboard/user/question-card'],
      getFeedbackReasonsRepo: [user, 'GET /api/1/dashboard/discover/feedback-reasons?user_id=7'],
      postDiscoverFeedbackRepo: [form, 'POST /api/1/dashboard/discover/feedback'],
      postShortlistedRepo: [form, 'POST /api/1/dashboard/user/entity/shortlist'],
    },
  ],
  [
    hosts.BASE_URL_USER_DASHBOARD,
    DiscoverRecords,
    {
      getShortlistedRepo: [user, 'GET /api/2/dashboard/user/entity/shortlist?user_id=7'],
      getDiscoverFiltersRepo: [user, 'GET /api/1/dashboard/discover/filters?user_id=7'],
    },
  ],
  [
    hosts.BASE_URL_LISTING,
    DiscoverCommonService,
    {
      getIndianCollegesRepo: [user, 'GET /api/1/institution/discover-listing?user_id=7'],
      getAbroadListingRepo: [user, 'GET /api/1/study-abroad/discover-listing?user_id=7'],
      getExamListingLinksRepo: [user, 'GET /api/1/exams/listing?user_id=7'],
      getArticleListingRepo: [lists, 'GET /api/1/app-article-listing?user_id=7&stream=18,21'],
    },
  ],
  [
    hosts.BASE_URL_EBOOKS,
    DiscoverCommonService,
    {getEbooksDataRepo: [lists, 'GET /api/1/ebooks/discover-page?user_id=7&stream=18,21']},
  ],
  [
    hosts.BASE_URL_BACKEND_SERVICE,
    DiscoverCommonService,
    {getQuickLinksRepo: [user, 'GET /api/2/banners-quick-links/?user_id=7']},
  ],
  [
    hosts.BASE_URL_USER_DASHBOARD,
    DashboardCommonService,
    {getShortListEntitiesRepo: [user, 'GET /api/2/dashboard/user/entity/shortlist?user_id=7']},
  ],
  [
    hosts.BASE_URL_USER_DASHBOARD,
    ProfileTabServices,
    {postFeedbackRepo: [form, 'POST /api/1/dashboard/user/feedback']},
  ],
]
/** These are sent with the headers that have a cookie instead of the second key. */
const WITHOUT_AUTH_KEY = /ask-question|trending-ebooks|delete$/

const call = (service: object, member: string, args: unknown[]) =>
  (service as Record<string, (...args: unknown[]) => Promise<object>>)[member]?.(...args)

test.each(
  REQUESTS.flatMap(([host, service, members]) =>
    Object.entries(members).map(([member, row]) => ({
      member,
      args: row.slice(0, -1),
      service,
      method: String(row.at(-1)).split(' ')[0],
      address: host + String(row.at(-1)).split(' ')[1],
    })),
  ),
)('$member: $method $address', async ({service, member, args, method, address}) => {
  await call(service, member, args)
  const [request] = server.requests
  expect(request).toMatchObject({method, address, headers: {'x-api-key': expect.any(String)}})
  expect(request?.body).toEqual(method === 'GET' ? undefined : form)
  expect('x-auth-key' in (request?.headers ?? {})).toBe(!WITHOUT_AUTH_KEY.test(address))
})

test('the profile picture is sent as a multipart form', async () => {
  const picture = new FormData()
  picture.append('user_id', '7')
  picture.append('file', new Blob(['pixels']), 'me.png')
  await EditProfileService.postUserProfilePictureRepo(picture)
  expect(server.requests).toMatchObject([
    {
      method: 'POST',
      address: `${hosts.BASE_URL_USER_DASHBOARD}/api/1/dashboard/discover/upload-profile-picture`,
      headers: {'content-type': expect.stringMatching(/^multipart\/form-data; ?boundary=/)},
      body: expect.stringMatching(/name="user_id"[\s\S]*name="file"; filename="me.png"[\s\S]*pixels/),
    },
  ])
})

test('the look-up of the IP address sends no headers of the app, and never rejects', async () => {
  server.answer = {body: {ip: '203.0.113.9'}}
  expect(await BaseCommonService.getIPAddress()).toBe('203.0.113.9')
  const [request] = server.requests
  expect(request?.address).toBe(`${hosts.IP_ECHO_URL}?format=json`)
  const names = Object.keys(request?.headers ?? {})
  expect(names.filter(name => /^x-|authorization|device-type/.test(name))).toEqual([])

  server.answer = 'none'
  expect(await BaseCommonService.getIPAddress()).toBeNull()
})

test.each(Object.keys(DiscoverCommonService))(
  '%s resolves to an empty record after a failure, which `failed` recognises',
  async member => {
    const ask = async () => (await call(DiscoverCommonService, member, [user])) ?? {}
    for (const answer of ['none', {status: 500}] as const) {
      server.answer = answer
      expect(await ask()).toEqual({})
      expect(failed(await ask())).toBe(true)
    }
    server.answer = {body: {}}
    expect(failed(await ask())).toBe(false)
  },
)
