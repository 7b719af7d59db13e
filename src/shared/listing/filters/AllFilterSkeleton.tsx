import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const GROUPS = [
  [70, 55],
  [80, 60, 45, 65],
  [50, 75, 60, 40],
  [65, 50, 70, 55],
] as const

export const AllFilterSkeleton = () => (
  <Skeletons style={styles.groups} label="Loading filters">
    {GROUPS.map(([first, ...widths]) => (
      <View key={first} style={styles.group}>
        <Skeleton width={130} height={20} />
        {[first, ...widths].map(width => (
          <Skeleton key={width} width={`${width}%`} height={16} />
        ))}
      </View>
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  groups: {flex: 1, gap: 32, paddingHorizontal: 24, paddingTop: 12, overflow: 'hidden'},
  group: {gap: 18},
})
