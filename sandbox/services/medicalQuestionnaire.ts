import type {IdpOption} from '../../src/services/IdpService'
import {type Account, signedInUser} from '../accounts'
import {cities} from '../data/cities'
import {exams} from '../data/exams'
import {branchesOf} from '../data/profileOptions'
import {cityOptions, collegesWhere, examOption, named, teaches} from '../data/questionnaires'
import {picture} from '../media'
import {chosen, isAnswered, markSubmitted, select, setAnswer, withSelection} from '../questionnaireAnswers'
import {answer, service} from '../service'

type Body = Record<string, unknown>
interface Query {
  mode?: string
  product_id?: string
  location_type?: string
}

const MEDICINE = 3
const HOME_STATE = '1'
const ABROAD = '3'

const withPicture = (option: IdpOption) => ({...option, image: picture('photo', option.name ?? '')})
const modes = named('Classroom, Online, I study by myself').map(withPicture)
/** By the ids of `modes`. Students who study by themselves need no institute. */
const INSTITUTES: Record<string, IdpOption[]> = {
  1: named('Udaan Medical Classes, Medhavi Academy, Shikhar Coaching, Saarthi Tutorials, Lakshya Point', 11),
  2: named('Pragya Online, Vaidya Live, Medhavi Online', 31),
}
const medicalExams = exams
  .map(({row}) => row)
  .filter(({plan}) => plan.stream === MEDICINE && plan.category === 'Entrance')
  .map(examOption)

function collegesFor(user: Account, location: string | undefined) {
  const home = cities.find(({city_id}) => city_id === user.location?.city_id)?.state_name
  if (location === ABROAD) return []
  return collegesWhere(
    college => teaches(MEDICINE)(college) && (location !== HOME_STATE || college.state === home),
  ).slice(0, 12)
}

/** Steps with a list of options: the field of the list in the answer, and the field of the student's choice. */
const LISTS: Record<
  string,
  {lists: string; key: string; options: (user: Account, query: Query) => IdpOption[]}
> = {
  mode: {lists: 'coaching_mode', key: '', options: () => modes},
  coaching: {lists: 'coaching', key: 'coaching_id', options: (_, {mode = ''}) => INSTITUTES[mode] ?? []},
  'coaching-location': {lists: 'value', key: 'location', options: () => cityOptions.slice(0, 8)},
  exam: {lists: 'exams', key: 'selected_exams', options: () => medicalExams},
  'other-specialization': {
    lists: 'branches',
    key: 'branch_ids',
    options: () => branchesOf(MEDICINE) as IdpOption[],
  },
}
/** Steps whose options are built into the app. */
const ANSWERS: Record<string, string> = {
  'preffered-location': 'preffered_location',
  'preffered-institute': 'institute',
}

const nameOf = (path: string) => `medicine: ${path}`
const DEGREE = nameOf('degree')
const MODE = nameOf('mode')
const COLLEGES = nameOf('colleges')

/** The questionnaire on medicine, which has an endpoint for each step. */
export const medicalQuestionnaire = service('idp', app => {
  const at = (path: string) => `/api/medical-idp/${path}`

  app.post(at('common-app-user-create'), async request => answer({id: signedInUser(request).id}))

  app.get(at('degree'), async request => {
    const user = signedInUser(request)
    return answer({degree: Number(chosen(user, DEGREE)[0] ?? 0), selected: isAnswered(user, DEGREE)})
  })
  app.post<{Body: Body}>(at('degree'), async request => {
    setAnswer(signedInUser(request), DEGREE, [request.body.degree_type])
    return answer({})
  })

  for (const [path, {lists, key, options}] of Object.entries(LISTS)) {
    app.get<{Querystring: Query}>(at(path), async request => {
      const user = signedInUser(request)
      return answer({
        [lists]: withSelection(user, nameOf(path), options(user, request.query)),
        selected: isAnswered(user, nameOf(path)),
      })
    })
    if (!key) continue
    app.post<{Body: Body}>(at(path), async request => {
      const user = signedInUser(request)
      const {action, mode, [key]: id} = request.body
      // A post with the id 0 sets the mode.
      if (path === 'coaching' && id === 0) setAnswer(user, MODE, [mode])
      else select(user, nameOf(path), id, action === 1)
      return answer({})
    })
  }

  for (const [path, key] of Object.entries(ANSWERS)) {
    app.get(at(path), async request => answer({selected: isAnswered(signedInUser(request), nameOf(path))}))
    app.post<{Body: Body}>(at(path), async request => {
      setAnswer(signedInUser(request), nameOf(path), [request.body[key]].flat())
      return answer({})
    })
  }

  app.get<{Querystring: Query}>(at('product'), async request =>
    answer({selected: isAnswered(signedInUser(request), nameOf(`product ${request.query.product_id}`))}),
  )
  app.post<{Body: Body}>(at('product'), async request => {
    const {product_id, action} = request.body
    setAnswer(signedInUser(request), nameOf(`product ${product_id}`), [action])
    return answer({})
  })

  app.get<{Querystring: Query}>(at('college'), async request => {
    const user = signedInUser(request)
    return answer({colleges: withSelection(user, COLLEGES, collegesFor(user, request.query.location_type))})
  })
  app.get(at('mdeical-idp-coaching-list'), async request =>
    answer({selected: isAnswered(signedInUser(request), COLLEGES)}),
  )
  app.post<{Body: Body}>(at('mdeical-idp-coaching-list'), async request => {
    const {coaching_id, action} = request.body
    select(signedInUser(request), COLLEGES, coaching_id, action === 1)
    return answer({})
  })

  app.post(at('submit'), async request => {
    markSubmitted(signedInUser(request))
    return answer({})
  })
})
