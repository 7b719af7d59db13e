import {Image} from 'expo-image'
import {useIsNear} from './lazyPictures'
import type {RemoteImageProps} from './types'

/** Whether a picture can be loaded. If so, it shows at once. */
export const canLoadImage = (uri: string): Promise<boolean> => Image.prefetch(uri)

/** A picture from the web. `expo-image` caches it on the device, and decodes it at the size at which it is shown. */
export const RemoteImage = ({uri, label, isWhole, isAtStart, onError, style}: RemoteImageProps) => (
  <Image
    source={useIsNear() ? uri : undefined}
    contentFit={isWhole ? 'contain' : 'cover'}
    contentPosition={isAtStart ? 'left' : 'center'}
    recyclingKey={uri}
    accessible={!!label}
    accessibilityRole="image"
    accessibilityLabel={label}
    onError={onError}
    style={style}
  />
)
