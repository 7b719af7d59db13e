import {waitFor} from '@testing-library/react-native'
import {BASE_URL_COLLEGE_SERVICE} from '#/core/serviceUrls'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from './appStore'
import {CLEAR_STATE, clearState} from './clearState'
import * as college from './collegeCommon'
import {getCollegeIdpData} from './collegeIdp'
import * as india from './indianCollegeListing'
import {getNewsHeaderData, getNewsHomeData} from './news'
import {getNewsListingData} from './newsListing'
import * as abroad from './studyAbroadListing'
import {BODY, type Group, testGroups} from './testGroups'
import * as review from './writeReview'

const server = recordingServer()

const WENT_WRONG = {error: 'Something went wrong'}
const listings = (listing: unknown, filters: unknown): Group[] => [
  [['collegeListingLoading', 'collegeListingData', 'collegeListingFaiure'], listing],
  [['filterListingLoading', 'filterListingData', 'filterListingFailure'], filters],
]

testGroups(server, [
  [
    'indianCollegeListingReducer',
    {odd: WENT_WRONG, stays: true},
    listings(india.getCollegeListingData, india.getCollegeFilterData),
  ],
  [
    'studyAbroadListingReducer',
    {odd: null, stays: true},
    listings(abroad.getStudyAbroadListingData, abroad.getStudyAbroadFilterData),
  ],
  [
    'newsListingReducer',
    {odd: WENT_WRONG, stays: true},
    [[['newsListingLoading', 'newsListingData', 'newsListingFailure'], getNewsListingData]],
  ],
  [
    'newsReducer',
    {odd: WENT_WRONG, stays: true, keeps: BODY.data},
    [
      [['newsHeaderFooterLoading', 'newsHeaderFooterData', 'newsHeaderFooterFailure'], getNewsHeaderData],
      [['newsHomeLoading', 'newsHomeData', 'newsHomeFailure'], getNewsHomeData],
    ],
  ],
  [
    'writeReviewReducer',
    {idle: false, odd: null, keeps: BODY.data, stays: true},
    [
      [
        ['draftReviewListLoading', 'draftReviewList', 'draftReviewListError'],
        review.getDraftReviewList,
        {stays: false},
      ],
      ['search', review.getSearchData],
      ['popularColleges', review.getPopularCollegeData],
      ['draftReview', review.getDraftReview, {stays: false}],
      ['submitReview', review.getSubmitReview],
      ['detailReview', review.getDetailReview],
      [
        [undefined, 'startReviewData', 'startReviewDataError'],
        review.postStartReview,
        {keeps: BODY, odd: WENT_WRONG, status: 201},
      ],
      [
        [undefined, 'postDraftReviewData', 'postDraftReviewError'],
        review.postDraftReview,
        {keeps: BODY, odd: WENT_WRONG, status: 201},
      ],
      [[undefined, 'deleteMedia', 'deleteMediaError'], review.deleteMedia, {odd: WENT_WRONG, status: 201}],
    ],
  ],
  [
    'commonCollegeServiceReducer',
    {odd: null, stays: true},
    [
      [
        ['downloadBrochureMailerLoading', 'downloadBrochureMailerData', 'downloadBrochureMailerFailure'],
        college.getdownloadBrochureMailerData,
      ],
      [
        ['downloadBrochureListLoading', 'downloadBrochureListData', 'downloadBrochureListFailure'],
        college.getdownloadBrochureListData,
      ],
    ],
  ],
  [
    'CollegeIdpReducer',
    {idle: false, keeps: BODY.data, stays: true, odd: WENT_WRONG, refused: WENT_WRONG, lost: WENT_WRONG},
    [[['collegeIdpListLoading', 'collegeIdpList', 'collegeIdpListError'], getCollegeIdpData]],
  ],
])

test('saves of one review are sent one at a time, and a queued save is replaced by a newer one', async () => {
  const {dispatch} = createAppStore()
  const release: Record<string, () => void> = {}
  server.answer = ({body}) =>
    new Promise(answer => {
      release[(body as typeof REVIEW).anything_else] = () => answer({status: 500})
    })
  const save = (reviewId: number, anything_else: string) =>
    dispatch(review.postDraftReview({reviewId, reviewBody: {...REVIEW, anything_else}}))

  const saves = [save(1, 'first'), save(1, 'replaced'), save(1, 'second'), save(2, 'of another')]
  await waitFor(() => expect(Object.keys(release).sort()).toEqual(['first', 'of another']))
  expect(server.requests).toContainEqual(
    expect.objectContaining({
      method: 'PUT',
      address: `${BASE_URL_COLLEGE_SERVICE}/api/1/institution/draft-reviews/1`,
      body: {...REVIEW, anything_else: 'first'},
    }),
  )
  await server.settled()
  expect(release).not.toHaveProperty('second')
  release.first?.()
  await waitFor(() => expect(release).toHaveProperty('second'))
  release.second?.()
  release['of another']?.()
  await Promise.all(saves)
  expect(release).not.toHaveProperty('replaced')
})
const REVIEW = {
  college_infra: 'Big rooms',
  placements: '',
  academics: '',
  value_for_money: '',
  campus_life: '',
  anything_else: '',
  overall_rating: 20,
  infra_rating: 100,
  placement_rating: 0,
  faculty_rating: 0,
  affordability_rating: 0,
  college_life_rating: 0,
  recommend_this_college: null,
  referral_code: '',
}

test('two parallel brochure requests both succeed', async () => {
  const {dispatch} = createAppStore()
  const mails = [1, 2].map(college_id =>
    dispatch(college.getdownloadBrochureMailerData({college_id, course_id: 4, user_id: 7})),
  )
  expect(await Promise.all(mails)).toMatchObject([{done: true}, {done: true}])
})

/* ---- Uploads ---- */

beforeAll(() => {
  globalThis.fetch = async () => new Response('pixels')
})
const upload = (name: string) => college.getImageUploadUrlsAWS({uri: 'blob:1', name, type: 'image/jpeg'})

const STORAGE = 'https://storage.example/media'
const formFor = (name: string) => ({
  url: STORAGE,
  fields: {policy: 'p', key: `reviews/${name}`, acl: 'private'},
})
/** Mocks both steps of an upload: the college service returns a form for the file, and the storage gets `answer`. */
const storage = (answer: (form: string) => ServerAnswer | Promise<ServerAnswer>) => {
  server.answer = ({address, body}) =>
    address === STORAGE ? answer(String(body)) : {body: {data: formFor(address.split('/').at(-2) ?? '')}}
}

test('pictures upload in parallel, and the loading flag stays on until the last has ended', async () => {
  const {dispatch, getState} = createAppStore()
  const shown = () => getState().commonCollegeServiceReducer
  const release: Record<string, () => void> = {}
  storage(form => {
    const name = /filename="(\w+)/.exec(form)?.[1] ?? ''
    return new Promise(answer => {
      release[name] = () => answer({status: name === 'c' ? 403 : 204})
    })
  })
  const uploads = ['a.jpg', 'b.jpg', 'c.jpg'].map(name => dispatch(upload(name)))
  expect(shown()).toMatchObject({ImageUploadUrlsLoading: true, uploadedImagesLoading: true})
  await waitFor(() => expect(Object.keys(release)).toHaveLength(3))
  expect(shown()).toMatchObject({ImageUploadUrlsLoading: false, uploadedImagesLoading: true})

  release.b?.()
  await uploads[1]
  release.c?.()
  await uploads[2]
  expect(shown()).toMatchObject({uploadedImagesLoading: true, uploadedImagesErrors: ['c.jpg']})
  release.a?.()
  expect(await uploads[0]).toEqual({done: true, data: {'a.jpg': 'reviews/a'}})
  expect(shown()).toMatchObject({
    uploadedImagesLoading: false,
    uploadedImages: [{'b.jpg': 'reviews/b'}, {'a.jpg': 'reviews/a'}],
  })
})

test('the storage gets the fields of the form in their order, the file last, and no header of the app', async () => {
  const {dispatch} = createAppStore()
  storage(() => ({status: 201}))
  await dispatch(upload('a.jpg'))
  const [formRequest, storageRequest] = server.requests
  expect(formRequest?.headers).toHaveProperty('x-api-key')
  expect(storageRequest).toMatchObject({method: 'POST', address: STORAGE})
  expect(
    Object.keys(storageRequest?.headers ?? {}).filter(name => /^x-|authorization|device/.test(name)),
  ).toEqual([])
  const parts = [...String(storageRequest?.body).matchAll(/ name="(\w+)"/g)].map(([, name]) => name)
  expect(parts).toEqual(['policy', 'key', 'acl', 'file'])
  expect(storageRequest?.body).toMatch(/filename="a.jpg"\r\nContent-Type: image\/jpeg\r\n\r\npixels/)
})

test.each<[string, form: ServerAnswer, stored: ServerAnswer]>([
  ['the form is refused', {status: 500}, {status: 204}],
  ['the request for a form gets no answer', 'none', {status: 204}],
  ['the answer has no form', {body: {data: {}}}, {status: 204}],
  ['the storage refuses', {body: {data: formFor('a')}}, {status: 403}],
  ['the storage answers 200', {body: {data: formFor('a')}}, {status: 200}],
  ['the storage doesn’t answer', {body: {data: formFor('a')}}, 'none'],
])('an upload fails with the file’s name if %s', async (_, form, stored) => {
  const {dispatch, getState} = createAppStore()
  server.answer = ({address}) => (address === STORAGE ? stored : form)
  expect(await dispatch(upload('a.jpg'))).toMatchObject({done: false, error: 'a.jpg'})
  expect(getState().commonCollegeServiceReducer).toMatchObject({
    ImageUploadUrlsLoading: false,
    uploadedImagesLoading: false,
    uploadedImages: [],
    uploadedImagesErrors: ['a.jpg'],
  })
})

test('an uploaded picture leaves the store once the server has deleted it, and all of them do on a clear', async () => {
  const {dispatch, getState} = createAppStore()
  const uploaded = () => getState().commonCollegeServiceReducer.uploadedImages
  storage(form => ({status: form.includes('c.jpg') ? 403 : 204}))
  for (const name of ['a.jpg', 'b.jpg', 'a.jpg', 'c.jpg']) await dispatch(upload(name))

  const deletion = {key: 'reviews/a', media_id: 0, reviewId: 5, s3_delete: true} as const
  server.answer = {status: 500}
  await dispatch(review.deleteMedia(deletion))
  expect(uploaded()).toHaveLength(3)
  server.answer = {body: {data: {}}}
  await dispatch(review.deleteMedia(deletion))
  expect(uploaded()).toEqual([{'b.jpg': 'reviews/b'}])

  dispatch(college.clearUploadedImage())
  expect(getState().commonCollegeServiceReducer).toMatchObject({
    uploadedImages: [],
    uploadedImagesErrors: ['c.jpg'],
  })
})

test('a log-out resets every slice, and stale answers don’t change the store', async () => {
  const {dispatch, getState} = createAppStore()
  const start = getState()
  storage(() => ({status: 204}))
  await dispatch(upload('a.jpg'))
  const late = [dispatch(upload('b.jpg')), dispatch(review.getSearchData({college_id: 5}))]
  expect(getState()).not.toEqual(start)
  dispatch(clearState(CLEAR_STATE))
  await Promise.all(late)
  expect(getState()).toEqual(start)
})
