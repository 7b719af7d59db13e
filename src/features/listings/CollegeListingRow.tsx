import {StyleSheet} from 'react-native'
import {CollegeCardView, type CollegeCardViewProps} from './cards/CollegeCardView'

interface CollegeListingRowProps extends Omit<CollegeCardViewProps, 'hitShortlistingCallback'> {
  isSaved: boolean
  onSave: CollegeCardViewProps['hitShortlistingCallback']
}

/** A college among others, with the bookmark that the shortlist gives it. */
export const CollegeListingRow = ({college, isSaved, onSave, ...props}: CollegeListingRowProps) => (
  <CollegeCardView
    {...props}
    college={{...college, saved_college: isSaved}}
    hitShortlistingCallback={onSave}
    cardStyle={styles.card}
  />
)

const styles = StyleSheet.create({card: {width: 'auto', marginHorizontal: 16}})
