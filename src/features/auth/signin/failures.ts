import {isRecord, textOf} from '#/core/records'
import type {OtpRefusal} from '#/services/AppApi'
import type {Outcome} from '#/store/requests'
import {whatWentWrong} from '#/store/whatWentWrong'

/** What the server says when it won't go on with a number, an address or a code. */
export type Refusal = NonNullable<OtpRefusal['data']>

/** None if the request failed in another way, which is worth another try. */
export function refusalOf(outcome: Outcome<unknown>): Refusal | undefined {
  const body = outcome.done ? outcome.data : outcome.answer?.data
  if (!isRecord(body)) return undefined
  const refusal = isRecord(body.data) ? body.data : {}
  // What a server says about its own faults, or besides a success, is not meant for students.
  const isRefused = outcome.done ? body.result === false : (outcome.answer?.status ?? 500) < 500
  const message = textOf(refusal.message) ?? (isRefused ? textOf(body.message) : undefined)
  const contact_support_url = textOf(refusal.contact_support_url)
  const isTold = message || contact_support_url || refusal.available_in
  return isTold ? {...refusal, message, contact_support_url} : undefined
}

/** Why a request brought nothing, in the server's own words where it has any. */
export const reasonOf = (outcome: Outcome<unknown>) => refusalOf(outcome)?.message ?? whatWentWrong(outcome)
