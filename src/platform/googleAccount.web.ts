import {record} from './recorder'
import type {GoogleGrant} from './types'

/** A browser plays the sign-in: what is typed is the code that Google would grant, and no text is no grant. */
export async function askForGoogleCalendar(): Promise<GoogleGrant | undefined> {
  const code = prompt(
    'A browser only plays the sign-in with Google. This code stands for the access to your calendar; without it, access is refused.',
    'granted',
  )
  return code === null ? undefined : {email: 'student@example.com', code: code || undefined}
}

export const leaveGoogle = async () => record('leaveGoogle')
