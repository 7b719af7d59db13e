import {INDIA} from '#/services/EditProfileService'
import {fieldsAt} from '../form/answers'
import {PreferencesData} from '../form/fieldTables'

/** Whether the form of preferences has anything to fill in: it hasn't up to class 8, nor without a level. */
export const hasPreferences = (level?: number) => fieldsAt(PreferencesData[INDIA], level).length > 0
