/*
 * Stands in for a listing while it loads, with two bars as its heading and five tall blocks as its
 * rows; blocks that don't fit on the screen are cut off, because the page hides its overflow.
 */
import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {COLORS} from '#/ui/theme'
import {ChipRowSkeleton} from './ChipRowSkeleton'

const ROWS = [0, 1, 2, 3, 4]

/** A whole listing that is still to come: chips, heading and rows. */
export const ListingScreenSkeleton = () => (
  <View style={styles.page}>
    <ChipRowSkeleton />
    <Skeletons style={styles.rows}>
      <Skeleton width="75%" height={22} />
      <Skeleton width="35%" height={16} />
      {ROWS.map(row => (
        <Skeleton key={row} height={150} radius={12} />
      ))}
    </Skeletons>
  </View>
)

const styles = StyleSheet.create({
  page: {flex: 1, overflow: 'hidden', backgroundColor: COLORS.WHITE_COLOR},
  rows: {paddingHorizontal: 16, paddingTop: 8, gap: 12},
})
