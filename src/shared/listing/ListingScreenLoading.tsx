import {StyleSheet} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

/** More than a phone shows. */
const CARDS = [0, 1, 2, 3, 4]

/** The skeleton of a listing. The height is that of a college's card; articles and books are lower. */
export const ListingScreenLoading = ({cardHeight = 300}: {cardHeight?: number}) => (
  <Skeletons style={styles.page}>
    <Skeleton width={200} height={20} />
    <Skeleton width={120} height={14} style={styles.count} />
    {CARDS.map(card => (
      <Skeleton key={card} height={cardHeight} radius={12} style={styles.card} />
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, overflow: 'hidden', paddingHorizontal: 16, paddingTop: 8},
  count: {marginTop: 8},
  card: {marginTop: 16},
})
