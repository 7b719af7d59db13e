/**
 * Persistent storage for credentials, encrypted by the phone.
 *
 * The phone's encrypted storage takes at most 2048 bytes per value, so values are split into chunks. On iOS it also
 * survives when the app is uninstalled, so a new installation finds old chunks. Therefore an index entry in the
 * ordinary storage says where a value's chunks are, and without one there is no value. A write stores the new chunks
 * beside the old ones and then updates the index, so that an interruption leaves the old value or the new one, but
 * never a mixture.
 */
import {AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store'
import {keyValueStore} from './keyValueStore'
import {quietly} from './quietly'
import {serialQueue} from './serialQueue'

// Counts whole characters, which take up to 4 bytes each.
const CHUNKS = /.{1,500}/gsu
// Readable while the phone is locked, since a push notification may start the app then.
const ACCESS = {keychainAccessible: AFTER_FIRST_UNLOCK}

type Place = 'a' | 'b'

const indexKey = (key: string) => `${key}.place`
const chunkKey = (key: string, place: Place, index: number) => `${key}.${place}.${index}`

/** Reads the index entry, such as "b3": three chunks at place b. */
async function find(key: string) {
  const entry = await keyValueStore.getItem(indexKey(key))
  return entry
    ? ({place: entry.startsWith('a') ? 'a' : 'b', count: Number(entry.slice(1))} as const)
    : undefined
}

async function read(key: string) {
  const found = await find(key)
  if (!found) return null
  const chunks = await Promise.all(
    Array.from({length: found.count}, (_, index) => getItemAsync(chunkKey(key, found.place, index))),
  )
  if (!chunks.every(Boolean)) return null
  const value = chunks.join('')
  cache.set(key, value)
  return value
}

async function write(key: string, value: string) {
  const chunks = value.match(CHUNKS) ?? []
  const [place, old] = (await find(key))?.place === 'a' ? (['b', 'a'] as const) : (['a', 'b'] as const)
  await erase(key, place)
  for (const [index, chunk] of chunks.entries())
    await setItemAsync(chunkKey(key, place, index), chunk, ACCESS)
  await keyValueStore.setItem(indexKey(key), place + chunks.length)
  cache.set(key, value)
  await quietly(() => erase(key, old))
}

async function remove(key: string) {
  cache.delete(key)
  try {
    await keyValueStore.removeItem(indexKey(key))
  } finally {
    await erase(key, 'a')
    await erase(key, 'b')
  }
}

/** Ignores the count in the index, since an earlier installation may have left more chunks. */
async function erase(key: string, place: Place) {
  for (let index = 0; await exists(key, place, index); index++)
    await deleteItemAsync(chunkKey(key, place, index))
}
// An error may mean a chunk that can't be decrypted any more, which has to be deleted, too. The limit is for a keychain
// that refuses every read, which would make the loop endless. No login has that many chunks.
const exists = (key: string, place: Place, index: number) =>
  getItemAsync(chunkKey(key, place, index)).then(Boolean, () => index < 100)

// Decrypting is slow, and every request reads the login.
const cache = new Map<string, string>()

// Prevents a race between a read and a write that is replacing the chunks.
const enqueue = serialQueue()

export const protectedStore: Omit<typeof keyValueStore, 'getAllKeys'> = {
  getItem: async key => cache.get(key) ?? enqueue(async () => cache.get(key) ?? read(key)),
  setItem: (key, value) => enqueue(() => write(key, value)),
  removeItem: key => enqueue(() => remove(key)),
}
