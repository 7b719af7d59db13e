import {type DimensionValue, StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'

/**
 * The skeletons of the page and of its blocks. The heights refer to the screen size of the design, and are scaled.
 */

interface BarProps {
  width: DimensionValue
  height: number
  radius?: number
}
const Bar = ({width, height, radius = 0}: BarProps) => (
  <Skeleton width={width} height={actuatedNormalizeVertical(height)} radius={radius} />
)

/** Rows of two cards. The second one extends beyond the edge of the screen. */
const Cards = ({height, radius = 0, rows = 1}: {height: number; radius?: number; rows?: number}) =>
  Array.from({length: rows}, (_, row) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
    <View key={row} style={styles.cards}>
      <Bar width="80%" height={height} radius={radius} />
      <Bar width="80%" height={height} radius={radius} />
    </View>
  ))

const squares = [0, 1, 2, 3]
const Squares = ({height, rows, gap}: {height: number; rows: number; gap: number}) => (
  <View style={{gap: actuatedNormalizeVertical(gap)}}>
    {Array.from({length: rows}, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
      <View key={row} style={styles.squares}>
        {squares.map(place => (
          <Bar key={place} width={actuatedNormalizeHorizontal(60)} height={height} />
        ))}
      </View>
    ))}
  </View>
)

/** For the cards of a block whose heading shows already. */
export const CardsSkeleton = ({rows}: {rows: number}) => (
  <Skeletons style={styles.strip}>
    <Cards height={80} radius={12} rows={rows} />
  </Skeletons>
)

/** For the whole page below the search bar. */
export const DiscoverSkeleton = () => (
  <Skeletons style={styles.page}>
    <Bar width="90%" height={70} />
    <Squares height={60} rows={2} gap={25} />
    <Cards height={120} />
    <Bar width="75%" height={30} />
    <Squares height={30} rows={3} gap={20} />
    <View style={styles.head}>
      <Bar width={actuatedNormalizeHorizontal(200)} height={30} />
      <Bar width={actuatedNormalizeHorizontal(60)} height={30} />
    </View>
    <Cards height={120} rows={2} />
  </Skeletons>
)

/** For the quick links and the banners below them. */
export const QuicklinksSkeleton = () => (
  <Skeletons style={[styles.list, {height: 364}]}>
    <Squares height={60} rows={2} gap={25} />
    <Cards height={120} />
  </Skeletons>
)

export const QuestionCardSkeleton = () => (
  <Skeletons style={[styles.list, {height: 292}]}>
    <Squares height={30} rows={3} gap={20} />
  </Skeletons>
)

interface ListSkeletonProps {
  /** The number of rows of cards. */
  rows: number
  /** The height of the loaded block, so that the layout doesn't shift. */
  height: number
}
/** For a block of cards. */
export const ListSkeleton = ({rows, height}: ListSkeletonProps) => (
  <Skeletons style={[styles.list, {height}]}>
    <Bar width="90%" height={rows > 1 ? 70 : 50} />
    {rows > 1 ? <Cards height={80} radius={12} rows={rows} /> : <Books />}
    <Bar width="95%" height={40} radius={8} />
  </Skeletons>
)

const Books = () => (
  <View style={styles.books}>
    {squares.slice(1).map(place => (
      <Bar key={place} width={actuatedNormalizeHorizontal(100)} height={100} radius={12} />
    ))}
  </View>
)

const INSET = actuatedNormalizeHorizontal(16)

const styles = StyleSheet.create({
  page: {gap: 20, paddingHorizontal: INSET, overflow: 'hidden'},
  list: {gap: 20, paddingHorizontal: INSET, overflow: 'hidden'},
  strip: {gap: 20},
  cards: {flexDirection: 'row', gap: 12},
  squares: {flexDirection: 'row', justifyContent: 'space-between'},
  head: {flexDirection: 'row', justifyContent: 'space-between'},
  books: {flexDirection: 'row', gap: 20},
})
