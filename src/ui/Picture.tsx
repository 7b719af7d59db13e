import {type ReactNode, useEffect, useEffectEvent, useState} from 'react'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {canLoadImage, RemoteImage} from '#/platform/RemoteImage'
import type {RemoteImageProps} from '#/platform/types'

interface PictureProps extends Omit<RemoteImageProps, 'uri' | 'onError'> {
  uri?: string
  /** Shows if the picture is missing or fails to load. */
  fallback?: ReactNode
}

/** Any picture from the backend. The style has to set its size. */
export function Picture({uri, fallback = null, ...props}: PictureProps) {
  const [failedUri, setFailedUri] = useState<string>()
  if (!uri) return fallback
  if (uri !== failedUri) return <RemoteImage {...props} uri={uri} onError={() => setFailedUri(uri)} />
  return (
    <>
      <FailedPicture uri={uri} onFound={() => setFailedUri(undefined)} />
      {fallback}
    </>
  )
}

const FIRST_RETRY_MS = 5000

/**
 * Requests a picture again until it can be loaded: ever later, and when a lost connection comes back. It shows nothing
 * itself, since the page would move with each try.
 */
export function FailedPicture({uri, onFound}: {uri: string; onFound: () => void}) {
  const [tries, setTries] = useState(0)
  const retry = async () => ((await canLoadImage(uri)) ? onFound() : setTries(tries + 1))
  const retryNow = useEffectEvent(retry)
  useEffect(() => {
    const timer = setTimeout(() => retryNow(), FIRST_RETRY_MS * 2 ** tries)
    return () => clearTimeout(timer)
  }, [tries])
  useNetworkStatus(retry)
  return null
}
