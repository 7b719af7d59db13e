import {textOf} from '#/core/records'
import type {ReviewBody} from '#/services/CollegeReview'
import type {ReviewSection} from './sections'

/** The draft in the editor. Its ratings are the server's: 20 for each star. */
export type ReviewScreenData = Omit<ReviewBody, 'overall_rating'>

const PER_STAR = 20
export const starsOf = (rating: unknown) => (Number(rating) || 0) / PER_STAR
export const ratingOf = (stars: number) => stars * PER_STAR

/** The server's draft, where any field may be missing or null. */
type StoredDraft = {[Field in keyof ReviewScreenData]?: unknown}

export function screenDataOf(draft: StoredDraft): ReviewScreenData {
  const text = (field: keyof ReviewScreenData) => textOf(draft[field]) ?? ''
  const rating = (field: keyof ReviewScreenData) => Number(draft[field]) || 0
  const answer = textOf(draft.recommend_this_college)
  return {
    anything_else: text('anything_else'),
    college_infra: text('college_infra'),
    placements: text('placements'),
    academics: text('academics'),
    value_for_money: text('value_for_money'),
    campus_life: text('campus_life'),
    infra_rating: rating('infra_rating'),
    placement_rating: rating('placement_rating'),
    faculty_rating: rating('faculty_rating'),
    affordability_rating: rating('affordability_rating'),
    college_life_rating: rating('college_life_rating'),
    recommend_this_college: answer === '1' ? 1 : answer === '0' ? 0 : null,
    referral_code: text('referral_code'),
  }
}

/** Returns the payload of a save: always the whole draft, with the fields in the order that the server expects. */
export function reviewBodyOf(screenData: ReviewScreenData): ReviewBody {
  const {anything_else, college_infra, placements, academics, value_for_money, campus_life, ...others} =
    screenData
  const {infra_rating, placement_rating, faculty_rating, affordability_rating, college_life_rating} = others
  const ratings = {infra_rating, placement_rating, faculty_rating, affordability_rating, college_life_rating}
  const sum = Object.values(ratings).reduce((sum, rating) => sum + rating, 0)
  return {
    anything_else,
    college_infra,
    placements,
    academics,
    value_for_money,
    campus_life,
    overall_rating: sum / 5,
    ...ratings,
    recommend_this_college: others.recommend_this_college,
    referral_code: others.referral_code.trim(),
  }
}

export const MIN_LENGTH = 200

export interface Problem {
  message: string
  /** The field to correct. "text" if both are wrong: only the text field can be marked. */
  about?: 'rating' | 'text'
}

/** Returns what keeps the student from going on to the next section, if anything. */
export function problemIn(
  {key, text, rating, needsDescription}: ReviewSection,
  screenData: ReviewScreenData,
): Problem | undefined {
  const isRated = starsOf(screenData[rating]) >= 1
  const {length} = screenData[text]
  if (needsDescription) {
    if (!isRated && length < MIN_LENGTH)
      return {about: 'text', message: 'Rating and description both are required.'}
    if (length === 0) return {about: 'text', message: 'Description is mandatory.'}
    if (length < MIN_LENGTH) return {about: 'text', message: 'Description must be at least 200 characters'}
  }
  if (isRated) return
  return {about: 'rating', message: key === 'campusLife' ? 'Rating is Mandatory' : 'Rating is mandatory.'}
}
