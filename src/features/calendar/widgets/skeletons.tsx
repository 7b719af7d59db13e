import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {SCREEN} from '#/ui/scaling'

const places = (count: number) => Array.from({length: count}, (_, place) => place)

/** In the place of event cards. */
export const EventCardSkeleton = ({count = 3}: {count?: number}) => (
  <Skeletons label="Loading events">
    {places(count).map(place => (
      <View key={place} style={styles.card}>
        <Skeleton width="20%" height="90%" />
        <View style={styles.bars}>
          {places(4).map(bar => (
            <Skeleton key={bar} height="12%" style={styles.bar} />
          ))}
        </View>
      </View>
    ))}
  </Skeletons>
)

/** In the place of rows that are all alike. */
export const RowsSkeleton = ({count, height}: {count: number; height: number}) => (
  <Skeletons>
    {places(count).map(place => (
      <Skeleton key={place} width="92%" height={height} radius={12} style={styles.row} />
    ))}
  </Skeletons>
)

/** In the place of the calendar's counts. */
export const EventTilesSkeletons = () => (
  <Skeletons label="Loading counts">
    <View style={[styles.tiles, styles.head]}>
      <Skeleton width="95%" height={48} radius={12} />
    </View>
    <View style={styles.tiles}>
      {places(3).map(place => (
        <Skeleton key={place} width="28.5%" height={SCREEN.WIDTH * 0.17} radius={12} />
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
  tiles: {flexDirection: 'row', justifyContent: 'space-around', alignItems: 'center'},
  head: {height: 64},
  pill: {alignSelf: 'center', marginVertical: 10},
})
