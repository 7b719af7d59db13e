import type {GenericNavigation, NavigationProp, ParamListBase} from '@react-navigation/native'
import type {ScreenParams} from './screenParams'

/** The name of every screen and of every navigator. Links and stored data name them too: never rename one. */
export const APP_SCREENS = {
  // Start, sign-in, sign-up and profile completion
  APP_SPLASH_SCREEN: 'AppSplashScreen',
  ONBOARDING_SCREEN: 'OnboardingScreen',
  ONBOARDING_SCREEN_ONE: 'OnboardingOne',
  ONBOARDING_SCREEN_TWO: 'OnboardingTwo',
  ONBOARDING_SCREEN_THREE: 'OnboardingThree',
  SPLASH_SCREEN: 'SplashScreen',
  MOBILE_INPUT_SCREEN: 'MobileInputScreen',
  OTP_MOBILE_EMAIL_SCREEN: 'OtpMobileEmailScreen',
  EMAIL_VERIFY_SCREEN: 'EmailVerifyScreen',
  MOBILE_EMAIL_VERIFY_SCREEN: 'mobileEmailScreen',
  USER_PROFILE: 'UserProfile',
  USER_DETAILS: 'UserDetails',
  USER_EDUCATION_DETAILS: 'UserEducationDetails',
  USER_GOALS: 'UserGoals',
  UPDATE_PROFILE_STACK: 'UpdateProfileStack',
  UPDATE_PROFILE_FIRST: 'UpdateProfileFirst',
  UPDATE_PROFILE_SECOND: 'UpdateProfileSecond',
  COMPLETE_PROFILE: 'CompleteProfile',
  EXT_WEB_VIEW_SCREEN: 'ExtWebViewScreen',
  HOME_STACK: 'HomeStack',

  // Home tabs and products
  USER_DASHBOARD_STACK: 'UserDashboardStack',
  USER_DASHBOARD_SCREEN: 'UserDashboardScreen',
  USER_DISCOVERY_SCREEN: 'UserDiscoveryScreen',
  PRODUCTS_STACK: 'ProductStack',
  PRODUCTS: 'Products',
  PURCHASED_PRODUCTS: 'PurchasedProducts',

  // Profile tab: settings and profile editing
  USER_PROFILE_STACK: 'UserProfileStack',
  USER_FEEDBACK: 'UserFeedback',
  SETTING_SCREEN: 'SettingScreen',
  DELETE_SCREEN: 'DeleteScreen',
  EDIT_PROFILE_STACK: 'EditProfileStack',
  USER_PROFILE_OVERVIEW_SCREEN: 'UserProfileOverviewScreen',
  EDIT_PERSONAL_DETAILS: 'EditPersonalDetails',
  EDUCATION_DETAIL_OVERVIEW: 'EducationDetailOverview',
  EDUCATION_PREFERENCE_OVERVIEW: 'EducationPreferenceOverview',
  ADD_EDIT_EDUCATION_PREFERENCE_OVERVIEW: 'AddEditEducationPreferenceOverview',
  TARGET_EXAMS_OVERVIEW: 'TargetExamsOverview',
  EDIT_TARGET_EXAMS_SCREEN: 'EditTargetExam',
  WORK_EXPERIENCE_OVERVIEW: 'WorkExperienceOverview',
  EDIT_WORK_EXPERIENCE: 'EditWorkExperience',
  EDIT_EDUCATION_HISTORY: 'EditEducationHistory',

  // Listings
  COLLEGES_STACK: 'CollegesStack',
  COLLEGE_LISTING: 'CollegeListing',
  COLLEGE_WEB_VIEW_SCREEN: 'CollegeDetailWebViewScreen',
  STUDY_ABROAD_LISTING_STACK: 'StudyAbroadListingStack',
  STUDY_ABROAD_LISTING: 'StudyAbroadListing',
  SCHOOL_LISTING_STACK: 'SchoolListingStack',
  SCHOOL_LISTING: 'SchoolListing',
  EXAM_STACK: 'ExamStack',
  EXAM_LISTING: 'ExamListing',
  EXAM_DETAIL_WEB_VIEW_SCREEN: 'ExamDetailWebViewScreen',
  COLLEGE_COMPARE_STACK: 'COLLEGE_COMPARE_STACK',
  COLLEGE_COMPARE_SCREEN: 'COLLEGE_COMPARE_SCREEN',

  // Articles, news, search and web pages
  ARTICLES_STACK: 'ArticlesStack',
  ARTICLE_LISTING: 'ArticleListing',
  ARTICLE_DETAILS_SCREEN: 'ArticleDetailScreen',
  NEWS_STACK: 'NewsStack',
  NEWS_HOME: 'NewsHome',
  NEWS_LISTING: 'NewsListing',
  NEWS_DETAIL: 'NewsDetail',
  SEARCH_SCREEN: 'SearchScreen',
  COMMON_WEBVIEW_STACK: 'CommonWebviewStack',
  COMMON_WEBVIEW: 'CommonWebview',
  LEARN_WEBVIEW: 'LearnWebView',
  DEFAULT_WEB_VIEW: 'DefaultWebView',

  // College reviews
  START_REVIEW_STACK: 'ReviewStack',
  COLLEGE_REVIEWS: 'CollegeReviews',
  START_REVIEW: 'StartReview',
  WRITE_REVIEW: 'WriteReview',
  DRAFT_REVIEWS: 'DraftReviewList',
  VERIFIED_REVIEW: 'VerifiedReview',
  DETAIL_REVIEW: 'DetailReview',
  REVIEW_SUBMITTED: 'ReviewSubmitted',
  GUIDELINES: 'ReviewGuidelines',
  SAMPLE_REVIEW: 'ReviewSample',

  // Questionnaires
  IDP_START: 'IdpStart',
  IDP_SCHOOL: 'IDPSchool',
  COLLEGE_IDP_STACK: 'CollegeIdpStack',
  COLLEGE_IDP: 'CollegeIdp',
  COLLEGE_IDP_HANDLER: 'CollegeIdpHandler',
  STUDY_ABROAD_IDP_STACK: 'StudyAbroadIdpStack',
  STUDY_ABROAD_IDP: 'StudyAbroadIdp',
  STUDY_ABROAD_IDP_HANDLER: 'StudyAbroadIdpHandler',
  MEDICAL_IDP_STACK: 'MedicalIdpStack',
  MEDICAL_IDP: 'MedicalIdp',
  MEDICAL_IDP_HANDLER: 'MedicalIdpHandler',
  SCHOOL_IDP_STACK: 'SchoolIdpStack',
  SCHOOL_IDP: 'SchoolIdp',
  SCHOOL_IDP_HANDLER: 'SchoolIdpHandler',
  MBA_IDP_STACK: 'MbaIdpStack',
  MBA_IDP: 'MbaIdp',
  MBA_IDP_HANDLER: 'MbaIdpHandler',
  CERTIFICATION_IDP_STACK: 'CertificationIdpStack',
  CERTIFICATION_IDP: 'CertificationIdp',
  CERTIFICATION_IDP_HANDLER: 'CertificationIdpHandler',

  // Questions and answers
  MY_QNA_START: 'MyQnaStart',
  MY_QNA_LANDING: 'MyQnaLanding',
  MY_QNA_DETAIL: 'MyQnaDetail',
  MY_QNA_ASK: 'MyQnaAsk',
  MY_QNA_REPORT: 'MyQnaReport',
  MY_QNA_LISTING: 'MyQnaListing',
  MY_QNA_POSTED: 'MyQnaPostedSuccessfully',
  MY_QNA_COMMENT: 'MyQnaComment',

  // E-library
  E_LIBRARY_STACK: 'ELibraryStack',
  E_LIBRARY_HOME: 'ELibraryHomeScreen',
  BOOK_LISTING_SCREEN: 'BookListingScreen',
  BOOK_MY_READS_SCREEN: 'BookMyReadsScreen',
  BOOK_DETAIL_SCREEN: 'BookDetailScreen',
  WRITE_REVIEW_SCREEN: 'WriteReviewScreen',
  BOOK_READER_VIEW_SCREEN: 'BookReaderViewScreen',
  EBOOK_REVIEW_LIST: 'EbookReviewListScreen',

  // Inbox, activity and web stories
  APP_INBOX: 'AppInbox',
  MY_ACTIVITY_STACK: 'MY_ACTIVITY_STACK',
  MY_ACTIVITY_SCREEN: 'MY_ACTIVITY_SCREEN',
  USER_WEB_STORIES_STACK: 'userWebStoriesStack',
  USER_WEB_STORIES_LISTING: 'userWebStoriesListing',
  USER_WEB_STORIES_DETAIL_SCREEN: 'userWebStoriesDetailScreen',

  // Calendar and events
  CALENDAR_STACK: 'CALENDAR_STACK',
  CALENDAR_SCREEN: 'CalendarScreen',
  EVENTS_TABS: 'EventsTabs',
  COLLEGE_TABS: 'CollegeTabs',
  EXAMS_TABS: 'ExamsTabs',
  ALL_EVENTS_SCREEN: 'All Events',
  COLLEGE_EVENTS_SCREEN: 'Colleges',
  EXAM_EVENTS_SCREEN: 'Exams',
  WEBINAR_EVENTS_SCREEN: 'Webinars',
} as const

export type RouteName = (typeof APP_SCREENS)[keyof typeof APP_SCREENS]

export const NAV_ACTION = {
  NAVIGATE: 'navigate',
  REPLACE: 'replace',
  POP: 'pop',
  POP_TO_TOP: 'popToTop',
  PUSH: 'push',
  GO_BACK: 'goBack',
  RESET: 'reset',
} as const

export type NavAction = (typeof NAV_ACTION)[keyof typeof NAV_ACTION]

/** What navToScreen needs of a screen's handle, or of the whole container's. */
export type Navigation = Pick<
  GenericNavigation<ParamListBase>,
  'addListener' | 'dispatch' | 'getParent' | 'getState' | 'isFocused'
>

/** The props of a route's screen. Its parameters stand in `ScreenParams`; the record itself is always there. */
export interface ScreenProps<Name extends RouteName> {
  route: {
    key: string
    name: Name
    params: Name extends keyof ScreenParams ? Partial<ScreenParams[Name]> : Record<string, unknown>
  }
  navigation: NavigationProp<ParamListBase>
}
