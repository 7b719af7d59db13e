import {isSet, listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {ScreenProps} from '#/navigation/routes'
import {today} from '#/platform/days'
import type {Reply, WorkExperienceGroup, WorkExperienceRole} from '#/services/EditProfileService'
import {
  deleteWorkExperience,
  fetchWorkExperience,
  fetchWorkExperienceField,
  updateworkExperience,
} from '#/store/editProfile'
import {dayProblem} from '#/ui/form/dayProblem'
import {textAnswer, withChanges} from '../form/answers'
import {EntryForm} from '../form/EntryForm'
import {type FormField, WorkExperienceData} from '../form/fieldTables'
import {type EntrySection, useEntry} from '../form/useEntry'

type Job = WorkExperienceRole & Pick<WorkExperienceGroup, 'delete_button'>

const jobs: EntrySection<Reply<WorkExperienceGroup[]>, Job> = {
  entryName: 'experience',
  idName: 'experience_id',
  read: fetchWorkExperience,
  save: updateworkExperience,
  remove: deleteWorkExperience,
  delayMs: 2000,
  idsIn: reply => listOf(reply?.data?.response_json).flatMap(({detail}) => listOf(detail).map(({id}) => id)),
  entryIn(reply) {
    const [group] = listOf(reply?.data?.response_json)
    const [role] = listOf(group?.detail)
    return role && {...role, delete_button: group?.delete_button}
  },
  answersFrom: ({
    company,
    designation,
    department,
    joining_date,
    leaving_date,
    current_company,
    delete_button,
  }) => ({
    companies: company,
    designation,
    department: department ?? '',
    joining_date,
    end_date: leaving_date || null,
    current_company: isSet(current_company),
    delete_button,
  }),
}

const NEW_JOB = {department: '', joining_date: null, end_date: null, current_company: false}

/** The form of a job. */
export function EditWorkExperience({route}: ScreenProps<'EditWorkExperience'>) {
  const {headerName, experienceId} = route.params
  const student = useStudent()
  const entry = useEntry({student, section: jobs, entryId: experienceId, initial: NEW_JOB})
  const {stored, answers} = entry
  const isCurrent = answers.current_company === true
  /** Validates only a changed date: an invalid stored one must not block the form. */
  const limited = (name: string, limits: Pick<FormField, 'earliest' | 'latest'>) => ({
    ...limits,
    error: answers[name] === stored[name] ? undefined : dayProblem(textAnswer(answers[name]), limits),
  })

  return (
    <EntryForm
      entry={entry}
      heading={headerName}
      fields={withChanges(WorkExperienceData, {
        joining_date: limited('joining_date', {latest: textAnswer(answers.end_date) || today()}),
        // Clears the end date only if there is one, so that the field isn't marked as cleared.
        current_company: {resets: answers.end_date ? {end_date: ''} : undefined},
        end_date: {
          ...limited('end_date', {earliest: textAnswer(answers.joining_date) || undefined}),
          disabled: isCurrent,
          required: !isCurrent,
        },
      })}
      options={{request: fetchWorkExperienceField, searchName: 'search_text', query: () => ({})}}
    />
  )
}
