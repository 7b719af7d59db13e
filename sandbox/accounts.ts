/** Accounts and logins. */
import {randomUUID} from 'node:crypto'
import type {FastifyRequest} from 'fastify'
import type {ProfileOverview} from '../src/services/EditProfileService'
import {HttpError} from './service'
import {persisted} from './state'

/** The stored part of a student's record. `userRecord` adds the fields that follow from it. */
export interface Account extends ProfileOverview {
  name: string
  email: string
  phone_number: string
  /** Whether the profile starts with class 10, too. The sign-up doesn't ask for it. */
  has_class_10?: boolean
  /** Bought products, by the ids of data/products.ts. */
  products?: number[]
  /** The number of invented questions that the student has already asked, and how many of them this week. */
  questions?: number
  questions_this_week?: number
  [field: string]: unknown
}

/** Returns the id of the class or year of study, or 0 if it is unknown. */
export const levelOf = ({education_level}: Account) => education_level?.id ?? 0

export const accounts = persisted<Record<string, Account>>('accounts', {})
/** The account id of each bearer token. */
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

/** Signs a user in, and returns the part of a login answer that the app stores. */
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

/** Returns the account of the request's bearer token, if it has a valid one. */
export function userOf(request: FastifyRequest): Account | undefined {
  const [, token = ''] = request.headers.authorization?.match(/^Bearer (.+)$/) ?? []
  return accounts[logins[token] ?? '']
}

/** Returns the account of a request for a web page, to which the app passes the login as a cookie. */
export function userOfCookie({headers}: FastifyRequest): Account | undefined {
  const [, token = ''] = headers.cookie?.match(/\bqlr_jwt_access=([^;]+)/) ?? []
  return accounts[logins[token] ?? '']
}

/** Returns the user, or throws a 401, after which the app asks to sign in again. */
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
