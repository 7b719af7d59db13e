import type {Campaign} from '../../src/services/BaseCommonService'
import {type Account, signedInUser, userOf} from '../accounts'
import {type CollegeRecord, colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {slugOf} from '../data/exams'
import {isPostgraduate, streamNames} from '../data/studies'
import {picture} from '../media'
import {answer, type Query, service} from '../service'
import {kept} from '../state'

interface Lead {
  uid: number
  campaign_id?: number
  form_ids?: number[]
  [field: string]: unknown
}
export const leads = kept<Lead[]>('leads', [])

const everyCollege = [...colleges, ...collegesAbroad].map(({row}) => row)
const byId = new Map(everyCollege.map(college => [college.college_id, college]))

/**
 * What a college's campaign wants. The app tells these apart: an application on an outside page; students of the
 * college's streams; and an intake so far ahead that nobody fits yet. Some colleges have no campaign.
 */
const KINDS = ['students', 'students', 'outside', 'students', 'laterIntake', 'none'] as const
type Kind = (typeof KINDS)[number]
const kindOf = ({college_id}: CollegeRecord): Kind => KINDS[college_id % KINDS.length] ?? 'none'

/** The campaigns' own numbers for the two levels of study. */
const levelOf = (degree: string) => (isPostgraduate(degree) ? 2 : 1)

function campaignOf(college: CollegeRecord | undefined, ip: string, user?: Account): Partial<Campaign> {
  const kind = college ? kindOf(college) : 'none'
  if (!college || kind === 'none') return {}
  const {college_id, displayName, courses} = college
  const firstYear = new Date().getFullYear() + (kind === 'laterIntake' ? 6 : 0)
  const wanted = new Map(
    courses.map(({stream, degree}) => [`${stream} ${levelOf(degree)}`, {stream, level: levelOf(degree)}]),
  )
  const audience = [...wanted.values()].flatMap(({stream, level}) =>
    [0, 1, 2].map(ahead => ({
      level,
      stream,
      target_year: firstYear + ahead,
      form_id: college_id * 100 + stream,
    })),
  )
  const has = leads.some(({uid, campaign_id}) => uid === user?.id && campaign_id === college_id)
  const [{degree = '', stream = 0} = {}] = courses
  return {
    campaign_id: college_id,
    form_id: college_id * 100,
    external: kind === 'outside',
    url: kind === 'outside' ? `/www.quillora.com/apply/${slugOf(displayName)}` : undefined,
    ip,
    btn_text: has ? 'Applied' : 'Apply',
    logo: picture('logo', displayName),
    form_name: displayName,
    caption: `Admissions open for ${degree} and more in ${streamNames.get(stream)}. Scholarships for early applicants.`,
    stream_level: audience.slice(0, Math.ceil(audience.length / 2)),
    domain_stream: audience.slice(Math.ceil(audience.length / 2)),
    action_location: 'RHB_',
  }
}

/** Colleges that pay to be seen: mostly for what the student wants to study, and one of each other kind. */
function featured(among: CollegeRecord[], stream: number, level: number) {
  const wanted = among.filter(({courses}) =>
    courses.some(course => course.stream === stream && levelOf(course.degree) === level),
  )
  const of = (kind: Kind, from: CollegeRecord[], count: number) =>
    from.filter(college => kindOf(college) === kind).slice(0, count)
  const others = among.filter(
    ({courses}) =>
      courses.every(course => course.stream !== stream) &&
      courses.some(({degree}) => levelOf(degree) === level),
  )
  return [
    ...of('students', wanted, 3),
    ...of('outside', wanted, 1),
    ...of('laterIntake', wanted, 1),
    ...of('students', others, 1),
  ]
}

const india = colleges.map(({row}) => row)
const abroad = collegesAbroad.map(({row}) => row)

/** The paid campaigns of colleges, which the main web site keeps. */
export const campaigns = service('www', app => {
  app.get<{Querystring: Query}>('/dj-api/user-dashboard-featured-college', async request => {
    const {query, ip} = request
    const user = userOf(request)
    const isAbroad = !!query.inventory_type
    const stream = Number(query.stream ?? user?.education_stream)
    const level = query.level === '2' ? 2 : 1
    const colleges = featured(isAbroad ? abroad : india, stream, level)
    const list = colleges.map(college => campaignOf(college, ip, user))
    return isAbroad ? {tallimo: list} : {data: list}
  })

  app.get<{Querystring: Query}>('/api/tallimo', async request => {
    const {query, ip} = request
    const user = userOf(request)
    if (query.inventory_type === 'right_block') {
      const level = query.adm_level === '2' ? 2 : 1
      const wanted = featured(india, Number(query.adm_domain_id), level)
      return {
        headline: `Admissions are open in ${streamNames.get(Number(query.adm_domain_id)) ?? 'many fields'}`,
        tallimo: wanted.map(college => campaignOf(college, ip, user)),
      }
    }
    // An exam's campaign is that of a college that takes it.
    const ofExam = (id: string) => campaignOf(india[(Number(id) * 7) % india.length], ip, user)
    if (query.exam_ids) {
      const ids = query.exam_ids.split(',').filter(id => Number(id) > 0)
      return Object.fromEntries(ids.map(id => [id, ofExam(id)]))
    }
    if (query.entity_type === 'exam') return ofExam(query.entity_id ?? '')
    return campaignOf(
      query.entity_type === 'college' ? byId.get(Number(query.entity_id)) : undefined,
      ip,
      user,
    )
  })

  app.post<{Body: Partial<Lead>}>('/api/tallimo-leads', async request => {
    const {id: uid} = signedInUser(request)
    leads.push({...request.body, uid})
    return answer({lead_id: leads.length})
  })

  app.post('/dj-api/push-clever-tap-data', async () => answer({}))
})
