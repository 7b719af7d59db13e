import {useEffect, useState} from 'react'
import {withTimeout} from '#/core/timing'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {DeepLinkHandler} from './DeepLinkHandler'
import type {Navigation} from './routes'
import {useWasInFront} from './useWasInFront'

/** The screen beneath has just been drawn when a link arrives with it; a move at once would be jerky. */
const SETTLE_MS = 500

/**
 * Opens the link that waits in the store, and each that follows, from the first screen of the signed-in app. Tells
 * whether that screen is about to be covered by where the first one leads.
 */
export function usePendingDeepLink(navigation: Navigation) {
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  const dispatch = useAppDispatch()
  const [isOpening, setOpening] = useState(!!link)
  const wasInFront = useWasInFront()

  useEffect(() => {
    if (!link || !wasInFront) return
    const timer = setTimeout(async () => {
      const opened = DeepLinkHandler.HandleInitialUrl(link, navigation, () => true)
      dispatch(clearDeepLinkUrl())
      await withTimeout(opened)
      setOpening(false)
    }, SETTLE_MS)
    return () => clearTimeout(timer)
  }, [link, wasInFront, navigation, dispatch])

  return isOpening
}
