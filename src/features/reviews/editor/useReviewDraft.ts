import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {loginScope} from '#/core/loginScope'
import {isRecord, textOf} from '#/core/records'
import {findDrafts, onSentElsewhere, useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {getDraftReview, postDraftReview} from '#/store/writeReview'
import {showProblem} from '#/ui/notices'
import {type ReviewScreenData, reviewBodyOf, screenDataOf} from './screenData'

type Changes = Partial<ReviewScreenData>

interface LoadedDraft {
  collegeName?: string
  screenData: ReviewScreenData
}

/** Loads the server's draft, and waits for the unsaved changes that are stored on this device. */
const loadDraft: ScreenRequest<{reviewId: number | string}, LoadedDraft> = review => async dispatch => {
  const [answer] = await Promise.all([dispatch(getDraftReview(review)), dispatch(findDrafts())])
  if (!answer.done) return answer
  const draft = answer.data?.review_data
  if (!isRecord(draft)) return {done: false, error: 'The answer holds no draft'}
  return {done: true, data: {collegeName: textOf(draft.college_name), screenData: screenDataOf(draft)}}
}

const NOT_SAVED = 'Your review couldn’t be saved yet. What you wrote is kept on this device.'

/** Returns the changes that the last save didn't include, if any. */
function unsavedOf(changes: Changes, saved: ReviewScreenData): Changes | undefined {
  const left = Object.entries(changes).filter(([field, value]) => saved[field as keyof Changes] !== value)
  return left.length ? Object.fromEntries(left) : undefined
}

/** The draft in the editor. Typed text takes precedence over what loads later. */
export function useReviewDraft(reviewId: number | string) {
  const dispatch = useAppDispatch()
  const request = useRequest(loadDraft, {reviewId})
  const form = `review ${reviewId}`
  const [changes, setChanges] = useDraft<Changes>(form, {})
  const [saved, setSaved] = useState<ReviewScreenData>()
  const [hasSaveFailed, setSaveFailed] = useState(false)
  const newestSave = useRef<object>(null)
  const isDiscarded = useRef(false)
  const screenData = request.data && {...request.data.screenData, ...saved, ...changes}

  async function save() {
    if (!screenData) return false
    const thisSave = {}
    newestSave.current = thisSave
    const {done} = await dispatch(postDraftReview({reviewId, reviewBody: reviewBodyOf(screenData)}))
    // Stale: a newer save sends the whole draft again, and shows its own result.
    if (newestSave.current !== thisSave) return done
    if (done) {
      setSaved(screenData)
      setChanges(now => unsavedOf(now, screenData))
    }
    setSaveFailed(!done)
    return done
  }

  // Another tab of the browser has saved the review: this one must not save its old copy of it later.
  const reload = useEffectEvent(async () => {
    if (await request.reload()) setSaved(undefined)
  })
  useEffect(() => onSentElsewhere(form, () => void reload()), [form])

  const [login] = useState(loginScope)
  const saveOnUnmount = useEffectEvent(async () => {
    // A log-out in another tab unmounts the page, too. The changes stay on this device until the student's next login.
    if (login.hasEnded) return
    const isUnsaved = Object.keys(changes).length > 0 && !isDiscarded.current
    if (isUnsaved && !(await save())) showProblem(NOT_SAVED)
  })
  useEffect(() => () => void saveOnUnmount(), [])

  return {
    request,
    screenData,
    change: (change: Changes) => setChanges(before => ({...before, ...change})),
    /** Saves the whole draft, and returns whether that worked. */
    save,
    hasSaveFailed,
    discard() {
      isDiscarded.current = true
      setChanges()
    },
  }
}
