import type {OtpRefusal} from '#/core/AppApi'
import type {Outcome} from '#/store/requests'

/** What the server says when it won't go on with a number or an address. */
export type Refusal = NonNullable<OtpRefusal['data']>

/** None if the request failed in another way, which is worth another try. */
export function refusalOf(outcome: Outcome<unknown>): Refusal | undefined {
  const body = outcome.done ? undefined : outcome.answer?.data
  return typeof body === 'object' && body !== null && 'data' in body && body.data ? body.data : undefined
}
