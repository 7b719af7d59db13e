/** Students' answers to the question cards of the dashboard. They are returned with the shortlist. */
import type {ShortlistedPlace, ShortlistRecord} from '../src/services/DiscoverCommonService'
import {persisted} from './state'

type Area = 'indian' | 'abroad'

interface Preferences {
  degrees?: Partial<Record<Area, number[]>>
  countries?: number[]
  /** Keyed by stream. */
  fees?: Partial<Record<Area, Record<string, string>>>
  modes?: Partial<Record<Area, Record<string, string>>>
  places?: Record<string, ShortlistedPlace[]>
}
const preferences = persisted<Record<string, Preferences>>('preferences', {})

export function setPreferences(userId: number, change: (before: Preferences) => Preferences) {
  const before = preferences[userId] ?? {}
  preferences[userId] = {...before, ...change(before)}
}

/** Returns a student's preferences as fields of the shortlist record. */
export function preferencesOf(userId: number) {
  const {degrees, countries = [], fees, modes, places = {}} = preferences[userId] ?? {}
  return {
    indian_degrees: degrees?.indian ?? [],
    abroad_degrees: degrees?.abroad ?? [],
    shortlisted_country: countries,
    location: {indian_location: places, abroad_location: {}},
    mode: {indian_mode: modes?.indian ?? {}, abroad_mode: modes?.abroad ?? {}},
    fees: {indian_fees: fees?.indian ?? {}, abroad_fees: fees?.abroad ?? {}},
  } satisfies ShortlistRecord
}
