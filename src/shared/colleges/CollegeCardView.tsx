import {useNavigation} from '@react-navigation/native'
import {memo} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {FilterId} from '#/services/ListingServices'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {cardBox} from '#/ui/cardBox'
import {cardTexts} from '#/ui/cardTexts'
import {TapArea} from '#/ui/TapArea'
import {NAME_LINES, Text} from '#/ui/Text'
import {TitleText} from '#/ui/TitleText'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {CollegeBrochure} from './CollegeBrochure'
import {CollegeInfo} from './CollegeInfo'
import {collegePageUrl, pluralise} from './cardText'
import {LoactionUnfilled} from './drawings'
import {ExamLinks} from './ExamLinks'
import {ImageSwiperHorizontal} from './ImageSwiperHorizontal'
import type {CollegePageType, CollegeTuple} from './records'

interface CollegeCardViewProps {
  college: CollegeTuple
  pageType?: CollegePageType
  cardStyle?: StyleProp<ViewStyle>
  /** The chosen sort order, which decides which ranking is shown. */
  sortedBy?: FilterId
  isSaved: boolean
  onSave: (college: CollegeTuple) => void
}

/** A college in a list. Memoised, since lists have hundreds. */
export const CollegeCardView = memo(function CollegeCardView({
  college,
  pageType,
  cardStyle,
  sortedBy,
  isSaved,
  onSave,
}: CollegeCardViewProps) {
  const navigation = useNavigation()
  const {college_id, degree_count, course_count} = college
  const name = college.displayName || 'College'
  const place = [college.city, college.state].filter(Boolean).join(', ')

  const openPage = (section?: string) => {
    const url = collegePageUrl(college, pageType, section)
    if (!url) return
    navToScreen(navigation, APP_SCREENS.COLLEGES_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.COLLEGE_WEB_VIEW_SCREEN,
      params: {url, college_id},
    })
  }

  return (
    <View style={[styles.card, cardStyle]}>
      <TapArea onPress={() => openPage()} style={styles.page}>
        <ImageSwiperHorizontal
          key={college_id}
          listOfImages={college.college_image}
          onClickImage={() => openPage()}
        />
        {college.featured_college_status && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>sponsored</Text>
          </View>
        )}

        <View style={styles.details}>
          <View style={styles.besideBookmark}>
            <CollegeInfo college={college} pageType={pageType} sortedBy={sortedBy} />
            <TitleText text={name} numberOfLines={NAME_LINES} onPress={() => openPage()} />
          </View>
          {place !== '' && (
            <View style={styles.place}>
              <LoactionUnfilled />
              <Text style={[cardTexts.detail, cardTexts.shrinking]} numberOfLines={1}>
                {place}
              </Text>
            </View>
          )}
          <Bookmark name={name} isSaved={isSaved} onPress={() => onSave(college)} style={styles.bookmark} />
        </View>

        <View style={styles.courses}>
          <ExamLinks exams={college.exams} onMore={() => openPage('#exams')} />
          {degree_count != null && (
            <View>
              <Text style={cardTexts.label}>Degrees & courses</Text>
              <View style={styles.counts}>
                <Text style={cardTexts.detail}>{pluralise(degree_count, 'degree')}</Text>
                <View style={styles.rule} />
                <Text style={cardTexts.detail}>{pluralise(course_count ?? 0, 'course')}</Text>
              </View>
            </View>
          )}
        </View>
      </TapArea>
      {/* Outside the TapArea: in a browser, taps in the brochure's sheet would bubble up to it. */}
      <CollegeBrochure college={college} />
    </View>
  )
})

const RADIUS = cardBox.borderRadius - 1

const styles = StyleSheet.create({
  card: {...cardBox, width: '100%', paddingBottom: 8},
  // Clipped here, since clipping the card would also clip its shadow on iOS.
  page: {borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS, overflow: 'hidden'},
  badge: {
    position: 'absolute',
    top: 6,
    start: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 6,
    backgroundColor: THEME_COLORS.WALKTHROUGH_BACKGROUND_COLOR,
  },
  badgeText: {
    fontSize: 10,
    lineHeight: 14,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.WHITE_COLOR,
  },
  details: {padding: 10, gap: 4, backgroundColor: THEME_COLORS.PURPLE_1},
  besideBookmark: {gap: 4, marginEnd: 28},
  bookmark: {position: 'absolute', top: 0, right: 0},
  place: {flexDirection: 'row', alignItems: 'center', gap: 4},
  // Wraps if the names of the exams are long.
  courses: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 8, margin: 10},
  counts: {flexDirection: 'row', alignItems: 'center'},
  rule: {width: 1, height: 12, marginHorizontal: 6, backgroundColor: THEME_COLORS.DARK_2},
})
