import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {useIsNear} from './lazyPictures'
import type {RemoteImageProps} from './types'

/**
 * How far from the visible part of a page pictures are fetched: above and below. On a slow connection, this is enough to
 * scroll on without seeing placeholders. `loading="lazy"` would fetch 2,500 pixels ahead there.
 */
const PAGE_MARGIN = '400px 0px 500px'
/**
 * The same for a shelf: to its sides. Browsers add it to the page's margin. Older ones ignore it, and fetch a picture
 * there when it comes into view.
 */
const SHELF_MARGIN = '0px 200px'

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
    // Without a root, the margin doesn't count inside a frame.
    {root: findPage(image), rootMargin: PAGE_MARGIN, scrollMargin: SHELF_MARGIN},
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
