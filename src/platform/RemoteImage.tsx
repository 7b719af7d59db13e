import {Image} from 'expo-image'
import type {RemoteImageProps} from './types'

/** A picture from the net: kept on the device, and never larger in memory than it is drawn. */
export const RemoteImage = ({uri, label, isWhole, isAtStart, onError, style}: RemoteImageProps) => (
  <Image
    source={uri}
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
