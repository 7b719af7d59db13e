import {keyValueStore} from '#/platform/keyValueStore'
import type {ReviewScreenData} from './screenData'

/**
 * What students have written and the server doesn't have yet, by review. It lies on the device, for a save can fail, the
 * phone can end the app, and a login can expire in the middle of a sentence.
 */
type Changes = Partial<ReviewScreenData>

const KEY = 'unsaved_reviews'
/** Not at every letter: a cheap phone has better things to do. */
const REST_MS = 300

let unsaved: Record<string, Changes> = {}
let reading: Promise<void> | undefined
let isWaiting = false

const read = async () => {
  try {
    unsaved = {...JSON.parse((await keyValueStore.getItem(KEY)) ?? '{}'), ...unsaved}
  } catch {}
}

const writeSoon = () => {
  if (isWaiting) return
  isWaiting = true
  setTimeout(() => {
    isWaiting = false
    keyValueStore.setItem(KEY, JSON.stringify(unsaved)).catch(() => {})
  }, REST_MS)
}

export async function findUnsaved(reviewId: number | string): Promise<Changes> {
  reading ??= read()
  await reading
  return {...unsaved[reviewId]}
}

export const isUnsaved = (reviewId: number | string) => unsaved[reviewId] !== undefined

export function keepUnsaved(reviewId: number | string, changes: Changes) {
  unsaved[reviewId] = {...unsaved[reviewId], ...changes}
  writeSoon()
}

export function dropUnsaved(reviewId: number | string) {
  delete unsaved[reviewId]
  writeSoon()
}

/** The server has taken this. What was typed since is still to be saved. */
export function dropSaved(reviewId: number | string, saved: ReviewScreenData) {
  const left = Object.entries(unsaved[reviewId] ?? {}).filter(
    ([field, value]) => saved[field as keyof ReviewScreenData] !== value,
  )
  if (left.length) unsaved[reviewId] = Object.fromEntries(left)
  else delete unsaved[reviewId]
  writeSoon()
}
