/**
 * State outside React. Components read it with
 *
 *   useSyncExternalStore(it.subscribe, it.getState)
 */
export function observable<State extends object>(state: State) {
  const listeners = new Set<() => void>()
  return {
    getState: () => state,
    update(changes: Partial<State>) {
      state = {...state, ...changes}
      for (const listener of listeners) listener()
    },
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
  }
}
