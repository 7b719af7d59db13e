import type {Outcome} from './requests'

/** Says calmly why a request brought nothing. There is nothing to say to whoever has signed in since. */
export function whatWentWrong(outcome: Outcome<unknown>) {
  if (!outcome.done && outcome.dropped) return ''
  return outcome.done || outcome.answer
    ? 'Something went wrong on our side. Nothing you typed is lost.'
    : 'We couldn’t get through. Please check your internet connection.'
}
