import {StackActions} from '@react-navigation/native'
import {useState} from 'react'
import {isSet, listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {APP_SCREENS, type ScreenProps} from '#/navigation/routes'
import type {
  EducationPreferenceEntry,
  EducationPreferenceGroup,
  InterestType,
  Reply,
} from '#/services/EditProfileService'
import {
  deleteEducationPreference,
  fetchEducationPreference,
  fetchEducationPreferenceField,
  updateEducatonPreference,
} from '#/store/editProfile'
import {fieldsAt, manyOf, optionFrom, optionOf, withChanges} from '../form/answers'
import {EntryForm} from '../form/EntryForm'
import {type Answers, type FormField, PreferencesData} from '../form/fieldTables'
import {type EntrySection, useEntry} from '../form/useEntry'
import {preferencesFor} from '../records'
import {UpdatePreferenceSection} from './UpdatePreferenceSection'

const preferences: EntrySection<Reply<EducationPreferenceGroup[]>['data'], EducationPreferenceEntry> = {
  entryName: 'preference',
  idName: 'education_preference_id',
  read: fetchEducationPreference,
  save: updateEducatonPreference,
  remove: deleteEducationPreference,
  delayMs: 2000,
  idsIn: (reply, query) =>
    listOf(preferencesFor(query?.interest_type, reply?.response_json)?.cards).map(
      ({education_preference_id}) => education_preference_id,
    ),
  entryIn: reply => listOf(reply?.response_json)[0],
  answersFrom: entry => ({
    aspiring_stream: optionFrom(entry.aspiring_stream),
    education_stream: entry.education_interest,
    course_interest: listOf(entry.degrees),
    area_of_interest: listOf(entry.branches),
    study_mode: optionFrom(entry.mode_of_study, entry.mode_of_study?.title),
    admission_target_year: optionFrom(entry.target_year),
    location: listOf(entry.preferred_cities),
    country: listOf(entry.preferred_cities),
    course_budget: optionFrom(entry.budget),
    primary_interest_field: isSet(entry.is_primary),
    passport: isSet(entry.passport),
    delete_button: entry.delete_button,
  }),
}

const NEW_PREFERENCE: Answers = {primary_interest_field: false, passport: false}

/** The form of a preference for colleges in India or abroad. */
export function AddEditPreferenceScreen({
  route,
  navigation,
}: ScreenProps<'AddEditEducationPreferenceOverview'>) {
  const {education_preference_id, education_level: newLevel} = route.params
  const [interest_type, setInterestType] = useState(route.params.interestType)
  const student = useStudent()
  const education_level = newLevel ?? student?.education_level?.id
  const levelAndType = {education_level, interest_type}
  const entry = useEntry({
    student,
    section: preferences,
    entryId: education_preference_id,
    query: levelAndType,
    deleteFields: {interest_type_id: interest_type},
    initial: NEW_PREFERENCE,
    leave: newLevel
      ? () => navigation.dispatch(StackActions.popTo(APP_SCREENS.EDUCATION_DETAIL_OVERVIEW))
      : undefined,
  })
  const {answers, stored, discard} = entry
  const stream = optionOf(answers.education_stream)
  const degree = manyOf(answers.course_interest)
    .map(({id}) => id)
    .join(',')

  return (
    <EntryForm
      entry={entry}
      fields={interest_type ? fieldsOf(interest_type, education_level, answers, stored) : [TARGET]}
      options={{
        request: fetchEducationPreferenceField,
        searchName: 'q',
        query({name}) {
          const baseQuery = {user_id: student?.id, ...levelAndType}
          if (name === 'course_interest') return stream && {...baseQuery, stream: stream.id}
          if (name === 'area_of_interest')
            return degree ? {...baseQuery, stream: stream?.id, degree} : undefined
          return baseQuery
        },
      }}
      extraFields={{...levelAndType, update_preference: newLevel ? true : undefined}}
    >
      {newLevel && (
        <UpdatePreferenceSection
          education_level={newLevel}
          interestType={interest_type}
          setInterestType={interest => {
            setInterestType(interest)
            discard()
          }}
        />
      )}
    </EntryForm>
  )
}

/** An invisible required field: the form can’t be saved until `UpdatePreferenceSection` has an answer. */
const TARGET: FormField = {
  name: 'target',
  alternate_name: 'interest_type',
  label: 'What is your primary target?',
  required: true,
  backendValue: 'id',
}

function fieldsOf(interest: InterestType, level: number | undefined, answers: Answers, stored: Answers) {
  const isUndecided = optionOf(answers.education_stream)?.name === 'Not Decided'
  const fields = fieldsAt(PreferencesData[interest], level).filter(
    ({name}) => !(isUndecided && name === 'course_interest'),
  )
  return withChanges(fields, {
    ...(isUndecided && {area_of_interest: {fieldType: undefined}}),
    // One preference is always primary, so this can't be unticked: it changes when another one becomes primary.
    ...(stored.primary_interest_field && {primary_interest_field: {fieldType: undefined}}),
  })
}
