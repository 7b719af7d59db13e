import type {LoginAnswer} from '#/services/AppApi'
import {APP_DOMAINS} from '../fields/patterns'
import type {LoginErrorInfo} from '../LoginErrorBS'

export type LoginData = NonNullable<LoginAnswer['data']>

/** What the student has sent to prove their identity. */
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

/** The next step for each field that the server may still require after a proof. */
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

/** Returns the next step after the server's answer to a login. */
export function nextStep(proof: Proof, data: LoginData | null | undefined): NextStep {
  const {known, unknown, noAnswer} = REQUIREMENTS[proof]
  if (!data) return noAnswer

  const isProved = data.otp_response === true
  const requirement = data.required_field?.[0]
  if (proof === 'mobileCode' && !isProved) return 'wrongCode'
  // A verified number may still lack an address. After a verified address, the list of required fields is ignored.
  if (requirement && (proof === 'mobileCode' || !isProved)) return known[requirement] ?? unknown

  if (data.ask_update_profile !== true) return 'saveSession'
  return data.user_type === 'new_user' ? 'signUp' : 'checkProfile'
}

type ProfileStep = 'basicDetails' | 'completeProfile' | 'saveSession'

const BASIC_DETAILS = ['name', 'location', 'domain']

/** Returns the next step after the server's check of an existing student's profile. */
export function nextProfileStep(proof: Proof, login: LoginData, verdict: LoginData): ProfileStep {
  const missing = verdict.required_field
  // After the e-mail step, an empty list still opens the page, which then only has its "Submit" button.
  if (missing && (missing.length > 0 || proof === 'emailAddress'))
    return missing.some(field => BASIC_DETAILS.includes(field)) ? 'basicDetails' : 'completeProfile'

  // If the app doesn't know the student's domain, the basic details ask for it again.
  return APP_DOMAINS.includes(Number(login.user_domain_id)) ? 'saveSession' : 'basicDetails'
}
