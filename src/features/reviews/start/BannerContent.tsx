import {LinearGradient} from 'expo-linear-gradient'
import {StyleSheet, View} from 'react-native'
import {CustomText, Heading1} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {ReviewBannerSVG} from '../drawings'

const FIGURES = [
  {figure: '1 Lakh+', caption: 'verified reviews'},
  {figure: '5K+', caption: 'colleges reviewed'},
  {figure: '3 Million+', caption: 'students benefitted'},
]

export const BannerContent = () => (
  <LinearGradient colors={[THEME_COLORS.PURPLE_6, THEME_COLORS.PURPLE_7]} style={styles.banner}>
    <Heading1 text="Review your college" textStyle={styles.white} />
    <CustomText style={[styles.white, styles.invitation]}>
      {'Share you experience & help millions \nof students in making informed \ndecisions'}
    </CustomText>
    <View style={styles.row}>
      <View style={styles.figures}>
        {FIGURES.map(({figure, caption}) => (
          <View key={caption}>
            <CustomText style={[styles.white, styles.figure]}>{figure}</CustomText>
            <CustomText style={styles.white}>{caption}</CustomText>
          </View>
        ))}
      </View>
      <ReviewBannerSVG />
    </View>
  </LinearGradient>
)

const styles = StyleSheet.create({
  banner: {paddingHorizontal: 24, paddingBottom: 40, gap: 8},
  white: {color: COLORS.WHITE_COLOR},
  invitation: {fontSize: 14, lineHeight: 20},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 8},
  figures: {gap: 8},
  figure: {fontSize: 20, lineHeight: 26, fontFamily: FONTS.POPPINS_SEMI_BOLD},
})
