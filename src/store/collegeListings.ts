import type {CollegeListing, FilterMap} from '#/services/ListingServices'
import {group, lean, type} from './requestSlice'

/** What the listings of colleges in India and abroad keep; the last page stays while the next one loads. */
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
