import {failed} from '#/core/backend'
import * as hosts from '#/core/serviceUrls'
import {CollegeCommonService} from './CollegeCommonService'
import {CollegeReview} from './CollegeReview'
import {IdpService} from './IdpService'
import {ListingIndianCollege, ListingStudyAbroad} from './ListingServices'
import {ListingNews, NewsRequests} from './NewsRequests'
import {paramsSerializer} from './paramsSerializer'
import {recordingServer} from './recordingServer'

const server = recordingServer()

test.each([
  [
    {page: 2, limit: 15, stream: [18, 21], city: [], state: null, sort_by: 3, exam_name: ''},
    'page=2&limit=15&stream=18,21&sort_by=3&exam_name=',
  ],
  [
    {zero: 0, no: false, first: [''], gone: undefined, holes: [1, null, 3]},
    'zero=0&no=false&first=&holes=1,,3',
  ],
  [
    {city: ['Alwar, Old & New', 'a=b#c'], 'p&q': '100% +'},
    'city=Alwar%2C%20Old%20%26%20New,a%3Db%23c&p%26q=100%25%20%2B',
  ],
  [{stream: [], state: null}, ''],
])('the query of %j', (params, query) => {
  expect(paramsSerializer(params)).toBe(query)
})

const user = {uid: 7, ms: 0.5}
const utm = {idp: 1} as never
const listing = {stream: [18, 21], state: [], sort_by: 3}
const review = {reviewId: 5}
/** The body of all requests, which the services pass on unchanged. */
const form = {college_id: 3, college_course: 4, graduation_year: 2026} as never
const deletion = {key: 'reviews/a.jpg', media_id: 9, ...review, s3_delete: true} as const

type Requests = Record<string, () => Promise<unknown>>
const REQUESTS: [host: string, Requests][] = [
  [
    hosts.IDP_BASE_URL,
    {
      'GET /api/1/user_dashboard/get-idp?uid=7&ms=0.5': () => IdpService.getCollegeIdpData(user),
      'POST /api/1/user_dashboard/post-common-idp?idp=1': () => IdpService.postCollegeIdpData(form, utm),
      'POST /api/1/user_dashboard/school-idp-post?idp=1': () => IdpService.postSchoolIdpData(form, utm),
      'POST /api/1/user_dashboard/study-abroad-post?idp=1': () =>
        IdpService.postStudyAbroadIdpData(form, utm),
      'GET /api/medical-idp/degree?uid=7&ms=0.5': () => IdpService.getMedicalIdpDegreeData(user),
      'POST /api/medical-idp/degree?idp=1': () => IdpService.postMedicalIdpDegreeData(form, utm),
      'GET /api/medical-idp/mode?uid=7&ms=0.5': () => IdpService.getMedicalIdpModeData(user),
      'GET /api/medical-idp/exam?uid=7&ms=0.5': () => IdpService.getMedicalIdpExamData(user),
      'POST /api/medical-idp/exam?idp=1': () => IdpService.postMedicalIdpExamData(form, utm),
      'GET /api/medical-idp/preffered-location?uid=7&ms=0.5': () =>
        IdpService.getMedicalIdpLocationData(user),
      'POST /api/medical-idp/preffered-location?idp=1': () =>
        IdpService.postMedicalIdpLocationData(form, utm),
      'GET /api/medical-idp/coaching-location?uid=7&ms=0.5': () =>
        IdpService.getMedicalIdpCoachingLocationData(user),
      'POST /api/medical-idp/coaching-location?idp=1': () =>
        IdpService.postMedicalIdpCoachingLocationData(form, utm),
      'GET /api/medical-idp/coaching?uid=7&ms=0.5': () => IdpService.getMedicalIdpCoachingPrefData(user),
      'POST /api/medical-idp/coaching?idp=1': () => IdpService.postMedicalIdpCoachingPrefData(form, utm),
      'GET /api/medical-idp/mdeical-idp-coaching-list?uid=7&ms=0.5': () =>
        IdpService.getMedicalIdpCoachingListData(user),
      'POST /api/medical-idp/mdeical-idp-coaching-list?idp=1': () =>
        IdpService.postMedicalIdpCoachingListData(form, utm),
      'GET /api/medical-idp/product?uid=7&ms=0.5': () => IdpService.getMedicalIdpProductData(user),
      'POST /api/medical-idp/product?idp=1': () => IdpService.postMedicalIdpProductData(form, utm),
      'GET /api/medical-idp/other-specialization?uid=7&ms=0.5': () =>
        IdpService.getMedicalIdpSpecializationData(user),
      'POST /api/medical-idp/other-specialization?idp=1': () =>
        IdpService.postMedicalSpecialisationData(form, utm),
      'GET /api/medical-idp/preffered-institute?uid=7&ms=0.5': () =>
        IdpService.getMedicalIdpInstituteData(user),
      'POST /api/medical-idp/preffered-institute?idp=1': () =>
        IdpService.postMedicalIdpInstituteData(form, utm),
      'GET /api/medical-idp/college?uid=7&ms=0.5': () => IdpService.getMedicalIdpCollegesData(user),
      'POST /api/medical-idp/submit': () => IdpService.postMedicalIdpSubmit(form),
      'POST /api/medical-idp/common-app-user-create': () => IdpService.postMedicalIdpUserCreateData(form),
    },
  ],
  [
    hosts.BASE_URL,
    {
      'POST /dj-api/push-clever-tap-data?idp=1': () => IdpService.postClevertap(form, utm),
      'GET /api/get-idp?uid=7&ms=0.5': () => IdpService.getCertificationIdpData(user),
      'POST /api/common-idp-post': () => IdpService.postCertificationIdpData(form),
    },
  ],
  [
    hosts.BASE_URL_LISTING,
    {
      'GET /api/1/institution/listing?stream=18,21&sort_by=3': () =>
        ListingIndianCollege.getListingDataRepo(listing),
      'GET /api/1/institution/filters?stream=18,21&sort_by=3': () =>
        ListingIndianCollege.getFilterDataRepo(listing),
      'GET /api/1/study-abroad/listing?stream=18,21&sort_by=3': () =>
        ListingStudyAbroad.getListingDataRepo(listing),
      'GET /api/1/study-abroad/filter-data?stream=18,21&sort_by=3': () =>
        ListingStudyAbroad.getFilterDataRepo(listing),
    },
  ],
  [
    hosts.NEWS_BASE_URL,
    {
      'GET /api/1/news-listing?slug=school%2Fboards&Domain=news_domain': () =>
        ListingNews.getNewsListingRepo({slug: 'school/boards', Domain: 'news_domain'}),
      'GET /api/1/header-footer': () => NewsRequests.getNewsHeader(),
      'GET /api/1/news-homepage': () => NewsRequests.getNewsHome(),
    },
  ],
  [
    hosts.BASE_URL_COLLEGE_SERVICE,
    {
      'GET /api/1/institution/draft-reviews?user_id=7': () => CollegeReview.draftReviewListRepo({user_id: 7}),
      'GET /api/1/institution/search?college_query=law': () =>
        CollegeReview.searchRepo({college_query: 'law'}),
      'POST /api/1/institution/write-reviews': () => CollegeReview.postWriteReviewRepo(form),
      'GET /api/1/institution/draft-reviews/5': () => CollegeReview.getDraftReviewRepo(review),
      'GET /api/1/institution/submit-reviews/5': () => CollegeReview.getSubmitReviewRepo(review),
      'GET /api/1/institution/preview-reviews/5': () => CollegeReview.getDetailReviewRepo(review),
      'DELETE /api/1/institution/preview-reviews/5?key=reviews%2Fa.jpg&media_id=9&reviewId=5&s3_delete=true':
        () => CollegeReview.deleteMediaRepo(deletion),
      'GET /api/1/institution/download-brochure-list?college_id=3&enquire_status=1': () =>
        CollegeCommonService.getDownloadBrochureListRepo({college_id: 3, enquire_status: 1}),
      'GET /api/1/institution/download-brochure-mailer?college_id=3&course_id=4&user_id=7': () =>
        CollegeCommonService.getDownloadBrochureMailerRepo({college_id: 3, course_id: 4, user_id: 7}),
      'GET /api/1/institution/upload-media-url/my,photo%20one/jpeg': () =>
        CollegeCommonService.getImpageUploadUrlsAWSRepo({...picture, name: 'my.photo one.jpg'}),
      'GET /api/1/institution/upload-media-url/,,%2Fa%3Fb/svg%2Bxml': () =>
        CollegeCommonService.getImpageUploadUrlsAWSRepo({
          ...picture,
          name: '../a?b.svg',
          type: 'image/svg+xml',
        }),
      'GET /api/1/institution/upload-media-url//jpeg': () =>
        CollegeCommonService.getImpageUploadUrlsAWSRepo({...picture, name: 'scan'}),
    },
  ],
]
const picture = {uri: 'blob:1', name: 'a.jpg', type: 'image/jpeg'}
/** These are sent with the headers that have a cookie instead of the second key. */
const WITHOUT_AUTH_KEY = /write-reviews|-reviews\/|upload-media-url/

test.each(
  REQUESTS.flatMap(([host, requests]) =>
    Object.entries(requests).map(([request, send]) => ({host, request, send})),
  ),
)('$request', async ({host, request, send}) => {
  await send()
  const [method, path] = request.split(' ')
  const [sent] = server.requests
  expect(sent).toMatchObject({method, address: `${host}${path}`, headers: {'x-api-key': expect.any(String)}})
  expect(sent?.body).toEqual(method === 'GET' || method === 'DELETE' ? undefined : form)
  expect('x-auth-key' in (sent?.headers ?? {})).toBe(!WITHOUT_AUTH_KEY.test(request))
})

test.each([
  ['submit-reviews', CollegeReview.postSubmitReviewRepo],
  ['preview-reviews', CollegeReview.postDetailReviewRepo],
])('the form of %s is sent as multipart, and reports its progress', async (path, send) => {
  const parts = new FormData()
  parts.append('review_id', '5')
  parts.append('media_list', 'a.jpg,b.jpg')
  const progress = jest.fn()
  await send(parts, review, progress)
  expect(server.requests).toMatchObject([
    {
      method: 'PUT',
      address: `${hosts.BASE_URL_COLLEGE_SERVICE}/api/1/institution/${path}/5`,
      headers: {'content-type': expect.stringMatching(/^multipart\/form-data; ?boundary=/)},
      body: expect.stringMatching(/name="review_id"[\s\S]*name="media_list"[\s\S]*a.jpg,b.jpg/),
    },
  ])
  expect(progress).toHaveBeenCalledWith(expect.objectContaining({loaded: expect.any(Number)}))
})

test.each([
  ['getCollegeIdpData', {idp_type: 'college_idp'}, () => IdpService.getCollegeIdpData(user)],
  ['getMedicalIdpModeData', {idp_type: 'college_idp'}, () => IdpService.getMedicalIdpModeData(user)],
  [
    'postMedicalIdpCoachingPrefData',
    {idp_type: 'college_idp'},
    () => IdpService.postMedicalIdpCoachingPrefData(form, utm),
  ],
  [
    'postCollegeIdpData',
    expect.objectContaining({status: 200}),
    () => IdpService.postCollegeIdpData(form, utm),
  ],
  ['postClevertap', expect.objectContaining({status: 200}), () => IdpService.postClevertap(form, utm)],
])('%s resolves to an empty record after a failure, which `failed` recognises', async (_, answer, send) => {
  server.answer = {body: {data: {idp_type: 'college_idp'}}}
  expect(await send()).toEqual(answer)
  for (const failure of ['none', {status: 500}] as const) {
    server.answer = failure
    const empty = await send()
    expect(empty).toEqual({})
    expect(failed(empty)).toBe(true)
  }
})

test('the other questionnaires’ requests reject after a failure', async () => {
  server.answer = {status: 500}
  await expect(IdpService.postSchoolIdpData(form, utm)).rejects.toThrow()
  await expect(IdpService.getMedicalIdpDegreeData(user)).rejects.toThrow()
})
