import type {Complete} from '#/core/records'
import type {PickedPhoto} from '#/platform/photos'
import type {LocationOption, ProfileOverview, UserDetailUpdate} from '#/services/EditProfileService'

/** The answers of the form. */
export interface PersonalDetails {
  photo?: PickedPhoto
  firstName: string
  lastName: string
  aboutUser: string
  dateOfBirth: string
  gender?: string
  hasPassport?: boolean
  city?: {location_id?: LocationOption['id']; name?: string; loc_string?: string; state?: string}
  linkedin: string
}

const text = (value: unknown) => `${value ?? ''}`

/** Any other value of the server is a missing answer. */
const PASSPORT: Partial<Record<string, boolean>> = {1: true, true: true, 0: false, false: false}

export function personalDetailsOf(user: Partial<ProfileOverview>): PersonalDetails {
  const {location, passport} = user
  return {
    firstName: text(user.first_name),
    lastName: text(user.last_name),
    aboutUser: text(user.about),
    dateOfBirth: text(user.dob),
    gender: user.gender || undefined,
    hasPassport: PASSPORT[`${passport}`],
    city: location && {
      location_id: location.location_id,
      name: location.city_name,
      loc_string: location.loc_string,
      state: location.state_name,
    },
    linkedin: text(user.media?.linkedin_url),
  }
}

export const cityFrom = ({id, loc_string, name, state_name}: LocationOption): PersonalDetails['city'] => ({
  location_id: id,
  name: loc_string ?? name,
  loc_string,
  state: state_name,
})

export const isComplete = ({firstName, city}: PersonalDetails) => !!firstName && !!city?.name && !!city.state

export const detailsToSave = (details: PersonalDetails): Complete<Omit<UserDetailUpdate, 'user_id'>> => ({
  first_name: details.firstName.trim(),
  last_name: details.lastName.trim(),
  city: details.city?.name,
  dob: details.dateOfBirth,
  gender: details.gender?.toLowerCase(),
  linkedin_url: details.linkedin.trim(),
  about: details.aboutUser.trim(),
  passport: details.hasPassport === undefined ? null : details.hasPassport ? 1 : 0,
  location_id: details.city?.location_id,
})
