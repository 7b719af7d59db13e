import {Image} from 'expo-image'
import {useIsNear} from './lazyPictures'
import type {RemoteImageProps} from './types'

/** A picture from the web. `expo-image` caches it on the device, and decodes it at the size at which it is shown. */
export const RemoteImage = ({uri, label, isWhole, isAtStart, onLoad, onError, style}: RemoteImageProps) => (
  <Image
    source={useIsNear() ? uri : undefined}
    contentFit={isWhole ? 'contain' : 'cover'}
    contentPosition={isAtStart ? 'left' : 'center'}
    recyclingKey={uri}
    accessible={!!label}
    accessibilityRole="image"
    accessibilityLabel={label}
    onLoad={onLoad}
    onError={onError}
    style={style}
  />
)
