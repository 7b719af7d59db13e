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
 * The first try doesn't wait for the list: a second draft does less harm than none.
 */
export function useCreateDraft({college, course}: Names) {
  const dispatch = useAppDispatch()
  const student = useStudent()
  const list = useRequest(getDraftReviewList, student && !!college && {user_id: student.id}, {onFocus: true})
  /** The last try, if it failed: it may have arrived, and only its answer was lost. */
  const failedTry = useRef<{choice: string; idsBefore?: Id[]}>(undefined)

  async function loadDrafts() {
    const answer = await dispatch(getDraftReviewList({user_id: student?.id ?? 0}))
    return answer.done ? draftsIn(answer.data) : undefined
  }

  return async (review: StartReviewRequest): Promise<Outcome<Id>> => {
    const choice = choiceOf(review)
    const last = failedTry.current
    failedTry.current = undefined
    // A list that couldn't be reloaded may lack the newest drafts.
    const known = list.isReloading || list.failure ? undefined : draftsIn(list.data)
    const drafts = last ? await loadDrafts() : known
    const idsBefore = last?.choice === choice ? last.idsBefore : undefined
    const created =
      idsBefore &&
      drafts?.find(
        draft =>
          !idsBefore.includes(draft.id) &&
          draft.college_course__college__name === college &&
          draft.college_course__course_name === course,
      )
    if (created) return {done: true, data: created.id}
    const answer = await dispatch(postStartReview(review))
    if (answer.done) return {done: true, data: answer.data?.data?.id}
    failedTry.current = {choice, idsBefore: idsBefore ?? drafts?.map(({id}) => id)}
    return answer
  }
}
