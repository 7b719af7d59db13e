import {isRecord, textOf} from '#/core/records'
import type {OtpRefusal} from '#/services/AppApi'
import type {Outcome} from '#/store/requests'
import {whatWentWrong} from '#/store/whatWentWrong'

/** The server's reason for refusing a number, an address or a code. */
export type Refusal = NonNullable<OtpRefusal['data']>

/** The statuses for what is blocked, even if the answer doesn't say why. */
const BLOCKED = [400, 401, 403]

/** Returns the refusal in an answer. Nothing if the request failed in another way, so that a retry makes sense. */
export function refusalOf(outcome: Outcome<unknown>): Refusal | undefined {
  const body = outcome.done ? outcome.data : outcome.answer?.data
  if (!isRecord(body)) return undefined
  const refusal = isRecord(body.data) ? body.data : {}
  // The server's message about an internal error or a success isn't meant for students.
  const isRefused = outcome.done ? body.result === false : (outcome.answer?.status ?? 500) < 500
  const message = textOf(refusal.message)?.trim() || (isRefused && textOf(body.message)?.trim()) || undefined
  const contact_support_url = textOf(refusal.contact_support_url)
  const hasReason = message || contact_support_url || refusal.available_in
  const isBlocked = !outcome.done && BLOCKED.includes(outcome.answer?.status ?? 0) && isRecord(body.data)
  return hasReason || isBlocked ? {...refusal, message, contact_support_url} : undefined
}

/** Returns why a request failed, with the server's own message if it has one. */
export const reasonOf = (outcome: Outcome<unknown>) => refusalOf(outcome)?.message ?? whatWentWrong(outcome)
