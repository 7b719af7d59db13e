import type {UserDetailsRecord} from '#/core/loginStore'
import type {Exam, ExamListing} from '#/services/Exam'
import type {College, CollegeListing, FilterMap, Listing, ListingRequest} from '#/services/ListingServices'
import type {AppDispatch} from '#/store/appStore'
import {
  clearExamListingData,
  clearFilterData,
  clearShortlistData,
  getExamFilter,
  getExamListing,
} from '#/store/exam'
import * as india from '#/store/indianCollegeListing'
import type {Outcome} from '#/store/requests'
import * as abroad from '#/store/studyAbroadListing'
import type {CollegeTuple} from './cards/records'
import {SORT, type StickyFilterGroup} from './kit/filterVocabulary'
import {chipsOf, filled} from './listingQuery'

type Ask<Answer> = (
  request: ListingRequest,
) => (dispatch: AppDispatch, getState: () => unknown) => Promise<Outcome<Answer | undefined>>

/** What makes a listing: where its rows and filters come from, and how its queries begin. */
export interface ListingSource<Row, Page extends Listing<Row>> {
  pageType: 'CollegeListing' | 'StudyAbroad' | 'ExamListing'
  getPage: Ask<Page>
  getFilters: Ask<{data?: FilterMap}>
  /** What the store keeps of the listing goes with the screen. */
  clears: (() => {type: string})[]
  opening: (params: ListingRequest, user: UserDetailsRecord) => ListingRequest
  /** The query of a whole selection, from the filter sheet or a strip. */
  completed: (selection: ListingRequest, user?: UserDetailsRecord) => ListingRequest
  chips: (filters?: FilterMap, first?: Page) => StickyFilterGroup[]
  /** The rows of a page, where they aren't just what the server lists. */
  rowsOf?: (page: Page, isFirst: boolean) => Row[]
}

const PAGE_SIZE = 15
const sortedBy = (selection: ListingRequest, usual: number) => filled(selection.sort_by) ?? usual

/** The rows come in the `data` of the colleges' answers. */
const insideData =
  (ask: Ask<{data?: CollegeListing}>): Ask<CollegeListing> =>
  request =>
  async dispatch => {
    const answer = await dispatch(ask(request))
    return answer.done ? {done: true, data: answer.data?.data} : answer
  }

/* ---- Colleges in India ---- */

const ALL_STREAMS = 18
const QUILLORA = 2
const NIRF = 3
const POPULARITY = 4
const SPONSORED_ROWS = 3

export const indianColleges: ListingSource<CollegeTuple, CollegeListing> = {
  pageType: 'CollegeListing',
  getPage: insideData(india.getCollegeListingData),
  getFilters: india.getCollegeFilterData,
  clears: [india.clearCollegeListingData, india.clearFilterListingData],
  opening: params => ({
    ...params,
    stream: params.stream || ALL_STREAMS,
    sort_by: params.sort_by || NIRF,
    limit: PAGE_SIZE,
    featured_by_params: 1,
  }),
  completed: (selection, user) => ({
    ...selection,
    limit: PAGE_SIZE,
    featured_by_params: 1,
    sort_by: sortedBy(selection, 1),
    stream: filled(selection.stream) ?? filled(user?.education_stream) ?? (user?.domain_id || ALL_STREAMS),
  }),
  chips(filters, first) {
    const isOffered = {[NIRF]: first?.nirfRattingflag, [QUILLORA]: first?.qlrRattingflag}
    return chipsOf(filters, ['state', 'degree', 'branch', 'fee'], 'CollegeListing').map(chip => {
      if (chip.key !== SORT) return chip
      // The flag comes as a number or as text.
      const sorts = chip.data.filter(({id}) => String(isOffered[id as typeof NIRF]) !== '0')
      const isChosen = sorts.some(({is_selected}) => is_selected)
      return {
        ...chip,
        data: isChosen ? sorts : sorts.map(sort => ({...sort, is_selected: sort.id === POPULARITY})),
      }
    })
  },
  rowsOf({listing, featured_colleges: featured = []}, isFirst) {
    const paid = new Set(featured.map(({college_id}) => college_id))
    const rows = listing.map(college => ({...college, featured_college_status: paid.has(college.college_id)}))
    const lead = featured.slice(0, isFirst ? SPONSORED_ROWS : 0)
    return [...lead.map(college => ({...college, featured_college_status: true})), ...rows]
  },
}

/* ---- Colleges abroad ---- */

export const collegesAbroad: ListingSource<College, CollegeListing> = {
  pageType: 'StudyAbroad',
  getPage: insideData(abroad.getStudyAbroadListingData),
  getFilters: abroad.getStudyAbroadFilterData,
  clears: [abroad.clearCollegeListingData, abroad.clearFilterListingData],
  opening: params => ({...params, limit: PAGE_SIZE, sort_by: 2}),
  completed: selection => ({...selection, sort_by: sortedBy(selection, 2)}),
  chips: filters => chipsOf(filters, ['country', 'degree', 'exam', 'fee'], 'StudyAbroad'),
}

/* ---- Exams ---- */

const EXAM_CHIPS = [
  'stream',
  'education_level',
  'examination_type',
  'mode',
  'exam_category',
  'competition_type',
  'linguistics',
  'state',
  'degree',
  'classes',
]

export const exams: ListingSource<Exam, ExamListing> = {
  pageType: 'ExamListing',
  getPage: getExamListing,
  getFilters: getExamFilter,
  clears: [clearExamListingData, clearFilterData, clearShortlistData],
  // A link's parameters may say much, but not who the user is.
  opening: (params, user) => ({limit: PAGE_SIZE, sort_by: 1, ...params, user_id: user.id}),
  completed: (selection, user) => ({
    ...selection,
    sort_by: sortedBy(selection, 1),
    user_id: user?.id,
  }),
  chips: filters => chipsOf(filters, EXAM_CHIPS, 'ExamListing'),
}
