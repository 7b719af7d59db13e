import type {User} from '@react-native-google-signin/google-signin'
import {BaseConfig} from './BaseConfig'
import type {GoogleGrant} from './types'

const CALENDAR_SCOPE = 'https://www.googleapis.com/auth/calendar'

const load = async () => (await import('@react-native-google-signin/google-signin')).GoogleSignin

async function setUp() {
  const google = await load()
  google.configure({
    scopes: [CALENDAR_SCOPE],
    webClientId: BaseConfig.GOOGLE_WEB_CLIENT_ID,
    // The backend writes to the calendar while the app is closed. Only a fresh code gives it a refresh token.
    offlineAccess: true,
    forceCodeForRefreshToken: true,
  })
  return google
}

/** Lets the student choose a Google account and grant access to its calendar. Returns nothing if they cancel. */
export async function askForGoogleCalendar(): Promise<GoogleGrant | undefined> {
  const google = await setUp()
  await google.hasPlayServices()
  // The package's types are outdated for browsers.
  const answer = (await google.signIn()) as unknown as {data: User | null}
  const account = google.getCurrentUser()
  if (!answer.data || !account) return
  return {
    email: account.user.email,
    code: account.serverAuthCode ?? answer.data.serverAuthCode ?? undefined,
  }
}

/** Otherwise Google would reuse the account for the next student on this phone. */
export async function signOutOfGoogle() {
  const google = await load()
  // The set-up fails in an iPhone app for the sandbox, which has no Google project.
  if (google.hasPreviousSignIn()) await (await setUp()).signOut()
}
