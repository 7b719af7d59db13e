/*
 * Describes three listings, of colleges in India, colleges abroad and exams, as objects of one
 * common shape. Each names the request that loads a page, tells how to read rows and total from
 * its answer, lists the chips and writes the queries. A query starts either from what the listing
 * was opened with or from a selection of filters; values that must win are written after the
 * spread.
 */
import {wholeRecords} from '#/core/records'
import type {Exam, ExamListing} from '#/services/Exam'
import type {College, CollegeListing, Listing, ListingRequest} from '#/services/ListingServices'
import type {CollegeTuple} from '#/shared/colleges/records'
import {ALL_FILTERS, SORT} from '#/shared/listing/filters/filterVocabulary'
import type {ListingSource} from '#/shared/listing/ListingSource'
import {nonEmpty} from '#/shared/listing/listingQuery'
import {getExamFilter, getExamListing} from '#/store/exam'
import * as india from '#/store/indianCollegeListing'
import * as abroad from '#/store/studyAbroadListing'

const PAGE_SIZE = 15
const sortedBy = (selection: ListingRequest, usual: number) => nonEmpty(selection.sort_by) ?? usual

/** Returns nothing for an answer without a list, which counts as failed. */
const pageOf = <Row extends object>({listing, pagination}: Listing<Row>, id: keyof Row) =>
  listing === undefined ? undefined : {rows: wholeRecords(listing, id), marks: pagination}

/* ---- Colleges in India ---- */

const ALL_STREAMS = 18
const QUILLORA = 2
const NIRF = 3
const POPULARITY = 4
const SPONSORED_ROWS = 3

export const indianColleges: ListingSource<CollegeTuple, {data: CollegeListing}> = {
  pageType: 'CollegeListing',
  page: india.getCollegeListingData,
  // Paid colleges lead page 1 alone, in addition to their own place in the list. With 5, 6, 7 and
  // 8 paid and 6 and 1 listed, page 1 reads 5, 6, 7, 6, 1, all marked but the 1.
  read({data}, page) {
    const found = pageOf(data, 'college_id')
    const featured = wholeRecords(data.featured_colleges, 'college_id')
    const paid = new Set(featured.map(({college_id}) => college_id))
    const mark = (college: College) => ({...college, featured_college_status: paid.has(college.college_id)})
    const lead = page === 1 ? featured.slice(0, SPONSORED_ROWS) : []
    // Without a list there is no page, even if paid colleges came: undefined has to get through as
    // the sign of failure.
    return found && {...found, rows: [...lead, ...found.rows].map(mark)}
  },
  total: ({data}) => data.total_records,
  filters: india.getCollegeFilterData,
  chips: [SORT, ALL_FILTERS, 'state', 'degree', 'branch', 'fee'],
  /** Hides the sort orders by a ranking that none of the colleges has. */
  offeredGroups(groups, first) {
    // Before the first answer both flags are undefined, which is not '0', so nothing is hidden
    // yet.
    const {nirfRattingflag, qlrRattingflag} = first?.data ?? {}
    const isOffered = {[NIRF]: nirfRattingflag, [QUILLORA]: qlrRattingflag}
    return groups.map(group => {
      if (group.type !== SORT) return group
      // The flag is a number or a text.
      const sorts = group.data.filter(({id}) => String(isOffered[id as typeof NIRF]) !== '0')
      // Hiding the selected order would leave none selected, so popularity takes its place. The
      // same happens if no order was marked to begin with.
      const isChosen = sorts.some(({is_selected}) => is_selected)
      return {
        ...group,
        data: isChosen ? sorts : sorts.map(sort => ({...sort, is_selected: Number(sort.id) === POPULARITY})),
      }
    })
  },
  // A missing, 0 or empty stream or sort order gets the usual one, while a limit in the params is
  // overwritten.
  openingQuery: params => ({
    ...params,
    stream: params.stream || ALL_STREAMS,
    sort_by: params.sort_by || NIRF,
    limit: PAGE_SIZE,
    featured_by_params: 1,
  }),
  // The stream falls back step by step: the selection, the user's education_stream, the domain_id,
  // then 18.
  selectionQuery: (selection, user) => ({
    ...selection,
    limit: PAGE_SIZE,
    featured_by_params: 1,
    sort_by: sortedBy(selection, 1),
    stream:
      nonEmpty(selection.stream) ?? nonEmpty(user?.education_stream) ?? (user?.domain_id || ALL_STREAMS),
  }),
}

/* ---- Colleges abroad ---- */

export const collegesAbroad: ListingSource<College, {data: CollegeListing}> = {
  pageType: 'StudyAbroad',
  page: abroad.getStudyAbroadListingData,
  read: ({data}) => pageOf(data, 'college_id'),
  total: ({data}) => data.total_records,
  filters: abroad.getStudyAbroadFilterData,
  chips: [SORT, ALL_FILTERS, 'country', 'degree', 'exam', 'fee'],
  openingQuery: params => ({...params, limit: PAGE_SIZE, sort_by: 2}),
  selectionQuery: selection => ({...selection, sort_by: sortedBy(selection, 2)}),
}

/* ---- Exams ---- */

export const exams: ListingSource<Exam, ExamListing> = {
  pageType: 'ExamListing',
  page: getExamListing,
  // The list stands at the top of this answer, not under data as it does for colleges.
  read: answer => pageOf(answer, 'exam_id'),
  total: ({total_records}) => total_records,
  filters: getExamFilter,
  chips: [
    SORT,
    ALL_FILTERS,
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
  ],
  // The user's id comes last, so that a link can't set it.
  openingQuery: (params, user) => ({limit: PAGE_SIZE, sort_by: 1, ...params, user_id: user.id}),
  // A user_id within the selection is replaced, even by undefined when there is no user.
  selectionQuery: (selection, user) => ({
    ...selection,
    sort_by: sortedBy(selection, 1),
    user_id: user?.id,
  }),
}
