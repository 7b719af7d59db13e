import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

/** The skeleton of the search field and the courses. */
export const DownloadBrochureLoading = () => (
  <Skeletons style={styles.column} label="Loading courses">
    <Skeleton height={40} radius={10} />
    {['first', 'second', 'third', 'fourth'].map(group => (
      <View key={group} style={styles.group}>
        <Skeleton width="80%" height={24} />
        <Skeleton height={20} />
        <Skeleton height={20} />
        <Skeleton height={20} />
      </View>
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  column: {flex: 1, gap: 24, paddingVertical: 4, overflow: 'hidden'},
  group: {gap: 16},
})
