import type {Account} from './accounts'
import {cityNamed} from './data/cities'
import {FIRST_PURCHASES} from './data/products'
import {classYear} from './days'

export interface SignInCase {
  mobile: string
  /** Also in the README's table. */
  description: string
  /** The number's account. Without one, the number is new. */
  account?: Partial<Account>
  /** The names of the form fields that the profile lacks. */
  missing?: string[]
  /** How the server verifies a missing e-mail address: by a second question, or by an OTP. */
  email?: 'confirm' | 'code'
  blocked?: {message: string; contact_support_url?: string}
  /** The seconds for which the first OTP request is refused. */
  wait?: number
}

const student = {
  name: 'Asha Verma',
  location: cityNamed('Pune'),
  user_domain: 18,
  education_level: {id: 12, old_level_id: 12, preferred_education_levels: [12]},
  education_stream: 1,
  current_education_passing_year: classYear(),
  has_class_10: true,
  target_year: classYear(),
  user_preferences: [{id: 1}, {id: 5}],
  user_interests: {
    indian_colleges: [{id: 31, stream_id: 1, is_primary: 1}],
    competition: [{id: 37, stream_id: 1, is_primary: 1}],
  },
} satisfies Partial<Account>
const graduate = {
  ...student,
  education_level: {id: 22, old_level_id: 22, preferred_education_levels: [22]},
  current_education_passing_year: classYear() - 1,
  has_class_10: false,
}

const pupil = {
  ...student,
  education_level: {id: 8, old_level_id: 8, preferred_education_levels: [8]},
  has_class_10: false,
}

/** Returns the fields that follow from the stream that a student wants to study. */
function wants(stream: number, area: 'indian_colleges' | 'study_abroad' = 'indian_colleges') {
  const user_interests = {[area]: [{id: 30 + stream, stream_id: stream, is_primary: 1}]}
  return {
    education_stream: stream,
    user_preferences: [{id: area === 'study_abroad' ? 3 : 5}],
    user_interests,
  } satisfies Partial<Account>
}

const QUESTIONNAIRES = {
  college_idp: {about: 'colleges', account: {...student, name: 'Aarav Shah'}},
  mba_idp: {about: 'an MBA', account: {...graduate, ...wants(2), name: 'Nisha Menon'}},
  school_idp: {about: 'school', account: {...pupil, name: 'Ishaan Roy'}},
  study_abroad_idp: {
    about: 'studying abroad',
    account: {...student, ...wants(1, 'study_abroad'), name: 'Zoya Mirza'},
  },
  medical_idp: {about: 'medicine', account: {...student, ...wants(3), name: 'Anaya Iyer'}},
  certification_idp: {about: 'certificates', account: {...graduate, name: 'Vikram Joshi'}},
}

/**
 * Mobile numbers that each show a special case of signing in. Every other number is new, and gets an account at
 * sign-up. The answers are stored, so that most cases show only once, until the sandbox is reset.
 */
export const signInCases: SignInCase[] = [
  {
    mobile: '9876543210',
    description: 'a complete profile: opens the home page',
    account: {...student, products: FIRST_PURCHASES, questions: 45},
  },
  {
    mobile: '9876500001',
    description: 'the e-mail address is missing, and has to be confirmed',
    account: {...student, name: 'Kabir Rao', email: ''},
    email: 'confirm',
  },
  {
    mobile: '9876500002',
    description: 'the e-mail address is missing, and has to be verified by an OTP',
    account: {...student, name: 'Meera Nair', email: ''},
    email: 'code',
  },
  {
    mobile: '9876500003',
    description: 'the profile lacks a little: one page of questions',
    account: {...student, name: 'Rohan Das'},
    missing: ['passing_year', 'education_interest', 'interested_in'],
  },
  {
    mobile: '9876500004',
    description: 'the profile lacks a lot: two pages of questions',
    account: {...graduate, name: 'Sara Khan'},
    missing: ['education_interest', 'target_year', 'degree_pursue', 'work_experience', 'interested_in'],
  },
  {
    mobile: '9876500005',
    description: 'the name and the city are missing',
    account: {...student, name: '', location: undefined},
    missing: ['name', 'location'],
  },
  {
    mobile: '9876500009',
    description: 'the class is missing, and the answers that depend on it',
    account: {
      ...student,
      name: 'Dev Patel',
      education_level: undefined,
      target_year: undefined,
      has_class_10: false,
    },
    missing: ['education_level', 'aspiring_stream', 'education_interest'],
  },
  {
    mobile: '9876500006',
    description: 'a blocked number, with a link to the support page',
    blocked: {
      message: 'This number is blocked. Our support team will help you to get back in.',
      contact_support_url: '/www.quillora.com/grievance-redressal',
    },
  },
  {
    mobile: '9876500007',
    description: 'a blocked number, without a link',
    blocked: {
      message: 'This number is blocked, since too many codes were asked for. Please come back tomorrow.',
    },
  },
  {
    mobile: '9876500008',
    description: 'OTP requests are refused for the first 20 seconds',
    account: student,
    wait: 20,
  },
  ...Object.entries(QUESTIONNAIRES).map(([idp_type, {about, account}], index) => ({
    mobile: `${9876500011 + index}`,
    description: `opens the home page with an invitation to the questionnaire on ${about}`,
    account: {...account, idp_type},
  })),
]

/** The server refuses this address. */
export const BLOCKED_EMAIL = 'blocked@example.com'
