import type {BrochureGroup} from '../../src/services/CollegeCommonService'
import {signedInUser} from '../accounts'
import {colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {answer, HttpError, type Query, service} from '../service'
import {persisted} from '../state'

const courses = new Map([...colleges, ...collegesAbroad].map(({row}) => [`${row.college_id}`, row.courses]))

/** Returns a brochure for every branch of each degree. */
export const brochures = (collegeId = ''): BrochureGroup[] =>
  (courses.get(collegeId) ?? []).map(({id, degree, name, branches}) => ({
    label: name,
    options: branches.map((branch, index) => ({
      id: id * 10 + index,
      course_name: `${degree} in ${branch}`,
    })),
  }))

/** The latest user actions that the app has reported. */
const actions = persisted<unknown[]>('actions', [])

/** The college service: brochures, and statistics of user actions. */
export const college = service('college', app => {
  app.get<{Querystring: Query}>('/api/1/institution/download-brochure-list', async ({query}) =>
    answer(brochures(query.college_id)),
  )

  app.get<{Querystring: Query}>('/api/1/institution/download-brochure-mailer', async request => {
    const {college_id, course_id} = request.query
    const {email} = signedInUser(request)
    const course = brochures(college_id)
      .flatMap(({options}) => options)
      .find(({id}) => `${id}` === course_id)
    if (!course) throw new HttpError(404, 'This college has no such course.')
    if (!email) throw new HttpError(400, 'There is no e-mail address to send the brochure to.')
    return answer({}, `The brochure of ${course.course_name} is on its way to ${email}.`)
  })

  app.post('/api/1/institution/donwload-enquire-cta-update', async ({body}) => {
    actions.push(body)
    actions.splice(0, actions.length - 500)
    return answer({})
  })
})
