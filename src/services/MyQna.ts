/*
 * Posts career questions and reads them back with their answers and comments, which nest in that
 * order. Answers can then be reported, commented on or upvoted, each by sending the answer's
 * number as `answer`. New questions go through one client, everything else through the other.
 */
import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {API_HEADER_ASYNC} from '#/core/headers'
import {BASE_URL_BACKEND_SERVICE, CAREER_QNA_BASE_URL} from '#/core/serviceUrls'

export interface QnaQuestion {
  question_id: number
  question: string
  user_name?: string
  /** Dates of questions and answers are formatted texts. */
  created_on?: string
  view_count?: number
  answer_count?: number
  url?: string
  /** Only a "published" question can be shared. */
  status?: string
  keyword?: string[]
  answers?: QnaAnswer[]
}
export interface QnaAnswer {
  answer_id: number
  text?: string
  /** Some answers have this instead of `text`. */
  description?: string
  author_name?: string
  user_profile_picture?: string
  user_badges?: number
  created_on?: string
  upvote_count?: number
  is_upvoted?: 0 | 1
  comment_count?: number
  comment?: QnaComment[]
}
export interface QnaComment {
  comment_text: string
  author_name?: string
  created_on?: string
  user_profile_picture?: string
}
/** A single question is a page with one result. */
export interface QnaPage {
  results: QnaQuestion[]
  /**
   * May arrive as text, so convert it before doing arithmetic: "2" + 1 gives "21", not 3.
   */
  next?: number | string | null
  current: number
  questions_asked_this_week?: number
}
export interface QnaReportReason {
  id: number
  reason: string
  answer_desc?: string
}

export interface NewQuestion {
  title: string
  source_page_type?: string
  /**
   * Must be given even when there is no user. A null stays in a JSON body, whereas an undefined
   * field would be dropped.
   */
  uid: number | null
}
/**
 * Needs either a question's id or a user's id. With `question_id: 7` the reply is still a page,
 * and the question is `results[0]`.
 */
type QuestionsQuery =
  | {question_id: number | string}
  | {
      user_id: number
      filter_by?: 'latest' | 'answered' | 'unanswered'
      itemsOnPage?: number
      page?: number
    }
export interface NewComment {
  comment_text: string
  user: number | null
  answer: number
  modified_by: number | null
}
export interface NewReport {
  answer: number
  /**
   * Left out when there is no user, unlike in `NewComment`, where the field is required and null
   * stands for that.
   */
  user?: number
  additional_text: string
  /**
   * The `id` of one of the reasons from `getMyQnaReport`, so that list has to be loaded first.
   */
  report_reason: number
}

const publicApi = backend(BASE_URL_BACKEND_SERVICE)
const dashboard = backend(CAREER_QNA_BASE_URL)

export const MyQna = {
  postCareerAskQuestion: (question: NewQuestion) =>
    publicApi.post<object>(APP_URLS.POST_ASK_CAREER_QUESTION, question, {headers: API_HEADER_ASYNC}),
  getMyQnaQuestions: (query: QuestionsQuery) =>
    dashboard.get<{data: QnaPage}>(APP_URLS.GET_MY_QNA_CAREER, query),
  getMyQnaReport: () => dashboard.get<{data: QnaReportReason[]}>(APP_URLS.GET_MY_QNA_REPORT),
  postMyQnaReport: (report: NewReport) => dashboard.post<{data: object}>(APP_URLS.POST_MY_QNA_REPORT, report),
  postMyQnaComment: (comment: NewComment) =>
    dashboard.post<{data?: {answer?: number}}>(APP_URLS.POST_MY_QNA_COMMENT, comment),
  // The flag travels in the query string and the vote's answer and user in the body. The flag
  // comes first here, although `post` takes it last.
  postMyQnaUpVote: (params: {is_upvote: 0 | 1}, upvote: {answer: number; user: number | null}) =>
    dashboard.post<object>(APP_URLS.POST_UPVOTE, upvote, {params}),
}
