import type {NewComment, NewQuestion, NewReport, QnaAnswer, QnaQuestion} from '../src/services/MyQna'
import type {Account} from './accounts'
import {EXPERTS, FIRST_ANSWER, questionBank, REMARKS} from './data/questions'
import {DAY, dateText} from './days'
import {SeededRandom} from './random'
import {persisted} from './state'

interface Asked {
  question_id: number
  user_id: number
  title: string
  /** The time in milliseconds. */
  asked: number
}
const askedQuestions = persisted<Asked[]>('askedQuestions', [])
const comments = persisted<(NewComment & {author_name: string; posted: number})[]>('answerComments', [])
const reports = persisted<NewReport[]>('answerReports', [])
/** The ids of the answers that each student likes. */
const likes = persisted<Record<string, number[]>>('answerLikes', {})

/** Lower ids belong to the invented questions. */
const FIRST_ID = 1001
/** Milliseconds until a new question has an answer. The app shows its success page at least that long. */
const ANSWERED_AFTER = 5000

export function ask({id}: Account, {title}: NewQuestion) {
  const question_id = (askedQuestions.at(-1)?.question_id ?? FIRST_ID - 1) + 1
  askedQuestions.push({question_id, user_id: id, title, asked: Date.now()})
}

export function like({id}: Account, answer: number, isLiked: boolean) {
  const others = (likes[id] ?? []).filter(liked => liked !== answer)
  likes[id] = isLiked ? [...others, answer] : others
}

export const comment = ({name}: Account, posted: NewComment) =>
  comments.push({...posted, author_name: name, posted: Date.now()})

export const report = (reported: NewReport) => reports.push(reported)

/** Returns all questions of a student, the latest first. */
export function questionsOf(user: Account) {
  const own = askedQuestions.filter(({user_id}) => user_id === user.id).reverse()
  const {questions = 0, questions_this_week: recent = 0} = user
  const earlier = questionBank.slice(0, questions).map((thread, index) => ({
    ...thread,
    question_id: index + 1,
    asked: Date.now() - (index < recent ? 1 : 10 + 3 * index) * DAY,
  }))
  const all = [
    ...own.map(({title, ...question}) => ({
      ...question,
      question: title,
      keyword: ['new'],
      answers: question.asked < Date.now() - ANSWERED_AFTER ? [FIRST_ANSWER] : [],
    })),
    ...earlier,
  ]
  return {
    all: all.map(question => questionRecord(question, user)),
    thisWeek: all.filter(({asked}) => asked > Date.now() - 7 * DAY).length,
  }
}

type Thread = Pick<Asked, 'question_id' | 'asked'> & {question: string; keyword: string[]; answers: string[]}

function questionRecord({asked, answers, ...question}: Thread, user: Account): QnaQuestion {
  const {between} = new SeededRandom(`question ${question.question_id}`)
  return {
    ...question,
    user_name: user.name,
    created_on: dateText(asked),
    view_count: question.question_id < FIRST_ID ? between(12, 900) : 0,
    answer_count: answers.length,
    url: `/www.quillora.com/questions/${question.question_id}`,
    status: answers.length ? 'published' : 'pending',
    answers: answers.map((text, index) => answerRecord(question.question_id * 10 + index, text, asked, user)),
  }
}

function answerRecord(answer_id: number, text: string, asked: number, user: Account): QnaAnswer {
  const {between, one, some} = new SeededRandom(`answer ${answer_id}`)
  const [expert, ...others] = EXPERTS
  const isLiked = !!likes[user.id]?.includes(answer_id)
  const isNew = answer_id >= FIRST_ID * 10
  const posted = comments
    .filter(({answer}) => answer === answer_id)
    .map(({comment_text, author_name, posted}) => ({comment_text, author_name, created_on: dateText(posted)}))
  const remarks = isNew ? [] : some(REMARKS, between(0, REMARKS.length))
  const comment = [
    ...posted.reverse(),
    ...remarks.map(remark => ({...remark, created_on: dateText(asked + 2 * DAY)})),
  ]
  return {
    answer_id,
    text,
    ...(expert && one(expert, ...others)),
    created_on: dateText(isNew ? asked : asked + DAY),
    upvote_count: (isNew ? 0 : between(0, 40)) + Number(isLiked),
    is_upvoted: isLiked ? 1 : 0,
    comment_count: comment.length,
    comment,
  }
}
