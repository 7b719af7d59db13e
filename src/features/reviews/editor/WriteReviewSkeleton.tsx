import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const LINES = ['100%', '92%', '70%', '98%', '88%', '54%'] as const

/** The placeholder of a section while the draft loads. */
export const WriteReviewSkeleton = () => (
  <Skeletons label="Loading your review" style={styles.section}>
    <Skeleton height={60} />
    <View style={styles.heading}>
      <Skeleton width="60%" height={26} />
      <Skeleton width={48} height={48} radius={24} />
    </View>
    {LINES.map(width => (
      <Skeleton key={width} width={width} />
    ))}
    <Skeleton height={90} style={styles.rating} />
    <Skeleton height={180} />
  </Skeletons>
)

const styles = StyleSheet.create({
  section: {gap: 12},
  heading: {flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginVertical: 8},
  rating: {marginVertical: 8},
})
