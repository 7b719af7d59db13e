import {StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'

export const ProductsLoadingSkeleton = () => (
  <Skeletons label="Loading the products" style={styles.page}>
    <Skeleton width={250} height={50} />
    <Group />
    <Skeleton width={250} height={50} />
    <Group />
    <Group />
  </Skeletons>
)

const Group = () => (
  <>
    <Skeleton width={250} height={22} />
    <View style={styles.row}>
      <Skeleton width={180} height={140} radius={8} />
      <Skeleton width={180} height={140} radius={8} />
    </View>
  </>
)

const styles = StyleSheet.create({
  page: {flex: 1, paddingLeft: 24, paddingTop: 20, gap: 20, overflow: 'hidden'},
  row: {flexDirection: 'row', gap: 12, marginTop: -8},
})
