import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const REVIEWS = [0, 1, 2, 3, 4]

export const ReviewsSkeleton = () => (
  <Skeletons style={styles.page}>
    <Skeleton width={160} height={22} />
    {REVIEWS.map(review => (
      <View key={review} style={styles.review}>
        <View style={styles.author}>
          <Skeleton width={50} height={50} radius={25} />
          <Skeleton width={120} />
        </View>
        <Skeleton height={40} />
      </View>
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, gap: 24, paddingHorizontal: 16, paddingTop: 8, overflow: 'hidden'},
  review: {gap: 10},
  author: {flexDirection: 'row', alignItems: 'center', gap: 12},
})
