import {type DimensionValue, StyleSheet, View} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'

interface BarsProps {
  widths: DimensionValue[]
  height?: number
  beside?: boolean
}

const Bars = ({widths, height = 20, beside}: BarsProps) => (
  <View style={beside ? styles.beside : styles.below}>
    {widths.map((width, place) => (
      <Skeleton
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change
        key={place}
        width={width}
        height={actuatedNormalizeVertical(height)}
        radius={4}
        style={styles.bar}
      />
    ))}
  </View>
)

const SIXTEEN = Array<DimensionValue>(16).fill('100%')

export const WebviewSkeleton = () => (
  <Skeletons style={styles.page}>
    <View style={styles.head}>
      <View style={styles.title}>
        <Bars widths={['100%', '80%']} height={30} />
      </View>
      <Skeleton width={actuatedNormalizeHorizontal(70)} height={actuatedNormalizeVertical(70)} radius={0} />
    </View>
    <Bars widths={['50%', '75%', '100%', '35%']} />
    <Bars widths={['50%', '35%']} height={40} beside />
    <Bars widths={['25%', '25%', '25%', '25%']} height={40} beside />
    <Bars widths={['80%', '50%']} />
    <Bars widths={['100%', '100%', '50%', '90%']} />
    <Bars widths={SIXTEEN} />
  </Skeletons>
)

const styles = StyleSheet.create({
  page: {flex: 1, gap: 20, padding: 16, overflow: 'hidden'},
  head: {flexDirection: 'row', justifyContent: 'space-between'},
  title: {width: '65%'},
  below: {gap: 10},
  beside: {flexDirection: 'row', gap: 10},
  // Bars side by side share the width that the gaps leave.
  bar: {flexShrink: 1},
})
