import {useNetworkStatus} from '#/core/useNetworkStatus'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'

/** In place of a page or document that didn't come. What was lost with the connection comes back with it. */
export function PageLost({onRetry}: {onRetry: () => void}) {
  useNetworkStatus(onRetry)
  return <ErrorSomethingWentWrong onRetry={onRetry} />
}
