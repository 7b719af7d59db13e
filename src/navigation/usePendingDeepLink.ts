import {useEffect} from 'react'
import {clearDeepLinkUrl} from '#/store/deepLink'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {DeepLinkHandler} from './DeepLinkHandler'
import type {Navigation} from './routes'

/** The screen beneath has just been drawn when a link arrives with it; a move at once would be jerky. */
const SETTLE_MS = 500

/** Opens the link that waits in the store, and each that follows, from the first screen of the signed-in app. */
export function usePendingDeepLink(navigation: Navigation) {
  const link = useAppSelector(state => state.deepLikUrlReducer.appLinkUrl)
  const dispatch = useAppDispatch()

  useEffect(() => {
    if (!link) return
    const timer = setTimeout(() => {
      DeepLinkHandler.HandleInitialUrl(link, navigation)
      dispatch(clearDeepLinkUrl())
    }, SETTLE_MS)
    return () => clearTimeout(timer)
  }, [link, navigation, dispatch])
}
