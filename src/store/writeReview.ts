/*
 * Keeps the state of writing a college review and makes the requests that fill it. Each request
 * names an entry of `slice`, which says where its answer, error and actions go. The reading
 * requests share the options in `read`, while those that change something pass `ok: WRITE`. Draft
 * saves take a detour through `saveInTurn`, which uses `queueUp` and `lastSaves` to send them one
 * after the other for each review.
 */
import {loginQueues, perLogin} from '#/core/loginScope'
import {
  CollegeReview,
  type DraftReview,
  type DraftReviews,
  type ReviewPreview,
  type ReviewSearch,
  type ReviewVerification,
  type StartedReview,
} from '#/services/CollegeReview'
import {filterUploadImagesOnDelete} from './collegeCommon'
import {actions, fields, lastOutcome, lean, requestSlice, type} from './requestSlice'
import {body, innerData, nothing, WRITE} from './requests'

const slice = requestSlice('writeReviewReducer', 'writeReview', {
  drafts: {
    ...fields('draftReviewList'),
    ...actions('getDraftReviewList'),
    data: 'draftReviewList',
    holds: type<DraftReviews>(),
    shape: lastOutcome,
    idle: false,
  },
  search: {
    ...fields('search'),
    ...actions('getSearch'),
    holds: type<ReviewSearch>(),
    shape: lean,
    idle: false,
  },
  popularColleges: {
    ...fields('popularColleges'),
    ...actions('getPopularCollege'),
    holds: type<ReviewSearch>(),
    shape: lean,
    idle: false,
  },
  draft: {
    ...fields('draftReview'),
    ...actions('getDraftReview'),
    holds: type<DraftReview>(),
    shape: lastOutcome,
    idle: false,
  },
  verification: {
    ...fields('submitReview'),
    ...actions('getSubmitReview'),
    holds: type<ReviewVerification>(),
    shape: lean,
    idle: false,
  },
  preview: {
    ...fields('detailReview'),
    ...actions('getDetailReview'),
    holds: type<ReviewPreview>(),
    shape: lean,
    idle: false,
  },
  start: {
    data: 'startReviewData',
    error: 'startReviewDataError',
    success: 'postWriteReviewSuccess',
    failure: 'postWriteReviewFailure',
    holds: type<StartedReview>(),
    shape: lean,
  },
  save: {
    data: 'postDraftReviewData',
    error: 'postDraftReviewError',
    success: 'postDraftReviewSuccess',
    failure: 'postDraftReviewFailure',
    shape: lean,
  },
  deletion: {
    data: 'deleteMedia',
    error: 'deleteMediaError',
    success: 'deleteMediaSuccess',
    failure: 'deleteMediaFailure',
    shape: lean,
  },
})

export const writeReviewReducer = slice.reducer

/**
 * Spread into each reading request, so a change here affects all six of them.
 */
const read = {takes: innerData, otherwise: nothing}

export const getDraftReviewList = slice.request('drafts', {call: CollegeReview.draftReviewListRepo, ...read})
export const getSearchData = slice.request('search', {call: CollegeReview.searchRepo, ...read})
/**
 * Calls the same service function as `getSearchData`, but has its own entry, so a search doesn't
 * replace the popular colleges.
 */
export const getPopularCollegeData = slice.request('popularColleges', {
  call: CollegeReview.searchRepo,
  ...read,
})
export const getDraftReview = slice.request('draft', {call: CollegeReview.getDraftReviewRepo, ...read})
export const getSubmitReview = slice.request('verification', {
  call: CollegeReview.getSubmitReviewRepo,
  ...read,
})
export const getDetailReview = slice.request('preview', {call: CollegeReview.getDetailReviewRepo, ...read})

export const postStartReview = slice.request('start', {
  call: CollegeReview.postWriteReviewRepo,
  ok: WRITE,
  takes: body,
})
/**
 * `saveInTurn` is hoisted, so it can be named here. The constants it uses are set further down,
 * before any save can run.
 */
export const postDraftReview = slice.request('save', {call: saveInTurn, ok: WRITE, takes: body})
export const deleteMedia = slice.request('deletion', {
  call: CollegeReview.deleteMediaRepo,
  ok: WRITE,
  takes: innerData,
  // The images are kept by another slice, so the deleted `key` has to be removed there too.
  after: (dispatch, _, {key}) => dispatch(filterUploadImagesOnDelete(key)),
})

type Save = typeof CollegeReview.postDraftReviewRepo
/**
 * `draft` may be replaced until `isSent` is true. `answer` is optional because the entry exists
 * before its place in the queue.
 */
interface DraftSave {
  draft: Parameters<Save>[0]
  isSent: boolean
  answer?: ReturnType<Save>
}
const queueUp = loginQueues()
/**
 * Holds the newest save of each review. Call it anew for each use and don't keep the map it
 * returns.
 */
const lastSaves = perLogin(() => new Map<string, DraftSave>())

/**
 * Queues the saves of one review, so that a late request can't overwrite newer text. Each save holds the whole review,
 * so of those that are waiting, only the newest is sent.
 */
function saveInTurn(draft: DraftSave['draft']): ReturnType<Save> {
  // As a string, the ids 7 and "7" lead to the same queue.
  const review = String(draft.reviewId)
  const last = lastSaves().get(review)
  // While the last save is waiting, it takes over the newer text, and both callers get the same
  // promise. With A on its way, B waiting and then C, the server gets A and C, and the caller of B
  // gets the answer to C.
  if (last?.answer && !last.isSent) {
    last.draft = draft
    return last.answer
  }
  const save: DraftSave = {draft, isSent: false}
  lastSaves().set(review, save)
  save.answer = queueUp(review, () => {
    // Set before the request starts: text that comes from now on needs a save of its own, since
    // `save.draft` is read on the next line and not again.
    save.isSent = true
    return CollegeReview.postDraftReviewRepo(save.draft)
  })
  return save.answer
}
