/*
 * Imitates the layout of a college's page with grey bars while the page loads: a head with a
 * picture, then lines of text and rows of chips in turn.
 */
import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const CHIPS = [0, 1, 2, 3]
/** Widths of the bars, in percent. */
const LINES = [75, 80, 60, 90, 90, 90, 80, 60, 90]

/**
 * Takes the first `count` widths, so 4 gives bars of 75, 80, 60 and 90 percent. There are nine
 * widths, and a higher count adds no bars.
 */
const Lines = ({count}: {count: number}) => (
  <View style={styles.lines}>
    {LINES.slice(0, count).map((width, line) => (
      <Skeleton
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
        key={line}
        width={`${width}%`}
        height={20}
      />
    ))}
  </View>
)
/**
 * Four chips and their gaps need 4 × 100 + 3 × 10 = 430, and a narrower screen cuts off the rest.
 */
const Chips = () => (
  <View style={styles.chips}>
    {CHIPS.map(chip => (
      <Skeleton key={chip} width={100} height={30} />
    ))}
  </View>
)

export const CollegeDetailSkeleton = () => (
  <Skeletons style={styles.page}>
    <View style={styles.head}>
      <View style={[styles.lines, styles.title]}>
        <Skeleton width="90%" height={30} />
        <Skeleton width="80%" height={20} />
      </View>
      <Skeleton width="25%" height={100} />
    </View>
    <Lines count={4} />
    <Chips />
    <Lines count={6} />
    <Chips />
    <Lines count={9} />
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, gap: 20, marginHorizontal: 16, paddingTop: 16, overflow: 'hidden'},
  head: {flexDirection: 'row', marginBottom: 20},
  title: {width: '75%'},
  lines: {gap: 10},
  chips: {flexDirection: 'row', gap: 10, overflow: 'hidden'},
})
