import {useEffect} from 'react'
import {pushEvent} from '#/core/analytics'
import {failed} from '#/core/backend'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'
import type {AppDispatch, RootState} from '#/store/appStore'
import {
  bookmarkOf,
  findShortlist,
  isShortlisted,
  outdateDashboard,
  readShortlist,
} from '#/store/dashboardCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {turn, useToggle} from '#/store/toggles'
import {showNotice, showProblemUnless} from '#/ui/notices'
import {type KindRules, SAVED_KINDS, type SavedKind, type Things} from './savedKinds'

/** A place in the app where students save something. */
export interface SavingPlace {
  /** The place's names in the statistics. */
  action_location: string
  url: string
  /** Notices that replace the usual ones. An empty text shows none. */
  saved?: string
  removed?: string
  /** The dashboard itself reloads its data and the shortlist. Saves elsewhere mark it as out of date. */
  isDashboard?: true
  /** Doesn't mark the dashboard as out of date. */
  keepsDashboard?: true
  /** Only counts in the statistics, and posts no lead to a campaign. */
  isPrivate?: true
  /** The statistics count a removal as another save. */
  countsAllAsSaving?: true
  /** Counts a change only once the server has accepted it. */
  countsWhenDone?: true
  /**
   * The flags of its rows count instead of the shortlist record. Its payloads differ, too: the student's id is a number,
   * and the statistics get nothing of the exam but its id.
   */
  isExamListing?: true
}

/**
 * The student's bookmarks of one kind. All screens read the shortlist record in the store, so that they never disagree:
 *
 *   const saved = useSaved('exam', {action_location: 'exam_listing_tuple', url: 'exam-listing'})
 *
 *   <Bookmark name={exam.exam_name} isSaved={saved.has(exam)} onPress={() => saved.toggle(exam)} />
 */
export function useSaved<Kind extends SavedKind>(kind: Kind, place: SavingPlace) {
  const dispatch = useAppDispatch()
  const record = useAppSelector(recordOf)
  const toggles = useAppSelector(state => state.toggles)

  useEffect(() => void dispatch(findShortlist()), [dispatch])
  useNetworkStatus(() => void dispatch(findShortlist()))

  return {
    has: (thing: Things[Kind]) => isSaved(kind, thing, record, toggles, place),
    /**
     * An optimistic update. Answers whether the server accepted it, or nothing if another tap on the same bookmark
     * followed. A failure is rolled back, with a notice.
     */
    toggle: (thing: Things[Kind]) => dispatch(toggle(kind, thing, place)),
  }
}

/** One bookmark, for a page that loads the shortlist itself. Only bookmarks that change render again. */
export function useBookmark<Kind extends SavedKind>(kind: Kind, thing: Things[Kind], place: SavingPlace) {
  const dispatch = useAppDispatch()
  return {
    isSaved: useAppSelector(state => isSaved(kind, thing, recordOf(state), state.toggles, place)),
    toggle: () => dispatch(toggle(kind, thing, place)),
  }
}

/**
 * The bookmark of a thing in a list of saved things. It shows as saved until it is removed here, whatever the shortlist
 * record says. `onRemoved` is also called after a failure: the server may have removed it, and only its answer was lost.
 */
export function useSavedThing<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  place: SavingPlace,
  onRemoved: () => void,
) {
  const dispatch = useAppDispatch()
  const removal = useToggle(keyOf(kind, thing))
  const isSaved = !removal?.request || removal.isOn
  return {
    isSaved,
    async toggle() {
      const isDone = await dispatch(toggle(kind, thing, place, !isSaved))
      if (isDone !== undefined && isSaved) onRemoved()
    },
  }
}

/** Returns a check whether a thing that was listed as saved has been removed since, on any screen. */
export function useIsRemoved() {
  const toggles = useAppSelector(state => state.toggles)
  return <Kind extends SavedKind>(kind: Kind, thing: Things[Kind]) => {
    const bookmark = toggles[keyOf(kind, thing)]
    return !!bookmark && !bookmark.request && !bookmark.isOn
  }
}

const keyOf = <Kind extends SavedKind>(kind: Kind, thing: Things[Kind]) => {
  const {idOf}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  return bookmarkOf(kind, idOf(thing))
}

const recordOf = (state: RootState) => state.dashboardCommonReducer.shortListEntitiesData

function isSaved<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  record: ReturnType<typeof recordOf>,
  toggles: RootState['toggles'],
  {isExamListing}: SavingPlace,
) {
  const {isMarked}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  const bookmark = keyOf(kind, thing)
  const isRecorded = isExamListing ? undefined : isShortlisted(bookmark, record)
  return toggles[bookmark]?.isOn ?? isRecorded ?? !!isMarked?.(thing)
}

const readRecord = async (dispatch: AppDispatch) => {
  const user = await findUser()
  if (user) await dispatch(readShortlist({user_id: user.id}))
}

const toggle =
  <Kind extends SavedKind>(kind: Kind, thing: Things[Kind], place: SavingPlace, to?: boolean) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const {nameOf, ...usual}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
    const isAdded = to ?? !isSaved(kind, thing, recordOf(getState()), getState().toggles, place)
    const post = () => save(kind, thing, place, isAdded)
    const isDone = await dispatch(turn(keyOf(kind, thing), isAdded, post))
    if (isDone === undefined) return

    const {saved, removed} = {...usual, ...place}
    const notice = isAdded ? saved : removed
    showProblemUnless(
      isDone,
      `${nameOf(thing)} could not be ${isAdded ? 'saved' : 'removed'}. Please try again.`,
    )
    if (isDone && notice) showNotice(notice)
    // Also after a failure: the server may have saved the change, and only its answer was lost.
    if (!place.isDashboard && kind !== 'webinar') void dispatch(readRecord)
    if (!place.isDashboard && !place.keepsDashboard) dispatch(outdateDashboard())
    return isDone
  }

/** Answers whether the server accepted the change. Most places count the tap even if it fails. */
async function save<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  place: SavingPlace,
  isAdded: boolean,
) {
  const {idOf, event}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  const user = await findUser()
  if (!user) return false

  const answer = DiscoverCommonService.postShortlistedRepo({
    user_id: place.isExamListing ? user.id : String(user.id),
    entity_type: kind,
    entity_id: String(idOf(thing)),
    status: isAdded ? '1' : '0',
  })
  if (!place.countsWhenDone) count(kind, thing, place, isAdded, user)
  if (failed(await answer)) return false

  if (place.countsWhenDone) count(kind, thing, place, isAdded, user)
  if (isAdded && event) pushEvent(...event(thing))
  return true
}

function count<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  {action_location, url, isPrivate, countsAllAsSaving, isExamListing}: SavingPlace,
  isAdded: boolean,
  user: UserDetailsRecord,
) {
  const {idOf, statistics}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  const countsAsSave = isAdded || !!countsAllAsSaving
  if (!statistics) return
  handleCollegeCTA({
    user: isPrivate ? user.id : user,
    entity_id: idOf(thing),
    entity_type: statistics.entity_type,
    entityDetails: isExamListing ? {exam_id: idOf(thing)} : thing,
    shortlisted: countsAsSave,
    action: countsAsSave ? statistics.save : statistics.remove,
    action_location,
    url,
  })
}
