import type {Outcome} from './requests'

/** Says calmly why a request brought nothing. */
export const whatWentWrong = (outcome: Outcome<unknown>) =>
  outcome.done || outcome.answer
    ? 'Something went wrong on our side. Nothing you typed is lost.'
    : 'We couldn’t get through. Please check your internet connection.'
