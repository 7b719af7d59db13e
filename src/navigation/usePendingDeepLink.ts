import {useEffect, useState} from 'react'
import {withTimeout} from '#/core/timing'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {DeepLinkHandler} from './DeepLinkHandler'
import type {Navigation} from './routes'
import {useHasBeenFocused} from './useHasBeenFocused'

/** Delays a link, since a transition right after the first render would stutter. Usually the splash hides the delay. */
const SETTLE_MS = 500

/**
 * Opens the deep link in the store, and each later one, from the first screen of the signed-in app. Returns whether a
 * link is pending, so that another screen is about to open.
 */
export function usePendingDeepLink(navigation: Navigation) {
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  const dispatch = useAppDispatch()
  const [settled, setSettled] = useState<string>()
  const [isLeaving, setLeaving] = useState(false)
  const hasBeenFocused = useHasBeenFocused()

  useEffect(() => {
    if (!link) return
    const timer = setTimeout(() => setSettled(link), SETTLE_MS)
    return () => {
      clearTimeout(timer)
      setSettled(undefined)
    }
  }, [link])

  // A newer link may have replaced the settled one.
  const isDue = hasBeenFocused && !!link && link === settled
  useEffect(() => {
    if (!isDue) return
    setLeaving(true)
    withTimeout(DeepLinkHandler.HandleInitialUrl(link, navigation, true)).then(() => setLeaving(false))
    dispatch(clearDeepLinkUrl())
  }, [isDue, link, navigation, dispatch])

  return !!link || isLeaving
}
