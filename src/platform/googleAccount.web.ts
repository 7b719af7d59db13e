import {record} from './recorder'
import type {GoogleGrant} from './types'

/** Simulates the sign-in: the typed text is Google's code, and an empty one means that access was refused. */
export async function askForGoogleCalendar(): Promise<GoogleGrant | undefined> {
  const code = prompt(
    'A browser only plays the sign-in with Google. This code stands for the access to your calendar; without it, access is refused.',
    'granted',
  )
  return code === null ? undefined : {email: 'student@example.com', code: code || undefined}
}

export const signOutOfGoogle = async () => record('signOutOfGoogle')
