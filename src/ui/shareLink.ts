import {share} from '#/platform/share'
import {endProblem, showProblem} from './notices'

const NOT_SHARED = 'This could not be shared. Please try again.'

/** Opens the share sheet, or shows an error. */
export const shareLink = (shared: Parameters<typeof share>[0]) =>
  share(shared).then(
    () => endProblem(NOT_SHARED),
    () => showProblem(NOT_SHARED),
  )
