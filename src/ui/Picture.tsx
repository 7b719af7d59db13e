import {type ReactNode, useRef, useState} from 'react'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {RemoteImage} from '#/platform/RemoteImage'
import type {RemoteImageProps} from '#/platform/types'

interface PictureProps extends Omit<RemoteImageProps, 'uri' | 'onError'> {
  uri?: string
  /** Shows if the picture is missing or fails to load. */
  fallback?: ReactNode
}

/** Each further retry waits three times as long, since a picture that the server doesn't have would flicker. */
const FIRST_RETRY_MS = 5000

/** Any picture from the backend. The style has to set its size. */
export function Picture({uri, fallback = null, ...props}: PictureProps) {
  const [failedUri, setFailedUri] = useState<string>()
  const retryAfter = useRef(FIRST_RETRY_MS)

  const retry = () => setFailedUri(undefined)
  const onError = () => {
    setFailedUri(uri)
    setTimeout(retry, retryAfter.current)
    retryAfter.current *= 3
  }
  const onReconnect = () => {
    retryAfter.current = FIRST_RETRY_MS
    retry()
  }

  if (!uri) return fallback
  if (uri === failedUri) return <FailedPicture onReconnect={onReconnect}>{fallback}</FailedPicture>
  return <RemoteImage {...props} uri={uri} onError={onError} />
}

/** A component of its own, so that pictures that load don't listen to the connection. */
function FailedPicture({onReconnect, children}: {onReconnect: () => void; children: ReactNode}) {
  useNetworkStatus(onReconnect)
  return children
}
