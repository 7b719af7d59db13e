/**
 * Keeps credentials across starts, encrypted by the phone.
 *
 * The phone's own store takes no more than 2048 bytes a value, so a value lies there in pieces; and on iOS it outlives
 * the app, so that a new installation finds the pieces of the old one. What counts is therefore a note in the ordinary
 * store that tells where the pieces lie: no note, no value. A new value goes beside the old one, and the note then
 * moves on to it. So an interruption leaves the old value or none, but never half a value.
 */
import {AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store'
import {keyValueStore} from './keyValueStore'
import {quietly} from './quietly'
import {serialQueue} from './serialQueue'

// Characters take up to 4 bytes each, and none may be cut in two.
const PIECES = /.{1,500}/gsu
// A push may start the app while the phone is locked.
const ACCESS = {keychainAccessible: AFTER_FIRST_UNLOCK}

type Place = 'a' | 'b'

const noteOf = (key: string) => `${key}.place`
const pieceOf = (key: string, place: Place, index: number) => `${key}.${place}.${index}`

async function find(key: string) {
  const note = await keyValueStore.getItem(noteOf(key))
  return note ? ({place: note.startsWith('a') ? 'a' : 'b', count: Number(note.slice(1))} as const) : undefined
}

async function read(key: string) {
  const found = await find(key)
  if (!found) return null
  const pieces = await Promise.all(
    Array.from({length: found.count}, (_, index) => getItemAsync(pieceOf(key, found.place, index))),
  )
  if (pieces.includes(null)) return null
  const value = pieces.join('')
  known.set(key, value)
  return value
}

async function write(key: string, value: string) {
  const pieces = value.match(PIECES) ?? []
  const [place, old] = (await find(key))?.place === 'a' ? (['b', 'a'] as const) : (['a', 'b'] as const)
  await erase(key, place)
  for (const [index, piece] of pieces.entries()) await setItemAsync(pieceOf(key, place, index), piece, ACCESS)
  await keyValueStore.setItem(noteOf(key), place + pieces.length)
  known.set(key, value)
  await quietly(() => erase(key, old))
}

async function remove(key: string) {
  known.delete(key)
  try {
    await keyValueStore.removeItem(noteOf(key))
  } finally {
    await erase(key, 'a')
    await erase(key, 'b')
  }
}

/** An earlier installation may have left more pieces than the note knows of. */
async function erase(key: string, place: Place) {
  for (let index = 0; await isThere(key, place, index); index++)
    await deleteItemAsync(pieceOf(key, place, index))
}
// A piece that can't be decrypted any more is there, too. But a keychain that refuses every read would have no end, and
// no login has so many pieces.
const isThere = (key: string, place: Place, index: number) =>
  getItemAsync(pieceOf(key, place, index)).then(
    value => value !== null,
    () => index < 100,
  )

// Decrypting takes a phone its time, and every request of the app asks for the login.
const known = new Map<string, string>()

// One after the other: a reader must not look for pieces that are just being replaced.
const inTurn = serialQueue()

export const protectedStore: Omit<typeof keyValueStore, 'getAllKeys'> = {
  getItem: async key => known.get(key) ?? inTurn(() => read(key)),
  setItem: (key, value) => inTurn(() => write(key, value)),
  removeItem: key => inTurn(() => remove(key)),
}
