import type {College} from '#/services/ListingServices'

/** A row of a listing, with what the app adds to it for the card. */
export interface CollegeTuple extends College {
  /** The college has paid for its place. */
  featured_college_status?: boolean
}

/** The listing that a college belongs to. It decides on which site the college's page is. */
export type CollegePageType = 'indianCollegeListing' | 'studyAbroadListing'
