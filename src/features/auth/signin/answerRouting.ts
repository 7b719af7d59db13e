import {isSet} from '#/core/records'
import type {LoginAnswer} from '#/services/AppApi'
import {APP_DOMAINS} from '../fields/patterns'
import type {LoginErrorInfo} from '../LoginErrorBS'

export type LoginData = NonNullable<LoginAnswer['data']>

/** What the user has just sent to prove who they are. */
export type Proof = 'mobileCode' | 'emailCode' | 'emailAddress'

type NextStep =
  | 'wrongCode'
  | 'askEmail'
  | 'confirmEmail'
  | 'proveEmail'
  | 'signUp'
  | 'checkProfile'
  | 'saveSession'
  | LoginErrorInfo

const failure = (message: string): LoginErrorInfo => ({
  heading: 'Something went wrong!',
  message,
  btnText: 'Login',
})
const UNEXPECTED = failure('Mobile verification faild! \n please login again')

/** What the server may still ask for after each proof, and where that leads. */
const REQUIREMENTS: Record<
  Proof,
  {known: Partial<Record<string, NextStep>>; unknown: NextStep; noAnswer: NextStep}
> = {
  mobileCode: {
    known: {otp: 'wrongCode', email: 'askEmail'},
    unknown: UNEXPECTED,
    noAnswer: 'wrongCode',
  },
  emailCode: {
    known: {email_otp: 'wrongCode'},
    unknown: UNEXPECTED,
    noAnswer: 'wrongCode',
  },
  emailAddress: {
    known: {email_confirm: 'confirmEmail', email_otp: 'proveEmail'},
    unknown: failure('Mobile verification field! \n plase login again'),
    noAnswer: failure('Internal exception!, Try Again'),
  },
}

/** Where the server's answer to a login leads. */
export function nextStep(proof: Proof, data: LoginData | null | undefined): NextStep {
  const {known, unknown, noAnswer} = REQUIREMENTS[proof]
  if (!data) return noAnswer

  const isProved = data.otp_response === true
  const requirement = data.required_field?.[0]
  if (proof === 'mobileCode' && !isProved) return 'wrongCode'
  // A proved number may still lack an address. An address that is proved lacks nothing, whatever the list says.
  if (requirement && (proof === 'mobileCode' || !isProved)) return known[requirement] ?? unknown

  if (!isSet(data.ask_update_profile)) return 'saveSession'
  return data.user_type === 'new_user' ? 'signUp' : 'checkProfile'
}

type ProfileStep = 'basicDetails' | 'completeProfile' | 'saveSession'

const BASIC_DETAILS = ['name', 'location', 'domain']

/** Where the server's verdict on an existing user's profile leads. */
export function nextProfileStep(proof: Proof, login: LoginData, verdict: LoginData): ProfileStep {
  const missing = verdict.required_field
  // After the e-mail step an empty list still opens the page, which then has nothing to ask but to submit.
  if (missing && (missing.length > 0 || proof === 'emailAddress'))
    return missing.some(field => BASIC_DETAILS.includes(field)) ? 'basicDetails' : 'completeProfile'

  // Without a domain that the app knows, the basic details let the user pick one again.
  return APP_DOMAINS.includes(Number(login.user_domain_id)) ? 'saveSession' : 'basicDetails'
}
