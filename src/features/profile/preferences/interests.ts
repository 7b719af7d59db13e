import {ABROAD, INDIA} from '#/services/EditProfileService'
import {fieldsAt} from '../form/answers'
import {PreferencesData} from '../form/fieldTables'

const INTERESTS = [
  {id: INDIA, label: 'Indian colleges', above: 0},
  // Up to class 10 nobody goes abroad.
  {id: ABROAD, label: 'Study abroad', above: 10},
]

/** What a student can have preferences for. */
export const interestsAt = (level = 0) => INTERESTS.filter(({id, above}) => id === INDIA || level > above)

/** Whether the form of preferences has anything to fill in: it hasn't up to class 8, nor without a level. */
export const hasPreferences = (level?: number) => fieldsAt(PreferencesData[INDIA], level).length > 0
