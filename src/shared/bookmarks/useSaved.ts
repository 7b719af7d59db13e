import {useEffect} from 'react'
import {pushEvent} from '#/core/analytics'
import {failed} from '#/core/backend'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'
import type {AppDispatch, RootState} from '#/store/appStore'
import {outdateDashboard, readShortlist, tapBookmark} from '#/store/dashboardCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {showNotice, showProblem} from '#/ui/notices'
import {type KindRules, SAVED_KINDS, type SavedKind, type Things} from './savedKinds'

/** Where on their way through the app students save something. */
export interface SavingPlace {
  /** What the statistics call it. */
  action_location: string
  url: string
  /** In place of the usual words; an empty text says nothing. */
  saved?: string
  removed?: string
  /** The dashboard reloads what it shows, the record too. From elsewhere it is told that it is out of date. */
  isDashboard?: true
  /** The dashboard needn't reload at once for what is saved there. */
  keepsDashboard?: true
  /** What happens there is counted, but no campaign gets to know the student by it. */
  isPrivate?: true
  /** There the statistics know no removal: it is counted as another saving. */
  countsAllAsSaving?: true
  /** Counts only what the server has taken. */
  countsWhenDone?: true
  /** Its rows tell what is saved, which is newer than the record. There the student's id goes out as a number. */
  isExamListing?: true
}

/**
 * What the student has saved of one kind, and the way to change it. All bookmarks go by the one record in the store, so
 * two screens never disagree:
 *
 *   const saved = useSaved('exam', {action_location: 'exam_listing_tuple', url: 'exam-listing'})
 *
 *   <Bookmark name={exam.exam_name} isSaved={saved.has(exam)} onPress={() => saved.toggle(exam)} />
 */
export function useSaved<Kind extends SavedKind>(kind: Kind, place: SavingPlace) {
  const dispatch = useAppDispatch()
  const record = useAppSelector(state => shortlistOf(state).shortListEntitiesData)
  const tapped = useAppSelector(state => shortlistOf(state).tappedBookmarks)

  useEffect(() => void dispatch(readMissingRecord), [dispatch])
  useNetworkStatus(() => void dispatch(readMissingRecord))

  return {
    has: (thing: Things[Kind]) => isSaved(kind, thing, record, tapped, place),
    /**
     * Shows at once. Tells whether the server has taken it; if not, the bookmark goes back, and the student is told. A tap
     * while the last one is on its way does nothing, and tells nothing.
     */
    toggle: (thing: Things[Kind]) => dispatch(toggle(kind, thing, place)),
  }
}

/**
 * One bookmark of a page that reads the record itself. Where there are many, only those that change are drawn anew.
 */
export function useBookmark<Kind extends SavedKind>(kind: Kind, thing: Things[Kind], place: SavingPlace) {
  const dispatch = useAppDispatch()
  return {
    isSaved: useAppSelector(state => {
      const {shortListEntitiesData, tappedBookmarks} = shortlistOf(state)
      return isSaved(kind, thing, shortListEntitiesData, tappedBookmarks, place)
    }),
    toggle: () => dispatch(toggle(kind, thing, place)),
  }
}

/**
 * The bookmark of a thing that is listed because it is saved. It is filled, whatever the record knows, and can only be
 * taken back. `onRemoved` hears when the server has taken that.
 */
export function useSavedThing<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  place: SavingPlace,
  onRemoved: () => void,
) {
  const dispatch = useAppDispatch()
  return {
    isSaved: !useAppSelector(state => shortlistOf(state).tappedBookmarks[keyOf(kind, thing)]?.isPending),
    async remove() {
      if (await dispatch(toggle(kind, thing, place, false))) onRemoved()
    },
  }
}

/** Tells of a thing that was listed as saved whether the student has taken it back since, here or elsewhere. */
export function useTakenBack() {
  const {shortListEntitiesData: record, tappedBookmarks: tapped} = useAppSelector(shortlistOf)
  return <Kind extends SavedKind>(kind: Kind, thing: Things[Kind]) => {
    const bookmark = tapped[keyOf(kind, thing)]
    const isRemoved = !!bookmark && !bookmark.isPending && !bookmark.isSaved
    return isRemoved && !isSaved(kind, thing, record, tapped)
  }
}

const keyOf = <Kind extends SavedKind>(kind: Kind, thing: Things[Kind]) => {
  const {idOf}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  return `${kind} ${idOf(thing)}`
}

const shortlistOf = (state: RootState) => state.dashboardCommonReducer
type Shortlist = ReturnType<typeof shortlistOf>

function isSaved<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  record: Shortlist['shortListEntitiesData'],
  tapped: Shortlist['tappedBookmarks'],
  place?: SavingPlace,
) {
  const {idOf, lists, isMarked}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  const id = String(idOf(thing))
  const bookmark = tapped[keyOf(kind, thing)]
  const isRecorded = record !== null && lists.length > 0 && !(place?.isExamListing && !bookmark)
  if (bookmark && (bookmark.isPending || bookmark.since === record || !isRecorded)) return bookmark.isSaved
  return isRecorded
    ? lists.some(list => [record[list]].flat().some(saved => String(saved) === id))
    : !!isMarked?.(thing)
}

/** Usually the dashboard has read it. A link may open another screen before that. */
const readMissingRecord = async (dispatch: AppDispatch, getState: () => RootState) => {
  const user = await findUser()
  const {shortListEntitiesData: record, shortListEntitiesLoading: isReading} = shortlistOf(getState())
  if (user && !record && !isReading) await dispatch(readShortlist({user_id: user.id}))
}

const toggle =
  <Kind extends SavedKind>(kind: Kind, thing: Things[Kind], place: SavingPlace, to?: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const {event, ...usual}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
    const key = keyOf(kind, thing)
    const {shortListEntitiesData: record, tappedBookmarks: tapped} = shortlistOf(getState())
    if (tapped[key]?.isPending) return
    const isAdded = to ?? !isSaved(kind, thing, record, tapped, place)
    const pending = {isSaved: isAdded, isPending: true}
    dispatch(tapBookmark({key, bookmark: pending}))

    const user = await findUser()
    const isDone = !!user && (await post(kind, thing, isAdded, user, place))
    const {tappedBookmarks, shortListEntitiesData: since} = shortlistOf(getState())
    // Somebody has logged out meanwhile.
    if (tappedBookmarks[key] !== pending) return false
    dispatch(tapBookmark({key, bookmark: isDone ? {isSaved: isAdded, since} : tapped[key]}))
    if (!isDone) {
      showProblem()
      return false
    }

    const {saved, removed} = {...usual, ...place}
    const notice = isAdded ? saved : removed
    if (notice) showNotice(notice)
    if (isAdded && event) pushEvent(...event(thing))
    if (!place.isDashboard) {
      if (!place.keepsDashboard) dispatch(outdateDashboard())
      void dispatch(readShortlist({user_id: user.id}))
    }
    return true
  }

/** Tells whether the server has taken it. Mostly what students tap is counted, whatever comes of it. */
async function post<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  isAdded: boolean,
  user: UserDetailsRecord,
  {action_location, url, isPrivate, countsAllAsSaving, countsWhenDone, isExamListing}: SavingPlace,
) {
  const {idOf, counted}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  const answer = DiscoverCommonService.postShortlistedRepo({
    user_id: isExamListing ? user.id : String(user.id),
    entity_type: kind,
    entity_id: String(idOf(thing)),
    status: isAdded ? '1' : '0',
  })
  if (countsWhenDone && failed(await answer)) return false
  const isCounted = isAdded || !!countsAllAsSaving
  if (counted)
    handleCollegeCTA({
      user: isPrivate ? user.id : user,
      entity_id: idOf(thing),
      entity_type: counted.entity_type,
      entityDetails: thing,
      shortlisted: isCounted,
      action: isCounted ? counted.save : counted.remove,
      action_location,
      url,
    })
  return !failed(await answer)
}
