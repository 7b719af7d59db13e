import {useNetworkStatus} from '#/core/useNetworkStatus'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'

/** Replaces a web page or document that failed to load. Retries when the connection comes back. */
export function PageLost({onRetry}: {onRetry: () => void}) {
  useNetworkStatus(onRetry)
  return <ErrorSomethingWentWrong onRetry={onRetry} />
}
