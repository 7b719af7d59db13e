import {useEffect, useState} from 'react'
import {useStore} from 'react-redux'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {failed} from '#/core/backend'
import type {UserDetailsRecord} from '#/core/loginStore'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import {DiscoverCommonService, type ShortlistRecord} from '#/services/DiscoverCommonService'
import type {RootState} from '#/store/appStore'
import {isUpdateScreen} from '#/store/editProfile'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import type {CollegeTuple} from './cards/records'

/** The two shortlists of colleges, and how their changes are counted. */
const SHORTLISTS = {
  indian_college: {
    event: ClevertapEvents.indian_college_shortlist,
    save: 'college-shortlist',
    remove: 'college-un-shortlist',
    action_location: 'college-shortlist-app',
    url: 'college-shortlist-app',
  },
  abroad_college: {
    event: ClevertapEvents.abroad_college_shortlist,
    save: 'college-shortlist-abroad',
    remove: 'college-un-shortlist-abroad',
    action_location: 'college-listing-app',
    url: 'study_abroad_college_listing',
  },
} as const

const recordOf = (state: RootState) => state.dashboardCommonReducer.shortListEntitiesData

interface Confirmed {
  /** What the server has taken since this record was read. */
  since: ShortlistRecord | null
  colleges: Record<number, boolean>
}

/** Which colleges the user has saved, and what is to be said of the last change. The server decides. */
export function useCollegeShortlist(kind: keyof typeof SHORTLISTS, user: UserDetailsRecord | undefined) {
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  const record = useAppSelector(recordOf)
  const [confirmed, setConfirmed] = useState<Confirmed>({since: null, colleges: {}})
  const [notice, setNotice] = useState({message: '', isGood: true, isShown: false})

  const tell = (message: string, isGood = true) => setNotice({message, isGood, isShown: true})

  // Usually the dashboard has read it. A link may open the listing before that.
  const id = user?.id
  useEffect(() => {
    if (id !== undefined && !recordOf(store.getState()))
      DiscoverCommonService.getShortlistedRepo({user_id: id}, dispatch)
  }, [id, dispatch, store])

  const has = (college_id: number) =>
    (confirmed.since === record ? confirmed.colleges[college_id] : undefined) ??
    record?.[kind]?.includes(college_id) ??
    false

  /** Ends when the bookmark may show the record again. */
  async function toggle(college: CollegeTuple) {
    if (!user) return
    const {college_id, displayName, saved_college} = college
    const isSaved = !saved_college
    const post = DiscoverCommonService.postShortlistedRepo({
      user_id: String(user.id),
      entity_type: kind,
      entity_id: String(college_id),
      status: isSaved ? '1' : '0',
    })
    // What students tap is counted, whatever comes of it.
    const {event, save, remove, ...place} = SHORTLISTS[kind]
    handleCollegeCTA({
      user,
      entity_id: college_id,
      entity_type: 'college',
      entityDetails: college,
      shortlisted: isSaved,
      action: isSaved ? save : remove,
      ...place,
    })
    if (failed(await post)) return tell('Something went wrong', false)

    const since = recordOf(store.getState())
    setConfirmed(before => ({
      since,
      colleges: {...(before.since === since && before.colleges), [college_id]: isSaved},
    }))
    tell(isSaved ? 'College shortlisted! Find it in My Activities' : 'College removed from shortlist')
    if (isSaved) pushEvent(event, {college_name: displayName})
    dispatch(isUpdateScreen(true))
    await DiscoverCommonService.getShortlistedRepo({user_id: user.id}, dispatch)
  }

  return {has, toggle, notice, hideNotice: () => setNotice({...notice, isShown: false})}
}
