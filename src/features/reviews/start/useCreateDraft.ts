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
 */
export function useCreateDraft({college, course}: Names) {
  const dispatch = useAppDispatch()
  const student = useStudent()
  /** The list from before the next post, which doesn't wait for it. */
  const list = useRef<Promise<Outcome<DraftReviews>>>(undefined)
  const requestList = (query: {user_id: number}) => () => {
    list.current = dispatch(getDraftReviewList(query))
    return list.current
  }
  const {reload} = useRequest(requestList, student && !!college && {user_id: student.id}, {onFocus: true})
  /** The last try, if it failed: it may have arrived, and only its answer was lost. */
  const failedTry = useRef<{choice: string; listBefore: typeof list.current}>(undefined)

  return async (review: StartReviewRequest): Promise<Outcome<Id>> => {
    const choice = choiceOf(review)
    const last = failedTry.current?.choice === choice ? failedTry.current : undefined
    let listBefore = list.current
    if (last) {
      const newList = dispatch(getDraftReviewList({user_id: student?.id ?? 0}))
      const [before, now] = await Promise.all([last.listBefore, newList])
      // Without a connection, the post would fail, too. If only a list fails, a second draft does less harm than none.
      if (!now.done && !now.answer) return now
      listBefore = before?.done ? last.listBefore : newList
      const idsBefore = before?.done && draftsIn(before.data).map(({id}) => id)
      const created = draftsIn(now.done ? now.data : undefined).find(
        draft =>
          idsBefore &&
          !idsBefore.includes(draft.id) &&
          draft.college_course__college__name === college &&
          draft.college_course__course_name === course,
      )
      if (created) return {done: true, data: created.id}
    }
    const answer = await dispatch(postStartReview(review))
    if (!answer.done) {
      failedTry.current = {choice, listBefore}
      // The post may have arrived. The next post for another choice must not take this draft for its own.
      void reload()
      return answer
    }
    failedTry.current = undefined
    return {done: true, data: answer.data?.data?.id}
  }
}
