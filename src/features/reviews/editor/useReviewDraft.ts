import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {isRecord, textOf} from '#/core/records'
import {useAppDispatch} from '#/store/hooks'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {getDraftReview, postDraftReview} from '#/store/writeReview'
import {showProblem} from '#/ui/notices'
import {type ReviewScreenData, reviewBodyOf, screenDataOf} from './screenData'
import {dropSaved, dropUnsaved, findUnsaved, isUnsaved, keepUnsaved} from './unsaved'

interface Opened {
  collegeName?: string
  screenData: ReviewScreenData
}

/** The draft as the server has it, and over it what this phone couldn't bring there yet. */
const openDraft: ScreenRequest<{reviewId: number | string}, Opened> = {
  alone: review => async dispatch => {
    // Looked up first: a save that ends meanwhile may come too late for the server's answer.
    const unsaved = findUnsaved(review.reviewId)
    const answer = await dispatch(getDraftReview.alone(review))
    if (!answer.done) return answer
    const draft = answer.data?.review_data
    if (!isRecord(draft)) return {done: false, error: 'The answer holds no draft'}
    return {
      done: true,
      data: {
        collegeName: textOf(draft.college_name),
        screenData: {...screenDataOf(draft), ...(await unsaved)},
      },
    }
  },
}

const NOT_SAVED = 'Your review couldn’t be saved yet. What you wrote is kept on this device.'

/** A draft while its student writes. Nothing that is loaded later takes the place of what was typed. */
export function useReviewDraft(reviewId: number | string) {
  const dispatch = useAppDispatch()
  const request = useRequest(openDraft, {reviewId})
  const [changes, setChanges] = useState<Partial<ReviewScreenData>>({})
  const [isSaveLost, setSaveLost] = useState(false)
  const newest = useRef<object>(null)
  const screenData = request.data && {...request.data.screenData, ...changes}

  async function save() {
    if (!screenData) return false
    const mine = {}
    newest.current = mine
    const {done} = await dispatch(postDraftReview.alone({reviewId, reviewBody: reviewBodyOf(screenData)}))
    // A newer save brings all of it again, and tells how that went.
    if (newest.current !== mine) return done
    if (done) dropSaved(reviewId, screenData)
    setSaveLost(!done)
    return done
  }

  const leave = useEffectEvent(async () => {
    if (screenData && isUnsaved(reviewId) && !(await save())) showProblem(NOT_SAVED)
  })
  useEffect(() => () => void leave(), [])

  return {
    request,
    screenData,
    change(change: Partial<ReviewScreenData>) {
      setChanges(before => ({...before, ...change}))
      keepUnsaved(reviewId, change)
    },
    /** Tells whether the server has all of it now. */
    save,
    /** The last save failed. The next one brings everything. */
    isSaveLost,
    drop: () => dropUnsaved(reviewId),
  }
}
