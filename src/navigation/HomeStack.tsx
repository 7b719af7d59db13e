/*
 * Assembles the navigation tree of the signed-in app: one stack for each area, and a root stack
 * that holds them beside the tabs and a few single screens. Each area's stack is a constant that
 * the root stack reads while this module loads, so it must be defined above the root. Most screens
 * are given as a loader function and the name of an export, which keeps their code out of the
 * start-up. Deep links address the same tree by a stack's name and then an inner screen's name, so
 * a screen moved to another stack needs its link target changed too.
 */
import {createStack} from './createStack'
import {CalendarNavigator, DashboardTabs} from './DashboardTabs'
import {lazyScreen} from './lazyScreen'
import {APP_SCREENS as S, type ScreenIn} from './routes'

/**
 * Held in a constant because the preload must act on the same wrapper that the stack below
 * receives. A second `lazyScreen` call would make a separate one.
 */
const CollegeListingScreen = lazyScreen(
  () => import('#/features/listings/CollegeListingScreen'),
  'CollegeListingScreen',
)
// Preloaded while the splash shows, since a listing is what students open first.
CollegeListingScreen.preload()

/**
 * The type of `name` comes from the module's real exports, so a misspelt or renamed start screen
 * fails to compile. That `typeof import` is erased and loads nothing. The start screens share one
 * module, so opening the first questionnaire also brings in the code of the other starts, but not
 * of their handlers.
 */
const questionnaireStart = (name: keyof typeof import('#/features/questionnaires/startScreens')) =>
  lazyScreen(() => import('#/features/questionnaires/startScreens'), name)

/**
 * Links to a college's details and to a study-abroad detail page both open the web view screen
 * here, with the page's address as `url`. That is why the study-abroad listing belongs to this
 * stack and has no detail screen of its own.
 */
const CollegesNavigator = createStack<ScreenIn<'CollegesStack'>>(S.COLLEGE_LISTING, {
  [S.COLLEGE_LISTING]: CollegeListingScreen,
  [S.COLLEGE_WEB_VIEW_SCREEN]: lazyScreen(
    () => import('#/features/content/web/webScreens'),
    'CollegeDetailWebViewScreen',
  ),
  [S.STUDY_ABROAD_LISTING]: lazyScreen(
    () => import('#/features/listings/StudyAbroadListingScreen'),
    'StudyAbroadListingScreen',
  ),
})

/**
 * The detail screen comes from `webScreens`, the module that the college, news and general web
 * view stacks also import. A module is evaluated once, so whichever of these screens opens first
 * loads it for the rest.
 */
const ExamsNavigator = createStack<ScreenIn<'ExamStack'>>(S.EXAM_LISTING, {
  [S.EXAM_LISTING]: lazyScreen(() => import('#/features/listings/ExamListingScreen'), 'ExamListingScreen'),
  [S.EXAM_DETAIL_WEB_VIEW_SCREEN]: lazyScreen(
    () => import('#/features/content/web/webScreens'),
    'ExamDetailScreen',
  ),
})

/**
 * A link to an article needs both screens: with a valid `article_id` it opens the details, and
 * without one the listing. An id such as "abc-12" passes, while "a/b" doesn't.
 */
const ArticlesNavigator = createStack<ScreenIn<'ArticlesStack'>>(S.ARTICLE_LISTING, {
  [S.ARTICLE_LISTING]: lazyScreen(
    () => import('#/features/content/articles/ArticleListingScreen'),
    'ArticleListingScreen',
  ),
  [S.ARTICLE_DETAILS_SCREEN]: lazyScreen(
    () => import('#/features/content/articles/ArticleDetailScreen'),
    'ArticleDetailScreen',
  ),
})

/**
 * Links to the home and the listing hand over their address as `url` without checking the site.
 * The detail screen is a web view, so its links open here only for the app's own pages.
 */
const NewsNavigator = createStack<ScreenIn<'NewsStack'>>(S.NEWS_HOME, {
  [S.NEWS_HOME]: lazyScreen(() => import('#/features/content/news/NewsHome'), 'NewsHome'),
  [S.NEWS_LISTING]: lazyScreen(() => import('#/features/content/news/NewsListing'), 'NewsListing'),
  [S.NEWS_DETAIL]: lazyScreen(() => import('#/features/content/web/webScreens'), 'NewsDetailScreen'),
})

/**
 * Also shows single web stories. For an address ending in "/webstories/abc", the part after
 * "/webstories" is "/abc", four characters long and over the limit of two, so the story opens in
 * `COMMON_WEBVIEW`.
 */
const WebviewNavigator = createStack<ScreenIn<'CommonWebviewStack'>>(S.COMMON_WEBVIEW, {
  [S.COMMON_WEBVIEW]: lazyScreen(() => import('#/features/content/web/webScreens'), 'CommonWebview'),
  [S.LEARN_WEBVIEW]: lazyScreen(() => import('#/features/content/web/webScreens'), 'LearnWebView'),
})

/**
 * Opened by a web stories address that names no story: "/webstories/" leaves only "/", which is
 * too short to count as one. Such a link passes no parameters.
 */
const UserWebStoriesNavigator = createStack<ScreenIn<'userWebStoriesStack'>>(S.USER_WEB_STORIES_LISTING, {
  [S.USER_WEB_STORIES_LISTING]: lazyScreen(
    () => import('#/features/dashboard/stories/UserWebStoriesLists'),
    'UserWebStoriesLists',
  ),
})

/**
 * Three of these screens, `WRITE_REVIEW`, `VERIFIED_REVIEW` and `DETAIL_REVIEW`, are opened by
 * links with a `review_id`. If the id is absent or malformed, the link opens `DRAFT_REVIEWS`
 * instead, so that screen must stay in the same stack as the three.
 */
const CollegeReviewsNavigator = createStack<ScreenIn<'ReviewStack'>>(S.START_REVIEW, {
  [S.START_REVIEW]: lazyScreen(() => import('#/features/reviews/start/StartReview'), 'StartReview'),
  [S.WRITE_REVIEW]: lazyScreen(() => import('#/features/reviews/editor/WriteReview'), 'WriteReview'),
  [S.DRAFT_REVIEWS]: lazyScreen(() => import('#/features/reviews/DraftReviewList'), 'DraftReviewList'),
  [S.VERIFIED_REVIEW]: lazyScreen(() => import('#/features/reviews/VerifiedReview'), 'VerifiedReview'),
  [S.DETAIL_REVIEW]: lazyScreen(() => import('#/features/reviews/preview/DetailReview'), 'DetailReview'),
  [S.REVIEW_SUBMITTED]: lazyScreen(() => import('#/features/reviews/ReviewSubmitted'), 'ReviewSubmitted'),
  [S.SAMPLE_REVIEW]: lazyScreen(() => import('#/features/reviews/SampleReviewScreen'), 'SampleReviewScreen'),
  [S.GUIDELINES]: lazyScreen(() => import('#/features/reviews/GuidelinesScreen'), 'GuidelinesScreen'),
})

/**
 * The listing is named explicitly, as it isn't the first entry. It is also where a link to a
 * question lands without a valid `question_id`. The last argument sets options for single screens:
 * comments slide up from the bottom, and the other screens keep the stack's usual animation.
 */
const MyQnaNavigator = createStack<ScreenIn<'MyQnaStart'>>(
  S.MY_QNA_LISTING,
  {
    [S.MY_QNA_ASK]: lazyScreen(() => import('#/features/qna/MyQnaAskScreen'), 'MyQnaAskScreen'),
    [S.MY_QNA_DETAIL]: lazyScreen(() => import('#/features/qna/MyQnaDetailScreen'), 'MyQnaDetailScreen'),
    [S.MY_QNA_LANDING]: lazyScreen(
      () => import('#/shared/questions/MyQnaLandingScreen'),
      'MyQnaLandingScreen',
    ),
    [S.MY_QNA_REPORT]: lazyScreen(() => import('#/features/qna/MyQnaReportScreen'), 'MyQnaReportScreen'),
    [S.MY_QNA_LISTING]: lazyScreen(() => import('#/features/qna/MyQnaListing'), 'MyQnaListing'),
    [S.MY_QNA_POSTED]: lazyScreen(
      () => import('#/features/qna/QuestionPostedSuccessScreen'),
      'QuestionPostedSuccessScreen',
    ),
    [S.MY_QNA_COMMENT]: lazyScreen(() => import('#/features/qna/CommentScreen'), 'CommentScreen'),
  },
  {[S.MY_QNA_COMMENT]: {animation: 'slide_from_bottom'}},
)

/**
 * An e-book listing link picks between two screens by its `pageType`: "my_reads" opens
 * `BOOK_MY_READS_SCREEN`, and any other value opens `BOOK_LISTING_SCREEN`. `WRITE_REVIEW_SCREEN`
 * is a different route from the `WRITE_REVIEW` of the college reviews.
 */
const ELibraryNavigator = createStack<ScreenIn<'ELibraryStack'>>(S.BOOK_LISTING_SCREEN, {
  [S.BOOK_LISTING_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/BooksListingScreen'),
    'BooksListingScreen',
  ),
  [S.BOOK_MY_READS_SCREEN]: lazyScreen(() => import('#/features/elibrary/MyReadsScreen'), 'MyReadsScreen'),
  [S.BOOK_DETAIL_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/BookDetailScreen'),
    'BookDetailScreen',
  ),
  [S.WRITE_REVIEW_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/WriteReviewScreen'),
    'WriteReviewScreen',
  ),
  [S.BOOK_READER_VIEW_SCREEN]: lazyScreen(
    () => import('#/features/elibrary/BookReaderViewScreen'),
    'BookReaderViewScreen',
  ),
  [S.EBOOK_REVIEW_LIST]: lazyScreen(() => import('#/features/elibrary/EbookReviewsList'), 'EbookReviewsList'),
})

/**
 * A stack even for one screen, so it is addressed like the other areas, by the stack's name and
 * then the screen's.
 */
const MyActivityNavigator = createStack<ScreenIn<'MY_ACTIVITY_STACK'>>(S.MY_ACTIVITY_SCREEN, {
  [S.MY_ACTIVITY_SCREEN]: lazyScreen(() => import('#/features/dashboard/activity/MyActivity'), 'MyActivity'),
})

/**
 * Names no first screen, so navigation to this stack should say which one it wants, as the
 * feedback link does with `USER_FEEDBACK`. The link to the profile itself leads to the tabs, not
 * here.
 */
const MyProfileNavigator = createStack<ScreenIn<'UserProfileStack'>>(undefined, {
  [S.USER_FEEDBACK]: lazyScreen(() => import('#/features/account/FeedBackScreen'), 'FeedBackScreen'),
  [S.SETTING_SCREEN]: lazyScreen(() => import('#/features/account/SettingScreen'), 'SettingScreen'),
  [S.DELETE_SCREEN]: lazyScreen(() => import('#/features/account/DeleteScreen'), 'DeleteScreen'),
})

/**
 * Also without a named first screen: callers should give the section to open. The overviews and
 * their editing screens share this stack, so going back from an editor that was opened from an
 * overview returns to that overview.
 */
const EditProfileNavigator = createStack<ScreenIn<'EditProfileStack'>>(undefined, {
  [S.USER_PROFILE_OVERVIEW_SCREEN]: lazyScreen(
    () => import('#/features/profile/overview/UserProfileOverviewScreen'),
    'UserProfileOverviewScreen',
  ),
  [S.EDIT_PERSONAL_DETAILS]: lazyScreen(
    () => import('#/features/profile/details/EditPersonalDetails'),
    'EditPersonalDetails',
  ),
  [S.EDUCATION_DETAIL_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/education/EducationDetailsOverview'),
    'EducationDetailsOverview',
  ),
  [S.EDUCATION_PREFERENCE_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/preferences/EducationPreferenceOverview'),
    'EducationPreferenceOverview',
  ),
  [S.TARGET_EXAMS_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/exams/TargetExamsOverview'),
    'TargetExamsOverview',
  ),
  [S.EDIT_TARGET_EXAMS_SCREEN]: lazyScreen(
    () => import('#/features/profile/exams/AddEditTargetExams'),
    'AddEditTargetExams',
  ),
  [S.ADD_EDIT_EDUCATION_PREFERENCE_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/preferences/AddEditPreferenceScreen'),
    'AddEditPreferenceScreen',
  ),
  [S.WORK_EXPERIENCE_OVERVIEW]: lazyScreen(
    () => import('#/features/profile/experience/WorkExperienceOverview'),
    'WorkExperienceOverview',
  ),
  [S.EDIT_WORK_EXPERIENCE]: lazyScreen(
    () => import('#/features/profile/experience/EditWorkExperience'),
    'EditWorkExperience',
  ),
  [S.EDIT_EDUCATION_HISTORY]: lazyScreen(
    () => import('#/features/profile/education/AddEditEducationHistory'),
    'AddEditEducationHistory',
  ),
})

/**
 * Two route names lead to the same start component. Both keys are needed as long as anything
 * navigates to either name.
 */
const CollegeIDPNavigator = createStack<ScreenIn<'CollegeIdpStack'>>(S.COLLEGE_IDP, {
  [S.IDP_START]: questionnaireStart('CollegeIDP'),
  [S.COLLEGE_IDP]: questionnaireStart('CollegeIDP'),
  [S.COLLEGE_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/college/CollegeIdpHandler'),
    'CollegeIdpHandler',
  ),
})

/**
 * The handler's file lies in the college folder, yet it is a module of its own, so opening this
 * questionnaire doesn't load `CollegeIdpHandler`.
 */
const MbaIdpNavigator = createStack<ScreenIn<'MbaIdpStack'>>(S.MBA_IDP, {
  [S.MBA_IDP]: questionnaireStart('MbaIDP'),
  [S.MBA_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/college/MbaIdpHandler'),
    'MbaIdpHandler',
  ),
})

/**
 * Separate from the colleges stack, although the study-abroad listing is there. Moving from that
 * listing to this questionnaire therefore means naming this stack as well as the screen.
 */
const StudyAbroadIdpNavigator = createStack<ScreenIn<'StudyAbroadIdpStack'>>(S.STUDY_ABROAD_IDP, {
  [S.STUDY_ABROAD_IDP]: questionnaireStart('StudyAbroadIdp'),
  [S.STUDY_ABROAD_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/studyAbroad/StudyAbroadIdpHandler'),
    'StudyAbroadIdpHandler',
  ),
})

/**
 * Start and handler load separately: the start comes with the shared module, and the handler's
 * code only when that screen opens.
 */
const MedicalIdpNavigator = createStack<ScreenIn<'MedicalIdpStack'>>(S.MEDICAL_IDP, {
  [S.MEDICAL_IDP]: questionnaireStart('MedicalIdp'),
  [S.MEDICAL_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/medical/MedicalIdpHandler'),
    'MedicalIdpHandler',
  ),
})

/**
 * The string given to `questionnaireStart` is an export's name, not a route name, so renaming the
 * route leaves it as it is.
 */
const CertificationNavigator = createStack<ScreenIn<'CertificationIdpStack'>>(S.CERTIFICATION_IDP, {
  [S.CERTIFICATION_IDP]: questionnaireStart('CertificationIdp'),
  [S.CERTIFICATION_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/certification/CertificationIdpHandler'),
    'CertificationIdpHandler',
  ),
})

/**
 * Like the other questionnaire stacks, this one must also be registered in the root stack below,
 * or its screens can't be reached.
 */
const SchoolIdpNavigator = createStack<ScreenIn<'SchoolIdpStack'>>(S.SCHOOL_IDP, {
  [S.SCHOOL_IDP]: questionnaireStart('SchoolIdp'),
  [S.SCHOOL_IDP_HANDLER]: lazyScreen(
    () => import('#/features/questionnaires/school/SchoolIdpHandler'),
    'SchoolIdpHandler',
  ),
})

/**
 * The signed-in app: the tabs, and above them every other screen, in the stacks of screens.ts. A screen's code loads
 * when it is first opened.
 */
export const HomeStack = createStack<ScreenIn<'HomeStack'>>(S.USER_DASHBOARD_STACK, {
  [S.USER_DASHBOARD_STACK]: DashboardTabs,
  [S.CALENDAR_STACK]: CalendarNavigator,
  [S.COLLEGES_STACK]: CollegesNavigator,
  [S.EXAM_STACK]: ExamsNavigator,
  [S.ARTICLES_STACK]: ArticlesNavigator,
  [S.NEWS_STACK]: NewsNavigator,
  [S.COMMON_WEBVIEW_STACK]: WebviewNavigator,
  [S.USER_WEB_STORIES_STACK]: UserWebStoriesNavigator,
  [S.START_REVIEW_STACK]: CollegeReviewsNavigator,
  [S.MY_QNA_START]: MyQnaNavigator,
  [S.E_LIBRARY_STACK]: ELibraryNavigator,
  [S.MY_ACTIVITY_STACK]: MyActivityNavigator,
  [S.USER_PROFILE_STACK]: MyProfileNavigator,
  [S.EDIT_PROFILE_STACK]: EditProfileNavigator,
  [S.COLLEGE_IDP_STACK]: CollegeIDPNavigator,
  [S.MBA_IDP_STACK]: MbaIdpNavigator,
  [S.STUDY_ABROAD_IDP_STACK]: StudyAbroadIdpNavigator,
  [S.MEDICAL_IDP_STACK]: MedicalIdpNavigator,
  [S.CERTIFICATION_IDP_STACK]: CertificationNavigator,
  [S.SCHOOL_IDP_STACK]: SchoolIdpNavigator,
  [S.SEARCH_SCREEN]: lazyScreen(() => import('#/features/content/search/SearchModal'), 'SearchModal'),
  [S.APP_INBOX]: lazyScreen(() => import('#/features/dashboard/inbox/AppInbox'), 'AppInbox'),
  [S.EVENTS_TABS]: lazyScreen(() => import('#/features/calendar/EventsTabNavigation'), 'EventsTabNavigation'),
  [S.COLLEGE_TABS]: lazyScreen(() => import('#/features/calendar/pickers/CollegesTabs'), 'CollegesTabs'),
  [S.EXAMS_TABS]: lazyScreen(() => import('#/features/calendar/pickers/ExamsTabs'), 'ExamsTabs'),
})
