import {useRef, useState} from 'react'
import type {QnaAnswer} from '#/services/MyQna'
import {useAppDispatch} from '#/store/hooks'
import {postBrevantUpvote} from '#/store/myQna'
import {showProblem} from '#/ui/notices'

/**
 * The student's like of one answer. It shows at once. The posts go out one after the other, until the server knows what
 * the last tap has wanted; a like that it refuses goes back.
 */
export function useLike({answer_id, is_upvoted, upvote_count}: QnaAnswer, userId?: number) {
  const dispatch = useAppDispatch()
  const wasLiked = Number(is_upvoted) === 1
  const others = (Number(upvote_count) || 0) - Number(wasLiked)
  const [isLiked, setLiked] = useState(wasLiked)
  const posted = useRef({wanted: wasLiked, known: wasLiked, isOut: false})

  async function toggle() {
    const like = posted.current
    like.wanted = !like.wanted
    setLiked(like.wanted)
    if (like.isOut) return
    like.isOut = true
    while (like.wanted !== like.known) {
      const sent = like.wanted
      const answer = await dispatch(
        postBrevantUpvote({is_upvote: sent ? 1 : 0}, {answer: answer_id, user: userId ?? null}),
      )
      if (answer.done) {
        like.known = sent
      } else {
        like.wanted = like.known
        setLiked(like.known)
        if (!answer.dropped) showProblem()
      }
    }
    like.isOut = false
  }

  return {isLiked, count: Math.max(0, others + Number(isLiked)), toggle}
}
