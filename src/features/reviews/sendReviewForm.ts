import type {CollegeReview} from '#/services/CollegeReview'

type Send = typeof CollegeReview.postSubmitReviewRepo

/** Sends the form of one of the last two steps. Returns whether the server accepted it. */
export async function sendReviewForm(
  send: Send,
  reviewId: number | string,
  fields: Record<string, string | number | boolean | string[]>,
) {
  const form = new FormData()
  // This joins a list with commas, as the server expects it.
  for (const [name, value] of Object.entries(fields)) form.append(name, `${value}`)
  try {
    await send(form, {reviewId})
    return true
  } catch {
    return false
  }
}

/** Blocks the form, since a photo that is missing in it can't be added to the review later. */
export const FAILED_UPLOAD = 'Some photos could not be uploaded. Try them again, or remove them.'
