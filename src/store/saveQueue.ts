/** How long a student has stopped typing before a text counts as meant. */
const REST_MS = 800

interface Draft {
  save: () => Promise<unknown>
  timer: ReturnType<typeof setTimeout>
}

/**
 * Saves what a student changes, one thing after the other, so that the server ends up with what was tapped last:
 *
 *   const saves = saveQueue()
 *   saves.add(() => post(tick))
 *   saves.settle('score', () => post(score))      // once the typing rests; only the newest text goes out
 *   if (await saves.idle()) submit()
 */
export function saveQueue() {
  let last: Promise<unknown> = Promise.resolve()
  let isAllSaved = true
  const drafts = new Map<string, Draft>()

  const add = (save: () => Promise<unknown>) => {
    last = last.then(save).catch(() => {
      isAllSaved = false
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
    })
  }

  const drop = (name: string) => {
    clearTimeout(drafts.get(name)?.timer)
    drafts.delete(name)
  }

  return {
    add,
    settle(name: string, save: Draft['save']) {
      drop(name)
      drafts.set(name, {save, timer: setTimeout(() => send(name), REST_MS)})
    },
    /** What was typed last is nothing to save. */
    drop,
    /** Gives up every text that isn't saved yet. */
    dropAll() {
      for (const name of [...drafts.keys()]) drop(name)
    },
    /** Ends when nothing is on its way any more, and tells whether all of it arrived. */
    async idle() {
      isAllSaved = true
      for (const name of drafts.keys()) send(name)
      for (let awaited: unknown; awaited !== last; ) {
        awaited = last
        await last
      }
      return isAllSaved
    },
  }
}
