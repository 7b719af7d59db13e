import {ignoreSecondTap} from '#/platform/doubleTap'
import type {AppDispatch, RootState} from './appStore'
import {useAppSelector} from './hooks'

const TURNED = 'ToggleTurned'

/** Something that the student has turned on or off since the app started. */
export interface Toggle {
  isOn: boolean
  /** The server's value when this was saved. Once the app has loaded a newer value, that one counts. */
  since?: unknown
  /** Pending while the tap is being saved. Resolves to the last state that the server accepted meanwhile, if any. */
  request?: Promise<Toggle | undefined>
  /** For the rollback if the server accepts nothing. */
  before?: Toggle
}

type Toggles = Partial<Record<string, Toggle>>

export const toggles = (
  state: Toggles = {},
  {type, key, toggle}: {type: string; key?: string; toggle?: Toggle},
): Toggles => (type === TURNED && key ? {...state, [key]: toggle} : state)

interface Turn {
  /** Saves the new state, and answers whether the server accepted it. */
  post: () => Promise<boolean>
  /** Returns the last value that the app has loaded from the server. It is compared with `===`. */
  serverValue: () => unknown
}

/**
 * Turns a bookmark, a like or something similar on or off, as an optimistic update. There is one request at a time for
 * each key. Taps meanwhile only change what shows, and the last of them is saved afterwards if it differs. A failure is
 * rolled back.
 *
 *   const toggle = useToggle(`answer ${id}`)
 *   const isLiked = isCurrent(toggle, answer) ? toggle.isOn : answer.isLiked
 *   const isDone = await dispatch(turn(`answer ${id}`, !isLiked, {post, serverValue: () => answer}))
 *
 * Answers whether the server accepted the state, or nothing if another tap followed, so that a series of taps ends with
 * one notice.
 */
export const turn =
  (key: string, isOn: boolean, {post, serverValue}: Turn) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    // Else the second half of a double tap would turn it back.
    ignoreSecondTap()
    const last = getState().toggles[key]

    const send = async (): Promise<Toggle | undefined> => {
      const accepted = await last?.request
      if (getState().toggles[key] !== toggle || accepted?.isOn === isOn) return accepted
      const isAccepted = await post().catch(() => false)
      return isAccepted ? {isOn, since: serverValue()} : accepted
    }
    const toggle: Toggle = {isOn, before: last?.request ? last.before : last, request: send()}
    dispatch({type: TURNED, key, toggle})

    const accepted = await toggle.request
    if (getState().toggles[key] !== toggle) return
    dispatch({type: TURNED, key, toggle: accepted ?? toggle.before})
    return accepted?.isOn === isOn
  }

export const useToggle = (key: string) => useAppSelector(state => state.toggles[key])

/** Whether a toggle is newer than what the app has read from the server. */
export const isCurrent = (toggle: Toggle | undefined, serverValue: unknown): toggle is Toggle =>
  !!toggle && (!!toggle.request || toggle.since === serverValue)
