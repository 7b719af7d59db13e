import {loginQueue} from '#/core/loginScope'

/** How long a student has stopped typing before a text counts as meant. */
const REST_MS = 800
/** A server that refuses says so sooner. Whoever hears nothing for so long has no connection. */
const DEAD_MS = 25_000

type Save = () => Promise<unknown>
/** Hears that something wasn't saved, and how much was lost in a row with it. What comes next waits for its end. */
type OnLost = (lost: number) => unknown

interface Draft {
  save: Save
  onLost: OnLost
  timer: ReturnType<typeof setTimeout>
}

/**
 * Saves what a student changes, one thing after the other, so that the server ends up with what was tapped last:
 *
 *   const saves = saveQueue()
 *   saves.add(() => post(tick), takeBack)
 *   saves.settle('score', () => post(score), tell)      // once the typing rests; only the newest text goes out
 *   if (await saves.idle()) submit()
 *
 * Behind one that found no connection, the others fail at once: each would wait as long, one after the other.
 */
export function saveQueue() {
  const inTurn = loginQueue()
  let last: Promise<unknown> = Promise.resolve()
  let added = 0
  /** All up to this one had no connection. */
  let cutOff = 0
  let lostInRow = 0
  let isAllSaved = true
  const drafts = new Map<string, Draft>()

  const add = (save: Save, onLost?: OnLost) => {
    const place = ++added
    last = inTurn(async () => {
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

  /** A text that couldn't be saved stays a draft, for `idle` to try again. */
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
    /** What was typed last is nothing to save. */
    drop,
    /** Gives up every text that isn't saved yet. */
    dropAll() {
      for (const name of [...drafts.keys()]) drop(name)
    },
    /** Ends when nothing is on its way any more, and tells whether all of it arrived. Rejects without a connection. */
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
