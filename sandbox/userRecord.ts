import type {UserDetailsRecord} from '../src/core/loginStore'
import type {Complete} from '../src/core/records'
import type {PrimaryStreams} from '../src/core/userParams'
import type {ProfileOverview} from '../src/services/EditProfileService'
import type {Account} from './accounts'
import {domains} from './data/domains'
import {levels, named} from './data/profileOptions'
import {streamNames} from './data/studies'

/** The areas by priority: the app uses the first that isn't empty. */
const NO_INTERESTS: Complete<NonNullable<UserDetailsRecord['user_interests']>> = {
  indian_colleges: [],
  study_abroad: [],
  online_degree: [],
  certification: [],
  school: [],
  competition: [],
}

/** Returns the student's record as the app gets it: the account's fields, and those that follow from them. */
export function userRecord(account: Account): Complete<Omit<ProfileOverview, 'block_feedback'>> {
  const {id, name, email, phone_number, location, education_level, education_stream} = account
  const [first_name, ...otherNames] = name.split(' ')
  const domain = domains.find(known => known.id === account.user_domain)
  return {
    id,
    name,
    first_name: account.first_name ?? first_name,
    last_name: account.last_name ?? otherNames.join(' '),
    // The web site's user name is the e-mail address, if there is one.
    username: email || phone_number,
    about: account.about ?? '',
    dob: account.dob ?? '',
    gender: account.gender,
    passport: account.passport,
    profile_picture: account.profile_picture ?? '',
    media: account.media ?? {},

    // Signing in verifies the number.
    phone_number,
    mobile_number: phone_number,
    mobile_verify: true,
    email,
    email_verify: account.email_verify ?? false,

    location,
    location_id: location?.location_id,
    location_name: location?.loc_string,
    city: location?.city_id ? [{id: location.city_id, name: `${location.city_name}`}] : [],
    state: location?.state_id ? [{id: location.state_id, name: `${location.state_name}`}] : [],

    user_domain: domain?.id,
    domain_id: domain?.id,
    domain_name: domain?.domain,
    domain_details: domain && {domain_id: domain.id, name: domain.name, old_domain_name: domain.url},

    education_level: education_level && {...education_level, name: named(levels, education_level.id)?.name},
    education_stream,
    education_stream_name: streamNames.get(Number(education_stream)),
    current_education_passing_year: account.current_education_passing_year,
    target_year: account.target_year,
    user_preferences: account.user_preferences ?? [],
    user_interests: {...NO_INTERESTS, ...account.user_interests},

    delete_account_request: account.delete_account_request ?? false,
  }
}

const AREAS = ['indian_colleges', 'study_abroad', 'online_degree'] as const

/** Returns the student's main stream in each area, and the matching streams of the other areas. */
export function primaryStreams({user_interests = {}}: Account): PrimaryStreams {
  const chosen = AREAS.flatMap(area => {
    const interests = user_interests[area] ?? []
    const {stream_id} = interests.find(({is_primary}) => is_primary) ?? interests[0] ?? {}
    // Streams have the same ids in every area.
    const others = AREAS.filter(other => other !== area).map(other => [other, stream_id])
    return stream_id ? [[area, {id: stream_id, relevent_ids: Object.fromEntries(others)}]] : []
  })
  return Object.fromEntries(chosen)
}
