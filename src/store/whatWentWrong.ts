import type {Outcome} from './requests'

/**
 * Tells students why a request failed. Empty for a stale answer. `lost`, like "Your address wasn’t saved.", is for those
 * who have left the form. Without an answer, it may have been saved.
 */
export function whatWentWrong(outcome: Outcome<unknown>, lost = '') {
  if (!outcome.done && outcome.dropped) return ''
  const [start, reason] =
    outcome.done || outcome.answer
      ? [lost, 'Something went wrong on our side. Nothing you typed is lost.']
      : [
          lost && `Perhaps ${lost.charAt(0).toLowerCase()}${lost.slice(1)}`,
          'We couldn’t get through. Please check your internet connection.',
        ]
  return `${start} ${reason}`.trim()
}
