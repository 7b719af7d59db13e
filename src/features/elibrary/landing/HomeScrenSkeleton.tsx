import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const SHELVES = [0, 1, 2]
const BOOKS = [0, 1, 2, 3]

export const HomeScrenSkeleton = () => (
  <Skeletons style={styles.page}>
    <View style={styles.row}>
      <Skeleton width={100} height={30} />
      <Skeleton width={100} height={30} />
    </View>
    {SHELVES.map(shelf => (
      <View key={shelf} style={styles.shelf}>
        <Skeleton width={250} height={25} />
        <View style={styles.row}>
          {BOOKS.map(book => (
            <Skeleton key={book} width={120} height={170} />
          ))}
        </View>
      </View>
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, gap: 24, padding: 16, overflow: 'hidden'},
  row: {flexDirection: 'row', gap: 12},
  shelf: {gap: 12},
})
