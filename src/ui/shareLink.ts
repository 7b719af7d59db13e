import {share} from '#/platform/share'
import {showProblem} from './notices'

/** Opens the share sheet, or shows an error. */
export const shareLink = (shared: Parameters<typeof share>[0]) =>
  share(shared).catch(() => showProblem('This could not be shared. Please try again.'))
