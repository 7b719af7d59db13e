import {createStack} from './createStack'
import {DashboardTabs} from './DashboardTabs'
import * as stacks from './featureStacks'
import type {ScreenIn} from './routes'
import {APP_SCREENS} from './routes'

/** The signed-in app: the tabs, and every feature's stack above them. */
export const HomeStack = createStack<ScreenIn<'HomeStack'>>(APP_SCREENS.USER_DASHBOARD_STACK, {
  [APP_SCREENS.USER_DASHBOARD_STACK]: DashboardTabs,
  [APP_SCREENS.COLLEGES_STACK]: stacks.CollegesNavigator,
  [APP_SCREENS.ARTICLES_STACK]: stacks.ArticlesNavigator,
  [APP_SCREENS.START_REVIEW_STACK]: stacks.CollegeReviewsNavigator,
  [APP_SCREENS.MY_QNA_START]: stacks.MyQnaNavigator,
  [APP_SCREENS.E_LIBRARY_STACK]: stacks.ELibraryNavigator,
  [APP_SCREENS.EDIT_PROFILE_STACK]: stacks.EditProfileNavigator,
  [APP_SCREENS.EXAM_STACK]: stacks.ExamsNavigator,
  [APP_SCREENS.SEARCH_SCREEN]: stacks.SearchModal,
  [APP_SCREENS.COMMON_WEBVIEW_STACK]: stacks.WebviewNavigator,
  [APP_SCREENS.APP_INBOX]: stacks.AppInbox,
  [APP_SCREENS.USER_PROFILE_STACK]: stacks.MyProfileNavigator,
  [APP_SCREENS.COLLEGE_IDP_STACK]: stacks.CollegeIDPNavigator,
  [APP_SCREENS.MBA_IDP_STACK]: stacks.MbaIdpNavigator,
  [APP_SCREENS.STUDY_ABROAD_IDP_STACK]: stacks.StudyAbroadIdpNavigator,
  [APP_SCREENS.MEDICAL_IDP_STACK]: stacks.MedicalIdpNavigator,
  [APP_SCREENS.CERTIFICATION_IDP_STACK]: stacks.CertificationNavigator,
  [APP_SCREENS.SCHOOL_IDP_STACK]: stacks.SchoolIdpNavigator,
  [APP_SCREENS.NEWS_STACK]: stacks.NewsNavigator,
  [APP_SCREENS.MY_ACTIVITY_STACK]: stacks.MyActivityNavigator,
  [APP_SCREENS.CALENDAR_STACK]: stacks.CalendarNavigator,
  [APP_SCREENS.USER_WEB_STORIES_STACK]: stacks.UserWebStoriesNavigator,
  [APP_SCREENS.EVENTS_TABS]: stacks.EventsTabNavigation,
  [APP_SCREENS.COLLEGE_TABS]: stacks.CollegesTabs,
  [APP_SCREENS.EXAMS_TABS]: stacks.ExamsTabs,
})
