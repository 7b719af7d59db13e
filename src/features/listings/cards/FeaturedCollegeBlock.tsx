/*
 * Renders nothing, whatever campaigns it is given, so `onApplied` is never called from here.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import type {FeaturedCampaign} from './records'

export interface FeaturedCollegeBlockProps {
  listOfColleges?: FeaturedCampaign[]
  containerStyle?: StyleProp<ViewStyle>
  onApplied?: (campaign_id: number) => void
}

export function FeaturedCollegeBlock(_: FeaturedCollegeBlockProps) {
  return null
}
