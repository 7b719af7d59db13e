/** The fields of the sign-up and profile completion forms: which are missing, and how an answer changes the account. */
import type {Account} from './accounts'
import {cities} from './data/cities'
import {persisted} from './state'

/** A posted form. Its fields are the answers, and some technical ones. */
export type Answers = Record<string, unknown>

/** The form fields that an account lacks. */
const missing = persisted<Record<string, string[]>>('missingFields', {})
export const missingFields = ({id}: Account) => missing[id] ?? []
export function setMissingFields({id}: Account, fields: string[]) {
  missing[id] = fields
}

type Change = (answer: unknown, posted: Answers, user: Account) => Partial<Account>

/** How each answer changes the account. Other answers are stored under their own names. */
const CHANGES: Record<string, Change> = {
  name: name => ({name: String(name).trim(), first_name: undefined, last_name: undefined}),
  mobile: mobile => ({phone_number: String(mobile)}),
  mobile_number: mobile => ({phone_number: String(mobile)}),
  user_domain_id: id => ({user_domain: Number(id)}),
  location: id => ({location: cities.find(({location_id}) => location_id === Number(id))}),
  education_level: id => ({
    education_level: {id: Number(id), old_level_id: Number(id), preferred_education_levels: [Number(id)]},
  }),
  passing_year: year => ({current_education_passing_year: Number(year)}),
  target_year: year => ({target_year: Number(year)}),
  interested_in: ids => ({user_preferences: [ids].flat().map(id => ({id: Number(id)}))}),
  aspiring_stream: (id, _, user) => ({
    user_interests: {...user.user_interests, school: [{id: Number(id)}]},
  }),
  degree_interested: (id, {domain_id}, user) => ({
    education_stream: Number(id),
    user_interests: {
      ...user.user_interests,
      [Number(domain_id) === 16 ? 'study_abroad' : 'indian_colleges']: [
        {id: Number(id), stream_id: Number(id), is_primary: 1},
      ],
    },
  }),
}

/** Where students want to study, by the ids of the preferences for recommended colleges. */
export const INTERESTS = {
  5: {title: 'Indian colleges', area: 'indian_colleges'},
  3: {title: 'Study abroad', area: 'study_abroad'},
} as const

/** Recommends colleges where the student wants to study. Up to class 11, no form asks for these preferences. */
export function recommendColleges(user: Account) {
  const known = user.user_preferences ?? []
  const own = ([3, 5] as const).filter(
    id => user.user_interests?.[INTERESTS[id].area]?.length && !known.some(other => other.id === id),
  )
  user.user_preferences = [...known, ...own.map(id => ({id}))]
}

export const wantsOnlyAbroad = ({user_interests}: Account) =>
  !!user_interests?.study_abroad?.length && !user_interests.indian_colleges?.length

/** Posted fields that aren't answers. */
const TECHNICAL_FIELDS = [
  'cta_clicked',
  'certification',
  'submit',
  'page',
  'current_url',
  'user_id',
  'user_uuid',
  'user_type',
  'user_name',
  'country_code',
  'current_location',
  'education_interest',
  'domain_id',
  'is_group',
]

/** Saves a posted form in the account. */
export function saveAnswers(account: Account, posted: Answers) {
  const answers = Object.entries(posted).filter(
    ([field, answer]) => answer != null && answer !== '' && !TECHNICAL_FIELDS.includes(field),
  )
  for (const [field, answer] of answers)
    Object.assign(account, CHANGES[field]?.(answer, posted, account) ?? {[field]: answer})
  recommendColleges(account)

  const isAnswered = (field: string) => posted[field === 'domain' ? 'user_domain_id' : field] != null
  setMissingFields(
    account,
    missingFields(account).filter(field => !isAnswered(field)),
  )
}
