import {wholeRecords} from '#/core/records'
import type {NewQuestion, QnaPage} from '#/services/MyQna'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {getCareerQuestion, postCareerQuestion} from '#/store/myQna'

const questionsOn = (page?: QnaPage) => wholeRecords(page?.results, 'question_id')
const idsOf = (questions: {question_id: number}[]) => questions.map(({question_id}) => question_id)

/**
 * Posts a question, and no second time if only the answer was lost: each counts among the week's few. The student's list
 * tells whether it has arrived. `known` is the list as it was before, if that could be read.
 *
 * The student may have changed the text since. Then the outcome is "posted before", and the next call posts the new text.
 */
export function usePostQuestion(known?: QnaPage) {
  const dispatch = useAppDispatch()
  const [tried, setTried] = useDraft<{title: string; others: number[]} | undefined>(
    'posted question',
    undefined,
  )

  return async (question: NewQuestion) => {
    const {title, uid} = question
    let others = idsOf(questionsOn(known))
    if (uid && tried) {
      const list = await dispatch(getCareerQuestion({user_id: uid}))
      if (!list.done) return list
      const questions = questionsOn(list.data.data)
      const hasArrived = questions.some(
        other =>
          `${other.question}`.trim() === tried.title.trim() && !tried.others.includes(other.question_id),
      )
      if (hasArrived) {
        setTried()
        return tried.title === title ? ({done: true} as const) : 'posted before'
      }
      others = idsOf(questions)
    }
    setTried({title, others})
    const answer = await dispatch(postCareerQuestion(question))
    if (answer.done) setTried()
    return answer
  }
}
