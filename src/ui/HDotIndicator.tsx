import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {THEME_COLORS} from './theme'

interface HDotIndicatorProps {
  count: number
  /** The current step, from 0. */
  index?: number
  style?: StyleProp<ViewStyle>
  activeDotColor?: string
  inactiveDotColor?: string
  borderColor?: string
  /** Only the current dot is active, not those before it. */
  isSingle?: boolean
}

export function HDotIndicator({
  count,
  index,
  style,
  activeDotColor = THEME_COLORS.DARK_MAIN,
  inactiveDotColor = 'white',
  borderColor = THEME_COLORS.DARK_4,
  isSingle = false,
}: HDotIndicatorProps) {
  const dots = Array.from({length: count}, (_, position) => {
    const current = position === index
    const active = current || (!isSingle && index !== undefined && position < index)
    return {position, current, active}
  })
  return (
    <View style={[styles.row, style]}>
      {dots.map(({position, current, active}) => (
        <View
          key={position}
          style={[
            styles.dot,
            current ? styles.current : {borderWidth: 1.2, borderColor},
            {backgroundColor: active ? activeDotColor : inactiveDotColor},
          ]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'flex-start',
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  dot: {width: 6, height: 6, borderRadius: 3, marginRight: 6},
  current: {width: 18},
})
