import {useEffect, useState} from 'react'
import {withTimeout} from '#/core/timing'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {DeepLinkHandler} from './DeepLinkHandler'
import type {Navigation} from './routes'
import {useWasInFront} from './useWasInFront'

/**
 * A screen that has just been drawn when a link arrives with it would move away in jerks. It may have that time behind
 * the splash.
 */
const SETTLE_MS = 500

/**
 * Opens the link that waits in the store, and each that follows, from the first screen of the signed-in app. Tells
 * whether that screen is about to be covered by where the first one leads.
 */
export function usePendingDeepLink(navigation: Navigation) {
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  const dispatch = useAppDispatch()
  const [isOpening, setOpening] = useState(!!link)
  const [settled, setSettled] = useState<string | null>()
  const wasInFront = useWasInFront()

  useEffect(() => {
    if (!link) return
    const timer = setTimeout(() => setSettled(link), SETTLE_MS)
    return () => {
      clearTimeout(timer)
      setSettled(undefined)
    }
  }, [link])

  useEffect(() => {
    if (!settled || !wasInFront) return
    const opened = DeepLinkHandler.HandleInitialUrl(settled, navigation, () => true)
    dispatch(clearDeepLinkUrl())
    withTimeout(opened).then(() => setOpening(false))
  }, [settled, wasInFront, navigation, dispatch])

  return isOpening
}
