import {listOf} from '#/core/records'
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
import {adapted, textOf} from '../form/answers'
import {EntryForm} from '../form/EntryForm'
import {WorkExperienceData} from '../form/fieldTables'
import {type EntrySection, useEntry} from '../form/useEntry'

type Job = WorkExperienceRole & Pick<WorkExperienceGroup, 'delete_button'>

const jobs: EntrySection<Reply<WorkExperienceGroup[]>, Job> = {
  word: 'experience',
  idName: 'experience_id',
  read: fetchWorkExperience,
  save: updateworkExperience,
  remove: deleteWorkExperience,
  settles: 2000,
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
    end_date: leaving_date,
    current_company: !!current_company,
    delete_button,
  }),
}

const NEW_JOB = {department: '', joining_date: null, end_date: null, current_company: false}

/** Where the student works or has worked, as what, and how long. */
export function EditWorkExperience({route}: ScreenProps<'EditWorkExperience'>) {
  const {headerName, experienceId} = route.params
  const student = useStudent()
  const entry = useEntry({student, section: jobs, id: experienceId, start: NEW_JOB})
  const {joining_date, end_date, current_company} = entry.answers
  const isCurrent = current_company === true

  return (
    <EntryForm
      entry={entry}
      heading={headerName}
      fields={adapted(WorkExperienceData, {
        joining_date: {latest: textOf(end_date) || today()},
        end_date: {earliest: textOf(joining_date) || undefined, disabled: isCurrent, required: !isCurrent},
      })}
      options={{request: fetchWorkExperienceField, searchName: 'search_text', query: () => ({})}}
    />
  )
}
