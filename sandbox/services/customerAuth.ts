import {randomUUID} from 'node:crypto'
import type {LoginAnswer} from '../../src/services/AppApi'
import {type Account, accounts, createAccount, logIn, signedInUser, userOf} from '../accounts'
import {settings} from '../controls'
import {domains} from '../data/domains'
import {type Answers, missingFields, saveAnswers, setMissingFields} from '../profile'
import {answer, HttpError, service} from '../service'
import {BLOCKED_EMAIL, type SignInCase, signInCases} from '../signInCases'
import {persisted} from '../state'
import {userRecord} from '../userRecord'

const caseOf = (mobile: string): SignInCase | undefined => signInCases.find(known => known.mobile === mobile)

/** The mobile numbers that were verified by an OTP. */
const proved = persisted<Record<string, true>>('provedNumbers', {})
/** The verified number of each "user_uuid" that a login has returned for the sign-up. */
const newStudents = persisted<Record<string, string>>('newStudents', {})
/** When a number whose OTP request was refused can retry. */
const refusedUntil = persisted<Record<string, number>>('codesRefusedUntil', {})

const isRightCode = (otp: unknown) => otp != null && Number(otp) === Number(settings.otp)

/** Returns the account of a number. Those of `signInCases` are created on first use. */
function accountOf(mobile: string): Account | undefined {
  const known = Object.values(accounts).find(({phone_number}) => phone_number === mobile)
  const {account, missing = []} = caseOf(mobile) ?? {}
  if (known || !account) return known
  const created = createAccount({...account, phone_number: mobile})
  setMissingFields(created, missing)
  return created
}

const domainOf = ({user_domain}: Partial<Account>) =>
  domains.find(({id}) => id === Number(user_domain)) ?? domains[0]

/** Returns the answer after a successful verification: for the sign-up, for an incomplete profile, or with a login. */
function verifiedAnswer(mobile: string): LoginAnswer['data'] {
  const account = accountOf(mobile)
  const domain = domainOf(account ?? {})
  const checked = {otp_response: true, ask_update_profile: true, user_domain_data: domain}
  if (!account) {
    const user_uuid = randomUUID()
    newStudents[user_uuid] = mobile
    return {...checked, user_type: 'new_user', user_uuid}
  }
  if (missingFields(account).length > 0)
    return {...checked, user_id: account.id, user_domain_id: domain?.id, user_email: account.email}
  return {otp_response: true, ...logIn(account)}
}

interface LoginForm {
  mobile_number: string | number
  otp?: number
  otp_on?: 'mobile' | 'email'
  email?: string
  email_confirm?: boolean
  mobile_otp_verify?: boolean
}

function login({
  mobile_number,
  otp,
  otp_on,
  email,
  email_confirm,
  mobile_otp_verify,
}: LoginForm): LoginAnswer['data'] {
  const mobile = String(mobile_number)
  const refuse = (requirement: string) => ({otp_response: false, required_field: [requirement]})

  if (mobile_otp_verify) {
    if (!proved[mobile] || !email) return refuse('otp')
    const {email: proof} = caseOf(mobile) ?? {}
    if (proof === 'code') return refuse('email_otp')
    if (proof === 'confirm' && !email_confirm) return refuse('email_confirm')
  } else if (!isRightCode(otp)) {
    return refuse(otp_on === 'email' ? 'email_otp' : 'otp')
  } else if (otp_on === 'mobile') {
    proved[mobile] = true
  }

  const account = accountOf(mobile)
  if (account && email && proved[mobile]) account.email = email
  return account && !account.email ? {otp_response: true, required_field: ['email']} : verifiedAnswer(mobile)
}

/** The sign-in, and the completion of the profile after it. */
export const customerAuth = service('auth', app => {
  app.get<{Querystring: {mobile_number?: string; email?: string}}>(
    '/api/1/cus/check-block-user',
    async ({query: {mobile_number = '', email}}) => {
      const blocked =
        email === BLOCKED_EMAIL
          ? {message: 'This address is blocked. Please use another one.'}
          : caseOf(mobile_number)?.blocked
      if (blocked) throw new HttpError(401, blocked.message, blocked)
      return answer({authorization: true})
    },
  )

  app.post<{Body: {otp_on: 'mobile' | 'email'; mobile_number?: string; email?: string}}>(
    '/api/1/cus/otp-send',
    async ({body: {otp_on, mobile_number = '', email}}) => {
      if (otp_on === 'email' ? !email : !/^[6-9]\d{9}$/.test(mobile_number))
        throw new HttpError(400, 'There is nowhere to send a code to.', {
          message: 'Please check what you typed.',
        })

      const {wait = 0} = caseOf(mobile_number) ?? {}
      const until = refusedUntil[mobile_number] ?? Date.now() + wait * 1000
      const available_in = Math.ceil((until - Date.now()) / 1000)
      if (available_in > 0) {
        refusedUntil[mobile_number] = until
        throw new HttpError(400, 'Too many codes.', {
          available_in,
          message: 'Please wait before you try again.',
        })
      }
      delete refusedUntil[mobile_number]
      return answer({})
    },
  )

  app.post<{Body: LoginForm}>('/api/1/cus/login', async ({body}) => answer(login(body)))

  app.post<{Body: LoginForm}>('/api/1/cus/otp-verify', async request => {
    const user = signedInUser(request)
    const {otp, otp_on, email, mobile_number} = request.body
    const isRight = isRightCode(otp)
    if (isRight && otp_on === 'email' && email) Object.assign(user, {email, email_verify: true})
    if (isRight && otp_on === 'mobile' && mobile_number) user.phone_number = String(mobile_number)
    return answer({otp_response: isRight})
  })

  app.post<{Body: Answers & {user_uuid?: string; submit?: boolean}}>(
    '/api/1/cus/signup',
    async ({body}, reply) => {
      const {user_uuid = '', submit} = body
      const mobile = newStudents[user_uuid]
      if (!mobile) throw new HttpError(403, 'The number has to be verified first.')
      // Each step posts the answers so far. Only the last one creates an account.
      if (!submit) return answer({user_uuid})

      const unanswered = ['name', 'location', 'user_domain_id', 'education_level'].filter(
        field => !body[field],
      )
      if (unanswered.length > 0) throw new HttpError(400, `There is no ${unanswered.join(', ')}.`)
      // The account exists already if the student retries after a lost response.
      const account = accountOf(mobile) ?? createAccount({phone_number: mobile, user_uuid})
      if (account.user_uuid !== user_uuid) throw new HttpError(403, 'This number has an account already.')
      saveAnswers(account, {...body, mobile_number: mobile})
      reply.code(201)
      return answer(logIn(account))
    },
  )

  app.post<{Body: Answers & {user_id?: number; submit?: boolean; page?: string}}>(
    '/api/1/cus/update-profile',
    async request => {
      const {body} = request
      const account = accounts[String(body.user_id)]
      const isSignedIn = !!account && userOf(request) === account
      if (!account || !(isSignedIn || proved[account.phone_number]))
        throw new HttpError(403, 'The number has to be verified first.')

      // The app also uses this endpoint to check the profile, without answers.
      const isCheck = body.cta_clicked === 'discover' || /^(otp|email)_screen$/.test(`${body.page}`)
      if (!isCheck) saveAnswers(account, body)

      const required_field = missingFields(account)
      if (required_field.length > 0)
        return answer({
          proceed: true,
          ask_update_profile: true,
          required_field,
          form_label: 'Tell us a little more',
          user_education_level: account.education_level?.id,
        })
      // The app posts the last answers a second time, with `submit`.
      if (!isCheck && !body.submit) return answer({proceed: true, submit: true, ask_update_profile: true})
      return answer({proceed: true, ask_update_profile: false, ...(!isSignedIn && logIn(account))})
    },
  )

  // Returns the analytics profile of a student who has just signed up.
  app.post<{Body: Answers}>('/api/1/cus/clevertap/user-profile', async ({body}) => {
    const account = accounts[`${body.user_id}`] ?? accountOf(`${body.mobile_number}`)
    return {
      msg: {
        brevant_user_id: account?.id,
        current_education_level: body.education_level,
        current_level_passing_year: body.passing_year,
        college_admission_target_year: body.target_year,
      },
    }
  })

  app.get<{Querystring: {user_id?: string}}>('/api/1/cus/user-detail', async ({query}) => {
    const account = accounts[query.user_id ?? '']
    if (!account) throw new HttpError(404, 'There is no such user.')
    return answer({name: account.name, location: account.location, ai_user_id: `ai-${account.id}`})
  })

  app.get('/api/1/cus/auth/user/', async request => answer(userRecord(signedInUser(request))))

  app.get('/api/1/cus/geo-loc', async () => answer({city: 'New Delhi', state: 'Delhi', country: 'India'}))

  app.get<{Querystring: {email?: string}}>('/api/1/cus/valid-email', async ({query}) =>
    answer({valid: /^[^@\s]+@[^@\s]+\.[a-z]{2,}$/i.test(query.email ?? '')}),
  )
})
