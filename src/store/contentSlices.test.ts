import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from './appStore'
import * as article from './article'
import * as common from './baseCommon'
import * as profile from './editProfile'
import * as library from './elibrary'
import * as exam from './exam'
import * as qna from './myQna'
import * as products from './products'
import {postFeedback} from './profileTab'
import {BODY, type Slice, SOME_ERROR, SOME_TEXT, testGroups, type Ways} from './testGroups'

const server = recordingServer()

const rows: Ways = {start: {}, keeps: {city: [{id: 1, name: 'Pune'}]}, stays: true}
const unseen: Ways = {odd: null, refused: null, lost: null}
/** The error field always holds an answer, since screens show the server's message from it. */
const answers: Ways = {
  odd: {status: 204, data: {}},
  refused: {status: 500, data: BODY},
  lost: {status: 0, data: {}},
}

const SLICES: Slice[] = [
  [
    'baseServiceCommonReducer',
    {idle: false, initialFlag: null, odd: null},
    [
      ['tallimo', common.getTallimoData, {idle: null, refused: null, lost: null}],
      ['popularSearch', common.getPopularSearchData, {keeps: ['row'], none: false, stays: true}],
      ['mainSearch', common.getMainSearchData, {start: [], keeps: ['row'], none: false, stays: true}],
      ['postSearchReport', common.postSearchReport, {keeps: 5, status: 201}],
    ],
  ],
  [
    'myQnaReducer',
    {idle: false, odd: SOME_TEXT},
    [
      ['postCareerQuestion', qna.postCareerQuestion, answers],
      ['getCareerQuestions', qna.getCareerQuestion, {stays: true}],
      ['getQuestionDetail', qna.getQuestionDetail],
      [[undefined, 'postCommentData', 'postCommentError'], qna.postBrevantComment, answers],
      [['postUpvoteLoading', 'postUpVoteData', 'postUpVoteError'], qna.postBrevantUpvote, {stays: true}],
      ['getReport', qna.getReport, {keeps: BODY.data, stays: true}],
      ['postReport', qna.postReport, {keeps: BODY.data, stays: true, status: 201}],
    ],
  ],
  [
    'ExamReducer',
    {idle: false, odd: SOME_TEXT},
    [
      ['getListing', exam.getExamListing, {keeps: BODY.data, stays: true}],
      [
        ['filterListingLoading', 'filterListingData', 'filterListingFailure'],
        exam.getExamFilter,
        {stays: true, status: 201},
      ],
      [[undefined, 'shortlistData', 'shortlistError'], exam.postShortlistExam, {keeps: BODY.data}],
      ['brochureDownload', exam.getExamBrochureDownload],
    ],
  ],
  [
    'elibraryReducer',
    {odd: {error: 'Something went wrong'}},
    [
      ['landingPage', library.getElibraryLandingPageData, {idle: false}],
      ['ebookListing', library.getElibraryListingData],
      ['filterListing', library.getElibraryFilterData],
      ['myReads', library.getMyReadsListingData],
      ['myReadsFilter', library.getMyReadsFilterData],
      ['ebookDetail', library.getElibraryBookDetailData],
      ['ebookReviewGet', library.getEbookReviewData],
      ['ebookReviewListing', library.getEbookReviewListingData],
      ['relevantEbook', library.getElibraryRelevantData],
      ['trendingEbook', library.getElibraryTrendingData],
      ['ebookCategories', library.getElibraryCategoriesData],
    ],
  ],
  [
    'articleReducer',
    {odd: {}},
    [
      ['articleListing', article.getArticleListingData],
      [['filterListingLoading', 'filterListingData', 'articleFilterError'], article.getArticleFilterData],
      ['articleDetail', article.getArticleDetailData],
    ],
  ],
  [
    'editProfileReducer',
    {odd: SOME_TEXT},
    [
      ['userProfileOverview', profile.fetchProfileOverview],
      ['userProfileUpdate', profile.updateUserProfileOverview],
      ['userProfilePicture', profile.postUserProfilePicture],
      ['userProfileFields', profile.fetchProfileFields],
      ['educationHistory', profile.fetchEducationHistory],
      ['updateEducationHistory', profile.updateEducationHistory],
      ['deleteEducationHistory', profile.deleteEducationHistory],
      ['educationHistoryField', profile.fetchEducationHistoryField, {...rows, ...unseen}],
      ['workExperience', profile.fetchWorkExperience],
      ['updateWorkExperience', profile.updateworkExperience],
      ['deleteWorkExperience', profile.deleteWorkExperience],
      ['workExperienceField', profile.fetchWorkExperienceField, {...rows, ...unseen}],
      ['targetExam', profile.fetchTargetExam],
      ['updateTargetExam', profile.updateTargetExam],
      ['deleteTargetExam', profile.deleteTargetExam],
      ['targetExamField', profile.fetchTargetExamField, {...rows, stays: false}],
      ['educationPreference', profile.fetchEducationPreference, {keeps: BODY.data}],
      ['updateEducationPreference', profile.updateEducatonPreference],
      ['deleteEducationPreference', profile.deleteEducationPreference],
      ['educationPreferenceField', profile.fetchEducationPreferenceField, rows],
    ],
  ],
  [
    'productsReducer',
    {idle: false, odd: {error: 'Something went wrong'}, refused: SOME_ERROR, lost: SOME_ERROR},
    [
      ['getPurchasedProduct', products.getPurchasedProducts],
      ['getRecommendedProduct', products.getRecommendedProducts],
      ['getMultipleProduct', products.getMultipleProducts],
      ['getProductDetail', products.getProductDetail, {start: {}, keeps: {17: ['webinar']}}],
      ['postShipmentAddress', products.postShipmentAddress, {status: 201}],
    ],
  ],
  [
    'ProfileTabReducer',
    {idle: false, odd: 'Failed to post feedback form'},
    [[['postFeedbackLoader', 'postFeedbackData', 'postFeedbackError'], postFeedback, {keeps: BODY.data}]],
  ],
]

testGroups(server, SLICES)

test('the results of the last typed text stay, even if older searches are answered later', async () => {
  const store = createAppStore()
  const release = server.hold()
  const searches = ['l', 'la', 'law'].map(q => store.dispatch(common.getMainSearchData({q})))
  for (const q of ['law', 'la', 'l']) {
    await release(`q=${q}`, {body: {results: [{title: q}]}})
    await searches.pop()
  }
  expect(store.getState().baseServiceCommonReducer).toMatchObject({
    mainSearchLoading: false,
    mainSearchData: [{title: 'law'}],
  })
})

test('clearing the result of one saved exam doesn’t affect a pending save of another', async () => {
  const store = createAppStore()
  const save = (entity_id: string) =>
    store.dispatch(exam.postShortlistExam({user_id: 7, entity_type: 'exam', entity_id, status: '1'}))
  let release = () => {}
  const later = new Promise<void>(resolve => {
    release = resolve
  })
  server.answer = async ({body}) => {
    const {entity_id} = body as {entity_id: string}
    if (entity_id === '2') await later
    return {body: {data: {entity_id}}}
  }

  const [first, second] = [save('1'), save('2')]
  await first
  expect(store.getState().ExamReducer.shortlistData).toEqual({entity_id: '1'})
  store.dispatch(exam.clearShortlistData())
  release()
  expect(await second).toEqual({done: true, data: {entity_id: '2'}})
  expect(store.getState().ExamReducer.shortlistData).toEqual({entity_id: '2'})
})

test('two parallel requests for exam guides both succeed', async () => {
  const {dispatch} = createAppStore()
  const mails = [1, 2].map(exam_id =>
    dispatch(exam.getExamBrochureDownload({exam_id, user_id: 7, guide_type: 'exam'})),
  )
  expect(await Promise.all(mails)).toMatchObject([{done: true}, {done: true}])
})

test('the parts of a product can arrive in any order, and the error of one stays when the others succeed', async () => {
  const store = createAppStore()
  const release = server.hold()
  async function load(answers: Record<number, ServerAnswer>) {
    const loads = [18, 17, 16].map(id =>
      store.dispatch(products.getProductDetail({spg_id: 1, product_type_id: id})),
    )
    for (const [id, answer] of Object.entries(answers)) {
      await release(`product_type_id=${id}`, answer)
      await loads.pop()
    }
  }
  const part = (id: number) => ({body: {data: {product_type_id: id, product_data: [{id}]}}})

  await load({16: part(16), 17: part(17), 18: part(18)})
  expect(store.getState().productsReducer).toMatchObject({
    getProductDetailLoading: false,
    getProductDetailData: {16: [{id: 16}], 17: [{id: 17}], 18: [{id: 18}]},
  })

  await load({16: {status: 500}, 17: part(17), 18: part(18)})
  expect(store.getState().productsReducer.getProductDetailError).toEqual(SOME_ERROR)
})

test.each([
  ['an empty answer', null, false],
  ['an answer without products', {data: null}, true],
])('requests for products end after %s', async (_, body, done) => {
  const {dispatch} = createAppStore()
  server.answer = {body}
  expect(await dispatch(products.getPurchasedProducts({user_id: 7}))).toMatchObject({done})
  expect(await dispatch(products.getRecommendedProducts({user_id: 7}))).toMatchObject({done})
})

test.each([
  [{status: 200, body: {data: {id: 1}}}, {id: 1}, {data: {id: 1}}],
  [{status: 201, body: {data: {id: 1}}}, {id: 1}, null],
  [{status: 204}, null, null],
  [{status: 500}, null, 'rejects'],
  ['none', null, 'rejects'],
] as const)('to %j a book review answers %j, a book to be mailed %j', async (answer, review, mailed) => {
  server.answer = answer
  const body = {ebook_id: 5, user_id: 7, vote: 1, suggestion: null, tell_us: ['Relevant']} as const
  expect(await library.postEbookReviewData({body: {...body, tell_us: [...body.tell_us]}})).toEqual(review)
  const mail = library.sendDownloadEbookMailer({ebook_id: 5, user_id: 7}).catch(() => 'rejects')
  expect(await mail).toEqual(mailed)
})
