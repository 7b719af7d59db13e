import {type ReactNode, useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {RemoteImage} from '#/platform/RemoteImage'
import type {RemoteImageProps} from '#/platform/types'

interface PictureProps extends Omit<RemoteImageProps, 'uri' | 'onLoad' | 'onError'> {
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
 * Requests a picture again until it has loaded: ever later, and when a lost connection comes back. Nobody sees these
 * tries, since the page would move with each.
 */
export function FailedPicture({uri, onFound}: {uri: string; onFound: () => void}) {
  const [delay, setDelay] = useState(FIRST_RETRY_MS)
  const [isTrying, setTrying] = useState(false)

  useEffect(() => {
    if (isTrying) return
    const timer = setTimeout(() => {
      setDelay(delay * 2)
      setTrying(true)
    }, delay)
    return () => clearTimeout(timer)
  }, [isTrying, delay])
  useNetworkStatus(() => {
    // The first requests on a new connection may fail, too.
    setDelay(FIRST_RETRY_MS)
    setTrying(true)
  })

  return (
    isTrying && (
      <RemoteImage uri={uri} onLoad={onFound} onError={() => setTrying(false)} style={styles.unseen} />
    )
  )
}

const styles = StyleSheet.create({
  // Phones load no picture without a size.
  unseen: {position: 'absolute', width: 1, height: 1, opacity: 0},
})
