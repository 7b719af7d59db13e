/*
 * Builds the navigators of the app's features by pairing route names with screens whose modules
 * load on demand. Each `createStack` call runs once, when this module loads, and registers its
 * table without importing the screens itself. The type argument ties a table to the routes
 * declared for that stack: a missing screen fails to compile, so a new route needs a change in
 * both places. Some screens are exported bare, for a navigator elsewhere to register. Constants
 * that a table uses must stand above it, because the tables are evaluated from top to bottom.
 */
import {createStack} from './createStack'
import {lazyScreen} from './lazyScreen'
import type {ScreenIn} from './routes'
import {APP_SCREENS} from './routes'

/**
 * Every feature's stack. A screen is one line, and loads when it is first opened:
 *
 *   [APP_SCREENS.EXAM_LISTING]: lazyScreen(() => import('#/features/listings/ExamListingScreen'), 'ExamListingScreen'),
 */

export const UserProfileNavigator = createStack<ScreenIn<'UserProfile'>>(APP_SCREENS.USER_DETAILS, {
  [APP_SCREENS.USER_DETAILS]: lazyScreen(
    () => import('#/features/auth/signup/UserBasicDetails'),
    'UserBasicDetails',
  ),
  [APP_SCREENS.USER_EDUCATION_DETAILS]: lazyScreen(
    () => import('#/features/auth/signup/UserEducationDetails'),
    'UserEducationDetails',
  ),
  [APP_SCREENS.USER_GOALS]: lazyScreen(() => import('#/features/auth/signup/UserGoals'), 'UserGoals'),
})

/**
 * Opens on the first of its two steps unless the caller names the second. It shares a source
 * folder with UserProfileNavigator but no screen, so the two stacks can change independently.
 */
export const UserProfileUpdateNavigator = createStack<ScreenIn<'UpdateProfileStack'>>(
  APP_SCREENS.UPDATE_PROFILE_FIRST,
  {
    [APP_SCREENS.UPDATE_PROFILE_FIRST]: lazyScreen(
      () => import('#/features/auth/signup/UpdateProfileScreenFirst'),
      'UpdateProfileScreenFirst',
    ),
    [APP_SCREENS.UPDATE_PROFILE_SECOND]: lazyScreen(
      () => import('#/features/auth/signup/UpdateProfileScreenSecond'),
      'UpdateProfileScreenSecond',
    ),
  },
)

/**
 * Despite the navigator's name, the start page is `ProductScreen`. `MyProductsScreen` belongs to
 * the route PURCHASED_PRODUCTS, which a caller has to name.
 */
export const MyProductsNavigator = createStack<ScreenIn<'ProductStack'>>(APP_SCREENS.PRODUCTS, {
  [APP_SCREENS.PRODUCTS]: lazyScreen(
    () => import('#/features/account/products/ProductScreen'),
    'ProductScreen',
  ),
  [APP_SCREENS.PURCHASED_PRODUCTS]: lazyScreen(
    () => import('#/features/account/products/MyProductsScreen'),
    'MyProductsScreen',
  ),
})

/**
 * A stack around a single screen still has a use: `createStack` hides the native header, applies
 * the shared layout and gives the screen empty params instead of undefined ones.
 */
export const CalendarNavigator = createStack<ScreenIn<'CALENDAR_STACK'>>(APP_SCREENS.CALENDAR_SCREEN, {
  [APP_SCREENS.CALENDAR_SCREEN]: lazyScreen(
    () => import('#/features/calendar/CalendarScreen'),
    'CalendarScreen',
  ),
})

/**
 * Exported without a stack, like the two pickers below. The header setting, layout and default
 * params of `createStack` don't apply to them, so the navigator that registers them has to supply
 * what they need.
 */
export const EventsTabNavigation = lazyScreen(
  () => import('#/features/calendar/EventsTabNavigation'),
  'EventsTabNavigation',
)
export const CollegesTabs = lazyScreen(
  () => import('#/features/calendar/pickers/CollegesTabs'),
  'CollegesTabs',
)
export const ExamsTabs = lazyScreen(() => import('#/features/calendar/pickers/ExamsTabs'), 'ExamsTabs')

/**
 * Kept in a constant because the preload call and the table of CollegesNavigator need the same
 * object. With a second `lazyScreen` call in the table, the preloaded screen would be one that no
 * navigator here uses.
 */
const CollegeListingScreen = lazyScreen(
  () => import('#/features/listings/CollegeListingScreen'),
  'CollegeListingScreen',
)
// This file loads while the splash shows. Students open a listing first, and should find its code there.
CollegeListingScreen.preload()

/**
 * Of these screens, only the listing is fetched ahead. The web view comes from `webScreens`, which
 * also holds the detail pages of exams and news and the two common web views. A module is
 * evaluated once however often it is imported, so after one of these pages has opened, the others
 * find their code loaded.
 */
export const CollegesNavigator = createStack<ScreenIn<'CollegesStack'>>(APP_SCREENS.COLLEGE_LISTING, {
  [APP_SCREENS.COLLEGE_LISTING]: CollegeListingScreen,
  [APP_SCREENS.COLLEGE_WEB_VIEW_SCREEN]: lazyScreen(
    () => import('#/features/content/web/webScreens'),
    'CollegeDetailWebViewScreen',
  ),
  [APP_SCREENS.STUDY_ABROAD_LISTING]: lazyScreen(
    () => import('#/features/listings/StudyAbroadListingScreen'),
    'StudyAbroadListingScreen',
  ),
})

/** A screen without a stack of its own. */
export const SearchModal = lazyScreen(() => import('#/features/content/search/SearchModal'), 'SearchModal')

/**
 * Article details have a module of their own, unlike the details of exams and news, which come
 * from `webScreens`. Opening one of those doesn't bring the code for this page.
 */
export const ArticlesNavigator = createStack<ScreenIn<'ArticlesStack'>>(APP_SCREENS.ARTICLE_LISTING, {
  [APP_SCREENS.ARTICLE_LISTING]: lazyScreen(
    () => import('#/features/content/articles/ArticleListingScreen'),
    'ArticleListingScreen',
  ),
  [APP_SCREENS.ARTICLE_DETAILS_SCREEN]: lazyScreen(
    () => import('#/features/content/articles/ArticleDetailScreen'),
    'ArticleDetailScreen',
  ),
})

/**
 * WRITE_REVIEW is easily confused with WRITE_REVIEW_SCREEN of ELibraryNavigator, which loads a
 * different module. The eight screens here come from eight modules, so each import fetches just
 * the page that is asked for and what that page itself imports.
 */
export const CollegeReviewsNavigator = createStack<ScreenIn<'ReviewStack'>>(APP_SCREENS.START_REVIEW, {
  [APP_SCREENS.START_REVIEW]: lazyScreen(() => import('#/features/reviews/start/StartReview'), 'StartReview'),
  [APP_SCREENS.WRITE_REVIEW]: lazyScreen(
    () => import('#/features/reviews/editor/WriteReview'),
    'WriteReview',
  ),
  [APP_SCREENS.DRAFT_REVIEWS]: lazyScreen(
    () => import('#/features/reviews/DraftReviewList'),
    'DraftReviewList',
  ),
  [APP_SCREENS.VERIFIED_REVIEW]: lazyScreen(
    () => import('#/features/reviews/VerifiedReview'),
    'VerifiedReview',
  ),
  [APP_SCREENS.DETAIL_REVIEW]: lazyScreen(
    () => import('#/features/reviews/preview/DetailReview'),
    'DetailReview',
  ),
  [APP_SCREENS.REVIEW_SUBMITTED]: lazyScreen(
    () => import('#/features/reviews/ReviewSubmitted'),
    'ReviewSubmitted',
  ),
  [APP_SCREENS.SAMPLE_REVIEW]: lazyScreen(
    () => import('#/features/reviews/SampleReviewScreen'),
    'SampleReviewScreen',
  ),
  [APP_SCREENS.GUIDELINES]: lazyScreen(
    () => import('#/features/reviews/GuidelinesScreen'),
    'GuidelinesScreen',
  ),
})

/**
 * The initial route has to be named: the listing stands fifth in the table, and without a name the
 * stack would open its first entry, MY_QNA_ASK. The last argument holds options by route name.
 * Only the comment screen has an entry, so the others get undefined and keep the default
 * animation. A key that matches no screen would be ignored without a type error, since the
 * parameter accepts any string.
 */
export const MyQnaNavigator = createStack<ScreenIn<'MyQnaStart'>>(
  APP_SCREENS.MY_QNA_LISTING,
  {
    [APP_SCREENS.MY_QNA_ASK]: lazyScreen(() => import('#/features/qna/MyQnaAskScreen'), 'MyQnaAskScreen'),
    [APP_SCREENS.MY_QNA_DETAIL]: lazyScreen(
      () => import('#/features/qna/MyQnaDetailScreen'),
      'MyQnaDetailScreen',
    ),
    [APP_SCREENS.MY_QNA_LANDING]: lazyScreen(
      () => import('#/features/qna/MyQnaLandingScreen'),
      'MyQnaLandingScreen',
    ),
    [APP_SCREENS.MY_QNA_REPORT]: lazyScreen(
      () => import('#/features/qna/MyQnaReportScreen'),
      'MyQnaReportScreen',
    ),
    [APP_SCREENS.MY_QNA_LISTING]: lazyScreen(() => import('#/features/qna/MyQnaListing'), 'MyQnaListing'),
    [APP_SCREENS.MY_QNA_POSTED]: lazyScreen(
      () => import('#/features/qna/QuestionPostedSuccessScreen'),
      'QuestionPostedSuccessScreen',
    ),
    [APP_SCREENS.MY_QNA_COMMENT]: lazyScreen(() => import('#/features/qna/CommentScreen'), 'CommentScreen'),
  },
  {[APP_SCREENS.MY_QNA_COMMENT]: {animation: 'slide_from_bottom'}},
)

/**
 * The string passed to `lazyScreen` has to follow the module's export, not the route:
 * EBOOK_REVIEW_LIST goes with the plural `EbookReviewsList`.
 */
export const ELibraryNavigator = createStack<ScreenIn<'ELibraryStack'>>(APP_SCREENS.BOOK_LISTING_SCREEN, {
  [APP_SCREENS.BOOK_LISTING_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/BooksListingScreen'),
    'BooksListingScreen',
  ),
  [APP_SCREENS.BOOK_MY_READS_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/MyReadsScreen'),
    'MyReadsScreen',
  ),
  [APP_SCREENS.BOOK_DETAIL_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/BookDetailScreen'),
    'BookDetailScreen',
  ),
  [APP_SCREENS.WRITE_REVIEW_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/WriteReviewScreen'),
    'WriteReviewScreen',
  ),
  [APP_SCREENS.BOOK_READER_VIEW_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/BookReaderViewScreen'),
    'BookReaderViewScreen',
  ),
  [APP_SCREENS.EBOOK_REVIEW_LIST]: lazyScreen(
    () => import('#/features/elibrary/EbookReviewsList'),
    'EbookReviewsList',
  ),
})

/**
 * No initial route is given, so React Navigation falls back to the first screen registered.
 * `createStack` registers screens in the order of the table's keys, which makes the profile
 * overview the start page. Keep it on top: a screen inserted above it would become the one that
 * opens when the caller names none.
 */
export const EditProfileNavigator = createStack<ScreenIn<'EditProfileStack'>>(undefined, {
  [APP_SCREENS.USER_PROFILE_OVERVIEW_SCREEN]: lazyScreen(
    () => import('#/features/profile/overview/UserProfileOverviewScreen'),
    'UserProfileOverviewScreen',
  ),
  [APP_SCREENS.EDIT_PERSONAL_DETAILS]: lazyScreen(
    () => import('#/features/profile/details/EditPersonalDetails'),
    'EditPersonalDetails',
  ),
  [APP_SCREENS.EDUCATION_DETAIL_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/education/EducationDetailsOverview'),
    'EducationDetailsOverview',
  ),
  [APP_SCREENS.EDUCATION_PREFERENCE_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/preferences/EducationPreferenceOverview'),
    'EducationPreferenceOverview',
  ),
  [APP_SCREENS.TARGET_EXAMS_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/exams/TargetExamsOverview'),
    'TargetExamsOverview',
  ),
  [APP_SCREENS.EDIT_TARGET_EXAMS_SCREEN]: lazyScreen(
    () => import('#/features/profile/exams/AddEditTargetExams'),
    'AddEditTargetExams',
  ),
  [APP_SCREENS.ADD_EDIT_EDUCATION_PREFERENCE_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/preferences/AddEditPreferenceScreen'),
    'AddEditPreferenceScreen',
  ),
  [APP_SCREENS.WORK_EXPERIENCE_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/experience/WorkExperienceOverview'),
    'WorkExperienceOverview',
  ),
  [APP_SCREENS.EDIT_WORK_EXPERIENCE]: lazyScreen(
    () => import('#/features/profile/experience/EditWorkExperience'),
    'EditWorkExperience',
  ),
  [APP_SCREENS.EDIT_EDUCATION_HISTORY]: lazyScreen(
    () => import('#/features/profile/education/AddEditEducationHistory'),
    'AddEditEducationHistory',
  ),
})

/**
 * Unlike the college listing, this listing isn't preloaded here, so its first opening may have to
 * wait for the code.
 */
export const ExamsNavigator = createStack<ScreenIn<'ExamStack'>>(APP_SCREENS.EXAM_LISTING, {
  [APP_SCREENS.EXAM_LISTING]: lazyScreen(
    () => import('#/features/listings/ExamListingScreen'),
    'ExamListingScreen',
  ),
  [APP_SCREENS.EXAM_DETAIL_WEB_VIEW_SCREEN]: lazyScreen(
    () => import('#/features/content/web/webScreens'),
    'ExamDetailScreen',
  ),
})

/**
 * Both screens come from one module, so opening either loads the code of both. The export name
 * alone tells them apart.
 */
export const WebviewNavigator = createStack<ScreenIn<'CommonWebviewStack'>>(APP_SCREENS.COMMON_WEBVIEW, {
  [APP_SCREENS.COMMON_WEBVIEW]: lazyScreen(
    () => import('#/features/content/web/webScreens'),
    'CommonWebview',
  ),
  [APP_SCREENS.LEARN_WEBVIEW]: lazyScreen(() => import('#/features/content/web/webScreens'), 'LearnWebView'),
})

/**
 * The type argument is 'UserProfileStack', not the 'UserProfile' of the signup stack above. Here
 * too the order of the table decides the start page, which is USER_FEEDBACK. Callers that want the
 * settings or the deletion page must name it.
 */
export const MyProfileNavigator = createStack<ScreenIn<'UserProfileStack'>>(undefined, {
  [APP_SCREENS.USER_FEEDBACK]: lazyScreen(
    () => import('#/features/account/FeedBackScreen'),
    'FeedBackScreen',
  ),
  [APP_SCREENS.SETTING_SCREEN]: lazyScreen(() => import('#/features/account/SettingScreen'), 'SettingScreen'),
  [APP_SCREENS.DELETE_SCREEN]: lazyScreen(() => import('#/features/account/DeleteScreen'), 'DeleteScreen'),
})

/**
 * Makes the start screens of the questionnaires, which share one module and differ in the export.
 * The `typeof import(…)` in the parameter's type is erased when compiling and loads nothing. It
 * limits `name` to the module's exports, so a misspelt one is a type error. The path stays a
 * literal inside the helper, because bundlers find modules by the literal paths in `import()`.
 */
const questionnaireStart = (name: keyof typeof import('#/features/questionnaires/startScreens')) =>
  lazyScreen(() => import('#/features/questionnaires/startScreens'), name)

/**
 * Two routes lead to the same start screen. IDP_START comes first in the table, but COLLEGE_IDP is
 * the one that opens by default, as it is named as the initial route.
 */
export const CollegeIDPNavigator = createStack<ScreenIn<'CollegeIdpStack'>>(APP_SCREENS.COLLEGE_IDP, {
  [APP_SCREENS.IDP_START]: questionnaireStart('CollegeIDP'),
  [APP_SCREENS.COLLEGE_IDP]: questionnaireStart('CollegeIDP'),
  [APP_SCREENS.COLLEGE_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/college/CollegeIdpHandler'),
    'CollegeIdpHandler',
  ),
})

/**
 * The handler's module is in the college folder, next to `CollegeIdpHandler`, although this
 * questionnaire has its own stack and start screen.
 */
export const MbaIdpNavigator = createStack<ScreenIn<'MbaIdpStack'>>(APP_SCREENS.MBA_IDP, {
  [APP_SCREENS.MBA_IDP]: questionnaireStart('MbaIDP'),
  [APP_SCREENS.MBA_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/college/MbaIdpHandler'),
    'MbaIdpHandler',
  ),
})

/**
 * Once any questionnaire's start screen has loaded, the code of this one is there too. The handler
 * is a separate import, so it can still cause a wait of its own after the start screen.
 */
export const StudyAbroadIdpNavigator = createStack<ScreenIn<'StudyAbroadIdpStack'>>(
  APP_SCREENS.STUDY_ABROAD_IDP,
  {
    [APP_SCREENS.STUDY_ABROAD_IDP]: questionnaireStart('StudyAbroadIdp'),
    [APP_SCREENS.STUDY_ABROAD_IDP_HANDLER]: lazyScreen(
      () => import('#/features/questionnaires/studyAbroad/StudyAbroadIdpHandler'),
      'StudyAbroadIdpHandler',
    ),
  },
)

export const MedicalIdpNavigator = createStack<ScreenIn<'MedicalIdpStack'>>(APP_SCREENS.MEDICAL_IDP, {
  [APP_SCREENS.MEDICAL_IDP]: questionnaireStart('MedicalIdp'),
  [APP_SCREENS.MEDICAL_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/medical/MedicalIdpHandler'),
    'MedicalIdpHandler',
  ),
})

export const CertificationNavigator = createStack<ScreenIn<'CertificationIdpStack'>>(
  APP_SCREENS.CERTIFICATION_IDP,
  {
    [APP_SCREENS.CERTIFICATION_IDP]: questionnaireStart('CertificationIdp'),
    [APP_SCREENS.CERTIFICATION_IDP_HANDLER]: lazyScreen(
      () => import('#/features/questionnaires/certification/CertificationIdpHandler'),
      'CertificationIdpHandler',
    ),
  },
)

export const SchoolIdpNavigator = createStack<ScreenIn<'SchoolIdpStack'>>(APP_SCREENS.SCHOOL_IDP, {
  [APP_SCREENS.SCHOOL_IDP]: questionnaireStart('SchoolIdp'),
  [APP_SCREENS.SCHOOL_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/school/SchoolIdpHandler'),
    'SchoolIdpHandler',
  ),
})

/**
 * The detail page is taken from `webScreens`, so its code may already be there when the student
 * has opened an exam or a college page before.
 */
export const NewsNavigator = createStack<ScreenIn<'NewsStack'>>(APP_SCREENS.NEWS_HOME, {
  [APP_SCREENS.NEWS_HOME]: lazyScreen(() => import('#/features/content/news/NewsHome'), 'NewsHome'),
  [APP_SCREENS.NEWS_LISTING]: lazyScreen(() => import('#/features/content/news/NewsListing'), 'NewsListing'),
  [APP_SCREENS.NEWS_DETAIL]: lazyScreen(
    () => import('#/features/content/web/webScreens'),
    'NewsDetailScreen',
  ),
})

/**
 * A bare screen like `SearchModal`: its header, layout and default params depend on the navigator
 * that registers it.
 */
export const AppInbox = lazyScreen(() => import('#/features/dashboard/inbox/AppInbox'), 'AppInbox')

/**
 * The names given to `ScreenIn` don't follow one style, such as 'MY_ACTIVITY_STACK' here and
 * 'userWebStoriesStack' below. They have to be spelt exactly as the routes declare them.
 */
export const MyActivityNavigator = createStack<ScreenIn<'MY_ACTIVITY_STACK'>>(
  APP_SCREENS.MY_ACTIVITY_SCREEN,
  {
    [APP_SCREENS.MY_ACTIVITY_SCREEN]: lazyScreen(
      () => import('#/features/dashboard/activity/MyActivity'),
      'MyActivity',
    ),
  },
)

export const UserWebStoriesNavigator = createStack<ScreenIn<'userWebStoriesStack'>>(
  APP_SCREENS.USER_WEB_STORIES_LISTING,
  {
    [APP_SCREENS.USER_WEB_STORIES_LISTING]: lazyScreen(
      () => import('#/features/dashboard/stories/UserWebStoriesLists'),
      'UserWebStoriesLists',
    ),
  },
)
