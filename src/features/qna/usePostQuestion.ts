import {wholeRecords} from '#/core/records'
import type {NewQuestion, QnaPage} from '#/services/MyQna'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {getCareerQuestion, postCareerQuestion} from '#/store/myQna'

const questionsOn = (page?: QnaPage) => wholeRecords(page?.results, 'question_id')
const idsOf = (questions: {question_id: number}[]) => questions.map(({question_id}) => question_id)

/**
 * Posts a question, and makes a retry idempotent: if the last try got no answer, the student's list of questions tells
 * whether it was posted after all. A duplicate would use up one of the few questions for the week. `known` is the list
 * as it was before the first try, if it could be loaded.
 *
 * If the question was posted, but the student has changed the text since, the outcome is "posted before". The next call
 * posts the new text.
 */
export function usePostQuestion(known?: QnaPage) {
  const dispatch = useAppDispatch()
  /** The last post without an answer, with the ids of the questions that existed before it. */
  const [lastTry, setLastTry] = useDraft<{title: string; others: number[]} | undefined>(
    'posted question',
    undefined,
  )

  return async (question: NewQuestion) => {
    const {title, uid} = question
    let others = idsOf(questionsOn(known))
    if (uid && lastTry) {
      const list = await dispatch(getCareerQuestion({user_id: uid}))
      if (!list.done) return list
      const questions = questionsOn(list.data.data)
      const hasArrived = questions.some(
        other =>
          `${other.question}`.trim() === lastTry.title.trim() && !lastTry.others.includes(other.question_id),
      )
      if (hasArrived) {
        setLastTry()
        return lastTry.title === title ? ({done: true} as const) : 'posted before'
      }
      others = idsOf(questions)
    }
    setLastTry({title, others})
    const answer = await dispatch(postCareerQuestion(question))
    if (answer.done) setLastTry()
    return answer
  }
}
