import {StyleSheet, View} from 'react-native'
import {CustomText} from './Text'
import {COLORS, FONTS} from './theme'

/** Marks live news. */
export const LiveChip = ({text = 'LIVE'}: {text?: string}) => (
  <View style={styles.chip}>
    <CustomText style={styles.text}>{text}</CustomText>
  </View>
)

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginEnd: 6,
    borderRadius: 4,
    backgroundColor: COLORS.COLOR_RED_21,
  },
  text: {
    marginHorizontal: 5,
    fontSize: 10,
    lineHeight: 16,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: COLORS.WHITE_COLOR,
  },
})
