import type {IdpOption} from '../../src/services/IdpService'
import {type Account, signedInUser} from '../accounts'
import {stepsFor} from '../data/questionnaires'
import {isAnswered, markSubmitted, select, setAnswer, withSelection} from '../questionnaireAnswers'
import {answer, HttpError, service} from '../service'

type Answers = Record<string, unknown>

/** Steps whose answers are posted under the name of another step. */
const SAME_NAME: Record<string, string> = {
  state_exams: 'exams',
  users_state_colleges: 'colleges_non_pan',
}

const FORM_ID = 4711

function withAnswers(user: Account) {
  return stepsFor(user).map(step => {
    const {entity, value} = step
    const name = SAME_NAME[entity] ?? entity
    const marked = (options: unknown) => withSelection(user, name, options as IdpOption[])
    return {
      ...step,
      selected: isAnswered(user, name),
      value: Array.isArray(value)
        ? marked(value)
        : Object.fromEntries(Object.entries(value as object).map(([kind, list]) => [kind, marked(list)])),
    }
  })
}

/** Saves posted answers: a single value, or lists of ids, with those that were deselected under "unselected_…". */
function keepAnswers(user: Account, {uid: _, idp_type, idp_form_id: __, ...answers}: Answers) {
  if (idp_type !== user.idp_type) throw new HttpError(400, 'No such questionnaire waits for this student.')
  const names = stepsFor(user).map(({entity}) => SAME_NAME[entity] ?? entity)
  for (const [key, value] of Object.entries(answers)) {
    const name = key.replace(/^unselected_/, '')
    if (value === '') continue
    if (!names.includes(name)) throw new HttpError(400, `There is no question "${name}".`)
    if (!Array.isArray(value) || name === 'field_of_study') setAnswer(user, name, [value].flat())
    else for (const id of value) select(user, name, id, key === name)
  }
  return answer({})
}

/** The fields with an option's id, in the questionnaire on studying abroad. */
const ABROAD_IDS = ['country', 'year', 'streams', 'selected_exams', 'budget', 'loan_interested', 'passport']
const ONE_ANSWER = ['budget', 'loan_interested', 'passport']

/** The questionnaires that consist of steps. An account's `idp_type` names the pending one. */
export const questionnaires = service('idp', app => {
  app.get('/api/1/user_dashboard/get-idp', async request => {
    const user = signedInUser(request)
    const {idp_type = 'no-action', admission_preference_status = 1, user_location_form = false} = user
    return answer({
      idp_type,
      admission_preference_status,
      idp_form_id: FORM_ID,
      user_location_form,
      idp: withAnswers(user),
    })
  })

  for (const path of ['post-common-idp', 'school-idp-post'])
    app.post<{Body: Answers}>(`/api/1/user_dashboard/${path}`, async request => {
      const user = signedInUser(request)
      const {body} = request
      const status = body.admission_preference_status ?? body.admission_prefference_status
      if (status !== 2) return keepAnswers(user, body)
      markSubmitted(user)
      return answer({})
    })

  app.post<{Body: Answers}>('/api/1/user_dashboard/study-abroad-post', async request => {
    const user = signedInUser(request)
    const {entity, action, exam_id, score, ...body} = request.body
    if (entity === 'submit') {
      markSubmitted(user)
      return answer({})
    }
    if (entity === 'study_abroad_exam_score') {
      if (!score || Number.isNaN(Number(score))) throw new HttpError(400, 'That is no score.')
      setAnswer(user, `score of exam ${exam_id}`, [score])
      return answer({})
    }
    const step = stepsFor(user).find(({entity: name}) => name === entity)
    const key = ABROAD_IDS.find(name => body[name] !== undefined)
    if (!step || !key) throw new HttpError(400, 'Something is missing.')
    if (ONE_ANSWER.includes(key)) setAnswer(user, step.entity, [body[key]])
    else if (key === 'year') {
      const year = (step.value as {id: number; target_year: number}[]).find(
        ({target_year}) => target_year === Number(body.year),
      )
      select(user, step.entity, year?.id, action === 1)
    } else select(user, step.entity, body[key], action === 1)
    return answer({})
  })
})
