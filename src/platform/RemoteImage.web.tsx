import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {useIsNear} from './lazyPictures'
import type {RemoteImageProps} from './types'

/**
 * How far from the visible area pictures are fetched: above, beside and below. On a slow connection, this is enough to
 * scroll on without seeing placeholders. `loading="lazy"` would fetch 2,500 pixels ahead there.
 */
const MARGIN = '400px 200px 500px'

/** Finds the page or the list that moves an element up and down. */
function findPage({parentElement}: Element): Element | null {
  const isPage = !parentElement || /auto|scroll/.test(getComputedStyle(parentElement).overflowY)
  return isPage ? parentElement : findPage(parentElement)
}

/** Students pay for their data, and most pictures of a page never come into view. */
function fetchWhenNear(image: HTMLImageElement | null) {
  if (!image) return
  const observer = new IntersectionObserver(
    entries => {
      if (!entries.some(({isIntersecting}) => isIntersecting)) return
      observer.disconnect()
      image.src = image.dataset.src ?? ''
    },
    // Inside a frame, the margin only counts with a root. Older browsers ignore `scrollMargin`, and fetch the pictures of
    // a shelf when they come into view.
    {root: findPage(image), rootMargin: MARGIN, scrollMargin: MARGIN},
  )
  observer.observe(image)
  return () => observer.disconnect()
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
