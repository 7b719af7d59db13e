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

/** What is chosen in a block: its chip, and the entry of its drop-down. */
export interface BlockChoice {
  tab: number
  /** Nothing until the student has chosen one. The first shows. */
  dropdown?: number
}
export const FIRST: BlockChoice = {tab: 0}

/** What a request can tell the server. */
interface Known {
  facts: Facts
  /** The tabs of the blocks. Without them the server picks what it likes. */
  filters: DiscoverFilters
  fees: FeeChip[]
  /** The tab of the recommended colleges, by which those of the budget are sorted, too. */
  collegesTab: number
}

export interface BlockRequest<Query, Answer, Content> {
  /** What has to be known before it can go out, besides who the student is. */
  needs?: 'records' | 'filters'
  /** Whom the block is for, unless for everybody. */
  isFor?: (facts: Facts) => boolean
  /** A failure is an empty record, or it rejects. */
  ask: (query: Query, dispatch: AppDispatch) => Promise<Answer>
  /** A press on a chip is worded in its own way. */
  query: (known: Known, choice: BlockChoice, isPress: boolean) => NoInfer<Query>
  takes: (answer: Answer) => Content | null | undefined
  /** The choice lasts as long as the screen. Others end when the page is built anew. */
  keepsChoice?: true
  /** A choice that brings nothing leaves the rows that are there. */
  keepsRows?: true
  /** What shows may be out of date, and goes when there is nothing newer. */
  endsOnFailure?: true
}
const block = <Query, Answer, Content>(request: BlockRequest<Query, Answer, Content>) => request

/* ---- For whom ---- */

const inCollege = ({level}: Facts) => level > 8
const wantsIndia = (facts: Facts) => inCollege(facts) && facts.fetchShowIndianStatus
const wantsAbroad = (facts: Facts) => inCollege(facts) && facts.fetchShowAbroadStatus

/* ---- Parts of answers and queries ---- */

/** No block shows more entries than that. */
const MOST = FOR_HOME.limit

const listingOf = (data: DashboardListing<DashboardCollege> | null | undefined) => ({
  listing: wholeRecords(data?.listing, 'college_id').slice(0, MOST),
  viewAllParams: removeEmptyKeys(data?.view_all_params ?? {}),
})

const tabsOf = <Tab extends {dropdown?: unknown[] | null}>(tabs: Tab[] | undefined) =>
  listOf(tabs).map(tab => ({...tab, dropdown: listOf(tab.dropdown)}))

/** Rejects if a request of the store fails. */
async function done<Data>(request: Promise<Outcome<Data>>) {
  const outcome = await request
  if (!outcome.done) throw outcome.error
  return outcome
}

/** Asks the student for what would make the page fit better. */
const questionCard = (isFor: (facts: Facts) => boolean, query: (facts: Facts) => QuestionCardQuery) =>
  block({
    needs: 'records',
    isFor,
    endsOnFailure: true,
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
/** The ceilings that colleges can be chosen by. */
const feeChips = (fee?: {min: number; max: number}): FeeChip[] => [
  {id: 0, label: 'Open to all'},
  ...(fee?.max ? getFeeList({min: Number(fee.min), max: Number(fee.max)}) : []),
]

/** The student's main streams. The page's own load also takes those that come closest to another area's. */
const mainStreams = (facts: Facts, isPress: boolean): [indian?: number | null, abroad?: number] =>
  isPress
    ? [facts.indianPrimaryStream, facts.abroadPrimaryStream]
    : [facts.indianPrimaryStreamRelv, facts.abroadPrimaryStreamRelv]

/* ---- The table ---- */

/** What the page asks for besides the student's own records, in the order in which it goes out. */
export const REQUESTS = {
  introData: block({
    ask: service.getIntroDataRepo,
    query: ({facts}) => ({user_id: facts.user_id}),
    takes: ({data}) => data,
  }),

  filters: block({
    needs: 'records',
    ask: (query: DiscoverFiltersQuery, dispatch) => done(dispatch(readDiscoverFilters(query))),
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
    ask: (query: Record<string, never>, dispatch) => done(dispatch(getMyActivityData(query))),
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
    needs: 'filters',
    isFor: wantsIndia,
    keepsChoice: true,
    ask: service.getIndianCollegesRepo,
    query: (known, {tab, dropdown = 0}, isPress) => {
      const chosen = known.filters.indian_college?.[tab]
      const query: CollegesQuery = {
        ...indianCollegesQuery(known.facts),
        ownership: chosen?.dropdown?.[dropdown]?.id,
        sort_by: chosen?.id,
      }
      return isPress ? {...query, stream: known.facts.indianPrimaryStream} : removeEmptyKeys(query)
    },
    takes: ({data}) => listingOf(data),
  }),

  examListing: block({
    needs: 'filters',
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
    takes: ({data}) => wholeRecords(Array.isArray(data) ? data : data?.listing, 'exam_id').slice(0, MOST),
  }),

  news: block({
    needs: 'filters',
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
    takes: ({data}) => wholeRecords(data?.results, 'title').slice(0, MOST),
  }),

  articles: block({
    needs: 'filters',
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
    takes: ({data}) => wholeRecords(data?.results, 'id').slice(0, MOST),
  }),

  collegesByFee: block({
    needs: 'filters',
    isFor: wantsIndia,
    ask: service.getIndianCollegesRepo,
    query: (known, {tab, dropdown}): CollegesQuery => {
      const [first] = known.filters.indian_college ?? []
      return {
        ...removeEmptyKeys({
          ...indianCollegesQuery(known.facts),
          ownership: dropdown === undefined ? 1 : first?.dropdown?.[dropdown]?.id,
          sort_by: known.filters.indian_college?.[known.collegesTab]?.id,
          fee: known.fees[tab]?.id,
        }),
        fee_upto: 0,
      }
    },
    takes: ({data}) => listingOf(data),
  }),
}

export type BlockName = keyof typeof REQUESTS
export type ContentOf<Name extends BlockName> = NonNullable<ReturnType<(typeof REQUESTS)[Name]['takes']>>
