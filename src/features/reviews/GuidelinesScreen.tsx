import {ScrollView, StyleSheet, View} from 'react-native'
import {AppBase} from '#/ui/AppBase'
import {HamburgerMenuHeader} from '#/ui/HamburgerMenuHeader'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {GuidelineIcon} from './GuidelineIcon'
import {guidelinesData} from './reviewData'

export const GuidelinesScreen = () => (
  <AppBase showTopStatusBar showBottomStatusBar>
    <HamburgerMenuHeader title="Guidelines" />
    <ScrollView contentContainerStyle={styles.page}>
      {guidelinesData.map(({key, title, content, isAdvice}) => (
        <View key={key} style={styles.item}>
          <View style={styles.head}>
            <GuidelineIcon isAdvice={isAdvice} />
            <Heading3 text={title} role="heading" textStyle={styles.title} />
          </View>
          <CustomText style={styles.text}>{content}</CustomText>
          <View style={styles.rule} />
        </View>
      ))}
    </ScrollView>
  </AppBase>
)

const styles = StyleSheet.create({
  page: {paddingHorizontal: 24, paddingBottom: 24, gap: 16},
  item: {gap: 8},
  head: {flexDirection: 'row', alignItems: 'center', gap: 8},
  title: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  text: {fontSize: 14, lineHeight: 22},
  rule: {width: 80, height: 1, marginTop: 8, alignSelf: 'center', backgroundColor: THEME_COLORS.PURPLE_3},
})
