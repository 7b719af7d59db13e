import type {KnownProfile} from '#/navigation/signUpParams'
import {getCurrentMonth} from '../fields/fieldValues'
import {DomainMapping, type ProfileFieldDef, UpdateProfileFields} from '../fields/profileFields'

const schoolField = (wanted: string) =>
  DomainMapping[0]?.fields.find(({name}) => name === wanted) as ProfileFieldDef
/** These two questions are the same for all domains. */
export const CITY = schoolField('location')
export const LEVEL = schoolField('education_level')

/** Up to this level, the sign-up ends with the education, without the page for goals. */
export const LAST_LEVEL_WITHOUT_GOALS = 8

/** School students are asked for their year of passing only around the exams, when it is ambiguous. */
const EXAM_MONTHS = ['March', 'April']
const LAST_SCHOOL_LEVEL = 12

/** Returns the questions in a step of the sign-up, for a student's domain and level of education. */
export const stepFields = (step: 2 | 3, domainId: unknown, level: number): ProfileFieldDef[] =>
  DomainMapping.find(({domain}) => domain === Number(domainId))?.fields.filter(
    ({name, screen, education_level}) =>
      screen === step &&
      education_level.includes(level) &&
      (name !== 'passing_year' || level > LAST_SCHOOL_LEVEL || EXAM_MONTHS.includes(getCurrentMonth())),
  ) ?? []

/** Returns the questions for the required fields that have no known value. */
export const missingFields = (required: string[], known: KnownProfile): ProfileFieldDef[] =>
  UpdateProfileFields.filter(
    ({name, fieldType}) =>
      required.includes(name) &&
      known[name] == null &&
      // There is no control for this type, so the question would block the form.
      fieldType !== 'select-box',
  )
