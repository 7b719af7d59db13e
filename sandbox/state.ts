/**
 * What the sandbox remembers across restarts: accounts, shortlists, answers.
 *
 *   export const shortlists = persisted<Record<string, string[]>>('shortlists', {})
 *   shortlists[user.id] = ['college-7']     // that's all: it is written soon after the request has been answered
 */
import fs from 'node:fs'
import path from 'node:path'

type Kept = Record<string, unknown> | unknown[]

const memory = new Map<string, {value: Kept; start: string}>()
let saved: Record<string, Kept> = {}
let file: string | undefined
let timer: NodeJS.Timeout | undefined
let written = ''

/** A record or list that outlives the server. Change it in place; what it holds must survive JSON. */
export function persisted<Value extends object>(name: string, start: Value): Value {
  const value = structuredClone(start) as Kept
  memory.set(name, {value, start: JSON.stringify(start)})
  if (saved[name]) refill(value, saved[name])
  return value as Value
}

/** Takes up what the file holds. Without a file, everything is forgotten when the server stops. */
export function openState(from?: string) {
  file = from
  saved = {}
  try {
    if (file && fs.existsSync(file)) saved = JSON.parse(fs.readFileSync(file, 'utf8'))
  } catch {
    fs.renameSync(from as string, `${from}.unreadable`)
    console.warn(
      `The sandbox could not read what it had kept, and starts afresh. The old file: ${from}.unreadable`,
    )
  }
  for (const [name, {value, start}] of memory) refill(value, saved[name] ?? JSON.parse(start))
}

export function resetState() {
  saved = {}
  for (const {value, start} of memory.values()) refill(value, JSON.parse(start))
  saveState()
}

/** Saves after a short while, so that a burst of requests writes once. */
export function saveStateSoon() {
  timer ??= setTimeout(saveState, 200).unref()
}

export function saveState() {
  clearTimeout(timer)
  timer = undefined
  if (!file) return
  const text = JSON.stringify(Object.fromEntries([...memory].map(([name, {value}]) => [name, value])))
  if (text === written) return
  // Whoever stops the server in mid-write finds the old file whole.
  fs.mkdirSync(path.dirname(file), {recursive: true})
  fs.writeFileSync(`${file}.new`, text)
  fs.renameSync(`${file}.new`, file)
  written = text
}

/** Fills the very same record or list, since services hold on to it. */
function refill(value: Kept, content: Kept) {
  if (Array.isArray(value)) {
    value.splice(0, value.length, ...(Array.isArray(content) ? content : []))
    return
  }
  for (const key of Object.keys(value)) delete value[key]
  if (!Array.isArray(content)) Object.assign(value, content)
}
