import type {StyleProp, ViewStyle} from 'react-native'
import type {CollegePageType, CollegeTuple, SortGroup} from './records'

export interface CollegeCardViewProps {
  college: CollegeTuple
  /** A brochure is on its way. */
  onBrochureDownload?: () => void
  pageType?: CollegePageType
  cardStyle?: StyleProp<ViewStyle>
  sorting?: SortGroup
  /**
   * Saves the college, or removes it, by its `saved_college`. The bookmark shows the new state until the promise ends;
   * then it shows what the record says.
   */
  hitShortlistingCallback: (college: CollegeTuple) => unknown
}

export function CollegeCardView(_: CollegeCardViewProps) {
  return null
}
