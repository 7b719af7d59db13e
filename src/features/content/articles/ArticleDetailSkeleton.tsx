import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

const TITLE = ['100%', '90%', '60%'] as const
const EDITOR = ['25%', '35%', '30%'] as const
const SECTIONS = [1, 2]
const LINES = [1, 2, 3, 4, 5, 6]

export const ArticleDetailSkeleton = () => (
  <Skeletons style={styles.page}>
    {TITLE.map(width => (
      <Skeleton key={width} width={width} height={20} />
    ))}
    {EDITOR.map(width => (
      <Skeleton key={width} width={width} height={12} />
    ))}
    {SECTIONS.map(section => (
      <View key={section} style={styles.section}>
        <Skeleton width="40%" height={18} />
        {LINES.map(line => (
          <Skeleton key={line} />
        ))}
        <Skeleton height={200} radius={12} />
      </View>
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, gap: 10, paddingHorizontal: 12, overflow: 'hidden'},
  section: {gap: 10, paddingTop: 12},
})
