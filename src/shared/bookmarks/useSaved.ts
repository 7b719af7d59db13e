import {useEffect} from 'react'
import {pushEvent} from '#/core/analytics'
import {failed} from '#/core/backend'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'
import type {AppDispatch, RootState} from '#/store/appStore'
import {findShortlist, outdateDashboard, readShortlist} from '#/store/dashboardCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {isCurrent, turn, useToggle} from '#/store/toggles'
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
  /**
   * Its rows tell what is saved, which is newer than the record. There the student's id goes out as a number, and of the
   * exam nothing else than its id.
   */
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
  const record = useAppSelector(recordOf)
  const toggles = useAppSelector(state => state.toggles)

  useEffect(() => void dispatch(findShortlist()), [dispatch])
  useNetworkStatus(() => void dispatch(findShortlist()))

  return {
    has: (thing: Things[Kind]) => isSaved(kind, thing, record, toggles, place),
    /**
     * Shows at once. Tells whether the server has taken it; if not, the bookmark goes back, and the student is told. A tap
     * that was followed by another on the same bookmark tells nothing.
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
    isSaved: useAppSelector(state => isSaved(kind, thing, recordOf(state), state.toggles, place)),
    toggle: () => dispatch(toggle(kind, thing, place)),
  }
}

/**
 * The bookmark of a thing that is listed because it is saved. It is filled, whatever the record knows, until it is taken
 * back. `onRemoved` hears when the server has taken that.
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
      if (isDone && isSaved) onRemoved()
    },
  }
}

/** Tells of a thing that was listed as saved whether the student has taken it back since, here or elsewhere. */
export function useTakenBack() {
  const record = useAppSelector(recordOf)
  const toggles = useAppSelector(state => state.toggles)
  return <Kind extends SavedKind>(kind: Kind, thing: Things[Kind]) => {
    const bookmark = toggles[keyOf(kind, thing)]
    const isRemoved = !!bookmark && !bookmark.request && !bookmark.isOn
    return isRemoved && !isSaved(kind, thing, record, toggles)
  }
}

const keyOf = <Kind extends SavedKind>(kind: Kind, thing: Things[Kind]) => {
  const {idOf}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  return `${kind} ${idOf(thing)}`
}

const recordOf = (state: RootState) => state.dashboardCommonReducer.shortListEntitiesData

function isSaved<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  record: ReturnType<typeof recordOf>,
  toggles: RootState['toggles'],
  place?: SavingPlace,
) {
  const {idOf, lists, isMarked}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  const id = String(idOf(thing))
  const bookmark = toggles[keyOf(kind, thing)]
  const isRecorded = record !== null && lists.length > 0 && !(place?.isExamListing && !bookmark)
  if (bookmark && (isCurrent(bookmark, record) || !isRecorded)) return bookmark.isOn
  return isRecorded
    ? lists.some(list => [record[list]].flat().some(saved => String(saved) === id))
    : !!isMarked?.(thing)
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
    const isDone = await dispatch(
      turn(keyOf(kind, thing), isAdded, {
        post: () => dispatch(save(kind, thing, place, isAdded)),
        known: () => recordOf(getState()),
      }),
    )
    if (isDone === undefined) return

    const {saved, removed} = {...usual, ...place}
    const notice = isAdded ? saved : removed
    if (!isDone)
      showProblem(`${nameOf(thing)} could not be ${isAdded ? 'saved' : 'removed'}. Please try again.`)
    else if (notice) showNotice(notice)
    // Also after a failure, which may only mean that the answer got lost.
    if (!place.isDashboard && usual.lists.length > 0) void dispatch(readRecord)
    return isDone
  }

/** Tells whether the server has taken it. Mostly what students tap is counted, whatever comes of it. */
const save =
  <Kind extends SavedKind>(kind: Kind, thing: Things[Kind], place: SavingPlace, isAdded: boolean) =>
  async (dispatch: AppDispatch) => {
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
    if (!place.isDashboard && !place.keepsDashboard) dispatch(outdateDashboard())
    return true
  }

function count<Kind extends SavedKind>(
  kind: Kind,
  thing: Things[Kind],
  {action_location, url, isPrivate, countsAllAsSaving, isExamListing}: SavingPlace,
  isAdded: boolean,
  user: UserDetailsRecord,
) {
  const {idOf, counted}: KindRules<Things[Kind]> = SAVED_KINDS[kind]
  const isCounted = isAdded || !!countsAllAsSaving
  if (!counted) return
  handleCollegeCTA({
    user: isPrivate ? user.id : user,
    entity_id: idOf(thing),
    entity_type: counted.entity_type,
    entityDetails: isExamListing ? {exam_id: idOf(thing)} : thing,
    shortlisted: isCounted,
    action: isCounted ? counted.save : counted.remove,
    action_location,
    url,
  })
}
