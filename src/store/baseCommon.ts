import {
  BaseCommonService,
  type CampaignQuery,
  type FeaturedColleges,
  type SearchRow,
} from '#/services/BaseCommonService'
import {group, requestSlice, type} from './requestSlice'
import {body, hasAnswered, nothing} from './requests'

/** The last search's rows stay until new ones replace them. */
const search = {
  idle: false,
  initialFlag: null,
  shape: {loading: {}, success: {error: false}, failure: {}},
} as const

/** The state of the student's application to a campaign. */
type Application = 'sending' | 'sent'
type Applications = {applications: Record<string, Application | undefined>}

const slice = requestSlice(
  'baseServiceCommonReducer',
  'BaseCommonService',
  {
    featured: {...group('tallimo'), clear: 'clearTallimoData', holds: type<FeaturedColleges>()},
    popular: {...group('popularSearch'), holds: type<SearchRow[]>(), ...search},
    search: {...group('mainSearch'), holds: type<SearchRow[]>(), start: [], ...search},
    report: {
      ...group('postSearchReport'),
      holds: type<number | string | undefined>(),
      idle: false,
      initialFlag: null,
    },
  },
  {
    rules: {otherwise: nothing},
    state: {
      /** Keyed by campaign id (see shared/colleges/useApplication.ts). */
      applications: {} as Applications['applications'],
    },
    actions: {
      noteApplication: (
        {applications}: Applications,
        {campaign_id, progress}: {campaign_id: number; progress?: Application},
      ) => ({applications: {...applications, [campaign_id]: progress}}),
    },
  },
)

export const baseServiceCommonReducer = slice.reducer
export const {clearTallimoData, noteApplication} = slice.actions

export const getTallimoData = slice.request('featured', {
  call: async (query: CampaignQuery) => {
    const answer = await BaseCommonService.getTallimoRepo(query)
    return hasAnswered(answer) ? answer : undefined
  },
  takes: body,
})
export const getPopularSearchData = slice.request('popular', {
  call: BaseCommonService.getPopularSearchRepo,
  takes: answer => answer.data.results,
})
export const getMainSearchData = slice.request('search', {
  call: BaseCommonService.getMainSearchRepo,
  takes: answer => answer.data.results,
})
export const postSearchReport = slice.request('report', {
  call: BaseCommonService.postSearchReportRepo,
  ok: [201],
  takes: answer => answer.data.uid,
})
