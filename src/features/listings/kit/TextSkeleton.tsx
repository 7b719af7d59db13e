import type {StyleProp, ViewStyle} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'

interface TextSkeletonProps {
  /** Both in the units of the design. */
  width?: number
  height?: number
  style?: StyleProp<ViewStyle>
}

/** One block in the place of something that is still loading. */
export const TextSkeleton = ({width, height = 20, style}: TextSkeletonProps) => (
  <Skeletons
    style={[
      {
        width: width === undefined ? actuatedNormalizeVertical(100) : actuatedNormalizeHorizontal(width),
        height: actuatedNormalizeVertical(height),
      },
      style,
    ]}
  >
    <Skeleton height="100%" />
  </Skeletons>
)
