import {useEffect, useEffectEvent} from 'react'
import {loginQueues, perLogin} from '#/core/loginScope'
import {useStudent} from '#/core/useStudent'
import {type ScreenRequest, useRequest} from '#/store/useRequest'

/** A section of the profile, identified by the request that loads it. */
type Section = object

const enqueue = loginQueues()
const pendingReads = perLogin(() => new Map<Section, Set<Promise<unknown>>>())
const listeners = new Set<(changed: Section) => void>()

/**
 * Runs the changes of a section one after the other, and never during a read: the server applies an update to the entry
 * that was read last (see `useEntry`).
 */
export function changeProfile<Result>(section: Section, work: () => Promise<Result>) {
  const running = enqueue(section, async () => {
    await Promise.allSettled(pendingReads().get(section) ?? [])
    return work()
  })
  const notify = () => {
    for (const listener of listeners) listener(section)
  }
  running.then(notify, notify)
  return running
}

/**
 * Reads from a section after its pending changes, since a form can be left while it is saved. Reads don't wait for each
 * other.
 */
export async function readProfile<Result>(section: Section, read: () => Promise<Result>) {
  const reads = pendingReads().get(section) ?? new Set()
  pendingReads().set(section, reads)
  // The queue waits for the start of the read only, so its promise is wrapped.
  const {reading} = await enqueue(section, async () => {
    const reading = read()
    reads.add(reading)
    return {reading}
  })
  return reading.finally(() => reads.delete(reading))
}

export const afterPendingChanges =
  <Query, Data>(request: ScreenRequest<Query, Data>): ScreenRequest<Query, Data> =>
  query =>
  (dispatch, getState) =>
    readProfile(request, () => request(query)(dispatch, getState))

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
