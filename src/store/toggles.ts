import {renewButtons} from '#/platform/doubleTap'
import type {AppDispatch, RootState} from './appStore'
import {useAppSelector} from './hooks'

const TURNED = 'ToggleTurned'

/** Something that the student has turned on or off in this session. */
export interface Toggle {
  isOn: boolean
  /** What the app had read about it when the server took it. Once it reads something else, that counts. */
  since?: unknown
  /** While this tap waits for the server: ends with the last change that the server took meanwhile, if any. */
  request?: Promise<Toggle | undefined>
  /** What to go back to if the server takes nothing. */
  before?: Toggle
}

type Toggles = Partial<Record<string, Toggle>>

export const toggles = (
  state: Toggles = {},
  {type, key, toggle}: {type: string; key?: string; toggle?: Toggle},
): Toggles => (type === TURNED && key ? {...state, [key]: toggle} : state)

interface Turn {
  /** Sends the new state, and tells whether the server has taken it. */
  post: () => Promise<boolean>
  /** What the app knows about the thing from the server; anything that can be compared. */
  known: () => unknown
}

/**
 * Turns something on or off with a tap: a bookmark, a like. It shows at once (optimistic update). There is one request at
 * a time for each thing; taps meanwhile only change what shows, and the last of them is sent afterwards if it differs.
 * When the server refuses, what it has shows again.
 *
 *   const toggle = useToggle(`answer ${id}`)
 *   const isLiked = isCurrent(toggle, answer) ? toggle.isOn : answer.isLiked
 *   const isDone = await dispatch(turn(`answer ${id}`, !isLiked, {post, known: () => answer}))
 *
 * Tells whether the server has taken it, so that each series of taps ends with one notice: a tap that was followed by
 * another answers nothing. After a log-out nothing more is sent.
 */
export const turn =
  (key: string, isOn: boolean, {post, known}: Turn) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    // The second half of a double tap would turn it back.
    renewButtons()
    const last = getState().toggles[key]

    const send = async (): Promise<Toggle | undefined> => {
      const taken = await last?.request
      if (getState().toggles[key] !== toggle || taken?.isOn === isOn) return taken
      const isTaken = await post().catch(() => false)
      return isTaken ? {isOn, since: known()} : taken
    }
    const toggle: Toggle = {isOn, before: last?.request ? last.before : last, request: send()}
    dispatch({type: TURNED, key, toggle})

    const taken = await toggle.request
    if (getState().toggles[key] !== toggle) return
    dispatch({type: TURNED, key, toggle: taken ?? toggle.before})
    return taken?.isOn === isOn
  }

export const useToggle = (key: string) => useAppSelector(state => state.toggles[key])

/** Whether a toggle tells more than what the app has read from the server. */
export const isCurrent = (toggle: Toggle | undefined, known: unknown): toggle is Toggle =>
  !!toggle && (!!toggle.request || toggle.since === known)
