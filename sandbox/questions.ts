import type {NewQuestion, QnaQuestion} from '../src/services/MyQna'
import {kept} from './state'

interface AskedQuestion {
  question_id: number
  user_id: number
  title: string
  /** In milliseconds. */
  asked: number
}
const questions = kept<AskedQuestion[]>('questions', [])

const WEEK = 7 * 24 * 60 * 60 * 1000

export function ask(user_id: number, {title}: NewQuestion) {
  const question_id = (questions.at(-1)?.question_id ?? 0) + 1
  questions.push({question_id, user_id, title, asked: Date.now()})
}

/** The latest first. */
export function questionsOf(userId: number) {
  const own = questions.filter(({user_id}) => user_id === userId).reverse()
  const all = own.map(
    ({question_id, title, asked}): QnaQuestion => ({
      question_id,
      question: title,
      created_on: new Date(asked).toLocaleDateString('en-IN', {dateStyle: 'medium'}),
      status: 'pending',
      answer_count: 0,
    }),
  )
  return {all, thisWeek: own.filter(({asked}) => asked > Date.now() - WEEK).length}
}
