import {emptyOnError} from '#/core/backend'
import {listOf, removeEmptyKeys, wholeRecords} from '#/core/records'
import {fetchNewsListingParams, fetchRightHandBlockParams, getExamListingParams} from '#/core/userParams'
import {TallimoRepo} from '#/services/cta/TallimoRepo'
import {
  type CollegesQuery,
  type DashboardCollege,
  type DashboardListing,
  type DiscoverFilters,
  type DiscoverFiltersQuery,
  type QuestionCard,
  type QuestionCardQuery,
  type QuickLinksQuery,
  DiscoverCommonService as service,
} from '#/services/DiscoverCommonService'
import {ListingIndianCollege} from '#/services/ListingServices'
import {getFeeList} from '#/shared/listing/filters/filterVocabulary'
import {getMyActivityData} from '#/store/activity'
import type {AppDispatch} from '#/store/appStore'
import {readDiscoverFilters} from '#/store/dashboardCommon'
import type {Outcome} from '#/store/requests'
import type {Facts} from '#/store/student/facts'
import {collegesAbroadQuery, discoverFilters, FOR_HOME, indianCollegesQuery} from '#/store/student/queries'

/** The choice in a block: the indices of its chip and of the entry in its drop-down. */
export interface BlockChoice {
  tab: number
  /** Undefined until the student has chosen an entry. Until then, the first one shows. */
  dropdown?: number
  /** The number of the press, since one on the chosen chip brings a new list, too. */
  press?: number
}
export const FIRST: BlockChoice = {tab: 0}

/** What the query of a block can depend on. */
interface QueryContext {
  facts: Facts
  /** The chips and drop-downs of the blocks. Without them, the server uses its defaults. */
  filters: DiscoverFilters
  fees: FeeChip[]
  /** The chip of the recommended colleges. It also sorts the colleges by budget. */
  collegesTab: number
}

export interface BlockRequest<Query, Answer, Content> {
  /** Set if the student's records have to be loaded first. */
  needs?: 'records'
  /** Picks the block's chips and drop-downs from the filters, which have to be loaded first, too. */
  chips?: (filters: DiscoverFilters) => unknown
  /** Whether the block is for this student. Without it, it is for all. */
  isFor?: (facts: Facts) => boolean
  /** Resolves to an empty record after a failure, or rejects. */
  ask: (query: Query, dispatch: AppDispatch) => Promise<Answer>
  /** The server expects a slightly different query after a press on a chip. */
  query: (context: QueryContext, choice: BlockChoice, isPress: boolean) => NoInfer<Query>
  takes: (answer: Answer) => Content | null | undefined
  /** Keeps the choice when the page is rebuilt. In other blocks, it is reset. */
  keepsChoice?: true
  /** Keeps the old rows if a request fails or has no results. */
  keepsRows?: true
  /** Removes the old content if a reload fails, since it may be outdated. */
  clearsOnFailure?: true
}
const block = <Query, Answer, Content>(request: BlockRequest<Query, Answer, Content>) => request

/* ---- Conditions ---- */

const inCollege = ({level}: Facts) => level > 8
const wantsIndia = (facts: Facts) => inCollege(facts) && facts.fetchShowIndianStatus
const wantsAbroad = (facts: Facts) => inCollege(facts) && facts.fetchShowAbroadStatus

/* ---- Parts of answers and queries ---- */

/** The maximum number of entries in a block. */
const MAX_ROWS = FOR_HOME.limit

const listingOf = (data: DashboardListing<DashboardCollege> | null | undefined) => ({
  listing: wholeRecords(data?.listing, 'college_id').slice(0, MAX_ROWS),
  viewAllParams: removeEmptyKeys(data?.view_all_params ?? {}),
})

const tabsOf = <Tab extends {dropdown?: unknown[] | null}>(tabs: Tab[] | undefined) =>
  listOf(tabs).map(tab => ({...tab, dropdown: listOf(tab.dropdown)}))

/** Resolves to the outcome of a thunk, but rejects if it has failed. */
async function rejectOnFailure<Data>(request: Promise<Outcome<Data>>) {
  const outcome = await request
  if (!outcome.done) throw outcome.error
  return outcome
}

/** A question to the student, whose answer improves the recommendations. */
const questionCard = (isFor: (facts: Facts) => boolean, query: (facts: Facts) => QuestionCardQuery) =>
  block({
    needs: 'records',
    isFor,
    clearsOnFailure: true,
    ask: service.getQuestionCardRepo,
    query: ({facts}) =>
      removeEmptyKeys<QuestionCardQuery>({
        user_id: facts.user_id,
        current_level: facts.currentLevel,
        preferred_level: facts.preferredLevel,
        ...query(facts),
      }),
    takes: ({data}: {data?: QuestionCard | null}) => data && {...data, options: listOf(data.options)},
  })

interface FeeChip {
  id: number | string
  label: string
}
/** Returns the chips for the maximum fee. */
const feeChips = (fee?: {min: number; max: number}): FeeChip[] => [
  {id: 0, label: 'Open to all'},
  ...(fee?.max ? getFeeList({min: Number(fee.min), max: Number(fee.max)}) : []),
]

/** Returns the student's main streams. Loads of the whole page fall back to a related stream of the other area. */
const mainStreams = (facts: Facts, isPress: boolean): [indian?: number | null, abroad?: number] =>
  isPress
    ? [facts.indianPrimaryStream, facts.abroadPrimaryStream]
    : [facts.indianPrimaryStreamRelv, facts.abroadPrimaryStreamRelv]

/* ---- The table ---- */

/** The requests of the page, apart from the student's records, in the order in which they are sent. */
export const REQUESTS = {
  introData: block({
    ask: service.getIntroDataRepo,
    query: ({facts}) => ({user_id: facts.user_id}),
    takes: ({data}) => data,
  }),

  filters: block({
    needs: 'records',
    ask: (query: DiscoverFiltersQuery, dispatch) => rejectOnFailure(dispatch(readDiscoverFilters(query))),
    query: ({facts}) => discoverFilters(facts),
    takes: ({data}): DiscoverFilters => ({
      indian_college: tabsOf(data?.indian_college),
      exam: tabsOf(data?.exam),
      article: listOf(data?.article),
      news: listOf(data?.news),
    }),
  }),

  links: block({
    needs: 'records',
    ask: service.getQuickLinksRepo,
    query: ({facts}) =>
      removeEmptyKeys<QuickLinksQuery>({
        user_id: facts.user_id,
        level_id: facts.currentLevel,
        indian_primary: facts.indianPrimaryStreamRelv,
        abroad_primary: facts.abroadPrimaryStreamRelv,
        aspiring_stream: facts.aspiringStream,
        target_year: facts.targetYear,
        year_of_completion: facts.completionYear,
        degree_id: facts.shortlistedDegreeList,
        preferred_level: facts.preferredLevel,
        country: facts.shortlistedCountryList,
      }),
    takes: ({data}) => ({
      quick_links: wholeRecords(data?.quick_links, 'url'),
      banners: wholeRecords(data?.banners, 'image'),
    }),
  }),

  indianQuestionCard: questionCard(
    wantsIndia,
    (facts): QuestionCardQuery => ({
      section: 'indian_college',
      indian_stream: facts.indianPrimaryStreamRelv,
      exam: facts.excludedIndianExamList,
      fee: facts.indian.fee,
      mode: facts.indian.mode,
      degree: facts.shortlistedIndianDegreeList,
      city: facts.indian.city,
      state: facts.indian.state,
    }),
  ),

  rightHandBlock: block({
    needs: 'records',
    isFor: ({level}) => level > 11,
    ask: TallimoRepo.getRightHandBlock,
    query: ({facts}) => fetchRightHandBlockParams(facts.oldLevelId, facts.user_id, facts.domain),
    takes: ({headline, tallimo}) => ({headline, tallimo: listOf(tallimo).slice(0, 10)}),
  }),

  abroadQuestionCard: questionCard(
    wantsAbroad,
    (facts): QuestionCardQuery => ({
      section: 'abroad_college',
      abroad_stream: facts.abroadPrimaryStream,
      exam: facts.excludedAbroadExamList,
      fee: facts.abroad.fee,
      mode: facts.abroad.mode,
      degree: facts.shortlistedAbroadDegreeList,
      country: facts.shortlistedCountryList,
    }),
  ),

  abroadListing: block({
    needs: 'records',
    isFor: wantsAbroad,
    ask: service.getAbroadListingRepo,
    query: ({facts}) => collegesAbroadQuery(facts),
    takes: ({data}) => listingOf(data),
  }),

  ebooks: block({
    needs: 'records',
    ask: service.getEbooksDataRepo,
    query: ({facts}) => removeEmptyKeys(facts.listing),
    takes: ({data}) => wholeRecords(data, 'key'),
  }),

  savedItems: block({
    needs: 'records',
    ask: (query: Record<string, never>, dispatch) => rejectOnFailure(dispatch(getMyActivityData(query))),
    query: () => ({}),
    takes: ({data}) => data,
  }),

  fees: block({
    needs: 'records',
    isFor: wantsIndia,
    ask: () => emptyOnError(ListingIndianCollege.getFilterDataRepo({})),
    query: () => ({}),
    takes: ({data}) => feeChips(data?.data?.fee),
  }),

  colleges: block({
    chips: ({indian_college}) => indian_college,
    isFor: wantsIndia,
    keepsChoice: true,
    ask: service.getIndianCollegesRepo,
    query: ({facts, filters}, {tab, dropdown = 0}, isPress) => {
      const chosen = filters.indian_college?.[tab]
      const query: CollegesQuery = {
        ...indianCollegesQuery(facts),
        ownership: chosen?.dropdown?.[dropdown]?.id,
        sort_by: chosen?.id,
      }
      return isPress ? {...query, stream: facts.indianPrimaryStream} : removeEmptyKeys(query)
    },
    takes: ({data}) => listingOf(data),
  }),

  examListing: block({
    chips: ({exam}) => exam,
    keepsChoice: true,
    ask: service.getExamListingLinksRepo,
    query: ({facts, filters: {exam}}, {tab, dropdown}) =>
      removeEmptyKeys(
        getExamListingParams(
          facts.user_id,
          facts.excludedExamList,
          exam,
          tab,
          exam?.[tab]?.dropdown,
          dropdown,
        ),
      ),
    takes: ({data}) => wholeRecords(Array.isArray(data) ? data : data?.listing, 'exam_id').slice(0, MAX_ROWS),
  }),

  news: block({
    chips: ({news}) => news,
    keepsRows: true,
    ask: service.getNewsListingRepo,
    query: ({facts, filters}, {tab}, isPress) => {
      const [indian, abroad] = mainStreams(facts, isPress)
      const level = isPress ? undefined : facts.preferredLevel
      const type = filters.news?.[tab]?.value
      const {user_id, currentLevel, userPreferences} = facts
      return removeEmptyKeys(
        fetchNewsListingParams(user_id, currentLevel, type, indian, abroad, userPreferences, level),
      )
    },
    takes: ({data}) => wholeRecords(data?.results, 'title').slice(0, MAX_ROWS),
  }),

  articles: block({
    chips: ({article}) => article,
    ask: service.getArticleListingRepo,
    query: ({facts, filters}, {tab}, isPress) => {
      const [u_indian_stream, u_abroad_stream] = mainStreams(facts, isPress)
      const query = {
        ...facts.listing,
        [isPress ? 'exclude_id' : 'exclude_ids']: facts.excludedArticleList ?? [],
        content_category: filters.article?.[tab]?.id,
        u_indian_stream,
        u_abroad_stream,
        shortlisted_specializations: facts.excludedIndianSpecialisations,
        ...FOR_HOME,
      }
      return isPress ? query : removeEmptyKeys(query)
    },
    takes: ({data}) => wholeRecords(data?.results, 'id').slice(0, MAX_ROWS),
  }),

  collegesByFee: block({
    chips: ({indian_college}) => indian_college,
    isFor: wantsIndia,
    ask: service.getIndianCollegesRepo,
    query: ({facts, filters, fees, collegesTab}, {tab, dropdown}): CollegesQuery => {
      const [first] = filters.indian_college ?? []
      return {
        ...removeEmptyKeys({
          ...indianCollegesQuery(facts),
          ownership: dropdown === undefined ? 1 : first?.dropdown?.[dropdown]?.id,
          sort_by: filters.indian_college?.[collegesTab]?.id,
          fee: fees[tab]?.id,
        }),
        fee_upto: 0,
      }
    },
    takes: ({data}) => listingOf(data),
  }),
}

export type BlockName = keyof typeof REQUESTS
export type ContentOf<Name extends BlockName> = NonNullable<ReturnType<(typeof REQUESTS)[Name]['takes']>>
