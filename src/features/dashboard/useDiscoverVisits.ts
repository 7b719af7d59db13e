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
import {endProblem, showProblem} from '#/ui/notices'
import {reportPushPermission} from './reportPushPermission'
import {useDiscover, useDiscoverPage} from './useDiscover'

/**
 * Builds the page: on the first visit, on pull-to-refresh, when its data are outdated, and when the connection is back.
 * Waits while a deep link is being opened or another page is in front, so that those load faster.
 */
export function useDiscoverVisits(isLinkOpening: boolean) {
  const page = useDiscoverPage()
  const dispatch = useAppDispatch()
  const isBuilding = useDiscover(state => state.isBuilding)
  const [isPulled, setPulled] = useState(false)

  const hasStarted = useRef(false)

  async function build() {
    hasStarted.current = true
    if (page.getState().user) return page.rebuild()
    const user = await findUser()
    return user?.id ? page.rebuild(user) : page.showIncomplete()
  }
  const open = useEffectEvent(() => {
    if (!hasStarted.current) build()
  })
  /** Does nothing before the first build has started, since that loads everything anyway. */
  const rebuild = useEffectEvent(() => {
    const {user, isBuilding} = page.getState()
    if (user || !isBuilding) build()
  })
  const isFocused = useIsFocused()
  const hasBeenFocused = useHasBeenFocused()
  // At the start of the app, the page isn't focused yet, but will be.
  const isInFront = isFocused || !hasBeenFocused
  const isReady = isInFront && !isLinkOpening
  useEffect(() => {
    if (isReady) open()
  }, [isReady])

  const isViewed = useDiscover(({user}) => !!user) && hasBeenFocused
  useEffect(() => {
    if (!isViewed) return
    const domain = page.getState().user?.domain_details?.name
    pushEvent(ClevertapEvents.page_viewed, {page_name: 'Discover', domain})
  }, [isViewed, page])

  useEffect(() => void runLater(reportPushPermission), [])
  // Only marks the page as outdated, since another one may be in front. At once, behind the notice of the lost
  // connection: later, the page would vanish while the student uses it again.
  useNetworkStatus(() => void dispatch(outdateDashboard()), 0)

  const isOutdated = useAppSelector(state => state.editProfileReducer.isUpdate)
  useEffect(() => {
    if (!isInFront || !isOutdated) return
    dispatch(isUpdateScreen(false))
    rebuild()
  }, [isInFront, isOutdated, dispatch])

  return {
    isRefreshing: isPulled && isBuilding,
    onRefresh() {
      setPulled(true)
      build().finally(() => setPulled(false))
    },
  }
}

const EXIT_MS = 2000
const AGAIN = 'Press back again to exit'

/** Closes the app when "Back" is pressed twice. */
export function useExitByBackButton() {
  const lastPress = useRef(Number.NEGATIVE_INFINITY)
  useBackButton(() => {
    if (Date.now() - lastPress.current < EXIT_MS) {
      endProblem(AGAIN)
      return leaveApp()
    }
    lastPress.current = Date.now()
    if (PLATFORM !== 'android') return
    showProblem(AGAIN)
    // Other notices wait while another app is in front. On return, this one is out of date.
    setTimeout(() => endProblem(AGAIN), EXIT_MS)
  })
}
