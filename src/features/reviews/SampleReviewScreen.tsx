import {ScrollView, StyleSheet, View} from 'react-native'
import {AppBase} from '#/ui/AppBase'
import {HamburgerMenuHeader} from '#/ui/HamburgerMenuHeader'
import {ThumbsUpIcon} from '#/ui/icons'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {CustomRatingBar} from './CustomRatingBar'
import {SampleReviewSVG} from './drawings'
import {sampleReviewData} from './reviewData'

const CLOSING = sampleReviewData.length - 1

/** Shows what a finished review looks like. */
export const SampleReviewScreen = () => (
  <AppBase showTopStatusBar showBottomStatusBar>
    <HamburgerMenuHeader title="Sample review" />
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.opening}>
        <SampleReviewSVG />
        <Heading3 text={'Sample reviews to consider while \nwriting a review'} textStyle={styles.centred} />
      </View>
      <View style={styles.rule} />
      {sampleReviewData.map(({id, title, content}) => (
        <View key={id} style={styles.section}>
          <Heading3 text={title} role="heading" textStyle={styles.title} />
          <View style={[styles.box, id === CLOSING && styles.middle]}>
            <Label text="Add your rating & review" />
            <CustomRatingBar defaultRating={4} count={4} size={20} label="4 stars" />
            <CustomText style={[styles.text, id === CLOSING && styles.centred]}>{content}</CustomText>
            {id === CLOSING && <ClosingAnswers />}
          </View>
        </View>
      ))}
    </ScrollView>
  </AppBase>
)

const ClosingAnswers = () => (
  <View style={[styles.box, styles.middle]}>
    <Label text="Anything else that you’d like to add?" />
    <CustomText style={[styles.text, styles.centred]}>
      “The workshops are well equipped, and most teachers take time for questions.”
    </CustomText>
    <Label text="Do you recommend this college?" />
    <ThumbsUpIcon color={THEME_COLORS.PRIMARY} filled />
    <Label text="Enter referral code" />
    <CustomText style={styles.text}>XXXXX</CustomText>
  </View>
)

const Label = ({text}: {text: string}) => <CustomText style={styles.label}>{text}</CustomText>

const styles = StyleSheet.create({
  page: {paddingHorizontal: 24, paddingBottom: 32, gap: 20},
  opening: {alignItems: 'center', gap: 12},
  centred: {textAlign: 'center'},
  rule: {height: 1, backgroundColor: THEME_COLORS.PURPLE_2},
  section: {gap: 8},
  title: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  box: {
    alignItems: 'flex-start',
    gap: 8,
    padding: 16,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  middle: {alignItems: 'center'},
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  text: {fontSize: 14, lineHeight: 22},
})
