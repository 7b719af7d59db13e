import {StyleSheet} from 'react-native'
import type {RemoteImageProps} from './types'

/** The browser's own element decodes beside the page's work, so that a long list scrolls on. */
export const RemoteImage = ({uri, label = '', isWhole, isAtStart, onError, style}: RemoteImageProps) => (
  <img
    src={uri}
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
