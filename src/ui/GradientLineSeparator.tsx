import {LinearGradient} from 'expo-linear-gradient'
import {type DimensionValue, StyleSheet} from 'react-native'
import {THEME_COLORS} from './theme'

const CLEAR = 'rgba(217, 216, 233, 0.00)'

/** A thin line between two parts of a card that fades out at both ends. */
export const GradientLineSeparator = ({width = '100%'}: {width?: DimensionValue}) => (
  <LinearGradient
    colors={[THEME_COLORS.PURPLE_2, CLEAR, THEME_COLORS.PURPLE_2, CLEAR]}
    locations={[0, 0.01, 0.5104, 1]}
    start={LEFT}
    end={RIGHT}
    style={[styles.line, {width}]}
  />
)

const LEFT = {x: 0, y: 0.5}
const RIGHT = {x: 1, y: 0.5}

const styles = StyleSheet.create({line: {height: 1, marginVertical: 8, alignSelf: 'center'}})
