import {useEffect, useEffectEvent, useState} from 'react'
import {afterSecondsInFront} from '#/core/timing'
import type {LoadStage} from '#/platform/types'

/** "opening" is the first page, and "requested" one to which it leads. */
type Stage = LoadStage | 'opening'

/**
 * The timeout of each stage in seconds, and the next stage. A page with slow pictures shows without them. Later pages
 * may take as long as they need: if one of them confirms a payment, giving up would lose it.
 */
const TIMEOUTS: Partial<Record<Stage, [limit: number, next: Stage]>> = {
  opening: [30, 'failed'],
  loading: [5, 'loaded'],
}

/**
 * Loads a page, and tracks its stage. `prepare` resolves to the address, or to nothing if the page can't load. It gets
 * whether the view already shows a page.
 */
export function usePageLoad(params: object, prepare: (isOpen: boolean) => Promise<string | undefined>) {
  const [address, setAddress] = useState<string>()
  const [viewKey, setViewKey] = useState(0)
  const [current, setCurrent] = useState('')
  const [stage, setStage] = useState<Stage>('opening')
  const [attempt, setAttempt] = useState(0)

  const open = useEffectEvent(async (isWanted: () => boolean) => {
    const next = await prepare(!!address).catch(() => undefined)
    if (!isWanted()) return
    setAddress(next)
    setCurrent(next ?? '')
    if (!next) setStage('failed')
    // Remounts the view: it ignores an unchanged address, but may show another page by now.
    else if (next === address) setViewKey(viewKey + 1)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt loads the same page again
  useEffect(() => {
    let isCurrent = true
    setStage('opening')
    open(() => isCurrent)
    return () => {
      isCurrent = false
    }
  }, [params, attempt])

  useEffect(() => {
    const timeout = TIMEOUTS[stage]
    if (!timeout) return
    const [limit, next] = timeout
    return afterSecondsInFront(limit, () => setStage(next))
  }, [stage])

  return {
    address,
    /** The `key` of the view. A new one remounts it. */
    viewKey,
    /** The page in the view. */
    current,
    onPage: setCurrent,
    stage,
    /** Ignores stages after a failure, and "loading" after the page has loaded, which pictures can cause. */
    onStage: (news: LoadStage) =>
      setStage(now =>
        now === 'failed' ||
        (now === 'loaded' && news === 'loading') ||
        (now === 'opening' && news === 'requested')
          ? now
          : news,
      ),
    retry() {
      setAddress(undefined)
      setAttempt(attempt + 1)
    },
  }
}
