import {useEffect, useEffectEvent} from 'react'
import {loginQueues} from '#/core/loginScope'
import {useStudent} from '#/core/useStudent'
import {type ScreenRequest, useRequest} from '#/store/useRequest'

/** Knows a section of the profile: the request that reads it. */
type Section = object

const queueUp = loginQueues()
const listeners = new Set<(changed: Section) => void>()

/**
 * Runs one change of a section after the other, and none beside a read: the server takes an update for the entry that
 * was read last (see `useEntry`).
 */
export function changeProfile<Result>(section: Section, work: () => Promise<Result>) {
  const running = queueUp(section, work)
  const tell = () => {
    for (const listener of listeners) listener(section)
  }
  running.then(tell, tell)
  return running
}

/** Reads a section, or an entry of it, when no change is under way there. A form can be left while it is being saved. */
export const inTurn =
  <Query, Data>(request: ScreenRequest<Query, Data>): ScreenRequest<Query, Data> =>
  query =>
  (dispatch, getState) =>
    queueUp(request, () => request(query)(dispatch, getState))

/**
 * A section of the student's own profile, read whenever its page comes to the front, and after a change elsewhere in the
 * profile: another level of education has other preferences.
 */
export function useSection<Data>(request: ScreenRequest<{user_id?: number}, Data>) {
  const user_id = useStudent()?.id
  const section = useRequest(inTurn(request), user_id ? {user_id} : undefined, {onFocus: true})

  const follow = useEffectEvent((changed: Section) => {
    if (changed !== request) section.reload()
  })
  useEffect(() => {
    const listener = (changed: Section) => follow(changed)
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }, [])
  return section
}
