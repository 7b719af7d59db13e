import type {Outcome} from './requests'

/** A sentence for students on why a request failed. Empty for a stale answer. */
export function whatWentWrong(outcome: Outcome<unknown>) {
  if (!outcome.done && outcome.dropped) return ''
  return outcome.done || outcome.answer
    ? 'Something went wrong on our side. Nothing you typed is lost.'
    : 'We couldn’t get through. Please check your internet connection.'
}
