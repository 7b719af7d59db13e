import {useEffect, useEffectEvent} from 'react'
import {useStudent} from '#/core/useStudent'
import {type ScreenRequest, useRequest} from '#/store/useRequest'

/** Knows a section of the profile: the request that reads it. */
type Section = object

/** What is under way in a section. */
const turns = new Map<Section, {changes: Promise<unknown>; reads: Promise<unknown>}>()
const turnOf = (section: Section) => {
  const turn = turns.get(section) ?? {changes: Promise.resolve(), reads: Promise.resolve()}
  turns.set(section, turn)
  return turn
}
const listeners = new Set<(changed: Section) => void>()

/**
 * Runs one change of a section after the other, and none beside a read: the server takes an update for the entry that
 * was read last (see `useEntry`).
 */
export function changeProfile<Result>(section: Section, work: () => Promise<Result>) {
  const turn = turnOf(section)
  const running = Promise.all([turn.changes, turn.reads]).then(work)
  turn.changes = running
    .catch(() => {})
    .then(() => {
      for (const listener of listeners) listener(section)
    })
  return running
}

/** Reads a section, or an entry of it, when no change is under way there. A form can be left while it is being saved. */
export const inTurn =
  <Query, Data>(request: ScreenRequest<Query, Data>): ScreenRequest<Query, Data> =>
  query =>
  (dispatch, getState) => {
    const turn = turnOf(request)
    const running = turn.changes.then(() => request(query)(dispatch, getState))
    turn.reads = Promise.allSettled([turn.reads, running])
    return running
  }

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
