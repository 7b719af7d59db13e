import type {AxiosError} from 'axios'
import {type ComponentType, useEffect, useState} from 'react'
import {findUser} from '#/core/currentUser'
import {addressOf, http, isOwnService} from '#/core/http'
import {type LoginScope, loginScope} from '#/core/loginScope'
import {UserAuthService} from '#/core/loginStore'
import {wait} from '#/core/timing'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {onConnectionReport} from '#/platform/connection'
import {useAppDispatch} from '#/store/hooks'
import {hushPages} from '#/ui/notices'
import type {GuardSheetsProps} from './GuardSheets'
import {followLoginElsewhere, logOut} from './logOut'

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    /** The login with which the request was sent. */
    login?: Readonly<LoginScope>
  }
}

const SHEET_MS = 1500
const SHEET_CLOSING_MS = 1000

/** The sign-in calls these endpoints without a session, so their 401 doesn't end one. */
const NO_SESSION = /otp-send|check-block-user/

/** Whether the backend has refused the session's token. Outside services answer 401 for reasons of their own. */
function isSessionRefused({config, response}: AxiosError) {
  if (response?.status !== 401 || !config?.carriedToken) return false
  const address = addressOf(config)
  return isOwnService(address) && !NO_SESSION.test(address)
}

/** Called at the start, since the code can't be loaded once the connection is lost. */
const loadSheets = () => import('./GuardSheets')

/** Mounted beside all screens. Shows when the connection is lost, and logs out if the backend refuses the session. */
export function ConnectionLostError() {
  const dispatch = useAppDispatch()
  const [isConnected, setConnected] = useState<boolean | null>(true)
  const [isExpired, setExpired] = useState(false)
  const [Sheets, setSheets] = useState<ComponentType<GuardSheetsProps>>()

  useEffect(() => onConnectionReport(setConnected), [])
  // If the device has lost the student's record, it loads again with the connection.
  useNetworkStatus(() => void findUser())
  useEffect(
    () => UserAuthService.onLoginElsewhere(isSignedIn => followLoginElsewhere(dispatch, isSignedIn)),
    [dispatch],
  )

  useEffect(() => {
    const endSession = () => {
      hushPages(true)
      logOut(dispatch, async loginRemoved => {
        setExpired(true)
        await loginRemoved
        await wait(SHEET_MS)
        setExpired(false)
        await wait(SHEET_CLOSING_MS)
      }).finally(() => hushPages(false))
    }

    const requestInterceptor = http.interceptors.request.use(config =>
      Object.assign(config, {login: loginScope()}),
    )
    const responseInterceptor = http.interceptors.response.use(undefined, (error: AxiosError) => {
      // Requests of an earlier login are refused, too, some of them long after the next sign-in.
      const isCurrent = error.config?.login?.hasEnded === false
      if (isCurrent && isSessionRefused(error)) endSession()
      return Promise.reject(error)
    })
    return () => {
      http.interceptors.request.eject(requestInterceptor)
      http.interceptors.response.eject(responseInterceptor)
    }
  }, [dispatch])

  const isNeeded = isExpired || !isConnected
  // biome-ignore lint/correctness/useExhaustiveDependencies: a failed import is retried when the sheets are needed
  useEffect(() => {
    if (Sheets) return
    loadSheets().then(
      ({GuardSheets}) => setSheets(() => GuardSheets),
      () => {},
    )
  }, [isNeeded, Sheets])

  return Sheets && <Sheets isExpired={isExpired} isOffline={!isConnected} />
}
