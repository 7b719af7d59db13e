/*
 * Picks by page type where the filter sheet gets its groups, and hands that source on with the
 * props unchanged. Reading goes through the store, but asking returns the service's promise
 * without dispatching anything here, so a selection being tried out doesn't replace the listing's
 * own answer.
 */
import {Exam} from '#/services/Exam'
import {ListingIndianCollege, ListingStudyAbroad} from '#/services/ListingServices'
import {FilterSheet, type FilterSheetProps} from './FilterSheet'
import type {FilterSource} from './useFilterDraft'

type ListingPage = 'CollegeListing' | 'StudyAbroad' | 'ExamListing'

const SOURCES: Record<ListingPage, FilterSource> = {
  CollegeListing: {
    // A failure counts as no answer even if the slice still holds data; useFilterDraft then asks
    // for itself.
    answer: ({indianCollegeListingReducer: slice}) =>
      slice.filterListingFailure ? null : slice.filterListingData,
    isLoading: state => state.indianCollegeListingReducer.filterListingLoading,
    ask: selection => () => ListingIndianCollege.getFilterDataRepo(selection),
  },
  StudyAbroad: {
    answer: ({studyAbroadListingReducer: slice}) =>
      slice.filterListingFailure ? null : slice.filterListingData,
    isLoading: state => state.studyAbroadListingReducer.filterListingLoading,
    ask: selection => () => ListingStudyAbroad.getFilterDataRepo(selection),
  },
  ExamListing: {
    answer: ({ExamReducer: slice}) => (slice.filterListingFailure ? null : slice.filterListingData),
    isLoading: state => state.ExamReducer.filterListingLoading,
    ask: selection => () => Exam.getExamFilter(selection),
  },
}

/** All filters of the college and exam listings. */
export const AllFilter = (props: FilterSheetProps<ListingPage>) => (
  <FilterSheet {...props} source={SOURCES[props.pageType]} />
)
