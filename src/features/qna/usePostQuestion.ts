import {wholeRecords} from '#/core/records'
import type {NewQuestion, QnaPage} from '#/services/MyQna'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {getCareerQuestion, postCareerQuestion} from '#/store/myQna'

const questionsOn = (page?: QnaPage) => wholeRecords(page?.results, 'question_id')

/**
 * Posts a question, and no second time if only the answer was lost: each counts among the week's few. The student's list
 * tells whether it has arrived. `known` is the list as it was before, if that could be read.
 */
export function usePostQuestion(known?: QnaPage) {
  const dispatch = useAppDispatch()
  const [tried, setTried] = useDraft<{title: string; others: number[]} | undefined>(
    'posted question',
    undefined,
  )

  return async (question: NewQuestion) => {
    const {title, uid} = question
    if (uid && tried?.title === title) {
      const list = await dispatch(getCareerQuestion({user_id: uid}))
      if (!list.done) return list
      const hasArrived = questionsOn(list.data.data).some(
        other => `${other.question}`.trim() === title.trim() && !tried.others.includes(other.question_id),
      )
      if (hasArrived) {
        setTried()
        return {done: true} as const
      }
    } else {
      setTried({title, others: questionsOn(known).map(({question_id}) => question_id)})
    }
    const answer = await dispatch(postCareerQuestion(question))
    if (answer.done) setTried()
    return answer
  }
}
