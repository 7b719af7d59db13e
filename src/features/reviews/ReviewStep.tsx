import {useNavigation} from '@react-navigation/native'
import {Fragment, type ReactNode} from 'react'
import {useDraft} from '#/store/drafts'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {ReviewSubmitted} from './ReviewSubmitted'

type ReviewId = number | string

/** What the student decides at the end. Until then, the review says it. */
interface Finish {
  title?: string
  isAnonymous?: boolean
  /** The review was handed in. Nothing can change it any more. */
  isSent?: boolean
}
export const useFinish = (reviewId: ReviewId) => useDraft<Finish>(`finish of review ${reviewId}`, {})

/** What shows that the student knows the college. */
export const useProof = (reviewId: ReviewId) =>
  useDraft(`proof for review ${reviewId}`, {facebook: '', linkedIn: '', isSent: false})

interface ReviewStepProps {
  reviewId?: ReviewId
  children: (reviewId: ReviewId) => ReactNode
}

/** One step of a review. Each review has steps of its own, so that nothing of one gets into another. */
export function ReviewStep({reviewId, children}: ReviewStepProps) {
  const [{isSent}] = useFinish(reviewId ?? '')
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
