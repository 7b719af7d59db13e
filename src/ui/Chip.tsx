import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {CustomText} from './Text'
import {COLORS, FONTS} from './theme'

interface ChipProps {
  text: string
  icon?: ReactNode
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A short remark. Without a style it lies over the corner of the picture that it stands in. */
export const Chip = ({text, icon, style, textStyle}: ChipProps) => (
  <View style={[styles.chip, style]}>
    {icon}
    <CustomText numberOfLines={2} style={[styles.text, textStyle]}>
      {text}
    </CustomText>
  </View>
)

/** Marks what is being reported as it happens. */
export const LiveChip = ({text = 'LIVE'}: {text?: string}) => (
  <Chip text={text} style={styles.live} textStyle={styles.liveText} />
)

const styles = StyleSheet.create({
  chip: {
    position: 'absolute',
    top: 0,
    start: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    margin: 8,
    borderRadius: 4,
    backgroundColor: 'rgb(235, 248, 248)',
  },
  text: {marginHorizontal: 5, fontSize: 14, lineHeight: 20, color: 'rgb(77, 131, 132)'},
  live: {position: 'relative', margin: 0, marginEnd: 6, backgroundColor: COLORS.COLOR_RED_21},
  liveText: {fontSize: 10, lineHeight: 16, fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.WHITE_COLOR},
})
