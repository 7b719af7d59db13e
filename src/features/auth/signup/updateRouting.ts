import {isSet} from '#/core/records'
import type {LoginData} from '../signin/answerRouting'

type UpdateStep = 'submit' | 'askMore' | 'signIn' | 'goHome'

/** Where the answer to a profile update leads: the first line that fits. */
const STEPS: [UpdateStep, (data: LoginData) => unknown][] = [
  ['submit', data => isSet(data.submit)],
  ['askMore', data => data.required_field?.length],
  ['signIn', data => data.user_session_data],
  ['goHome', data => !isSet(data.ask_update_profile)],
]

/** Nothing, when the answer makes no sense. What was submitted once is not submitted again. */
export const nextUpdateStep = (data: LoginData, wasSubmitted = false) =>
  STEPS.find(([step, fits]) => fits(data) && !(step === 'submit' && wasSubmitted))?.[0]
