import {useEffect, useEffectEvent, useState} from 'react'
import type {LoadStage} from '#/platform/types'

/** Milliseconds, and what then holds. On a slow connection the text is there long before the last picture. */
const LIMITS: Partial<Record<LoadStage, [limit: number, then: LoadStage]>> = {
  requested: [30_000, 'failed'],
  loading: [5_000, 'loaded'],
}

/**
 * Opens an address, and tells how far its page is. `prepare` ends with the address to load, or with none if there is
 * nothing to load; it is told whether the view shows a page already.
 */
export function useOpening(params: object, prepare: (isOpen: boolean) => Promise<string | undefined>) {
  const [address, setAddress] = useState<string>()
  const [view, setView] = useState(0)
  const [stage, setStage] = useState<LoadStage>('requested')
  const [attempt, setAttempt] = useState(0)

  const open = useEffectEvent(async (isWanted: () => boolean) => {
    const next = await prepare(!!address).catch(() => undefined)
    if (!isWanted()) return
    setAddress(next)
    if (!next) setStage('failed')
    // A view loads an address only when it changes, though it may have gone on to other pages since.
    else if (next === address) setView(view + 1)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt opens the same again
  useEffect(() => {
    let isWanted = true
    setStage('requested')
    open(() => isWanted)
    return () => {
      isWanted = false
    }
  }, [params, attempt])

  useEffect(() => {
    const [limit, then] = LIMITS[stage] ?? []
    if (!then) return
    const timer = setTimeout(() => setStage(then), limit)
    return () => clearTimeout(timer)
  }, [stage])

  return {
    address,
    /** The key of the view: another one starts afresh. */
    view,
    stage,
    /** A view that has failed may still have something to tell, and pictures come after the page. */
    report: (news: LoadStage) =>
      setStage(now => (now === 'failed' || (news === 'loading' && now !== 'requested') ? now : news)),
    retry() {
      setAddress(undefined)
      setAttempt(attempt + 1)
    },
  }
}
