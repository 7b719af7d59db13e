/*
 * Holds the answers for questions, comments, likes and reports, one slot for each kind of request.
 * Asking and commenting share rules that keep a refusal's status and body, while the other
 * requests use the slice's common rules. The two requests that load questions also pass the
 * student's likes on to the toggles. The weekly count of questions lives beside the slots and is
 * updated from the question list.
 */
import type {HttpAnswer} from '#/core/http'
import {isSet, listOf} from '#/core/records'
import {MyQna, type QnaPage, type QnaReportReason} from '#/services/MyQna'
import {actions, fields, group, lastOutcome, requestSlice, tidy, type} from './requestSlice'
import {body, innerData, message, serverAnswer, WRITE} from './requests'
import {updatesToggles} from './toggles'

/** Why a question or a comment was refused. The status is 0 if there was no answer. */
interface QnaRefusal<Body> {
  status: number
  data: Partial<Body>
}
export type AskRefusal = QnaRefusal<{messages: {message: string}[]}>

/**
 * Turns every failure into the same form, so that screens can read `status` and `data` without
 * checking for null. Without an answer, the result is `{status: 0, data: {}}`.
 */
const refusal = (answer?: HttpAnswer) => ({status: answer?.status ?? 0, data: answer?.data || {}})
/**
 * A request's own rules override the slice's, so for asking and commenting, `refusal` takes the
 * place of `message`.
 */
const refusable = {
  takes: body,
  otherwise: refusal,
  failed: (error: unknown) => refusal(serverAnswer(error)),
}

const slice = requestSlice(
  'myQnaReducer',
  'myQna',
  {
    ask: {
      ...group('postCareerQuestion'),
      clear: 'clearPostData',
      clears: ['data'],
      holds: type<object, AskRefusal>(),
      shape: lastOutcome,
      idle: false,
    },
    questions: {
      ...fields('getCareerQuestions'),
      ...actions('getCareerQuestion'),
      clear: 'clearListingData',
      holds: type<{data: QnaPage}>(),
      shape: tidy,
      idle: false,
    },
    question: {
      ...group('getQuestionDetail'),
      clear: 'clearQuestionDetailData',
      holds: type<{data: QnaPage}>(),
      shape: lastOutcome,
      idle: false,
    },
    comment: {
      data: 'postCommentData',
      error: 'postCommentError',
      success: 'postCommentSuccess',
      failure: 'postCommentFailure',
      clear: 'clearCommentData',
      holds: type<{data?: {answer?: number}}, QnaRefusal<{data: {answer_id?: number}}>>(),
      shape: lastOutcome,
    },
    upvote: {...group('postUpVote'), flag: 'postUpvoteLoading', shape: tidy, idle: false},
    reasons: {...group('getReport'), holds: type<QnaReportReason[]>(), shape: tidy, idle: false},
    report: {
      ...group('postReport'),
      clear: 'clearReportData',
      shape: tidy,
      idle: false,
    },
  },
  {
    rules: {ok: WRITE, otherwise: message},
    state: {questionsAskedThisWeek: null as number | null},
    actions: {
      // A missing or non-numeric count returns `{}`, which leaves the last known number in place.
      // "3" is stored as 3, and 0 is stored too, so null means only that no count has arrived yet.
      noteWeeklyCount: (_: object, count: unknown) =>
        count == null || Number.isNaN(Number(count)) ? {} : {questionsAskedThisWeek: Number(count)},
    },
  },
)

export const myQnaReducer = slice.reducer
/**
 * `clearPostData` resets the data alone: the last refusal stays in the error field until a
 * question is accepted.
 */
export const {clearPostData, clearListingData, clearQuestionDetailData, clearCommentData, clearReportData} =
  slice.actions

export const postCareerQuestion = slice.request('ask', {
  call: MyQna.postCareerAskQuestion,
  ...refusable,
})

/** The name of the toggle for the student's like. */
export const likeOf = (answerId: number) => `like of answer ${answerId}`
/**
 * Searches the answers of all questions on the page, comparing toggle names because the caller has
 * only the name.
 */
function isLiked(like: string, page?: {data?: QnaPage}) {
  const answers = listOf(page?.data?.results).flatMap(question => listOf(question.answers))
  const answer = answers.find(({answer_id}) => likeOf(answer_id) === like)
  // Undefined if the page doesn't have the answer, false if it is there without a like.
  return answer && isSet(answer.is_upvoted)
}
export const getCareerQuestion = updatesToggles(
  slice.request('questions', {
    call: MyQna.getMyQnaQuestions,
    takes: body,
    // Also from a stale answer: all "Ask" buttons depend on the newest count.
    always: (dispatch, {data}) =>
      dispatch(slice.actions.noteWeeklyCount(data?.data?.questions_asked_this_week)),
  }),
  isLiked,
)
/**
 * Loads through the same service call as the list, but doesn't update the weekly count. A failure
 * removes the question that was in the slot.
 */
export const getQuestionDetail = updatesToggles(
  slice.request('question', {call: MyQna.getMyQnaQuestions, takes: body}),
  isLiked,
)

/**
 * This group has no loading flag, so its slot shows only how the last comment ended.
 */
export const postBrevantComment = slice.request('comment', {
  call: MyQna.postMyQnaComment,
  ...refusable,
})
export const postBrevantUpvote = slice.request('upvote', {call: MyQna.postMyQnaUpVote, takes: body})
export const getReport = slice.request('reasons', {call: MyQna.getMyQnaReport, takes: innerData})
export const postReport = slice.request('report', {call: MyQna.postMyQnaReport, takes: innerData})
