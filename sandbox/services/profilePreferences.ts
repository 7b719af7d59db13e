import type {
  EducationPreferenceEntry,
  EducationPreferenceUpdate,
  Option,
} from '../../src/services/EditProfileService'
import {type Account, levelOf, signedInUser} from '../accounts'
import {abroadChoices} from '../data/collegesAbroad'
import {
  branchesOf,
  budgets,
  degreesOf,
  levels,
  named,
  schoolStreams,
  streams,
  studyModes,
  years,
} from '../data/profileOptions'
import {INTERESTS, recommendColleges, wantsOnlyAbroad} from '../profile'
import {ownerOf, profileSection, searchOptions} from '../profileSections'
import {answer, HttpError, service} from '../service'

const NOT_DECIDED = {id: 99, name: 'Not Decided'}
type Interest = keyof typeof INTERESTS

type Entry = Omit<EducationPreferenceEntry, 'education_preference_id'> & {interest: Interest; level: number}

const countries: Option[] = [...abroadChoices.country].map(([id, name]) => ({id, name}))

/** Returns the degrees for which a student at this level can apply. */
const nextDegrees = (stream: unknown, level: number) => degreesOf(stream, level < 17 ? 17 : 26)

/** Returns the entry for the answers of the sign-up. */
function initialEntries(user: Account): Entry[] {
  const education_interest = named(streams, user.education_stream)
  const interest = wantsOnlyAbroad(user) ? 3 : 5
  const year = Number(user.target_year)
  const target_year = year ? {id: year, name: `${year}`} : undefined
  return education_interest
    ? [{interest, level: levelOf(user), is_primary: true, education_interest, target_year}]
    : []
}
const section = profileSection<Entry>('educationPreferences', initialEntries)
type Kept = ReturnType<typeof section.read>

const entryItem = ({id, interest: _, level: __, ...entry}: Kept): EducationPreferenceEntry => ({
  ...entry,
  education_preference_id: id,
  delete_button: !entry.is_primary,
})

/** Updates the interests on which the dashboard's recommendations are based. */
function updateInterests(user: Account) {
  const own = section.entriesOf(user).filter(({level}) => level === levelOf(user))
  user.user_interests = {
    ...user.user_interests,
    ...Object.fromEntries(
      Object.entries(INTERESTS).map(([id, {area}]) => [
        area,
        own
          .filter(({interest}) => interest === Number(id))
          .map(({education_interest, is_primary}) => ({
            id: education_interest?.id,
            stream_id: education_interest?.id,
            is_primary: is_primary ? 1 : 0,
          })),
      ]),
    ),
  }
  recommendColleges(user)
}

interface Query {
  education_preference_id?: string
  education_level?: string
  field?: string
  stream?: string
  q?: string
}

const OPTIONS: Record<string, (query: Query) => object[]> = {
  aspiring_stream: () => [{label: 'Which stream do you want to take in class 11?', options: schoolStreams}],
  education_stream: () => [...streams, NOT_DECIDED],
  course_interest: ({stream, education_level, q}) =>
    searchOptions(nextDegrees(stream, Number(education_level)), q),
  area_of_interest: ({stream, q}) => searchOptions(branchesOf(stream), q),
  study_mode: () => studyModes,
  admission_target_year: () => years(0, 5),
  country: () => countries,
  course_budget: () => budgets,
}

/** The student's preferences for the next education. */
export const profilePreferences = service('dashboard', app => {
  app.get<{Querystring: Query}>('/api/1/dashboard/education-preference/overview', async request => {
    const {education_preference_id: id} = request.query
    const user = ownerOf(request)
    if (id) return answer({response_json: [entryItem(section.read(user, id))]})
    const own = section.list(user).filter(({level}) => level === levelOf(user))
    const groups = ([5, 3] as const).map(id => ({
      id,
      title: INTERESTS[id].title,
      cards: own.filter(({interest}) => interest === id).map(entryItem),
    }))
    return answer({response_json: groups})
  })

  app.get<{Querystring: Query}>('/api/1/dashboard/education-preference/details', async request => {
    signedInUser(request)
    const {field = ''} = request.query
    return answer({field, response_json: OPTIONS[field]?.(request.query) ?? []})
  })

  app.post<{Body: EducationPreferenceUpdate}>(
    '/api/1/dashboard/education-preference/update',
    async request => {
      const user = ownerOf(request)
      const {body} = request
      const interest = body.interest_type as Interest
      const level = Number(body.education_level)
      const stream = body.stream as Option | undefined
      if (!INTERESTS[interest] || !named(levels, level) || !stream?.id || !body.target_year)
        throw new HttpError(400, 'Something is missing.')

      const own = section.entriesOf(user).filter(entry => entry.level === level)
      const is_primary = !!body.update_preference || !!body.primary_interest || own.length === 0
      if (is_primary) for (const entry of own) entry.is_primary = false
      const picked = (options: Option[], ids: unknown) => options.filter(({id}) => [ids].flat().includes(id))
      const mode = named(studyModes, body.mode)
      section.save(user, {
        interest,
        level,
        is_primary,
        education_interest: {id: stream.id, name: stream.name},
        degrees: picked(nextDegrees(stream.id, level), body.degree),
        branches: picked(branchesOf(stream.id), body.branch),
        mode_of_study: mode && {id: Number(mode.id), title: mode.name},
        target_year: named(years(0, 5), body.target_year),
        preferred_cities: (body.location ?? []) as EducationPreferenceEntry['preferred_cities'],
        budget: named(budgets, body.budget),
        aspiring_stream: named(schoolStreams, body.aspiring_stream),
        passport: !!body.passport,
      })
      updateInterests(user)
      return answer({})
    },
  )

  app.delete<{Body: {education_preference_id: number}}>(
    '/api/1/dashboard/education-preference/delete',
    async request => {
      const user = ownerOf(request)
      section.remove(user, request.body.education_preference_id)
      updateInterests(user)
      return answer({})
    },
  )
})
