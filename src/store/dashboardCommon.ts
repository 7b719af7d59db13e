import {findUser} from '#/core/currentUser'
import {perLogin} from '#/core/loginScope'
import {type DiscoverFilters, DiscoverRecords, type ShortlistRecord} from '#/services/DiscoverCommonService'
import type {AppDispatch, RootState} from './appStore'
import {isUpdateScreen} from './editProfile'
import {group, requestSlice, tidy, type} from './requestSlice'

/** The outcome of adding something to the calendar: how many of the entries have events to show. */
export interface ShortlistOutcome {
  data?: {entity_id: string}
  screen: 'College' | 'Exam'
  hasEvents: boolean
  allHaveEvents: boolean
  totalSelectedEvents: number
  totalAvailableEvents: number
  totalNotAvailable: number
}

const slice = requestSlice(
  'dashboardCommonReducer',
  'DashboardCommonReducer',
  {
    // The last record stays during a reload and after one that fails, so that bookmarks don't flicker.
    shortlist: {
      holds: type<ShortlistRecord, string | {message: string}, ShortlistRecord | undefined>(),
      ...group('shortListEntities'),
      error: 'shortListEntitiesErro',
      clear: 'shortListEntitiesData',
      shape: tidy,
    },
    filters: {
      holds: type<DiscoverFilters, never, DiscoverFilters | undefined>(),
      data: 'discoverFiltersData',
      success: 'setFiltersData',
      shape: tidy,
    },
  },
  {
    state: {
      postShortlistSuccessData: null as ShortlistOutcome | null,
    },
    actions: {
      postShortlistSuccess: (_: object, outcome: ShortlistOutcome) => ({postShortlistSuccessData: outcome}),
      clearShortlistData: () => ({postShortlistSuccessData: null}),
    },
  },
)

export const dashboardCommonReducer = slice.reducer
export const {shortListEntitiesData, postShortlistSuccess, clearShortlistData} = slice.actions

/**
 * Makes the home page reload when the student comes back to it. The flag is in the profile's slice, since nearly every
 * change of the profile sets it.
 */
export const outdateDashboard = () => isUpdateScreen(true)

export const readDiscoverFilters = slice.request('filters', {
  call: DiscoverRecords.getDiscoverFiltersRepo,
  takes: ({data}) => data.data,
})
export const getShortListData = slice.request('shortlist', {
  call: DiscoverRecords.getShortlistedRepo,
  takes: ({data}) => data.data?.response_json,
  otherwise: () => ({message: 'failed'}),
})
/** Keeps the pending request, so that `findShortlist` can await it. */
export const readShortlist = (query: {user_id?: number}) => (dispatch: AppDispatch) => {
  const read = dispatch(getShortListData(query))
  reads().newest = read
  return read
}

const reads = perLogin<{newest?: Promise<unknown>}>(() => ({}))
/** The student's shortlist. Usually the home page has read it, but a link may open another screen first. */
export const findShortlist = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const {shortListEntitiesData: known} = getState().dashboardCommonReducer
  if (known) return known
  const user = await findUser()
  if (getState().dashboardCommonReducer.shortListEntitiesLoading) await reads().newest
  else if (user) await dispatch(readShortlist({user_id: user.id}))
  return getState().dashboardCommonReducer.shortListEntitiesData
}
