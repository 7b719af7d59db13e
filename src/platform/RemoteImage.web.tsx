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
function findPage({parentElement}: Element): Element | Document {
  if (!parentElement) return document
  return /auto|scroll/.test(getComputedStyle(parentElement).overflowY)
    ? parentElement
    : findPage(parentElement)
}

/** One observer for each page, since hundreds of them would slow down a long list. */
const observers = new WeakMap<Element | Document, IntersectionObserver>()

function createObserver(root: Element | Document) {
  const observer = new IntersectionObserver(
    entries => {
      for (const {isIntersecting, target} of entries) {
        if (!isIntersecting) continue
        const image = target as HTMLImageElement
        image.src = image.dataset.src ?? ''
        observer.unobserve(image)
      }
    },
    // Without a root, the margin doesn't count inside a frame.
    {root, rootMargin: PAGE_MARGIN, scrollMargin: SHELF_MARGIN},
  )
  observers.set(root, observer)
  return observer
}

/** Students pay for their data, and most pictures of a page never come into view. */
function fetchWhenNear(image: HTMLImageElement | null) {
  if (!image) return
  const page = findPage(image)
  const observer = observers.get(page) ?? createObserver(page)
  observer.observe(image)
  return () => observer.unobserve(image)
}

/** A transparent pixel. Browsers draw a border around an image without a source. */
const PLACEHOLDER = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/** The browser's own element decodes beside the page's work, so that a long list scrolls on. */
export function RemoteImage({uri, label = '', isWhole, isAtStart, onLoad, onError, style}: RemoteImageProps) {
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
      // The placeholder loads, too.
      onLoad={({currentTarget}) => currentTarget.src !== PLACEHOLDER && onLoad?.()}
      onError={onError}
      style={{
        objectFit: isWhole ? 'contain' : 'cover',
        objectPosition: isAtStart ? 'left' : undefined,
        ...(StyleSheet.flatten(style) as React.CSSProperties),
      }}
    />
  )
}
