import {useEffect, useState} from 'react'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {DeepLinkHandler} from './DeepLinkHandler'
import {isLoggingOut} from './logOut'
import type {Navigation} from './routes'
import {useHasBeenFocused} from './useHasBeenFocused'

/** Delays a link, since a transition right after the first render would stutter. Usually the splash hides the delay. */
const SETTLE_MS = 500

/** After that, the home page loads without waiting for the link's page. */
const MAX_WAIT_MS = 3000

/**
 * Opens the deep link in the store, and each later one, from the first screen of the signed-in app. Returns whether a
 * link is pending, so that another screen is about to open.
 */
export function usePendingDeepLink(navigation: Navigation) {
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  const dispatch = useAppDispatch()
  const [settled, setSettled] = useState<string>()
  const [isSlow, setSlow] = useState(false)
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
    let isNewest = true
    const timer = setTimeout(() => setSlow(true), MAX_WAIT_MS)
    DeepLinkHandler.HandleInitialUrl(link, navigation, true).then(() => {
      // If the login has expired, the link stays in the store, and opens after the next sign-in.
      if (isNewest && !isLoggingOut()) dispatch(clearDeepLinkUrl())
    })
    return () => {
      isNewest = false
      clearTimeout(timer)
      setSlow(false)
    }
  }, [isDue, link, navigation, dispatch])

  return !!link && !isSlow
}
