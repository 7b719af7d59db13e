import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {THEME_COLORS} from '#/ui/theme'

const WIDTHS = [64, 104, 78, 88, 70]

export const ChipRowSkeleton = ({containerStyle}: {containerStyle?: StyleProp<ViewStyle>}) => (
  <Skeletons style={[styles.row, containerStyle]} label="Loading filters">
    {WIDTHS.map(width => (
      <Skeleton key={width} width={width} height={34} radius={8} />
    ))}
  </Skeletons>
)

// As high as the chips, so that the rows below don't move when the chips load.
const styles = StyleSheet.create({
  row: {
    height: 50,
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 8,
    overflow: 'hidden',
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
})
