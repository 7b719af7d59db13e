import {ABROAD, INDIA} from '#/services/EditProfileService'
import {fieldsAt} from '../form/answers'
import {PreferencesData} from '../form/fieldTables'

const INTERESTS = [
  {id: INDIA, label: 'Indian colleges'},
  {id: ABROAD, label: 'Study abroad'},
]

/** Returns the kinds of preferences for a level. Studying abroad is offered after class 10. */
export const interestsAt = (level = 0) => INTERESTS.filter(({id}) => id === INDIA || level > 10)

/** Whether the form of preferences has any fields. It has none up to class 8, or without a level. */
export const hasPreferences = (level?: number) => fieldsAt(PreferencesData[INDIA], level).length > 0
