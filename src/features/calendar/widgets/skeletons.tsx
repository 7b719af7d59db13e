import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {SCREEN} from '#/ui/scaling'

const range = (count: number) => Array.from({length: count}, (_, index) => index)

export const EventCardSkeleton = ({count = 3}: {count?: number}) => (
  <Skeletons label="Loading events">
    {range(count).map(index => (
      <View key={index} style={styles.card}>
        <Skeleton width="20%" height="90%" />
        <View style={styles.bars}>
          {range(4).map(bar => (
            <Skeleton key={bar} height="12%" style={styles.bar} />
          ))}
        </View>
      </View>
    ))}
  </Skeletons>
)

/** For lists whose rows have the same height. */
export const RowsSkeleton = ({count, height}: {count: number; height: number}) => (
  <Skeletons>
    {range(count).map(index => (
      <Skeleton key={index} width="92%" height={height} radius={12} style={styles.row} />
    ))}
  </Skeletons>
)

/** For the calendar's counts. Reserves their height at once, although skeletons show only after a delay. */
export const EventTilesSkeletons = () => (
  <Skeletons label="Loading counts" style={styles.counts}>
    <View style={[styles.tiles, styles.head]}>
      <Skeleton width="95%" height={48} radius={12} />
    </View>
    <View style={styles.tiles}>
      {range(3).map(index => (
        <Skeleton key={index} width="28.5%" height={SCREEN.WIDTH * 0.16} radius={12} />
      ))}
    </View>
    <Skeleton width="96%" height={SCREEN.WIDTH * 0.09} radius={30} style={styles.pill} />
  </Skeletons>
)

const styles = StyleSheet.create({
  card: {
    width: '90%',
    height: SCREEN.WIDTH * 0.22,
    marginVertical: 10,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  bars: {width: '76%', height: '100%', justifyContent: 'center'},
  bar: {marginVertical: 4},
  row: {marginVertical: 5, alignSelf: 'center'},
  counts: {minHeight: 84 + SCREEN.WIDTH * 0.25},
  tiles: {flexDirection: 'row', justifyContent: 'space-around', alignItems: 'center'},
  head: {height: 64},
  pill: {alignSelf: 'center', marginVertical: 10},
})
