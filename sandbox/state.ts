/**
 * Persists data across restarts: accounts, shortlists, answers.
 *
 *   export const shortlists = persisted<Record<string, string[]>>('shortlists', {})
 *   shortlists[user.id] = ['college-7']     // written to the file soon after the request
 */
import fs from 'node:fs'
import path from 'node:path'

type Stored = Record<string, unknown> | unknown[]

const memory = new Map<string, {value: Stored; initial: string}>()
let saved: Record<string, Stored> = {}
let file: string | undefined
let timer: NodeJS.Timeout | undefined
let written = ''

/** Creates a record or list that survives restarts. Change it in place. Its content must be valid JSON. */
export function persisted<Value extends object>(name: string, initial: Value): Value {
  const value = structuredClone(initial) as Stored
  memory.set(name, {value, initial: JSON.stringify(initial)})
  if (saved[name]) refill(value, saved[name])
  return value as Value
}

/** Loads the state from a file. Without one, the state is lost when the server stops. */
export function openState(from?: string) {
  file = from
  saved = {}
  try {
    if (file && fs.existsSync(file)) saved = JSON.parse(fs.readFileSync(file, 'utf8'))
  } catch {
    fs.renameSync(from as string, `${from}.unreadable`)
    console.warn(
      `The sandbox could not read its saved state, and starts with a new one. The old file: ${from}.unreadable`,
    )
  }
  for (const [name, {value, initial}] of memory) refill(value, saved[name] ?? JSON.parse(initial))
}

export function resetState() {
  saved = {}
  for (const {value, initial} of memory.values()) refill(value, JSON.parse(initial))
  saveState()
}

/** Saves after a short delay, so that a burst of requests writes once. */
export function saveStateSoon() {
  timer ??= setTimeout(saveState, 200).unref()
}

export function saveState() {
  clearTimeout(timer)
  timer = undefined
  if (!file) return
  const text = JSON.stringify(Object.fromEntries([...memory].map(([name, {value}]) => [name, value])))
  if (text === written) return
  // Writes to a new file first, so that stopping the server can't leave half a file.
  fs.mkdirSync(path.dirname(file), {recursive: true})
  fs.writeFileSync(`${file}.new`, text)
  fs.renameSync(`${file}.new`, file)
  written = text
}

/** Replaces the content in place, since services hold references to the record or list. */
function refill(value: Stored, content: Stored) {
  if (Array.isArray(value)) {
    value.splice(0, value.length, ...(Array.isArray(content) ? content : []))
    return
  }
  for (const key of Object.keys(value)) delete value[key]
  if (!Array.isArray(content)) Object.assign(value, content)
}
