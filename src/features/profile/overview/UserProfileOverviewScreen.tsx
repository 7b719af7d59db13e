import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useStudent} from '#/core/useStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName, type ScreenProps} from '#/navigation/routes'
import {AnimatedView} from '#/platform/AnimatedView'
import {
  fetchEducationHistory,
  fetchEducationPreference,
  fetchProfileOverview,
  fetchTargetExam,
  fetchWorkExperience,
} from '#/store/editProfile'
import {AppBase} from '#/ui/AppBase'
import {BackButton} from '#/ui/BackButton'
import {TopBar} from '#/ui/TopBar'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {BackgroundPathSVG} from '../drawings'
import {WorkExperienceOverviewCard} from '../experience/WorkExperienceOverviewCard'
import {hasPreferences} from '../preferences/interests'
import {educationIn, failedIfMissing} from '../records'
import {useSection} from '../useSection'
import {EducationCard} from './EducationCard'
import {PreferenceSection} from './PreferenceSection'
import {TargetedExams} from './TargetedExams'
import {UserProfileCard} from './UserProfileCard'

/** Classes 6 to 8 have no section for work experience. */
const isEarly = (level?: number) => level !== undefined && level >= 6 && level <= 8

/** The student's profile with all its sections. */
export function UserProfileOverviewScreen({navigation}: ScreenProps<'UserProfileOverviewScreen'>) {
  const [isScrolled, setScrolled] = useState(false)
  const overview = useSection(fetchProfileOverview)
  const exams = useSection(fetchTargetExam)
  const education = useSection(fetchEducationHistory)
  const preferences = useSection(fetchEducationPreference)
  const work = useSection(fetchWorkExperience)

  const level = Number(educationIn(education.data).current[0]?.level?.id) || undefined
  const remembered = useStudent()?.education_level?.id
  // Shows the section until the education has loaded, so that it doesn't appear late.
  const showsPreferences = !education.data || hasPreferences(level ?? remembered)
  const open = (screen: RouteName) => () => navToScreen(navigation, screen, NAV_ACTION.NAVIGATE)

  function verify(otpOn: 'mobile' | 'email') {
    const {email, mobile_number} = overview.data?.data?.response_json ?? {}
    navToScreen(navigation, APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN, NAV_ACTION.NAVIGATE, {
      pageSource: 'EmailVerifyOtp',
      otpOn,
      ...(otpOn === 'email' ? {email} : {mobile_number}),
    })
  }

  return (
    <AppBase
      showTopStatusBar
      showBottomStatusBar
      statusBgColor={isScrolled ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.HEADER_PURPLE}
      barStyle={isScrolled ? 'dark-content' : 'light-content'}
    >
      <ScrollView
        // With more than 16, Android may drop the last event.
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => setScrolled(nativeEvent.contentOffset.y > 20)}
      >
        <View style={styles.header}>
          <BackgroundPathSVG />
        </View>
        <UserProfileCard
          request={failedIfMissing(overview, overview.data?.data?.response_json)}
          onEditClick={open(APP_SCREENS.EDIT_PERSONAL_DETAILS)}
          onVerify={verify}
        />
        <View style={styles.sections}>
          <EducationCard request={education} onEditClick={open(APP_SCREENS.EDUCATION_DETAIL_OVERVIEW)} />
          <View style={styles.divider} />
          {showsPreferences && (
            <>
              <PreferenceSection
                request={preferences}
                onEditClick={open(APP_SCREENS.EDUCATION_PREFERENCE_OVERVIEW)}
                current_education_level={level}
              />
              <View style={styles.divider} />
            </>
          )}
          <TargetedExams request={exams} onEditClick={open(APP_SCREENS.TARGET_EXAMS_OVERVIEW)} />
          {!isEarly(level) && (
            <>
              <View style={styles.divider} />
              <WorkExperienceOverviewCard
                request={work}
                onEditClick={open(APP_SCREENS.WORK_EXPERIENCE_OVERVIEW)}
              />
            </>
          )}
        </View>
      </ScrollView>
      <AnimatedView
        key={`${isScrolled}`}
        motion="appear"
        style={[styles.bar, !isScrolled && styles.floating]}
      >
        {isScrolled ? (
          <TopBar title="Profile" />
        ) : (
          <BackButton style={styles.back} color={COLORS.WHITE_COLOR} />
        )}
      </AnimatedView>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: 160,
    backgroundColor: THEME_COLORS.HEADER_PURPLE,
  },
  sections: {padding: 16, paddingTop: 24, paddingBottom: 40},
  divider: {height: 6, marginVertical: 20, marginHorizontal: -16, backgroundColor: THEME_COLORS.PURPLE_1},
  bar: {position: 'absolute', top: 0, start: 0, end: 0},
  floating: {end: 'auto'},
  back: {padding: 16},
})
