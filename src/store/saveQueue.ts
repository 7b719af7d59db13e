import {loginQueue} from '#/core/loginScope'

/** The debounce for typed text. */
const REST_MS = 800
/** A request that fails after so long got no answer: there is no connection. */
const DEAD_MS = 25_000

type Save = () => Promise<unknown>
/** Called when a save has failed, with the number of failures in a row. The next save waits until it ends. */
type OnLost = (lost: number) => unknown

interface Draft {
  save: Save
  onLost: OnLost
  timer: ReturnType<typeof setTimeout>
}

/**
 * Saves a student's changes one after the other, so that the server ends up with the last one:
 *
 *   const saves = saveQueue()
 *   saves.add(() => post(tick), undoTick)
 *   saves.settle('score', () => post(score), showError)  // debounced: only the newest text is saved
 *   if (await saves.idle()) submit()
 *
 * When a save has found no connection, those queued behind it fail at once instead of each waiting for its own timeout.
 */
export function saveQueue() {
  const enqueue = loginQueue()
  let last: Promise<unknown> = Promise.resolve()
  let added = 0
  /** Saves up to this number were queued while there was no connection. */
  let cutOff = 0
  let lostInRow = 0
  let isAllSaved = true
  const drafts = new Map<string, Draft>()

  const add = (save: Save, onLost?: OnLost) => {
    const place = ++added
    last = enqueue(async () => {
      const began = Date.now()
      try {
        if (place <= cutOff) throw new Error('There is no connection.')
        await save()
      } catch {
        isAllSaved = false
        if (Date.now() - began > DEAD_MS) cutOff = added
        await onLost?.(++lostInRow)
      }
      if (place === added) lostInRow = 0
    })
  }

  /** A text whose save has failed stays a draft, which `idle` retries. */
  const send = (name: string) => {
    const draft = drafts.get(name)
    clearTimeout(draft?.timer)
    add(async () => {
      if (!draft || drafts.get(name) !== draft) return
      await draft.save()
      if (drafts.get(name) === draft) drafts.delete(name)
    }, draft?.onLost)
  }

  const drop = (name: string) => {
    clearTimeout(drafts.get(name)?.timer)
    drafts.delete(name)
  }

  return {
    add,
    settle(name: string, save: Save, onLost: OnLost) {
      drop(name)
      drafts.set(name, {save, onLost, timer: setTimeout(() => send(name), REST_MS)})
    },
    /** Discards the text that was typed last. */
    drop,
    /** Discards every text that isn't saved yet. */
    dropAll() {
      for (const name of [...drafts.keys()]) drop(name)
    },
    /** Waits until the queue is empty, and answers whether everything was saved. Rejects without a connection. */
    async idle() {
      isAllSaved = true
      const before = cutOff
      for (const name of drafts.keys()) send(name)
      for (let awaited: unknown; awaited !== last; ) {
        awaited = last
        await last
      }
      if (cutOff > before) throw new Error('There is no connection.')
      return isAllSaved
    },
  }
}
