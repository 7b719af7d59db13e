import {useRef} from 'react'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {DraftReviews, StartReviewRequest} from '#/services/CollegeReview'
import {useAppDispatch} from '#/store/hooks'
import type {Outcome} from '#/store/requests'
import {useRequest} from '#/store/useRequest'
import {getDraftReviewList, postStartReview} from '#/store/writeReview'

type Id = number | undefined
/** The names by which the list of drafts knows a review. */
interface Names {
  college?: string
  course?: string
}

const choiceOf = ({college_id, college_course, graduation_year}: StartReviewRequest) =>
  [college_id, college_course, graduation_year].join()
const draftsIn = (list?: DraftReviews | null) => wholeRecords(list?.user_draft_reviews, 'id')

/**
 * Creates the draft of a review and returns its id. If the last try got no answer, its draft may exist, and a second one
 * would look just like it in the list. The list doesn't tell the year, so only a retry with the same choice looks there.
 * The first try doesn't wait for the list.
 */
export function useCreateDraft({college, course}: Names) {
  const dispatch = useAppDispatch()
  const student = useStudent()
  const list = useRequest(getDraftReviewList, student && !!college && {user_id: student.id}, {onFocus: true})
  /** The last try, if it failed: it may have arrived, and only its answer was lost. */
  const failedTry = useRef<{choice: string; idsBefore?: Id[]}>(undefined)

  return async (review: StartReviewRequest): Promise<Outcome<Id>> => {
    const choice = choiceOf(review)
    const last = failedTry.current?.choice === choice ? failedTry.current : undefined
    if (last?.idsBefore) {
      const {idsBefore} = last
      const newest = await dispatch(getDraftReviewList({user_id: student?.id ?? 0}))
      // Without a connection, the post would fail, too. If only the list fails, a second draft does less harm than none.
      if (!newest.done && !newest.answer) return newest
      const created = draftsIn(newest.done ? newest.data : undefined).find(
        draft =>
          !idsBefore.includes(draft.id) &&
          draft.college_course__college__name === college &&
          draft.college_course__course_name === course,
      )
      if (created) return {done: true, data: created.id}
    }
    // A list that is being reloaded, or couldn't be, may lack the newest drafts.
    const isCurrent = list.data && !list.isReloading && !list.failure
    const idsBefore = isCurrent ? draftsIn(list.data).map(({id}) => id) : undefined
    const answer = await dispatch(postStartReview(review))
    if (!answer.done) {
      failedTry.current = {choice, idsBefore: last?.idsBefore ?? idsBefore}
      void list.reload()
      return answer
    }
    failedTry.current = undefined
    return {done: true, data: answer.data?.data?.id}
  }
}
