import type {AiChatPage} from '#/services/AppApi'
import type {EducationHistoryEntry, InterestType} from '#/services/EditProfileService'
import type {ListingRequest} from '#/services/ListingServices'
import type {QnaAnswer} from '#/services/MyQna'
import type {NewsSubCategoryChip} from '#/services/NewsRequests'
import type {OtpScreenParams, SignInParams, SignUpParams, UpdateProfileParams} from './signUpParams'

/**
 * Every screen of the app, in the stack that holds it. Its entry has its name and the type of its parameters, if any:
 *
 *   BOOK_DETAIL_SCREEN: {name: 'BookDetailScreen', params: {} as {ebook_id: number}},
 *
 * The code refers to it as `APP_SCREENS.BOOK_DETAIL_SCREEN`. Never change a `name`, since links and stored data contain
 * it. Each parameter may be missing, since links open screens too.
 *
 * A stack has an entry in its parent, and its own screens are listed under its name.
 */
export const SCREENS = {
  RootStack: {
    APP_SPLASH_SCREEN: {name: 'AppSplashScreen'},
    ONBOARDING_SCREEN: {name: 'OnboardingScreen'},
    MOBILE_INPUT_SCREEN: {name: 'MobileInputScreen', params: {} as {mobile_number: string}},
    OTP_MOBILE_EMAIL_SCREEN: {name: 'OtpMobileEmailScreen', params: {} as OtpScreenParams},
    EMAIL_VERIFY_SCREEN: {name: 'EmailVerifyScreen', params: {} as SignInParams},
    /** The sign-up. A tab of the signed-in app has the same name. */
    USER_PROFILE: {name: 'UserProfile'},
    UPDATE_PROFILE_STACK: {name: 'UpdateProfileStack'},
    /** Deep links pass the address in `params`. */
    EXT_WEB_VIEW_SCREEN: {name: 'ExtWebViewScreen', params: {} as {url: string; params: {url?: string}}},
    HOME_STACK: {name: 'HomeStack'},
  },
  UserProfile: {
    USER_DETAILS: {
      name: 'UserDetails',
      params: {} as Omit<SignUpParams, 'location'> & UpdateProfileParams,
    },
    USER_EDUCATION_DETAILS: {name: 'UserEducationDetails', params: {} as SignUpParams},
    USER_GOALS: {name: 'UserGoals', params: {} as SignUpParams},
  },
  UpdateProfileStack: {
    UPDATE_PROFILE_FIRST: {name: 'UpdateProfileFirst', params: {} as UpdateProfileParams},
    UPDATE_PROFILE_SECOND: {name: 'UpdateProfileSecond', params: {} as UpdateProfileParams},
  },

  /** The signed-in app. */
  HomeStack: {
    USER_DASHBOARD_STACK: {name: 'UserDashboardStack'},
    CALENDAR_STACK: {name: 'CALENDAR_STACK'},
    COLLEGES_STACK: {name: 'CollegesStack'},
    EXAM_STACK: {name: 'ExamStack'},
    ARTICLES_STACK: {name: 'ArticlesStack'},
    NEWS_STACK: {name: 'NewsStack'},
    COMMON_WEBVIEW_STACK: {name: 'CommonWebviewStack'},
    USER_WEB_STORIES_STACK: {name: 'userWebStoriesStack'},
    START_REVIEW_STACK: {name: 'ReviewStack'},
    MY_QNA_START: {name: 'MyQnaStart'},
    E_LIBRARY_STACK: {name: 'ELibraryStack'},
    MY_ACTIVITY_STACK: {name: 'MY_ACTIVITY_STACK'},
    USER_PROFILE_STACK: {name: 'UserProfileStack'},
    EDIT_PROFILE_STACK: {name: 'EditProfileStack'},
    COLLEGE_IDP_STACK: {name: 'CollegeIdpStack'},
    MBA_IDP_STACK: {name: 'MbaIdpStack'},
    STUDY_ABROAD_IDP_STACK: {name: 'StudyAbroadIdpStack'},
    MEDICAL_IDP_STACK: {name: 'MedicalIdpStack'},
    CERTIFICATION_IDP_STACK: {name: 'CertificationIdpStack'},
    SCHOOL_IDP_STACK: {name: 'SchoolIdpStack'},
    /** `page_source` is the page where the search was opened. */
    SEARCH_SCREEN: {name: 'SearchScreen', params: {} as {page_source: string}},
    APP_INBOX: {name: 'AppInbox'},
    EVENTS_TABS: {
      name: 'EventsTabs',
      params: {} as {initialFocusedScreen: 'Exams' | 'Colleges' | 'Webinars'},
    },
    COLLEGE_TABS: {name: 'CollegeTabs', params: {} as {params: TrackPickerParams}},
    EXAMS_TABS: {name: 'ExamsTabs', params: {} as {params: TrackPickerParams}},
  },

  /** The tabs. */
  UserDashboardStack: {
    USER_DISCOVERY_SCREEN: {name: 'UserDiscoveryScreen'},
    E_LIBRARY_HOME: {name: 'ELibraryHomeScreen'},
    PRODUCTS_STACK: {name: 'ProductStack'},
    CALENDAR_SCREEN: {name: 'CalendarScreen'},
    USER_PROFILE: {name: 'UserProfile', params: {} as {openRatingPopup: boolean}},
  },
  ProductStack: {
    PRODUCTS: {name: 'Products'},
    /** `spg_id` is the id of the bundle. */
    PURCHASED_PRODUCTS: {name: 'PurchasedProducts', params: {} as {spg_id: number}},
  },
  CALENDAR_STACK: {
    CALENDAR_SCREEN: {name: 'CalendarScreen'},
  },
  EventsTabs: {
    ALL_EVENTS_SCREEN: {name: 'All Events'},
    COLLEGE_EVENTS_SCREEN: {name: 'Colleges'},
    EXAM_EVENTS_SCREEN: {name: 'Exams'},
    WEBINAR_EVENTS_SCREEN: {name: 'Webinars'},
  },

  CollegesStack: {
    COLLEGE_LISTING: {name: 'CollegeListing', params: {} as ListingRequest},
    COLLEGE_WEB_VIEW_SCREEN: {
      name: 'CollegeDetailWebViewScreen',
      params: {} as {url: string; college_id: number},
    },
    STUDY_ABROAD_LISTING: {name: 'StudyAbroadListing', params: {} as ListingRequest},
  },
  ExamStack: {
    EXAM_LISTING: {name: 'ExamListing', params: {} as ListingRequest},
    EXAM_DETAIL_WEB_VIEW_SCREEN: {
      name: 'ExamDetailWebViewScreen',
      params: {} as {url: string; page_source: string},
    },
  },

  ArticlesStack: {
    ARTICLE_LISTING: {name: 'ArticleListing', params: {} as ListingRequest},
    ARTICLE_DETAILS_SCREEN: {name: 'ArticleDetailScreen', params: {} as {article_id: number | string}},
  },
  NewsStack: {
    NEWS_HOME: {name: 'NewsHome', params: {} as {url: string}},
    /** The app's own screens pass the category in `params`. Links have its `url` on the news site. */
    NEWS_LISTING: {
      name: 'NewsListing',
      params: {} as {params: {slug?: string; subCategory?: NewsSubCategoryChip[]}; url: string},
    },
    /** `url` is the address of the article, or its slug on the news site. */
    NEWS_DETAIL: {name: 'NewsDetail', params: {} as {url: string}},
  },
  CommonWebviewStack: {
    /** For the AI chat, the parameters include the student's login there. */
    COMMON_WEBVIEW: {name: 'CommonWebview', params: {} as AiChatPage},
    LEARN_WEBVIEW: {name: 'LearnWebView', params: {} as {url: string}},
  },
  userWebStoriesStack: {
    /** `tabs` has the kind of story that each tab shows, by its label. Without it, all stories show. */
    USER_WEB_STORIES_LISTING: {
      name: 'userWebStoriesListing',
      params: {} as {tabs: Record<string, string>; selectedTab: string},
    },
  },

  ReviewStack: {
    /** The parameters come from links, as far as those know what the review is about. */
    START_REVIEW: {
      name: 'StartReview',
      params: {} as {college_id: number | string; course_id: number | string},
    },
    /** `screen` is the section that shows, by its key. */
    WRITE_REVIEW: {name: 'WriteReview', params: {} as {review_id: number | string; screen: string}},
    DRAFT_REVIEWS: {name: 'DraftReviewList'},
    VERIFIED_REVIEW: {name: 'VerifiedReview', params: {} as {review_id: number | string}},
    DETAIL_REVIEW: {name: 'DetailReview', params: {} as {review_id: number | string}},
    REVIEW_SUBMITTED: {name: 'ReviewSubmitted'},
    SAMPLE_REVIEW: {name: 'ReviewSample'},
    GUIDELINES: {name: 'ReviewGuidelines'},
  },
  MyQnaStart: {
    /** `questionText` pre-fills the field. The statistics count questions by `page_source_type`. */
    MY_QNA_ASK: {
      name: 'MyQnaAsk',
      params: {} as {questionText: string; page_source_type: string; page_source: string},
    },
    MY_QNA_DETAIL: {name: 'MyQnaDetail', params: {} as {question_id: number | string}},
    MY_QNA_LANDING: {name: 'MyQnaLanding'},
    MY_QNA_REPORT: {name: 'MyQnaReport', params: {} as {answer_id: number}},
    MY_QNA_LISTING: {name: 'MyQnaListing'},
    MY_QNA_POSTED: {name: 'MyQnaPostedSuccessfully'},
    MY_QNA_COMMENT: {name: 'MyQnaComment', params: {} as {data: QnaAnswer; userId: number}},
  },

  ELibraryStack: {
    /** The parameters are the opening query. `category` is also the heading. */
    BOOK_LISTING_SCREEN: {name: 'BookListingScreen', params: {} as ListingRequest & {category?: string}},
    BOOK_MY_READS_SCREEN: {name: 'BookMyReadsScreen', params: {} as ListingRequest},
    /** With `action`, the book is downloaded at once. */
    BOOK_DETAIL_SCREEN: {
      name: 'BookDetailScreen',
      params: {} as {ebook_id: number; action: 'download_ebook'},
    },
    /** `flag` is 1 if the book was helpful. */
    WRITE_REVIEW_SCREEN: {name: 'WriteReviewScreen', params: {} as {ebook_id: number; flag: 0 | 1}},
    BOOK_READER_VIEW_SCREEN: {name: 'BookReaderViewScreen', params: {} as {pdf_url: string; title: string}},
    EBOOK_REVIEW_LIST: {name: 'EbookReviewListScreen', params: {} as {ebook_id: number}},
  },

  MY_ACTIVITY_STACK: {
    /** `selectedTab` is the label of the tab that shows first. */
    MY_ACTIVITY_SCREEN: {name: 'MY_ACTIVITY_SCREEN', params: {} as {selectedTab: string}},
  },
  UserProfileStack: {
    USER_FEEDBACK: {name: 'UserFeedback'},
    SETTING_SCREEN: {name: 'SettingScreen'},
    DELETE_SCREEN: {name: 'DeleteScreen'},
  },
  EditProfileStack: {
    USER_PROFILE_OVERVIEW_SCREEN: {name: 'UserProfileOverviewScreen'},
    EDIT_PERSONAL_DETAILS: {name: 'EditPersonalDetails'},
    EDUCATION_DETAIL_OVERVIEW: {name: 'EducationDetailOverview'},
    EDUCATION_PREFERENCE_OVERVIEW: {name: 'EducationPreferenceOverview'},
    TARGET_EXAMS_OVERVIEW: {name: 'TargetExamsOverview'},
    EDIT_TARGET_EXAMS_SCREEN: {name: 'EditTargetExam', params: {} as {examId: number}},
    /** `education_level` is set if a new level needs new preferences. */
    ADD_EDIT_EDUCATION_PREFERENCE_OVERVIEW: {
      name: 'AddEditEducationPreferenceOverview',
      params: {} as {interestType: InterestType; education_preference_id: number; education_level: number},
    },
    WORK_EXPERIENCE_OVERVIEW: {name: 'WorkExperienceOverview'},
    EDIT_WORK_EXPERIENCE: {
      name: 'EditWorkExperience',
      params: {} as {headerName: string; experienceId: number},
    },
    /** `historyData` is needed for the current education, which may have no id yet. */
    EDIT_EDUCATION_HISTORY: {
      name: 'EditEducationHistory',
      params: {} as {historyId: number; historyData: EducationHistoryEntry; currently_pursuing: boolean},
    },
  },

  // The questionnaires
  CollegeIdpStack: {
    IDP_START: {name: 'IdpStart'},
    COLLEGE_IDP: {name: 'CollegeIdp'},
    COLLEGE_IDP_HANDLER: {name: 'CollegeIdpHandler'},
  },
  MbaIdpStack: {
    MBA_IDP: {name: 'MbaIdp'},
    MBA_IDP_HANDLER: {name: 'MbaIdpHandler'},
  },
  StudyAbroadIdpStack: {
    STUDY_ABROAD_IDP: {name: 'StudyAbroadIdp'},
    STUDY_ABROAD_IDP_HANDLER: {name: 'StudyAbroadIdpHandler'},
  },
  MedicalIdpStack: {
    MEDICAL_IDP: {name: 'MedicalIdp'},
    MEDICAL_IDP_HANDLER: {name: 'MedicalIdpHandler'},
  },
  CertificationIdpStack: {
    CERTIFICATION_IDP: {name: 'CertificationIdp'},
    CERTIFICATION_IDP_HANDLER: {name: 'CertificationIdpHandler'},
  },
  SchoolIdpStack: {
    SCHOOL_IDP: {name: 'SchoolIdp'},
    SCHOOL_IDP_HANDLER: {name: 'SchoolIdpHandler'},
  },
} as const satisfies Record<string, Record<string, {name: string; params?: object}>>

/** Names without a screen. Don't reuse them, since links and stored data may still have them. */
export const RESERVED_NAMES = {
  ONBOARDING_SCREEN_ONE: 'OnboardingOne',
  ONBOARDING_SCREEN_TWO: 'OnboardingTwo',
  ONBOARDING_SCREEN_THREE: 'OnboardingThree',
  SPLASH_SCREEN: 'SplashScreen',
  MOBILE_EMAIL_VERIFY_SCREEN: 'mobileEmailScreen',
  COMPLETE_PROFILE: 'CompleteProfile',
  USER_DASHBOARD_SCREEN: 'UserDashboardScreen',
  STUDY_ABROAD_LISTING_STACK: 'StudyAbroadListingStack',
  SCHOOL_LISTING_STACK: 'SchoolListingStack',
  SCHOOL_LISTING: 'SchoolListing',
  COLLEGE_COMPARE_STACK: 'COLLEGE_COMPARE_STACK',
  COLLEGE_COMPARE_SCREEN: 'COLLEGE_COMPARE_SCREEN',
  DEFAULT_WEB_VIEW: 'DefaultWebView',
  COLLEGE_REVIEWS: 'CollegeReviews',
  IDP_SCHOOL: 'IDPSchool',
  USER_WEB_STORIES_DETAIL_SCREEN: 'userWebStoriesDetailScreen',
} as const

/** Where the student pressed the button that adds something to the calendar. */
export interface TrackPickerParams {
  page_source: 'CalendarScreen' | 'Exams' | 'Colleges'
  page_source_type: TrackPickerParams['page_source']
  CTASource: 'Top Header' | 'Plus CTA' | 'Event list CTA'
}
