import {useNavigation} from '@react-navigation/native'
import {Fragment, type ReactNode} from 'react'
import {useDraft, useSending} from '#/store/drafts'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {ReviewSubmitted} from './ReviewSubmitted'

type ReviewId = number | string

/**
 * The names of the last two steps' drafts, also for `useSubmission`. Drafts are stored under them, so a new name would
 * lose what was typed.
 */
export const proofForm = (reviewId: ReviewId) => `proof for review ${reviewId}`
export const previewForm = (reviewId: ReviewId) => `finish of review ${reviewId}`

/** The draft of the preview. Where it lacks a value, the review's own holds. */
interface PreviewDraft {
  title?: string
  isAnonymous?: boolean
  /** Whether the review was submitted. It can't be changed afterwards. */
  isSent?: boolean
}
export const usePreviewDraft = (reviewId: ReviewId) => useDraft<PreviewDraft>(previewForm(reviewId), {})
/** Whether the whole review is being submitted. A change in an earlier step would be lost now, so those are closed. */
export const useIsSubmitting = (reviewId: ReviewId) => useSending(previewForm(reviewId))[0]

/** The draft of the proof that the student belongs to the college. */
export const useProof = (reviewId: ReviewId) =>
  useDraft(proofForm(reviewId), {facebook: '', linkedIn: '', isSent: false})

interface ReviewStepProps {
  reviewId?: ReviewId
  children: (reviewId: ReviewId) => ReactNode
}

/** Wraps a step of a review. The key remounts the step for another review, so that no state is carried over. */
export function ReviewStep({reviewId, children}: ReviewStepProps) {
  const [{isSent}] = usePreviewDraft(reviewId ?? '')
  if (!reviewId) return <NoReview />
  return isSent ? <ReviewSubmitted /> : <Fragment key={reviewId}>{children(reviewId)}</Fragment>
}

function NoReview() {
  const navigation = useNavigation()
  return (
    <AppBase showTopStatusBar>
      <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} />
    </AppBase>
  )
}
