import {useEffect, useEffectEvent, useState} from 'react'
import type {LoadStage} from '#/platform/types'

/** The timeout of each stage in milliseconds, and the next stage. A page with slow pictures shows without them. */
const TIMEOUTS: Partial<Record<LoadStage, [limit: number, then: LoadStage]>> = {
  requested: [30_000, 'failed'],
  loading: [5_000, 'loaded'],
}

/**
 * Loads a page, and tracks its stage. `prepare` resolves to the address, or to nothing if the page can't load. It gets
 * whether the view already shows a page.
 */
export function usePageLoad(params: object, prepare: (isOpen: boolean) => Promise<string | undefined>) {
  const [address, setAddress] = useState<string>()
  const [viewKey, setViewKey] = useState(0)
  const [stage, setStage] = useState<LoadStage>('requested')
  const [attempt, setAttempt] = useState(0)

  const open = useEffectEvent(async (isWanted: () => boolean) => {
    const next = await prepare(!!address).catch(() => undefined)
    if (!isWanted()) return
    setAddress(next)
    if (!next) setStage('failed')
    // Remounts the view: it ignores an unchanged address, but may show another page by now.
    else if (next === address) setViewKey(viewKey + 1)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt loads the same page again
  useEffect(() => {
    let isCurrent = true
    setStage('requested')
    open(() => isCurrent)
    return () => {
      isCurrent = false
    }
  }, [params, attempt])

  useEffect(() => {
    const [limit, then] = TIMEOUTS[stage] ?? []
    if (!then) return
    const timer = setTimeout(() => setStage(then), limit)
    return () => clearTimeout(timer)
  }, [stage])

  return {
    address,
    /** The `key` of the view. A new one remounts it. */
    viewKey,
    stage,
    /** Ignores stages after a failure, and "loading" after the page has loaded, which pictures can cause. */
    onStage: (news: LoadStage) =>
      setStage(now => (now === 'failed' || (news === 'loading' && now !== 'requested') ? now : news)),
    retry() {
      setAddress(undefined)
      setAttempt(attempt + 1)
    },
  }
}
