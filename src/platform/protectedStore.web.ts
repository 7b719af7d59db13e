import {keyValueStore} from './keyValueStore'

/** A browser keeps nothing safer than its local storage. */
export const protectedStore: Omit<typeof keyValueStore, 'getAllKeys'> = keyValueStore
