import {useRef} from 'react'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {StartReviewRequest} from '#/services/CollegeReview'
import {useAppDispatch} from '#/store/hooks'
import type {Outcome} from '#/store/requests'
import {getDraftReviewList, postStartReview} from '#/store/writeReview'

type Id = number | undefined
/** The names by which the list of drafts knows a review. */
interface Names {
  college?: string
  course?: string
}

const choiceOf = ({college_id, college_course, graduation_year}: StartReviewRequest) =>
  [college_id, college_course, graduation_year].join()

/**
 * Creates the draft of a review and returns its id. If the last try got no answer, its draft may exist, and a second one
 * would look just like it in the list. The list doesn't tell the year, so only a retry with the same choice looks there.
 */
export function useCreateDraft() {
  const dispatch = useAppDispatch()
  const user_id = useStudent()?.id
  const lastTry = useRef<{choice: string; idsBefore: Id[]}>(undefined)

  return async (review: StartReviewRequest, {college, course}: Names): Promise<Outcome<Id>> => {
    const list = await dispatch(getDraftReviewList({user_id: user_id ?? 0}))
    // Without a connection, the post would fail, too. If only the list fails, a second draft does less harm than none.
    if (!list.done && !list.answer) return list
    const drafts = list.done ? wholeRecords(list.data?.user_draft_reviews, 'id') : undefined
    const choice = choiceOf(review)
    const last = lastTry.current?.choice === choice ? lastTry.current : undefined
    const created =
      last &&
      drafts?.find(
        draft =>
          !last.idsBefore.includes(draft.id) &&
          draft.college_course__college__name === college &&
          draft.college_course__course_name === course,
      )
    if (created) return {done: true, data: created.id}
    lastTry.current = drafts && {choice, idsBefore: drafts.map(({id}) => id)}
    const answer = await dispatch(postStartReview(review))
    if (!answer.done) return answer
    lastTry.current = undefined
    return {done: true, data: answer.data?.data?.id}
  }
}
