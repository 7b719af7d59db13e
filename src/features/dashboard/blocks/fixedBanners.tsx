/*
 * Draws three promotional banners, each a single pressable surface with a picture and fixed texts.
 * The comparison opens a web address through the link hook, while the review and news banners go
 * to a stack of the app through `navToScreen`. They take no props and load no data, so nothing
 * here has a loading or empty state. The review and news banners share the rounded `banner` box,
 * but the comparison is a strip over the full width.
 */
import {useNavigation} from '@react-navigation/native'
import {LinearGradient} from 'expo-linear-gradient'
import {Image, StyleSheet, View} from 'react-native'
import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {useOpenLink} from '#/navigation/useOpenLink'
import {ArrowRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** Banners with the same content for all students. */

export function DashboardCollegesCompare() {
  // The address is handed to the hook as a complete URL, made of the base URL and the path, and
  // not as the name of a screen.
  const open = useOpenLink()
  // The row has two equal halves: title and picture at the start, question and pill at the end.
  // The label on the outer element gives screen readers one short name for all of it.
  return (
    <PressableFade
      onPress={() => open(`${BREVANT_BASE_URL}/compare-colleges`)}
      accessibilityRole="link"
      accessibilityLabel="Compare Colleges"
      style={styles.compare}
    >
      <View style={styles.half}>
        <CustomText style={styles.compareTitle}>Compare Colleges</CustomText>
        <Image
          source={require('../../../../assets/images/dashboardCollegeCompare.webp')}
          style={styles.comparePicture}
        />
      </View>
      <View style={[styles.half, styles.compareTexts]}>
        <CustomText color={COLORS.WHITE_COLOR}>
          <CustomText fontFamily={FONTS.POPPINS_SEMI_BOLD} color={COLORS.WHITE_COLOR}>
            Confused
          </CustomText>{' '}
          about which colleges to choose?
        </CustomText>
        <Pill text="Compare now" color={COLORS.WHITE_COLOR} ground={THEME_COLORS.GOOD_RATING} />
      </View>
    </PressableFade>
  )
}

/**
 * The gradient lies inside the pressable and carries the box styles, so the colours are clipped to
 * the rounded corners while the whole area reacts to a press. The texts take the width which the
 * picture leaves.
 */
export function DashboardWriteReviewBanner() {
  const navigation = useNavigation()
  return (
    <PressableFade
      onPress={() => navToScreen(navigation, APP_SCREENS.START_REVIEW_STACK, NAV_ACTION.NAVIGATE)}
      accessibilityRole="link"
      accessibilityLabel="Write a college review"
    >
      <LinearGradient
        colors={[THEME_COLORS.HEADER_PURPLE, THEME_COLORS.PURPLE_MAIN]}
        style={[styles.banner, styles.review]}
      >
        <View style={styles.reviewTexts}>
          <CustomText style={styles.reviewTitle}>Write a college review</CustomText>
          <CustomText fontSize={10} lineHeight={15} color={THEME_COLORS.PURPLE_3}>
            Share your experience and help out fellow students!
          </CustomText>
          <Pill text="Write Now" color={THEME_COLORS.PURPLE_6} ground={COLORS.WHITE_COLOR} />
        </View>
        <Image
          source={require('../../../../assets/images/dashboardReview.webp')}
          style={styles.reviewPicture}
        />
      </LinearGradient>
    </PressableFade>
  )
}

/**
 * The picture comes first and is positioned absolutely, so the text and the arrow are painted over
 * it. No label is set here, so the sentence itself has to say where the link leads.
 */
export function DashboardNewsLandingbanner() {
  const navigation = useNavigation()
  return (
    <PressableFade
      onPress={() => navToScreen(navigation, APP_SCREENS.NEWS_STACK, NAV_ACTION.NAVIGATE)}
      accessibilityRole="link"
      style={[styles.banner, styles.news]}
    >
      <Image source={require('../../../../assets/images/dashboardNews.webp')} style={styles.newsPicture} />
      <CustomText style={styles.newsText}>
        Tap to explore what's happening in colleges, exams, workplace & more!
      </CustomText>
      <View style={styles.newsButton}>
        <ArrowRightIcon size={20} color={COLORS.COLOR_WHITE_9} />
      </View>
    </PressableFade>
  )
}

/**
 * Looks like a button but is a plain view: the press belongs to the banner around it. A handler
 * here would split the banner into two targets.
 */
const Pill = ({text, color, ground}: {text: string; color: string; ground: string}) => (
  <View style={[styles.pill, {backgroundColor: ground}]}>
    <CustomText fontSize={10} lineHeight={16} fontFamily={FONTS.POPPINS_BOLD} color={color}>
      {text}
    </CustomText>
  </View>
)

/**
 * Computed once when the module loads. It is the outer margin of the rounded banners and the inner
 * padding of the comparison strip, so the strip's content lines up with the edges of the others.
 */
const INSET = actuatedNormalizeHorizontal(16)

/**
 * The 24 below `compare` and the -24 of `comparePicture` belong together: the picture hangs over
 * the edge by the amount the margin keeps free, so change both or neither. `compare` must not take
 * `banner`'s hidden overflow, which would cut the picture off. In the news banner, the picture's
 * height equals the minimum height of 110, and it stays at the bottom if larger text makes the
 * banner grow.
 */
const styles = StyleSheet.create({
  banner: {marginHorizontal: INSET, borderRadius: 16, overflow: 'hidden'},
  pill: {alignSelf: 'flex-start', marginTop: 8, paddingHorizontal: 14, paddingVertical: 5, borderRadius: 13},

  compare: {
    flexDirection: 'row',
    gap: 12,
    // The picture extends slightly beyond the lower edge.
    marginBottom: 24,
    paddingHorizontal: INSET,
    backgroundColor: THEME_COLORS.ORANGE_1,
  },
  half: {flex: 1},
  compareTitle: {
    paddingTop: 18,
    fontSize: 28,
    lineHeight: 34,
    fontFamily: FONTS.POPPINS_EXTRA_BOLD,
    color: COLORS.WHITE_COLOR,
  },
  comparePicture: {width: 162, height: 114, marginTop: 4, marginBottom: -24},
  compareTexts: {justifyContent: 'center'},

  review: {flexDirection: 'row', alignItems: 'center', padding: 16},
  reviewTexts: {flex: 1, gap: 2},
  reviewTitle: {fontSize: 16, lineHeight: 22, fontFamily: FONTS.POPPINS_BOLD, color: COLORS.WHITE_COLOR},
  reviewPicture: {width: 123, height: 90},

  news: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 110,
    padding: 16,
    backgroundColor: THEME_COLORS.COLOR_BLUE_30,
  },
  newsPicture: {position: 'absolute', bottom: 0, start: '30%', width: 260, height: 110, opacity: 0.25},
  newsText: {
    width: '70%',
    fontSize: 14,
    lineHeight: 21,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: COLORS.COLOR_WHITE_9,
  },
  newsButton: {
    width: 44,
    height: 44,
    marginStart: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: THEME_COLORS.BLUE_10,
  },
})
