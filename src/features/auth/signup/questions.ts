import type {KnownProfile} from '#/navigation/signUpParams'
import {getCurrentMonth} from '../fields/fieldValues'
import {DomainMapping, type ProfileFieldDef, UpdateProfileFields} from '../fields/profileFields'

const schoolField = (wanted: string) =>
  DomainMapping[0]?.fields.find(({name}) => name === wanted) as ProfileFieldDef
/** These two are asked in the same words, whatever a student aims for. */
export const CITY = schoolField('location')
export const LEVEL = schoolField('education_level')

/** Younger students are done with sign-up when they have told their class. */
export const LAST_LEVEL_WITHOUT_GOALS = 8

/** At school, the year of passing is only uncertain around the exams. */
const EXAM_MONTHS = ['March', 'April']
const LAST_SCHOOL_LEVEL = 12

/** What a step of sign-up asks a student with this aim on this level of education. */
export const stepFields = (step: 2 | 3, domainId: unknown, level: number): ProfileFieldDef[] =>
  DomainMapping.find(({domain}) => domain === Number(domainId))?.fields.filter(
    ({name, screen, education_level}) =>
      screen === step &&
      education_level.includes(level) &&
      (name !== 'passing_year' || level > LAST_SCHOOL_LEVEL || EXAM_MONTHS.includes(getCurrentMonth())),
  ) ?? []

/** What is still to be asked of the fields that the server misses in a profile. */
export const missingFields = (required: string[], known: KnownProfile): ProfileFieldDef[] =>
  UpdateProfileFields.filter(
    ({name, fieldType}) =>
      required.includes(name) &&
      known[name] == null &&
      // Nothing on these pages could answer it, and nobody would get past it.
      fieldType !== 'select-box',
  )
