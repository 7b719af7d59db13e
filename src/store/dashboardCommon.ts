import {findUser} from '#/core/currentUser'
import {perLogin} from '#/core/loginScope'
import {ALL_EXAM_LISTS} from '#/core/userParams'
import {
  type DiscoverFilters,
  DiscoverRecords,
  type EntityShortlistRequest,
  type ShortlistRecord,
} from '#/services/DiscoverCommonService'
import type {AppDispatch, RootState} from './appStore'
import {isUpdateScreen} from './editProfile'
import {group, requestSlice, tidy, type} from './requestSlice'
import {updatesToggles} from './toggles'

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

/** The name of a bookmark's toggle, such as "exam 12". */
export const bookmarkOf = (kind: string, id: number | string) => `${kind} ${id}`
/** The fields of the shortlist record with the ids of each kind. It has no webinars. */
const SHORTLISTS: Record<
  EntityShortlistRequest['entity_type'],
  readonly (keyof ShortlistRecord)[] | undefined
> = {
  indian_college: ['indian_college'],
  abroad_college: ['abroad_college'],
  exam: ALL_EXAM_LISTS,
  article: ['shortlisted_articles'],
  webinar: undefined,
}
/** Whether the record has a bookmark. Nothing if there is no record, or none of this kind in it. */
export function isShortlisted(bookmark: string, record?: ShortlistRecord | null) {
  const [kind, id] = bookmark.split(' ')
  const lists = SHORTLISTS[kind as keyof typeof SHORTLISTS]
  if (record) return lists?.some(list => [record[list]].flat().some(saved => String(saved) === id))
}
export const getShortListData = updatesToggles(
  slice.request('shortlist', {
    call: DiscoverRecords.getShortlistedRepo,
    takes: ({data}) => data.data?.response_json,
    otherwise: () => ({message: 'failed'}),
  }),
  isShortlisted,
)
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
