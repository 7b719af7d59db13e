/** Who has an account, and who is signed in. */
import {randomUUID} from 'node:crypto'
import type {FastifyRequest} from 'fastify'
import type {ProfileOverview} from '../src/services/EditProfileService'
import {HttpError} from './service'
import {persisted} from './state'

/** What a student has told, as far as nothing else tells it: `userRecord` completes it for the app. */
export interface Account extends ProfileOverview {
  name: string
  email: string
  phone_number: string
  /** What was bought, by the ids of data/products.ts. */
  products?: number[]
  /** How many questions were asked before the sandbox began, and how many of them this week. */
  questions?: number
  questions_this_week?: number
  [field: string]: unknown
}

/** The class or year of study by its number, 0 while the student has told none. */
export const levelOf = ({education_level}: Account) => education_level?.id ?? 0

export const accounts = persisted<Record<string, Account>>('accounts', {})
/** Bearer tokens, and whose they are. */
const logins = persisted<Record<string, number>>('logins', {})

export function createAccount(fields: Partial<Account>): Account {
  const id = Math.max(1000, ...Object.keys(accounts).map(Number)) + 1
  const account = {
    name: 'Asha Verma',
    email: `student${id}@example.com`,
    phone_number: '9876543210',
    ...fields,
    id,
  }
  accounts[id] = account
  return account
}

/** Signs a user in. What it answers is the part of a login answer that the app keeps. */
export function logIn(account: Account) {
  const token = randomUUID()
  logins[token] = account.id
  return {
    decrypt_user_id: account.id,
    user_session_data: {sid: randomUUID(), session: 'session_id'},
    cookies: {
      qlr_jwt_access: token,
      sessionid: randomUUID(),
      cloudfront_cookie: 'cdn_access',
      cloudfront_cookie_value: randomUUID(),
    },
  }
}

/** Whose token the request carries, if any. */
export function userOf(request: FastifyRequest): Account | undefined {
  const [, token = ''] = request.headers.authorization?.match(/^Bearer (.+)$/) ?? []
  return accounts[logins[token] ?? '']
}

/** Who reads a web page. The app gives its pages the login as a cookie. */
export function readerOf({headers}: FastifyRequest): Account | undefined {
  const [, token = ''] = headers.cookie?.match(/\bqlr_jwt_access=([^;]+)/) ?? []
  return accounts[logins[token] ?? '']
}

/** The user, or a refusal with status 401, on which the app asks to sign in again. */
export function signedInUser(request: FastifyRequest): Account {
  const user = userOf(request)
  if (!user) throw new HttpError(401, 'Your session has expired.')
  return user
}

export function expireLogins() {
  const tokens = Object.keys(logins)
  for (const token of tokens) delete logins[token]
  return {expired: tokens.length}
}
