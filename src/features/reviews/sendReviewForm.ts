import type {CollegeReview} from '#/services/CollegeReview'

type Send = typeof CollegeReview.postSubmitReviewRepo

/** Sends the last steps of a review, and tells whether the server took it. */
export async function sendReviewForm(
  send: Send,
  reviewId: number | string,
  fields: Record<string, string | number | boolean | string[]>,
) {
  const form = new FormData()
  // A list becomes one text with commas.
  for (const [name, value] of Object.entries(fields)) form.append(name, `${value}`)
  try {
    await send(form, {reviewId})
    return true
  } catch {
    return false
  }
}

/** The form would go out without them, and nobody could add them later. */
export const INCOMPLETE = 'Some photos could not be uploaded. Try them again, or remove them.'
