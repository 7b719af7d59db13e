/**
 * State that lives outside React. A component draws it, and follows its changes, by
 *
 *   useSyncExternalStore(it.subscribe, it.getState)
 */
export function observable<State extends object>(state: State) {
  const listeners = new Set<() => void>()
  return {
    getState: () => state,
    update(changes: Partial<State>) {
      state = {...state, ...changes}
      for (const tell of listeners) tell()
    },
    subscribe(tell: () => void) {
      listeners.add(tell)
      return () => void listeners.delete(tell)
    },
  }
}
