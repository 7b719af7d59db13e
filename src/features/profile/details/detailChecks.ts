import {today} from '#/platform/days'
import {dayProblem} from '#/ui/form/dayProblem'

/** Includes accented Latin letters. */
const NAME_REGEX = /^(?!.*\.\.)(?!.* {2})[A-Za-zÀ-ÖØ-öø-ÿ. ]+$/
const isLengthOfName = ({length}: string) => length >= 2 && length <= 30

const nameProblem = (what: string) => (name: string) =>
  isLengthOfName(name)
    ? NAME_REGEX.test(name)
      ? undefined
      : 'Please enter a valid name'
    : `${what} should be 2 to 30 characters long`
const lastNameProblem = nameProblem('Last name')

const LINKEDIN = /^(https?:\/\/)?(www\.)?(in\.)?linkedin\.com\/(in|pub|company)\/[A-Za-z0-9_-]+$/

export const MAX_ABOUT_LENGTH = 100

/** Each returns an error, or undefined for a valid answer. */
export const DETAIL_CHECKS = {
  aboutUser: (text: string) =>
    text.length > MAX_ABOUT_LENGTH ? `Max character allowed: ${MAX_ABOUT_LENGTH}` : undefined,
  firstName: nameProblem('First name'),
  lastName: (name: string) => (name ? lastNameProblem(name) : undefined),
  dateOfBirth: (day: string) => dayProblem(day, {latest: today()}),
  linkedin: (url: string) => (!url || LINKEDIN.test(url) ? undefined : 'Please enter a valid URL'),
}
