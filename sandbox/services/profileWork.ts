import type {
  WorkExperienceGroup,
  WorkExperienceRole,
  WorkExperienceUpdate,
} from '../../src/services/EditProfileService'
import {companies, designations} from '../data/profileOptions'
import {DAY} from '../days'
import {ownerOf, profileSection, searchOptions} from '../profileSections'
import {answer, HttpError, service} from '../service'

const section = profileSection<Omit<WorkExperienceRole, 'id' | 'exp_string'>>('workExperience')
type Role = ReturnType<typeof section.read>

const daysOf = ({joining_date, leaving_date}: Role) =>
  (Date.parse(leaving_date ?? new Date().toISOString()) - Date.parse(joining_date ?? '')) / DAY

/** Formats a duration like "1 yr 3 mos". */
function duration(days: number) {
  const months = Math.max(1, Math.round(days / 30.4))
  const parts = [
    [Math.floor(months / 12), 'yr'],
    [months % 12, 'mo'],
  ] as const
  return parts
    .filter(([count]) => count > 0)
    .map(([count, unit]) => `${count} ${unit}${count > 1 ? 's' : ''}`)
    .join(' ')
}

/** Groups roles by company, each with the newest role first. */
function grouped(roles: Role[]): WorkExperienceGroup[] {
  const newestFirst = roles.toSorted((a, b) => `${b.joining_date}`.localeCompare(`${a.joining_date}`))
  const employers = [...new Map(newestFirst.map(({company}) => [company?.id, company])).values()]
  return employers.map(company => {
    const detail = newestFirst.filter(role => role.company?.id === company?.id)
    return {
      company: company ?? {id: 0, name: ''},
      total_exp_string: duration(detail.reduce((days, role) => days + daysOf(role), 0)),
      delete_button: true,
      detail: detail.map(role => ({...role, exp_string: duration(daysOf(role))})),
    }
  })
}

interface Query {
  experience_id?: string
  field?: string
  search_text?: string
}

/** The student's work experience. */
export const profileWork = service('dashboard', app => {
  app.get<{Querystring: Query}>('/api/1/dashboard/work-experience/overview', async request => {
    const {experience_id: id} = request.query
    const user = ownerOf(request)
    return answer({response_json: grouped(id ? [section.read(user, id)] : section.list(user))})
  })

  app.get<{Querystring: Query}>('/api/1/dashboard/work-experience/details', async ({query}) => {
    const {field = '', search_text} = query
    const all = {companies, designation: designations}[field] ?? []
    return answer({field, response_json: searchOptions(all, search_text)})
  })

  app.post<{Body: WorkExperienceUpdate}>('/api/1/dashboard/work-experience/update', async request => {
    const user = ownerOf(request)
    const {company, designation, department, joining_date, leaving_date, current_company} = request.body
    const isComplete = company?.id && designation?.id && joining_date && (current_company || leaving_date)
    if (!isComplete) throw new HttpError(400, 'Something is missing.')
    section.save(user, {
      company: {id: company.id ?? 0, name: company.name ?? ''},
      designation: {id: designation.id ?? 0, name: designation.name ?? ''},
      department,
      joining_date,
      leaving_date: current_company ? null : leaving_date,
      current_company,
    })
    return answer({})
  })

  app.delete<{Body: {experience_id: number}}>('/api/1/dashboard/work-experience/delete', async request => {
    section.remove(ownerOf(request), request.body.experience_id)
    return answer({})
  })
})
