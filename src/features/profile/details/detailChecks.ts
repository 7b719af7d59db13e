import {today} from '#/platform/days'
import {dayProblem} from '#/ui/form/dayProblem'

/** Accented Latin letters too. */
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

export const MOST_ABOUT = 100

/** What is wrong with an answer; nothing, if it is fine. In the order in which the page tells of them. */
export const DETAIL_CHECKS = {
  aboutUser: (text: string) =>
    text.length > MOST_ABOUT ? `Max character allowed: ${MOST_ABOUT}` : undefined,
  firstName: nameProblem('First name'),
  lastName: (name: string) => (name ? lastNameProblem(name) : undefined),
  dateOfBirth: (day: string) => dayProblem(day, {latest: today()}),
  linkedin: (url: string) => (!url || LINKEDIN.test(url) ? undefined : 'Please enter a valid URL'),
}
