import {StyleSheet} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const CARDS = [0, 1, 2]

export const ListingScreenLoading = () => (
  <Skeletons style={styles.page}>
    <Skeleton width={200} height={20} />
    <Skeleton width={120} height={14} style={styles.count} />
    {CARDS.map(card => (
      <Skeleton key={card} height={300} radius={12} style={styles.card} />
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, overflow: 'hidden', paddingHorizontal: 16, paddingTop: 8},
  count: {marginTop: 8},
  card: {marginTop: 16},
})
