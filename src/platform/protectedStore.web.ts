import {keyValueStore} from './keyValueStore'

/** Browsers have no encrypted storage. */
export const protectedStore: Omit<typeof keyValueStore, 'getAllKeys'> = keyValueStore
