import {dayOf} from '../../src/platform/days'
import type {
  DashboardIntro,
  DashboardNews,
  DiscoverFeedbackBody,
  DiscoverFilters,
  FeedbackReason,
  QuestionCardBody,
} from '../../src/services/DiscoverCommonService'
import {type Account, levelOf, signedInUser} from '../accounts'
import {articleCategories} from '../data/articles'
import {SORTS} from '../data/colleges'
import {examChoices} from '../data/exams'
import {news, newsCategories} from '../data/news'
import {streamNames} from '../data/studies'
import {giveFeedback} from '../feedback'
import {isSection, nextCard, saveAnswer} from '../questionCards'
import {answer, HttpError, type Query, service} from '../service'

const wantsAbroad = ({user_preferences}: Account) => user_preferences?.some(({id}) => id === 3) ?? false
const FIRST_COLLEGE_LEVEL = 9

function introOf(user: Account): DashboardIntro {
  const heading = `Hi ${user.name.split(' ')[0] || 'there'}, good to see you`
  if (levelOf(user) < FIRST_COLLEGE_LEVEL)
    return {heading, description: 'Olympiads, scholarships and books for your class.'}
  const stream = streamNames.get(Number(user.education_stream)) ?? 'your field'
  return {
    heading,
    description: wantsAbroad(user)
      ? `Universities abroad, tests and news for ${stream}.`
      : `Colleges, exams and news for ${stream}.`,
  }
}

/* ---- The tabs of the blocks ---- */

/** The dashboard's filter of colleges by their owner. */
const OWNERS = [
  {id: 1, label: 'All'},
  {id: 2, label: 'Private'},
  {id: 3, label: 'Government'},
]
const EXAM_SORTS = [
  {id: 1, label: 'Popular'},
  {id: 2, label: 'Exam date'},
  {id: 3, label: 'Last date to apply'},
]
const idOf = (choices: ReadonlyMap<number, string>, name: string) =>
  [...choices].find(([, known]) => known === name)?.[0] ?? 0
const {exam_category, examination_type} = examChoices

const examTab = (title: string, request_data: Record<string, number>, sorts = EXAM_SORTS) => ({
  id: Object.values(request_data)[0] ?? 0,
  title,
  request_data,
  dropdown: sorts,
})
const EXAM_TABS = {
  school: [
    examTab('Olympiads', {exam_category: idOf(exam_category, 'Olympiad')}),
    examTab('Scholarships', {exam_category: idOf(exam_category, 'Scholarship')}),
  ],
  college: [
    examTab('National', {examination_type: idOf(examination_type, 'National Level')}),
    examTab('State', {examination_type: idOf(examination_type, 'State Level')}),
    examTab('Scholarships', {exam_category: idOf(exam_category, 'Scholarship')}),
    examTab('Government jobs', {exam_category: idOf(exam_category, 'Recruitment')}),
  ],
  // No sort orders, since there are only a few.
  abroad: [examTab('International', {examination_type: idOf(examination_type, 'International')}, [])],
}

/** Moves the matching items to the start of the list. */
const withFirst = <Item>(items: Item[], isFirst: (item: Item) => boolean) => [
  ...items.filter(isFirst),
  ...items.filter(item => !isFirst(item)),
]

function tabsFor(user: Account): DiscoverFilters {
  const isSchool = levelOf(user) < FIRST_COLLEGE_LEVEL
  const isAbroad = wantsAbroad(user)
  const field = streamNames.get(Number(user.education_stream))
  const ownField = field ? [examTab(field, {stream: Number(user.education_stream)})] : []
  const ownExams = isSchool ? EXAM_TABS.school : [...ownField, ...EXAM_TABS.college]
  const topic = isSchool ? 'school' : isAbroad ? 'study-abroad' : 'college-university'
  const articles = [...articleCategories].map(([id, title]) => ({id, title}))
  const topics = Object.entries(newsCategories).map(([value, {title}]) => ({value, title}))
  return {
    indian_college: [
      {id: SORTS.fame, title: 'Popular', dropdown: OWNERS},
      {id: SORTS.nirf, title: 'NIRF ranking', dropdown: OWNERS},
      {id: SORTS.quillora, title: 'Quillora ranking', dropdown: OWNERS.slice(0, 1)},
    ],
    exam: isAbroad ? [...EXAM_TABS.abroad, ...ownExams] : ownExams,
    article: isAbroad ? withFirst(articles, ({title}) => title === 'Study abroad') : articles,
    news: withFirst(topics, ({value}) => value === topic),
  }
}

/* ---- News ---- */

function newsFor({news_type = '', stream, limit = '10'}: Query): DashboardNews[] {
  const wanted = news.filter(({category}) => !(news_type in newsCategories) || category === news_type)
  // News about the student's own field comes first.
  const isOwn = (item: (typeof news)[number]) => Number(`${item.stream}` === stream)
  return wanted
    .sort((a, b) => isOwn(b) - isOwn(a) || b.time - a.time)
    .slice(0, Number(limit) || 10)
    .map(({id, title, slug, summary, image, isLive, time}) => {
      const date = new Date(time)
      return {
        id,
        title,
        url: `/www.quillora.com/news/${slug}`,
        page_description: summary,
        image_path: image,
        live_blog: isLive ? 1 : 0,
        updated: date.toISOString(),
        date: dayOf(date).split('-').reverse().join('-'),
      }
    })
}

/* ---- The service ---- */

const REASONS: FeedbackReason[] = [
  'They are not for my field',
  'They are too far away',
  'I know them all',
  'Others (Please specify)',
].map((name, index) => ({id: index + 1, name}))

/** The content of the home page. */
export const discover = service('dashboard', app => {
  app.get('/api/1/dashboard/user/intro', async request => answer(introOf(signedInUser(request))))

  app.get('/api/1/dashboard/discover/filters', async request => answer(tabsFor(signedInUser(request))))

  app.get<{Querystring: Query}>('/api/1/side-panel/news', async ({query}) =>
    answer({results: newsFor(query)}),
  )

  app.get<{Querystring: Query}>('/api/2/dashboard/user/question-card', async request => {
    const {section = ''} = request.query
    if (!isSection(section)) throw new HttpError(400, 'There is no such section.')
    return answer(nextCard(signedInUser(request), section))
  })
  app.post<{Body: QuestionCardBody}>('/api/1/dashboard/user/question-card', async request => {
    const {body} = request
    const user = signedInUser(request)
    if (!isSection(body.section) || !body.value || !saveAnswer(user, body))
      throw new HttpError(400, 'Nobody has asked that.')
    return answer({})
  })

  app.get('/api/1/dashboard/discover/feedback-reasons', async () => answer(REASONS))
  app.post<{Body: DiscoverFeedbackBody}>('/api/1/dashboard/discover/feedback', async request => {
    giveFeedback(signedInUser(request).id, request.body.block_id)
    return answer({})
  })
})
