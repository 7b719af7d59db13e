import {ignoreSecondTap} from '#/platform/doubleTap'
import type {AppDispatch, RootState} from './appStore'
import {useAppSelector} from './hooks'
import type {ScreenRequest} from './useRequest'

const TURNED = 'ToggleTurned'

/** The state of something that the student has switched on or off since the app started. */
export interface Toggle {
  isOn: boolean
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

/**
 * Turns a bookmark, a like or something similar on or off, as an optimistic update. There is one request at a time for
 * each key. Taps meanwhile only change what shows, and the last of them is saved afterwards if it differs. A failure is
 * rolled back.
 *
 *   const isLiked = useToggle(`answer ${id}`)?.isOn ?? answer.isLiked
 *   const isDone = await dispatch(turn(`answer ${id}`, !isLiked, post))
 *
 * `post` saves the new state, and answers whether the server accepted it. The result is the same, or nothing if another
 * tap followed, so that a series of taps ends with one notice.
 */
export const turn =
  (key: string, isOn: boolean, post: () => Promise<boolean>) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    // Else the second half of a double tap would turn it back.
    ignoreSecondTap()
    const last = getState().toggles[key]

    const send = async (): Promise<Toggle | undefined> => {
      const accepted = await last?.request
      if (getState().toggles[key] !== toggle || accepted?.isOn === isOn) return accepted
      const isAccepted = await post().catch(() => false)
      return isAccepted ? {isOn} : accepted
    }
    const toggle: Toggle = {isOn, before: last?.request ? last.before : last, request: send()}
    dispatch({type: TURNED, key, toggle})

    const accepted = await toggle.request
    if (getState().toggles[key] !== toggle) return
    dispatch({type: TURNED, key, toggle: accepted ?? toggle.before})
    return accepted?.isOn === isOn
  }

export const useToggle = (key: string) => useAppSelector(state => state.toggles[key])

/**
 * For a request whose answer says what is on, since another device may have changed it. The answer replaces what was
 * saved before the request was sent: later taps are newer. `find` returns nothing if the answer doesn't include a key.
 *
 *   export const getAnswers = updatesToggles(request({…}), (key, answers) => answers[key]?.isLiked)
 */
export const updatesToggles =
  <Query, Data>(
    request: ScreenRequest<Query, Data>,
    find: (key: string, data: Data) => boolean | undefined,
  ): ScreenRequest<Query, Data> =>
  query =>
  async (dispatch, getState) => {
    const before = getState().toggles
    const answer = await dispatch(request(query))
    if (!answer.done) return answer
    for (const [key, toggle] of Object.entries(before)) {
      const isOlder = toggle && !toggle.request && toggle === getState().toggles[key]
      if (isOlder && find(key, answer.data) === !toggle.isOn)
        dispatch({type: TURNED, key, toggle: {isOn: !toggle.isOn}})
    }
    return answer
  }
