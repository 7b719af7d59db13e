import type {CollegeListing, FilterMap} from '#/services/ListingServices'
import {group, lean, type} from './requestSlice'

/** The state of both college listings, in India and abroad. The last page stays while the next one loads. */
export const collegeListingGroups = {
  listing: {
    ...group('collegeListing'),
    error: 'collegeListingFaiure',
    clear: 'clearCollegeListingData',
    holds: type<{data: CollegeListing}>(),
    shape: lean,
  },
  filters: {
    ...group('filterListing'),
    error: 'filterListingFailure',
    clear: 'clearFilterListingData',
    holds: type<{data: FilterMap}>(),
    shape: lean,
  },
} as const
