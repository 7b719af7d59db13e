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
import {showProblem} from '#/ui/notices'
import {reportCTA} from './reportCTA'

/** The order is Google's own, and so is the empty address: the code was granted to an app, not to a page. */
const getUserTokens = (code: string) =>
  AppApi.getGoogleTokens({
    code,
    client_id: BaseConfig.GOOGLE_WEB_CLIENT_ID,
    client_secret: BaseConfig.GOOGLE_CLIENT_SECRET,
    redirect_uri: '',
    grant_type: 'authorization_code',
  })

/** The backend hears of a refusal, too, and decides what comes of it. */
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

/** Lets the backend write the student's events into their Google Calendar. The settings end that. */
export function useGoogleSync() {
  const user = useStudent()
  const status = useRequest(askCalendarSync, {}, {onFocus: true})
  const [isSyncing, setSyncing] = useState(false)
  /** The answer that a sync has made out of date. There may have been none. */
  const [outdated, setOutdated] = useState<{data: unknown}>()
  // Not a state: the second of two quick taps comes before anything is drawn anew.
  const isUnderWay = useRef(false)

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
    // What one student has granted must not become another's.
    if (login.hasEnded) return signOutOfGoogle()
    try {
      await AppApi.postUserGoogleData(data)
    } catch (error) {
      report('calendar_synced_google', 'failed')
      throw error
    }
    // The backend may need a while to say so, too. Without a code it alone knows what came of it.
    if (grant.code) setOutdated({data: status.data})
    else await status.reload()
  }

  return {
    isSyncing,
    /** Nothing until the backend has told. */
    isSynced:
      status.status === 'loading'
        ? undefined
        : isSet(status.data?.data?.sync_status) || (!!outdated && outdated.data === status.data),
    refetch: status.reload,
    async start() {
      if (isUnderWay.current) return
      isUnderWay.current = true
      const login = loginScope()
      try {
        await syncWithGoogle(login)
      } catch {
        if (!login.hasEnded) showProblem('Your Google Calendar could not be connected. Please try again.')
      }
      isUnderWay.current = false
      setSyncing(false)
    },
  }
}
export type GoogleSync = ReturnType<typeof useGoogleSync>
