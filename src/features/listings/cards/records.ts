import type {Campaign} from '#/services/BaseCommonService'
import type {Exam} from '#/services/Exam'
import type {College, FilterItem} from '#/services/ListingServices'

/** A college as its card shows it: the listing's row and what the app knows about it. */
export interface CollegeTuple extends College {
  /** Paid for its place. */
  featured_college_status?: boolean
  /** In the user's shortlist. */
  saved_college?: boolean
}

export interface ExamTuple extends Exam {
  /** On the page of saved things, which takes care of the shortlist itself. */
  myActivity?: boolean
}

/** A featured campaign, and whether the user has applied to it. */
export interface FeaturedCampaign extends Campaign {
  is_applied: boolean
}

/** The listing's chip with the sort orders. */
export interface SortGroup {
  data: Pick<FilterItem, 'id' | 'is_selected'>[]
}

/** Which listing a college belongs to: its page lies on that listing's site. */
export type CollegePageType = 'indianCollegeListing' | 'studyAbroadListing'
