import {useRef} from 'react'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {StartReviewRequest} from '#/services/CollegeReview'
import {useAppDispatch} from '#/store/hooks'
import type {Outcome} from '#/store/requests'
import {getDraftReviewList, postStartReview} from '#/store/writeReview'

/** The names by which the list of drafts knows a review. */
interface Names {
  college?: string
  course?: string
}

/**
 * Creates the draft of a review and returns its id. If an earlier post got no answer, its draft may exist. Then the
 * student's list is read first, since a second draft would look just like it there.
 */
export function useCreateDraft() {
  const dispatch = useAppDispatch()
  const user_id = useStudent()?.id
  const isUnanswered = useRef(false)

  return async (
    review: StartReviewRequest,
    {college, course}: Names,
  ): Promise<Outcome<number | undefined>> => {
    if (isUnanswered.current && user_id) {
      const list = await dispatch(getDraftReviewList({user_id}))
      if (!list.done) return list
      const ids = wholeRecords(list.data?.user_draft_reviews, 'id')
        .filter(
          draft =>
            draft.college_course__college__name === college && draft.college_course__course_name === course,
        )
        .map(({id}) => id)
      if (ids.length) return {done: true, data: Math.max(...ids)}
    }
    const created = await dispatch(postStartReview(review))
    isUnanswered.current = !created.done && !created.answer
    return created.done ? {done: true, data: created.data?.data?.id} : created
  }
}
