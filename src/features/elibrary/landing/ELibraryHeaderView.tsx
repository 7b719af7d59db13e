import {LinearGradient} from 'expo-linear-gradient'
import {StyleSheet, View} from 'react-native'
import {actuatedNormalizeVertical} from '#/ui/scaling'
import {CustomText, Heading1} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {ElabillastrationSVG} from '../drawings'

export const ELibraryHeaderView = () => (
  <LinearGradient colors={[THEME_COLORS.HEADER_PURPLE, THEME_COLORS.PURPLE_MAIN]} style={styles.header}>
    <View style={styles.corner}>
      <ElabillastrationSVG />
    </View>
    <Heading1 text="E-Library" numberOfLines={2} textStyle={styles.white} />
    <CustomText style={styles.white}>Open the door to a world where learning meets convenience. </CustomText>
  </LinearGradient>
)

const styles = StyleSheet.create({
  header: {
    height: actuatedNormalizeVertical(120),
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 24,
    overflow: 'hidden',
  },
  corner: {position: 'absolute', top: 0, bottom: 0, right: 0},
  white: {textAlign: 'center', color: THEME_COLORS.WHITE_COLOR},
})
