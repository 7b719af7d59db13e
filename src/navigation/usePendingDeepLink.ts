import {useEffect, useState} from 'react'
import {withTimeout} from '#/core/timing'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {DeepLinkHandler} from './DeepLinkHandler'
import type {Navigation} from './routes'
import {useWasInFront} from './useWasInFront'

/**
 * A screen that has just been drawn when a link arrives with it would move away in jerks. Behind the splash, this time
 * passes unseen.
 */
const SETTLE_MS = 500

/**
 * Opens the link that waits in the store, and each that follows, from the first screen of the signed-in app. Tells
 * whether that screen is about to be covered by where a link leads.
 */
export function usePendingDeepLink(navigation: Navigation) {
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  const dispatch = useAppDispatch()
  const [settled, setSettled] = useState<string>()
  const [isLeaving, setLeaving] = useState(false)
  const wasInFront = useWasInFront()

  useEffect(() => {
    if (!link) return
    const timer = setTimeout(() => setSettled(link), SETTLE_MS)
    return () => {
      clearTimeout(timer)
      setSettled(undefined)
    }
  }, [link])

  // Another link may have taken the place of the settled one.
  const isDue = wasInFront && !!link && link === settled
  useEffect(() => {
    if (!isDue) return
    setLeaving(true)
    withTimeout(DeepLinkHandler.HandleInitialUrl(link, navigation, true)).then(() => setLeaving(false))
    dispatch(clearDeepLinkUrl())
  }, [isDue, link, navigation, dispatch])

  return !!link || isLeaving
}
