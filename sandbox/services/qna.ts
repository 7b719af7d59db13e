import type {NewComment, NewQuestion, NewReport, QnaPage} from '../../src/services/MyQna'
import {signedInUser} from '../accounts'
import {REPORT_REASONS} from '../data/questions'
import {ask, comment, like, questionsOf, report} from '../questions'
import {answer, HttpError, paginate, type Query, service} from '../service'

const MAX_PER_WEEK = 3

/** The list's filters, by the number of answers. */
const FILTERS: Record<string, (answers: number) => boolean> = {
  answered: answers => answers > 0,
  unanswered: answers => answers === 0,
}

/** New questions, which are posted to the public API. */
export const askedQuestions = service(['api', 'staging'], app => {
  app.post<{Body: NewQuestion}>('/api/1/qna-ask-question/', async (request, reply) => {
    const user = signedInUser(request)
    const refuse = (message: string) => reply.code(400).send({result: false, messages: [{message}]})
    if (!request.body.title?.trim()) return refuse('Please type your question.')
    if (questionsOf(user).thisWeek >= MAX_PER_WEEK) return refuse('You have asked enough for this week.')
    ask(user, request.body)
    return answer({})
  })
})

/** The student's own questions, with likes, comments and reports for the answers. */
export const questionsAndAnswers = service('dashboard', app => {
  app.get<{Querystring: Query}>('/api/1/qna/my-qna', async request => {
    const {question_id, filter_by = '', page, itemsOnPage} = request.query
    const {all, thisWeek} = questionsOf(signedInUser(request))
    const isWanted = FILTERS[filter_by]
    const found = question_id
      ? all.filter(question => `${question.question_id}` === question_id)
      : all.filter(({answer_count = 0}) => !isWanted || isWanted(answer_count))
    const {rows, page: current, hasNext} = paginate(found, page, itemsOnPage)
    return answer<QnaPage>({
      results: rows,
      current,
      next: hasNext ? current + 1 : null,
      questions_asked_this_week: thisWeek,
    })
  })

  app.post<{Querystring: {is_upvote?: string}; Body: {answer: number}}>(
    '/api/1/qna/upvote',
    async request => {
      like(signedInUser(request), request.body.answer, request.query.is_upvote === '1')
      return answer({})
    },
  )

  app.post<{Body: NewComment}>('/api/1/qna/comment', async request => {
    const user = signedInUser(request)
    if (!request.body.comment_text?.trim())
      throw new HttpError(400, 'Please type your comment.', {answer_id: request.body.answer})
    comment(user, request.body)
    return answer({answer: request.body.answer})
  })

  app.get('/api/1/qna/report', async () => answer(REPORT_REASONS))

  app.post<{Body: NewReport}>('/api/1/qna/report', async request => {
    signedInUser(request)
    report(request.body)
    return answer({answer: request.body.answer})
  })
})
