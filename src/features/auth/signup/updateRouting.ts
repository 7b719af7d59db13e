import {isSet} from '#/core/records'
import type {LoginData} from '../signin/answerRouting'

type UpdateStep = 'submit' | 'askMore' | 'signIn' | 'goHome'

/** The next step after a profile update: the first one whose condition holds. */
const STEPS: [UpdateStep, (data: LoginData) => unknown][] = [
  ['submit', data => data.submit === true],
  ['askMore', data => data.required_field?.length],
  ['signIn', data => data.user_session_data],
  ['goHome', data => !isSet(data.ask_update_profile)],
]

/** Returns nothing for a malformed answer. "submit" is never repeated, since the server could ask for it forever. */
export const nextUpdateStep = (data: LoginData, wasSubmitted = false) =>
  STEPS.find(([step, fits]) => fits(data) && !(step === 'submit' && wasSubmitted))?.[0]
