import {useState} from 'react'
import {isSet} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import type {
  EducationHistory,
  EducationHistoryEntry,
  EducationHistorySaved,
  FieldQuery,
  Reply,
} from '#/services/EditProfileService'
import {
  deleteEducationHistory,
  fetchEducationHistory,
  fetchEducationHistoryField,
  fetchProfileOverview,
  updateEducationHistory,
} from '#/store/editProfile'
import {useAppDispatch} from '#/store/hooks'
import {ConfirmationBottomModal} from '#/ui/ConfirmationBottomModal'
import {fieldsAt, idOf, optionFrom, optionOf, textAnswer, withChanges} from '../form/answers'
import {EntryForm} from '../form/EntryForm'
import {educationLevelValue} from '../form/educationLevel'
import {EducationHistoryData, type FormField} from '../form/fieldTables'
import {educationScoreProblem} from '../form/scores'
import {type EntrySection, useEntry} from '../form/useEntry'
import {hasPreferences} from '../preferences/interests'
import {educationIn} from '../records'

const educations: EntrySection<Reply<EducationHistory>, EducationHistoryEntry, EducationHistorySaved> = {
  entryName: 'history',
  idName: 'education_history_id',
  read: fetchEducationHistory,
  save: updateEducationHistory,
  remove: deleteEducationHistory,
  idsIn: reply => educationIn(reply).past.map(({id}) => id),
  entryIn(reply) {
    const entry = reply?.data?.response_json
    return entry?.level ? entry : undefined
  },
  answersFrom: ({score, passing_year, ...entry}) => ({
    education_level: optionFrom(entry.level),
    stream: optionFrom(entry.stream),
    aspiring_stream: optionFrom(entry.aspiring_stream),
    course_interest: optionFrom(entry.degree),
    specialisation: optionFrom(entry.specialisation),
    college: optionFrom(entry.institution),
    school: optionFrom(entry.institution),
    school_board: optionFrom(entry.school_board),
    // The server sends this id if there is no year.
    passing_year: passing_year?.id === 'Passing Year' ? null : optionFrom(passing_year),
    grading_type: optionFrom(entry.grading_type),
    score: score && typeof score === 'object' ? optionFrom(score, score.value) : `${score ?? ''}`,
    delete_button: entry.delete_button,
  }),
}

/** The form of the current education or a past one. */
export function AddEditEducationHistory({route, navigation}: ScreenProps<'EditEducationHistory'>) {
  const {historyId, historyData, currently_pursuing = false} = route.params
  const dispatch = useAppDispatch()
  const [newLevel, setNewLevel] = useState<number>()
  const student = useStudent()
  const entry = useEntry({
    student,
    section: educations,
    entryId: historyId,
    query: currently_pursuing ? {currently_pursuing: 1} : undefined,
    initial: historyData && educations.answersFrom(historyData),
    onSaved({data}) {
      // Reloads the stored user details, which include the level.
      if (currently_pursuing && student) dispatch(fetchProfileOverview({user_id: student.id}))
      const level = Number(data?.level ?? education_level)
      // On a retry after a lost answer, the server doesn't mention the new level any more.
      const levelBefore = idOf(entry.stored.education_level)
      const isNewLevel = isSet(data?.update_preference) || (!!levelBefore && Number(levelBefore) !== level)
      const asksForPreferences = currently_pursuing && isNewLevel && hasPreferences(level)
      if (asksForPreferences) setNewLevel(level)
      return asksForPreferences
    },
  })
  const {answers} = entry
  const user_id = student?.id
  const education_level = idOf(answers.education_level)
  const stream = idOf(answers.stream)
  const grading = optionOf(answers.grading_type)

  const known = {user_id, education_level}
  /** The parameters for the options of fields that depend on more than the level. */
  const queries: Record<string, Partial<FieldQuery> | undefined> = {
    education_level: {
      user_id,
      education_level: education_level ?? student?.education_level?.id,
      currently_pursuing: currently_pursuing ? 1 : undefined,
    },
    course_interest: stream ? {education_level, stream} : undefined,
    specialisation: stream ? {...known, stream, degree: idOf(answers.course_interest)} : undefined,
    passing_year: {...known, currently_pursuing: currently_pursuing ? 1 : 0},
    score: {...known, grading_type: grading?.id},
  }

  return (
    <>
      <EntryForm
        entry={entry}
        heading={historyId || historyData ? 'Edit' : 'Add new'}
        fields={withChanges(fieldsAt(EducationHistoryData, education_level), {
          course_interest: {optionsTitle: educationLevelValue(optionOf(answers.education_level))},
          score: scoreField(grading?.name, textAnswer(answers.score)),
        })}
        options={{
          request: fetchEducationHistoryField,
          searchName: 'q',
          query: ({name}) => (name in queries ? queries[name] : known),
        }}
        extraFields={currently_pursuing ? {currently_pursuing: 1} : undefined}
        hasDiscard
      />
      <ConfirmationBottomModal
        modalOpen={newLevel !== undefined}
        setModalOpen={() => setNewLevel(undefined)}
        heading="Current level changed!"
        content="Since you have changed your current education level, please update your preferences"
        buttonText="Go to preferences"
        onButtonPress={() =>
          navToScreen(
            navigation,
            APP_SCREENS.ADD_EDIT_EDUCATION_PREFERENCE_OVERVIEW,
            // Replaces the form, so that back doesn't lead to it again.
            NAV_ACTION.REPLACE,
            {education_level: newLevel},
          )
        }
      />
    </>
  )
}

/** Returns the type of the score's field: text, or a picker for grades. Without a grading type it is hidden. */
function scoreField(grading: string | undefined, score: string): Partial<FormField> {
  if (!grading) return {}
  return grading === 'Grades'
    ? {fieldType: 'picker'}
    : {fieldType: 'text', error: educationScoreProblem(score, grading)}
}
