import {type ReactNode, useState} from 'react'
import {RemoteImage} from '#/platform/RemoteImage'
import type {RemoteImageProps} from '#/platform/types'

interface PictureProps extends Omit<RemoteImageProps, 'uri' | 'onError'> {
  uri?: string
  /** Stands in for a picture that is missing or can't be loaded. */
  fallback?: ReactNode
}

/** Every picture that comes from the backend. Its style says how large it is. */
export function Picture({uri, fallback = null, ...props}: PictureProps) {
  const [failedUri, setFailedUri] = useState<string>()
  if (!uri || uri === failedUri) return fallback
  return <RemoteImage {...props} uri={uri} onError={() => setFailedUri(uri)} />
}
