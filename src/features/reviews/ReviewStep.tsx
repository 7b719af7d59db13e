import {useIsFocused, useNavigation} from '@react-navigation/native'
import {type ReactNode, useLayoutEffect, useState} from 'react'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {useVisitor} from '#/core/useVisitor'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {useDraft, useSending} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {useLastPost} from '#/store/lastPost'
import {getDraftReviewList} from '#/store/writeReview'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {endProblem} from '#/ui/notices'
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
interface Proof {
  facebook: string
  linkedIn: string
  /** Whether the server has the links as they are. */
  isSent?: boolean
  /** Whether the server has photos, which are a proof without the links. */
  hasPhotos?: boolean
}
export const useProof = (reviewId: ReviewId) =>
  useDraft<Proof>(proofForm(reviewId), {facebook: '', linkedIn: ''})

export const NOT_SUBMITTED =
  'Something went wrong. Please submit your review again. If it is no longer among your drafts, it has arrived.'

interface ReviewStepProps {
  reviewId?: ReviewId
  /** The step's name in analytics. */
  page: string
  children: (reviewId: ReviewId, lastSubmit: LastSubmit) => ReactNode
}

/** Wraps a step of a review. The key remounts the step for another review, so that no state is carried over. */
export const ReviewStep = ({reviewId, ...step}: ReviewStepProps) =>
  reviewId ? <OpenReview key={reviewId} reviewId={reviewId} {...step} /> : <NoReview />

/**
 * The last submit of the review, until it is accepted. If its answer was lost, the steps first find out whether the review
 * can still be changed.
 */
export type LastSubmit = ReturnType<typeof useLastSubmit>

function useLastSubmit(reviewId: ReviewId) {
  const dispatch = useAppDispatch()
  const student = useStudent()
  const [, setDraft] = usePreviewDraft(reviewId)
  return useLastPost<object>({
    form: previewForm(reviewId),
    async find() {
      const list = await dispatch(getDraftReviewList({user_id: student?.id ?? 0}))
      if (!list.done) return list
      const drafts = list.data?.user_draft_reviews
      const isDraft = wholeRecords(drafts, 'id').some(({id}) => `${id}` === `${reviewId}`)
      return {done: true, data: !!drafts && !isDraft}
    },
    onArrived() {
      endProblem(NOT_SUBMITTED)
      setDraft({isSent: true})
    },
  })
}

/** A link may open a submitted review on top of one that the student is writing, which must stay open. */
function OpenReview(step: Required<ReviewStepProps>) {
  const [{isSent}] = usePreviewDraft(step.reviewId)
  const [wasSent] = useState(isSent)
  return wasSent ? <ReviewSubmitted /> : <UnsentReview {...step} />
}

function UnsentReview({reviewId, page, children}: Required<ReviewStepProps>) {
  const navigation = useNavigation()
  const [{isSent}] = usePreviewDraft(reviewId)
  const lastSubmit = useLastSubmit(reviewId)
  const {status, reload} = lastSubmit.search
  const isDone = useIsFocused() && isSent
  // Not in the step itself, which is mounted again after a search for the last submit.
  useVisitor(page)

  // A reset, so that "Back" doesn't return to the steps of this review.
  useLayoutEffect(() => {
    if (isDone) navToScreen(navigation, APP_SCREENS.REVIEW_SUBMITTED, NAV_ACTION.RESET)
  }, [isDone, navigation])

  if (status === 'failed') return <NoReview onRetry={reload} />
  if (status === 'ready' && !isSent) return children(reviewId, lastSubmit)
  return (
    <AppBase showTopStatusBar>
      <FullScreenLoading />
    </AppBase>
  )
}

function NoReview({onRetry}: {onRetry?: () => void}) {
  const navigation = useNavigation()
  return (
    <AppBase showTopStatusBar>
      <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} onRetry={onRetry} />
    </AppBase>
  )
}
