import {StyleSheet} from 'react-native'
import type {FilterId} from '#/services/ListingServices'
import {CollegeCardView, type CollegeCardViewProps} from './cards/CollegeCardView'

interface CollegeListingRowProps extends Omit<CollegeCardViewProps, 'hitShortlistingCallback' | 'sorting'> {
  isSaved: boolean
  sortedBy?: FilterId
  onSave: CollegeCardViewProps['hitShortlistingCallback']
}

/** A college among others, with the bookmark that the shortlist gives it. */
export const CollegeListingRow = ({college, isSaved, sortedBy, onSave, ...props}: CollegeListingRowProps) => (
  <CollegeCardView
    {...props}
    college={{...college, saved_college: isSaved}}
    sorting={sortedBy === undefined ? undefined : {data: [{id: sortedBy, is_selected: true}]}}
    hitShortlistingCallback={onSave}
    cardStyle={styles.card}
  />
)

const styles = StyleSheet.create({card: {width: 'auto', marginHorizontal: 16}})
