import type {Outcome} from '#/store/requests'

/** The server has said no, and why. Any other failure is worth another try. */
export function isRefused(outcome: Outcome<unknown>) {
  const body = outcome.done ? undefined : outcome.answer?.data
  return typeof body === 'object' && body !== null && 'data' in body && !!body.data
}

/** Says calmly why a request brought nothing. */
export const whatWentWrong = (outcome: Outcome<unknown>) =>
  outcome.done || outcome.answer
    ? 'Something went wrong on our side. Nothing you typed is lost.'
    : 'We couldn’t get through. Please check your internet connection.'
