import {useEffect, useEffectEvent} from 'react'
import {loginQueues} from '#/core/loginScope'
import {useStudent} from '#/core/useStudent'
import {type ScreenRequest, useRequest} from '#/store/useRequest'

/** A section of the profile, identified by the request that loads it. */
type Section = object

const enqueue = loginQueues()
const listeners = new Set<(changed: Section) => void>()

/**
 * Runs the changes of a section one after the other, and never during a read: the server applies an update to the entry
 * that was read last (see `useEntry`).
 */
export function changeProfile<Result>(section: Section, work: () => Promise<Result>) {
  const running = enqueue(section, work)
  const notify = () => {
    for (const listener of listeners) listener(section)
  }
  running.then(notify, notify)
  return running
}

/** Makes a request for a section or an entry wait for pending changes, since a form can be left while it is saved. */
export const afterPendingChanges =
  <Query, Data>(request: ScreenRequest<Query, Data>): ScreenRequest<Query, Data> =>
  query =>
  (dispatch, getState) =>
    enqueue(request, () => request(query)(dispatch, getState))

/**
 * Loads a section of the student's profile on each focus, and after a change of another section: a new level of
 * education changes the preferences.
 */
export function useSection<Data>(request: ScreenRequest<{user_id?: number}, Data>) {
  const user_id = useStudent()?.id
  const section = useRequest(afterPendingChanges(request), user_id ? {user_id} : undefined, {onFocus: true})

  const reloadAfter = useEffectEvent((changed: Section) => {
    if (changed !== request) section.reload()
  })
  useEffect(() => {
    const listener = (changed: Section) => reloadAfter(changed)
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }, [])
  return section
}
