import type {
  EducationHistoryEntry,
  EducationHistoryUpdate,
  Option,
} from '../../src/services/EditProfileService'
import {type Account, levelOf, signedInUser} from '../accounts'
import {colleges} from '../data/colleges'
import {
  boards,
  branchesOf,
  degreesOf,
  grades,
  gradingTypes,
  levelGroups,
  levels,
  named,
  schoolStreams,
  schools,
  streams,
  years,
} from '../data/profileOptions'
import {classYear} from '../days'
import {ownerOf, profileSection, searchOptions} from '../profileSections'
import {answer, HttpError, service} from '../service'

type Entry = Omit<EducationHistoryEntry, 'id'> & {isCurrent: boolean}

const isSchool = (level: unknown) => Number(level) <= 13

const collegeOptions: Option[] = colleges.map(({row}) => ({id: row.college_id, name: row.displayName}))

/** Returns the entries for the answers of the sign-up, and for class 10, two years before class 12. */
function initialEntries(user: Account): Entry[] {
  const level = levelOf(user)
  // The sign-up asks only pupils for the year.
  const year = Number(user.current_education_passing_year) || (isSchool(level) ? classYear() : 0)
  const current = level > 0 ? [entryOf({education_level: level, passing_year: year}, true)] : []
  const school = schools.find(({name}) => name.endsWith('Pune'))?.id
  const class10 = {
    education_level: 10,
    passing_year: year - 2,
    school,
    board: 1,
    grading_type: 1,
    score: '88',
  }
  return user.has_class_10 ? [...current, entryOf(class10, false)] : current
}

const yearOption = (year?: Option['id']) => (year ? {id: Number(year), name: `${year}`} : undefined)

function entryOf(posted: EducationHistoryUpdate, isCurrent: boolean): Entry {
  const {education_level: level, stream, degree, branch, score} = posted
  const atSchool = isSchool(level)
  const chosen = {
    degree: named(degreesOf(stream, level), degree),
    specialisation: named(branchesOf(stream), branch),
    stream: named(streams, stream),
  }
  const institution = atSchool ? named(schools, posted.school) : named(collegeOptions, posted.college)
  const grading_type = named(gradingTypes, posted.grading_type)
  const grade = grading_type?.name === 'Grades' && grades.find(({name}) => name === score)
  return {
    ...chosen,
    isCurrent,
    level: named(levels, level),
    institution,
    institution_type: atSchool ? 'school' : 'college',
    aspiring_stream: named(schoolStreams, posted.aspiring_stream),
    school_board: named(boards, posted.board),
    passing_year: yearOption(posted.passing_year),
    grading_type,
    score: grade ? {id: Number(grade.id), value: grade.name} : (score ?? ''),
    display_level_name: named(levels, level)?.name,
    display_course_name: [chosen.degree ?? chosen.stream, chosen.specialisation]
      .flatMap(option => option?.name ?? [])
      .join(', '),
    display_institute_name: institution?.name,
    delete_button: !isCurrent,
  }
}

const section = profileSection<Entry>('educationHistory', initialEntries)

interface Query {
  education_history_id?: string
  field?: string
  education_level?: string
  currently_pursuing?: string
  stream?: string
  q?: string
}

const OPTIONS: Record<string, (query: Query, user: Account) => object[]> = {
  // A past education can't be above the current level.
  education_level: ({currently_pursuing}, user) =>
    levelGroups
      .map(({label, options}) => ({
        label,
        options: options.filter(({id}) => currently_pursuing === '1' || Number(id) <= levelOf(user)),
      }))
      .filter(({options}) => options.length > 0),
  aspiring_stream: () => [{label: 'Stream in class 11 and 12', options: schoolStreams}],
  education_stream: () => streams,
  course_interest: ({stream, education_level}) => degreesOf(stream, education_level),
  area_of_interest: ({stream, q}) => searchOptions(branchesOf(stream), q),
  school: ({q}) => searchOptions(schools, q),
  college: ({q}) => searchOptions(collegeOptions, q),
  passing_year: ({currently_pursuing}) =>
    currently_pursuing === '1' ? years(-5, 5) : years(-20, 0).reverse(),
  grading_type: () => gradingTypes.filter(({name}) => name !== 'Marks' && name !== 'Rank'),
  score: () => grades,
}

/** The student's current and past education. */
export const profileEducation = service('dashboard', app => {
  app.get<{Querystring: Query}>('/api/1/dashboard/education-history/overview', async request => {
    const {education_history_id: id} = request.query
    const user = ownerOf(request)
    if (id) return answer({response_json: section.read(user, id)})
    const all = section.list(user)
    return answer({
      response_json: {
        current_pursuing: all.filter(({isCurrent}) => isCurrent),
        past_education: all.filter(({isCurrent}) => !isCurrent),
      },
    })
  })

  app.get<{Querystring: Query & {user_id?: string}}>(
    '/api/1/dashboard/education-history/details',
    async request => {
      const {field = ''} = request.query
      return answer({field, response_json: OPTIONS[field]?.(request.query, signedInUser(request)) ?? []})
    },
  )

  app.post<{Body: EducationHistoryUpdate}>('/api/1/dashboard/education-history/update', async request => {
    const user = ownerOf(request)
    const {education_level, passing_year, currently_pursuing} = request.body
    if (!named(levels, education_level) || !passing_year) throw new HttpError(400, 'Something is missing.')
    if (!currently_pursuing) {
      section.save(user, entryOf(request.body, false))
      return answer({})
    }

    const level = Number(education_level)
    const hasMoved = level !== levelOf(user)
    user.education_level = {
      ...user.education_level,
      id: level,
      name: named(levels, level)?.name,
      old_level_id: level,
      preferred_education_levels: [level],
    }
    user.current_education_passing_year = Number(passing_year)
    const current = section.entriesOf(user).find(({isCurrent}) => isCurrent)
    section.save(user, entryOf(request.body, true), current?.id ?? 0)
    // Up to class 8 there are no preferences.
    return answer(hasMoved && level > 8 ? {update_preference: true, level} : {})
  })

  app.delete<{Body: {education_history_id: number}}>(
    '/api/1/dashboard/education-history/delete',
    async request => {
      section.remove(ownerOf(request), request.body.education_history_id)
      return answer({})
    },
  )
})
