import type {OtpRefusal} from '#/core/AppApi'
import type {Outcome} from '#/store/requests'

/** What the server says when it won't go on with a number or an address. */
export type Refusal = NonNullable<OtpRefusal['data']>

/** None if the request failed in another way, which is worth another try. */
export function refusalOf(outcome: Outcome<unknown>): Refusal | undefined {
  const body = outcome.done ? undefined : outcome.answer?.data
  return typeof body === 'object' && body !== null && 'data' in body && body.data ? body.data : undefined
}

/** Says calmly why a request brought nothing. */
export const whatWentWrong = (outcome: Outcome<unknown>) =>
  outcome.done || outcome.answer
    ? 'Something went wrong on our side. Nothing you typed is lost.'
    : 'We couldn’t get through. Please check your internet connection.'
