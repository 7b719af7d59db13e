import {isSet} from '#/core/records'
import type {QnaAnswer} from '#/services/MyQna'
import {useAppDispatch} from '#/store/hooks'
import {likeOf, postBrevantUpvote} from '#/store/myQna'
import {turn, useToggle} from '#/store/toggles'
import {showProblemUnless} from '#/ui/notices'

/** Whether the student likes an answer, its number of likes, and the toggle. */
export function useLike({answer_id, is_upvoted, upvote_count}: QnaAnswer, userId?: number) {
  const dispatch = useAppDispatch()
  const key = likeOf(answer_id)
  const wasLiked = isSet(is_upvoted)
  const isLiked = useToggle(key)?.isOn ?? wasLiked
  const others = (Number(upvote_count) || 0) - Number(wasLiked)

  const post = async () => {
    const like = {is_upvote: isLiked ? 0 : 1} as const
    return (await dispatch(postBrevantUpvote(like, {answer: answer_id, user: userId ?? null}))).done
  }
  return {
    isLiked,
    count: Math.max(0, others + Number(isLiked)),
    async toggle() {
      const isDone = await dispatch(turn(key, !isLiked, post))
      showProblemUnless(
        isDone,
        `Your like could not be ${isLiked ? 'taken back' : 'saved'}. Please try again.`,
      )
    },
  }
}
