import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {NewQuestion, QnaPage} from '#/services/MyQna'
import {useAppDispatch} from '#/store/hooks'
import {useLastPost} from '#/store/lastPost'
import {getCareerQuestion, postCareerQuestion} from '#/store/myQna'
import type {Outcome} from '#/store/requests'

interface Post {
  title: string
  idsBefore: number[]
}
interface Options {
  /** The name of the form's draft. */
  form: string
  /**
   * The student's questions before the post. If they couldn't be loaded, an older one with the same text counts as
   * posted: a duplicate would do more harm.
   */
  known?: QnaPage
  /** Called when the form is opened again and the last question was posted after all. */
  onArrived: (posted: Post) => void
}

const questionsOn = (page?: QnaPage) => wholeRecords(page?.results, 'question_id')

/**
 * Posts a question once, also if the answer to a try was lost: a duplicate would use up one of the few questions for the
 * week. If it was posted, but the student has changed the text since, the outcome is "posted before". The next call
 * posts the new text.
 */
export function usePostQuestion({form, known, onArrived}: Options) {
  const dispatch = useAppDispatch()
  const student = useStudent()

  async function hasArrived({title, idsBefore}: Post): Promise<Outcome<boolean>> {
    const list = await dispatch(getCareerQuestion({user_id: student?.id ?? 0}))
    if (!list.done) return list
    const isPosted = questionsOn(list.data.data).some(
      ({question, question_id}) => `${question}`.trim() === title.trim() && !idsBefore.includes(question_id),
    )
    return {done: true, data: isPosted}
  }
  const {lastTry, remember, forget, search} = useLastPost({form, find: hasArrived, onArrived})

  return {
    search,
    isRetry: !!lastTry,
    async post(question: NewQuestion) {
      const {title} = question
      if (lastTry) {
        const found = await hasArrived(lastTry)
        if (!found.done) return found
        if (found.data) {
          forget()
          return lastTry.title === title ? ({done: true} as const) : 'posted before'
        }
      }
      remember({title, idsBefore: questionsOn(known).map(({question_id}) => question_id)})
      const answer = await dispatch(postCareerQuestion(question))
      // Without the older questions, a retry after a refusal would take one of them for this post.
      if (answer.done || (answer.answer && !known)) forget()
      return answer
    },
  }
}
