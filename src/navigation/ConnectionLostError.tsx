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
import {hushProblems} from '#/ui/notices'
import type {GuardSheetsProps} from './GuardSheets'
import {followOtherTab, logOut} from './logOut'

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    /** The login that the request went out with. */
    login?: Readonly<LoginScope>
  }
}

const SHEET_MS = 1500
const SHEET_GOES_MS = 1000

/** Sign-in asks these before there is a session; there 401 is an answer like any other. */
const NO_SESSION = /otp-send|check-block-user/

/** A refused token of ours. Outside services answer 401 for reasons of their own. */
function refusesSession({config, response}: AxiosError) {
  if (response?.status !== 401 || !config?.carriedToken) return false
  const address = addressOf(config)
  return isOwnService(address) && !NO_SESSION.test(address)
}

/** At the start: without a connection it is too late. */
const loadSheets = () => import('./GuardSheets')

/** Beside every screen: says when the connection is lost, and ends a session that the backend no longer accepts. */
export function ConnectionLostError() {
  const dispatch = useAppDispatch()
  const [isConnected, setConnected] = useState<boolean | null>(true)
  const [isExpired, setExpired] = useState(false)
  const [Sheets, setSheets] = useState<ComponentType<GuardSheetsProps>>()

  useEffect(() => onConnectionReport(setConnected), [])
  // A phone that has lost the student's record needs the backend to know who it is.
  useNetworkStatus(() => void findUser())
  useEffect(
    () => UserAuthService.onLoginElsewhere(isSignedIn => followOtherTab(dispatch, isSignedIn)),
    [dispatch],
  )

  useEffect(() => {
    const endSession = () => {
      hushProblems(true)
      logOut(dispatch, async loginGoes => {
        setExpired(true)
        await loginGoes
        await wait(SHEET_MS)
        setExpired(false)
        await wait(SHEET_GOES_MS)
      }).finally(() => hushProblems(false))
    }

    const sent = http.interceptors.request.use(config => Object.assign(config, {login: loginScope()}))
    const answered = http.interceptors.response.use(undefined, (error: AxiosError) => {
      // What went out with an earlier login is refused, too, some of it long after the next sign-in.
      const isCurrent = error.config?.login?.hasEnded === false
      if (isCurrent && refusesSession(error)) endSession()
      return Promise.reject(error)
    })
    return () => {
      http.interceptors.request.eject(sent)
      http.interceptors.response.eject(answered)
    }
  }, [dispatch])

  const isNeeded = isExpired || !isConnected
  // biome-ignore lint/correctness/useExhaustiveDependencies: if that failed, they are tried again when they are needed
  useEffect(() => {
    if (Sheets) return
    loadSheets().then(
      ({GuardSheets}) => setSheets(() => GuardSheets),
      () => {},
    )
  }, [isNeeded, Sheets])

  return Sheets && <Sheets isExpired={isExpired} isOffline={!isConnected} />
}
