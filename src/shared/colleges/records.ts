import type {College} from '#/services/ListingServices'

/** A college as its card shows it: the listing's row and what the app knows about it. */
export interface CollegeTuple extends College {
  /** Paid for its place. */
  featured_college_status?: boolean
}

/** Which listing a college belongs to: its page lies on that listing's site. */
export type CollegePageType = 'indianCollegeListing' | 'studyAbroadListing'
