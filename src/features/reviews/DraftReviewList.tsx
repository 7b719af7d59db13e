import {useNavigation} from '@react-navigation/native'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {DraftReviews} from '#/services/CollegeReview'
import {useRequest} from '#/store/useRequest'
import {getDraftReviewList} from '#/store/writeReview'
import {AppBase} from '#/ui/AppBase'
import {ChevronRightIcon, CollegeIcon} from '#/ui/icons'
import {List} from '#/ui/List'
import {Loaded} from '#/ui/Loaded'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading3, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

type Draft = NonNullable<DraftReviews['user_draft_reviews']>[number]

/** The student's unfinished reviews. */
export function DraftReviewList() {
  const user = useStudent()
  const drafts = useRequest(getDraftReviewList, user && {user_id: user.id})
  return (
    <AppBase showTopStatusBar showBottomStatusBar>
      <HeaderNavigation color={COLORS.BLACK_COLOR} title="Reviews in draft" />
      <Loaded
        request={drafts}
        loader={
          <View style={styles.middle}>
            <ActivityIndicator
              size="large"
              color={THEME_COLORS.PURPLE_MAIN}
              accessibilityLabel="Loading your drafts"
            />
          </View>
        }
      >
        {answer => (
          <List
            data={wholeRecords(answer?.user_draft_reviews, 'id')}
            keyExtractor={({id}) => `${id}`}
            renderItem={({item}) => <DraftRow draft={item} />}
            contentContainerStyle={styles.list}
            ListEmptyComponent={
              <View style={styles.middle}>
                <Heading4 text="No reviews found !" style={styles.nothing} />
              </View>
            }
          />
        )}
      </Loaded>
    </AppBase>
  )
}

function DraftRow({draft}: {draft: Draft}) {
  const navigation = useNavigation()
  const {id, college_course__college__name: college, college_course__course_name: course} = draft
  const open = () => navToScreen(navigation, APP_SCREENS.WRITE_REVIEW, NAV_ACTION.NAVIGATE, {review_id: id})
  return (
    <PressableFade onPress={open} style={styles.row}>
      <Picture
        uri={draft.college_logo}
        style={styles.logo}
        fallback={
          <View style={[styles.logo, styles.noLogo]}>
            <CollegeIcon color={THEME_COLORS.PURPLE_MAIN} />
          </View>
        }
      />
      <View style={styles.names}>
        <Heading3 text={college} textStyle={styles.college} />
        <CustomText>{course}</CustomText>
      </View>
      <ChevronRightIcon />
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  middle: {flex: 1, justifyContent: 'center', paddingHorizontal: 24},
  list: {flexGrow: 1, paddingBottom: 24},
  nothing: {alignItems: 'center', padding: 24, borderRadius: 8, backgroundColor: THEME_COLORS.DARK_1},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 24,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
  },
  logo: {width: 44, height: 44, borderRadius: 8},
  noLogo: {alignItems: 'center', justifyContent: 'center', backgroundColor: THEME_COLORS.PURPLE_1},
  names: {flex: 1, gap: 2},
  college: {fontFamily: FONTS.POPPINS_MEDIUM},
})
