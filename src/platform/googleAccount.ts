import type {User} from '@react-native-google-signin/google-signin'
import {BaseConfig} from './BaseConfig'
import type {GoogleGrant} from './types'

const CALENDAR_SCOPE = 'https://www.googleapis.com/auth/calendar'

async function setUp() {
  const {GoogleSignin} = await import('@react-native-google-signin/google-signin')
  GoogleSignin.configure({
    scopes: [CALENDAR_SCOPE],
    webClientId: BaseConfig.GOOGLE_WEB_CLIENT_ID,
    // The backend goes on writing while the app is closed. Without a fresh code, it would get no lasting token.
    offlineAccess: true,
    forceCodeForRefreshToken: true,
  })
  return GoogleSignin
}

/** Lets the student choose a Google account and grant its calendar. Nothing, if they changed their mind. */
export async function askForGoogleCalendar(): Promise<GoogleGrant | undefined> {
  const google = await setUp()
  await google.hasPlayServices()
  // Its types for the browser tell an older answer.
  const answer = (await google.signIn()) as unknown as {data: User | null}
  const account = google.getCurrentUser()
  if (!answer.data || !account) return
  return {
    email: account.user.email,
    code: account.serverAuthCode ?? answer.data.serverAuthCode ?? undefined,
  }
}

/** The phone's next student chooses an account of their own. */
export const leaveGoogle = async () => void (await (await setUp()).signOut())
