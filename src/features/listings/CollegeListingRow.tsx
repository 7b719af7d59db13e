import {StyleSheet} from 'react-native'
import {CollegeCardView, type CollegeCardViewProps} from './cards/CollegeCardView'

/** A college among others. */
export const CollegeListingRow = (props: Omit<CollegeCardViewProps, 'cardStyle'>) => (
  <CollegeCardView {...props} cardStyle={styles.card} />
)

const styles = StyleSheet.create({card: {width: 'auto', marginHorizontal: 16}})
