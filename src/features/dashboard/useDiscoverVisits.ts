import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {PLATFORM} from '#/core/flags'
import {runLater} from '#/core/timing'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {useBackButton} from '#/navigation/useBackButton'
import {useHasBeenFocused} from '#/navigation/useHasBeenFocused'
import {leaveApp} from '#/platform/back'
import {outdateDashboard} from '#/store/dashboardCommon'
import {isUpdateScreen} from '#/store/editProfile'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {showProblem} from '#/ui/notices'
import {reportPushPermission} from './reportPushPermission'
import {useDiscover, useDiscoverPage} from './useDiscover'

/**
 * When the page is built: at first, when the student pulls it, when it is out of date, when the connection is back. It
 * waits while a link is being opened and as long as another page is in front, which gets the whole phone and connection.
 */
export function useDiscoverVisits(isLinkOpening: boolean) {
  const page = useDiscoverPage()
  const dispatch = useAppDispatch()
  const isBuilding = useDiscover(state => state.isBuilding)
  const [isPulled, setPulled] = useState(false)

  const hasBegun = useRef(false)

  async function build() {
    hasBegun.current = true
    if (page.getState().user) return page.rebuild()
    const user = await findUser()
    return user?.id ? page.rebuild(user) : page.giveUp()
  }
  const open = useEffectEvent(() => {
    if (!hasBegun.current) build()
  })
  /** The first build brings everything, and may not have begun. */
  const renew = useEffectEvent(() => {
    const {user, isBuilding} = page.getState()
    if (user || !isBuilding) build()
  })
  const isFocused = useIsFocused()
  const hasBeenFocused = useHasBeenFocused()
  const isNext = isFocused || !hasBeenFocused
  const isDue = isNext && !isLinkOpening
  useEffect(() => {
    if (isDue) open()
  }, [isDue])

  const isViewed = useDiscover(({user}) => !!user) && hasBeenFocused
  useEffect(() => {
    if (!isViewed) return
    const domain = page.getState().user?.domain_details?.name
    pushEvent(ClevertapEvents.page_viewed, {page_name: 'Discover', domain})
  }, [isViewed, page])

  useEffect(() => void runLater(reportPushPermission), [])
  // Another page may be in front.
  useNetworkStatus(() => void dispatch(outdateDashboard()))

  const isOutOfDate = useAppSelector(state => state.editProfileReducer.isUpdate)
  useEffect(() => {
    if (!isNext || !isOutOfDate) return
    dispatch(isUpdateScreen(false))
    renew()
  }, [isNext, isOutOfDate, dispatch])

  return {
    isRefreshing: isPulled && isBuilding,
    onRefresh() {
      setPulled(true)
      build().finally(() => setPulled(false))
    },
  }
}

const EXIT_MS = 2000

/** Back twice leaves the app. */
export function useExitByBackButton() {
  const lastPress = useRef(Number.NEGATIVE_INFINITY)
  useBackButton(() => {
    if (Date.now() - lastPress.current < EXIT_MS) return leaveApp()
    lastPress.current = Date.now()
    if (PLATFORM === 'android') showProblem('Press back again to exit', EXIT_MS)
  })
}
