import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {loginScope} from '#/core/loginScope'
import {isRecord, textOf} from '#/core/records'
import {findDrafts, useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {getDraftReview, postDraftReview} from '#/store/writeReview'
import {showProblem} from '#/ui/notices'
import {type ReviewScreenData, reviewBodyOf, screenDataOf} from './screenData'

type Changes = Partial<ReviewScreenData>

interface Opened {
  collegeName?: string
  screenData: ReviewScreenData
}

/** The draft as the server has it. What this phone couldn't bring there yet is known by then, too. */
const openDraft: ScreenRequest<{reviewId: number | string}, Opened> = review => async dispatch => {
  const [answer] = await Promise.all([dispatch(getDraftReview(review)), dispatch(findDrafts())])
  if (!answer.done) return answer
  const draft = answer.data?.review_data
  if (!isRecord(draft)) return {done: false, error: 'The answer holds no draft'}
  return {done: true, data: {collegeName: textOf(draft.college_name), screenData: screenDataOf(draft)}}
}

const NOT_SAVED = 'Your review couldn’t be saved yet. What you wrote is kept on this device.'

/** What was typed since the server has taken the rest. */
function unsavedOf(changes: Changes, saved: ReviewScreenData): Changes | undefined {
  const left = Object.entries(changes).filter(([field, value]) => saved[field as keyof Changes] !== value)
  return left.length ? Object.fromEntries(left) : undefined
}

/** A draft while its student writes. Nothing that is loaded later takes the place of what was typed. */
export function useReviewDraft(reviewId: number | string) {
  const dispatch = useAppDispatch()
  const request = useRequest(openDraft, {reviewId})
  const [changes, setChanges] = useDraft<Changes>(`review ${reviewId}`, {})
  const [saved, setSaved] = useState<ReviewScreenData>()
  const [isSaveLost, setSaveLost] = useState(false)
  const newest = useRef<object>(null)
  const isDropped = useRef(false)
  const screenData = request.data && {...request.data.screenData, ...saved, ...changes}

  async function save() {
    if (!screenData) return false
    const mine = {}
    newest.current = mine
    const {done} = await dispatch(postDraftReview({reviewId, reviewBody: reviewBodyOf(screenData)}))
    // A newer save brings all of it again, and tells how that went.
    if (newest.current !== mine) return done
    if (done) {
      setSaved(screenData)
      setChanges(now => unsavedOf(now, screenData))
    }
    setSaveLost(!done)
    return done
  }

  const [login] = useState(loginScope)
  const leave = useEffectEvent(async () => {
    // A log-out in another tab closes the page, too. What was typed waits on this device for its student.
    if (login.hasEnded) return
    const isUnsaved = Object.keys(changes).length > 0 && !isDropped.current
    if (isUnsaved && !(await save())) showProblem(NOT_SAVED)
  })
  useEffect(() => () => void leave(), [])

  return {
    request,
    screenData,
    change: (change: Changes) => setChanges(before => ({...before, ...change})),
    /** Tells whether the server has all of it now. */
    save,
    /** The last save failed. The next one brings everything. */
    isSaveLost,
    drop() {
      isDropped.current = true
      setChanges()
    },
  }
}
