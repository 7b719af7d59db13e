import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {useIsNear} from './lazyPictures'
import type {RemoteImageProps} from './types'

/**
 * How far from the viewport a picture is fetched: above, beside and below. On a slow connection, this is enough to scroll
 * on without seeing placeholders. `loading="lazy"` would fetch 2,500 pixels ahead there.
 */
const MARGIN = '400px 200px 500px'

let observer: IntersectionObserver | undefined

/** Students pay for their data, and most pictures of a page never come into view. */
function fetchWhenNear(image: HTMLImageElement | null) {
  if (!image) return
  observer ??= new IntersectionObserver(
    entries => {
      for (const {isIntersecting, target} of entries) {
        if (!isIntersecting) continue
        const image = target as HTMLImageElement
        image.src = image.dataset.src ?? ''
        observer?.unobserve(image)
      }
    },
    // Lists inside the page clip what they contain, unless they have a margin, too.
    {rootMargin: MARGIN, scrollMargin: MARGIN},
  )
  observer.observe(image)
  return () => observer?.unobserve(image)
}

/** A transparent pixel. Browsers draw a border around an image without a source. */
const PLACEHOLDER = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/** The browser's own element decodes beside the page's work, so that a long list scrolls on. */
export function RemoteImage({uri, label = '', isWhole, isAtStart, onError, style}: RemoteImageProps) {
  // A row that moves down its list keeps its picture.
  const [isNear] = useState(useIsNear())
  return (
    <img
      key={uri}
      ref={isNear ? undefined : fetchWhenNear}
      src={isNear ? uri : PLACEHOLDER}
      data-src={uri}
      alt={label}
      aria-label={label || undefined}
      decoding="async"
      draggable={false}
      onError={onError}
      style={{
        objectFit: isWhole ? 'contain' : 'cover',
        objectPosition: isAtStart ? 'left' : undefined,
        ...(StyleSheet.flatten(style) as React.CSSProperties),
      }}
    />
  )
}
