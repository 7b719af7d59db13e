import {useRef, useState} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {type LoginScope, loginScope} from '#/core/loginScope'
import {isSet} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {BaseConfig} from '#/platform/BaseConfig'
import {askForGoogleCalendar, signOutOfGoogle} from '#/platform/googleAccount'
import type {GoogleGrant} from '#/platform/types'
import {AppApi, type UserGoogleData} from '#/services/AppApi'
import {askCalendarSync} from '#/store/profileTab'
import {useRequest} from '#/store/useRequest'
import {endProblem, showProblem} from '#/ui/notices'
import {reportCTA} from './reportCTA'

/** Exchanges a code for tokens. `redirect_uri` is empty, since the code was granted to an app, not to a web page. */
const getUserTokens = (code: string) =>
  AppApi.getGoogleTokens({
    code,
    client_id: BaseConfig.GOOGLE_WEB_CLIENT_ID,
    client_secret: BaseConfig.GOOGLE_CLIENT_SECRET,
    redirect_uri: '',
    grant_type: 'authorization_code',
  })

/** Returns the payload for the backend. It is also sent without a code, if the student has refused the access. */
async function googleData({email, code}: GoogleGrant): Promise<UserGoogleData> {
  const tokens = code ? await getUserTokens(code) : {}
  return {
    with_email: email,
    google_auth_codes: code,
    google_access_token: tokens.access_token,
    google_refresh_token: tokens.refresh_token,
    scope: tokens.scope,
    access_token_expires_in: tokens.expires_in,
  }
}

const NOT_CONNECTED = 'Your Google Calendar could not be connected. Please try again.'

/** Lets the backend copy the student's events to their Google Calendar. The settings can switch that off again. */
export function useGoogleSync() {
  const user = useStudent()
  const status = useRequest(askCalendarSync, {}, {onFocus: true})
  const [isSyncing, setSyncing] = useState(false)
  /** The status answer that a successful sync has made stale. Its data are missing if there was none. */
  const [staleStatus, setStaleStatus] = useState<{data: unknown}>()
  // A ref, since the second half of a double tap comes before a state would have rendered.
  const isRunning = useRef(false)

  async function syncWithGoogle(login: Readonly<LoginScope>) {
    const report = (event: 'calendar_sync_attempted' | 'calendar_synced_google', sync_status: string) =>
      pushEvent(ClevertapEvents[event], {sync_status, user_stream: user?.education_stream_name})
    report('calendar_sync_attempted', 'initiated')
    reportCTA('sync_events', user)

    const grant = await askForGoogleCalendar()
    if (!grant) return
    if (!grant.code) report('calendar_synced_google', 'denied')
    setSyncing(true)
    const data = await googleData(grant)
    // The student has logged out meanwhile. The grant must not be saved for the next one.
    if (login.hasEnded) return signOutOfGoogle()
    try {
      await AppApi.postUserGoogleData(data)
    } catch (error) {
      report('calendar_synced_google', 'failed')
      throw error
    }
    // The backend may report the sync with a delay, so it counts as done here. Without a code, only the backend knows.
    if (grant.code) setStaleStatus({data: status.data})
    else await status.reload()
  }

  return {
    isSyncing,
    /** Undefined while the status loads. */
    isSynced:
      status.status === 'loading'
        ? undefined
        : isSet(status.data?.data?.sync_status) || (!!staleStatus && staleStatus.data === status.data),
    refetch: status.reload,
    async start() {
      if (isRunning.current) return
      isRunning.current = true
      const login = loginScope()
      try {
        await syncWithGoogle(login)
        endProblem(NOT_CONNECTED)
      } catch {
        if (!login.hasEnded) showProblem(NOT_CONNECTED)
      }
      isRunning.current = false
      setSyncing(false)
    },
  }
}
export type GoogleSync = ReturnType<typeof useGoogleSync>
