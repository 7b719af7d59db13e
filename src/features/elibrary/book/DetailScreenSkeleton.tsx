import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const FACTS = ['50%', '35%', '50%', '50%'] as const
const PANELS = [0, 1, 2, 3]

export const DetailScreenSkeleton = () => (
  <Skeletons style={styles.page}>
    <View style={styles.book}>
      <Skeleton width={150} height={200} />
      <View style={styles.facts}>
        {FACTS.map((width, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change
          <Skeleton key={index} width={width} height={25} />
        ))}
      </View>
    </View>
    {PANELS.map(panel => (
      <Skeleton key={panel} height={150} radius={12} />
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, gap: 16, padding: 16, overflow: 'hidden'},
  book: {flexDirection: 'row', gap: 16},
  facts: {flex: 1, gap: 12},
})
