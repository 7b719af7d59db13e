import type {Campaign} from '../../src/services/BaseCommonService'
import {type Account, signedInUser, userOf} from '../accounts'
import {type CollegeRecord, colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {datesOf, isToCome} from '../data/events'
import {exams, slugOf} from '../data/exams'
import {isPostgraduate, streamNames} from '../data/studies'
import {dateText} from '../days'
import {picture} from '../media'
import {SeededRandom} from '../random'
import {answer, type Query, service} from '../service'
import {persisted} from '../state'
import {rupees} from '../webPage'

interface Lead {
  uid: number
  campaign_id?: number
  [field: string]: unknown
}
const leads = persisted<Lead[]>('leads', [])

const everyCollege = [...colleges, ...collegesAbroad].map(({row}) => row)
const byId = new Map(everyCollege.map(college => [college.college_id, college]))

/**
 * The kinds of campaigns that the app handles differently: for students of the college's streams; with an application
 * on an external page; and for an intake so far ahead that no student matches yet. Some colleges have no campaign.
 */
const KINDS = ['students', 'students', 'outside', 'students', 'laterIntake', 'none'] as const
type Kind = (typeof KINDS)[number]
const kindOf = ({college_id}: CollegeRecord): Kind => KINDS[college_id % KINDS.length] ?? 'none'

/** Returns the campaigns' id for the level of study. */
const levelOf = (degree: string) => (isPostgraduate(degree) ? 2 : 1)

/** Returns the card's caption, about the course in the student's stream if there is one. */
function captionOf({college_id, displayName, courses}: CollegeRecord, stream?: number) {
  const [main] = courses
  const {name, branches, fee = 0} = courses.find(course => course.stream === stream) ?? main ?? {}
  const last = datesOf('college', college_id)
    .filter(isToCome)
    .find(({date_type}) => date_type === 'Application End Date')
  const {between, one} = new SeededRandom(`campaign of ${displayName}`)
  return one(
    `${name} from ${rupees(fee)} a year. Scholarships for early applicants.`,
    `${between(12, 60)} seats left in ${branches?.[0]}. The form takes five minutes.`,
    last
      ? `Apply for ${name} until ${dateText(`${last.event_start_date}`)}.`
      : `Apply for ${name} now, and hear from us within a week.`,
  )
}

function campaignOf(
  college: CollegeRecord | undefined,
  ip: string,
  user?: Account,
  stream?: number,
): Partial<Campaign> {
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
  return {
    campaign_id: college_id,
    form_id: college_id * 100,
    external: kind === 'outside',
    url: kind === 'outside' ? `/www.quillora.com/apply/${slugOf(displayName)}` : undefined,
    ip,
    btn_text: has ? 'Applied' : 'Apply',
    logo: picture('logo', displayName),
    form_name: displayName,
    caption: captionOf(college, stream),
    stream_level: audience.slice(0, Math.ceil(audience.length / 2)),
    domain_stream: audience.slice(Math.ceil(audience.length / 2)),
    action_location: 'RHB_',
  }
}

/** Returns colleges with campaigns for the student's stream. Those with it as their main stream come first. */
function featured(among: CollegeRecord[], stream: number, level: number) {
  const isKnownFor = ({courses}: CollegeRecord) => Number(courses[0]?.stream === stream)
  const wanted = among
    .filter(({courses}) =>
      courses.some(course => course.stream === stream && levelOf(course.degree) === level),
    )
    .sort((a, b) => isKnownFor(b) - isKnownFor(a))
  const of = (kind: Kind, count: number) => wanted.filter(college => kindOf(college) === kind).slice(0, count)
  return [...of('students', 4), ...of('outside', 1), ...of('laterIntake', 1)]
}

const india = colleges.map(({row}) => row)
const abroad = collegesAbroad.map(({row}) => row)

/** The paid campaigns of colleges, which are part of the main web site. */
export const campaigns = service('www', app => {
  app.get<{Querystring: Query}>('/dj-api/user-dashboard-featured-college', async request => {
    const {query, ip} = request
    const user = userOf(request)
    const isAbroad = !!query.inventory_type
    const stream = Number(query.stream ?? user?.education_stream)
    const level = query.level === '2' ? 2 : 1
    const colleges = featured(isAbroad ? abroad : india, stream, level)
    const list = colleges.map(college => campaignOf(college, ip, user, stream))
    return isAbroad ? {tallimo: list} : {data: list}
  })

  app.get<{Querystring: Query}>('/api/tallimo', async request => {
    const {query, ip} = request
    const user = userOf(request)
    if (query.inventory_type === 'right_block') {
      const level = query.adm_level === '2' ? 2 : 1
      const stream = Number(query.adm_domain_id)
      return {
        headline: `Admissions are open in ${streamNames.get(stream) ?? 'many fields'}`,
        tallimo: featured(india, stream, level).map(college => campaignOf(college, ip, user, stream)),
      }
    }
    // An exam shows the campaign of a college that accepts it.
    const ofExam = (id: string) => {
      const exam = exams.find(({row}) => `${row.exam_id}` === id)?.row
      const takers = india.filter(({exams}) => exams?.some(({exam_slug}) => exam_slug === exam?.url))
      return campaignOf(takers[Number(id) % takers.length], ip, user, exam?.plan.stream)
    }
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
