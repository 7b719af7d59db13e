import {type ReactNode, useState} from 'react'
import {RemoteImage} from '#/platform/RemoteImage'
import type {RemoteImageProps} from '#/platform/types'

interface PictureProps extends Omit<RemoteImageProps, 'uri' | 'onError'> {
  uri?: string
  /** Shows if the picture is missing or fails to load. */
  fallback?: ReactNode
}

/** Any picture from the backend. The style has to set its size. */
export function Picture({uri, fallback = null, ...props}: PictureProps) {
  const [failedUri, setFailedUri] = useState<string>()
  if (!uri || uri === failedUri) return fallback
  return <RemoteImage {...props} uri={uri} onError={() => setFailedUri(uri)} />
}
