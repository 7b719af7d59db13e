import type {AiChatPage} from '#/core/AppApi'
import type {EducationHistoryEntry, InterestType} from '#/services/EditProfileService'
import type {ListingRequest} from '#/services/ListingServices'
import type {QnaAnswer} from '#/services/MyQna'
import type {NewsSubCategoryChip} from '#/services/NewsRequests'
import type {RouteName} from './routes'
import type {OtpScreenParams, SignInParams, SignUpParams, UpdateProfileParams} from './signUpParams'
import type {ScreenIn, StackName} from './stacks'

/**
 * What each screen is opened with. Whoever builds a screen writes its line here:
 *
 *   BookDetailScreen: {ebook_id: number; page_source: string}
 *
 * `ScreenProps<'BookDetailScreen'>` and `navToScreen` find it by the route's name. Each parameter may be missing, since
 * links open screens too. A screen that has no line takes anything; one that takes nothing says so with `Nothing`.
 */
export interface ScreenParams {
  OnboardingScreen: Nothing
  MobileInputScreen: {mobile_number: string}
  OtpMobileEmailScreen: OtpScreenParams
  EmailVerifyScreen: SignInParams

  UserDetails: Omit<SignUpParams, 'location'> & UpdateProfileParams
  UserEducationDetails: SignUpParams
  UserGoals: SignUpParams
  UpdateProfileFirst: UpdateProfileParams
  UpdateProfileSecond: UpdateProfileParams

  /** The tab. Before the login, a stack has the same name. */
  UserProfile: {openRatingPopup: boolean}

  UserProfileOverviewScreen: Nothing
  EditPersonalDetails: Nothing
  EducationDetailOverview: Nothing
  /** The current education goes along, since it may have no id yet. */
  EditEducationHistory: {
    historyId: number
    historyData: EducationHistoryEntry
    currently_pursuing: boolean
  }
  EducationPreferenceOverview: Nothing
  /** A new level of the student asks for new preferences. */
  AddEditEducationPreferenceOverview: {
    interestType: InterestType
    education_preference_id: number
    education_level: number
  }
  TargetExamsOverview: Nothing
  EditTargetExam: {examId: number}
  WorkExperienceOverview: Nothing
  EditWorkExperience: {headerName: string; experienceId: number}

  /** Tells the bundle. */
  PurchasedProducts: {spg_id: number}

  CollegeListing: ListingRequest
  StudyAbroadListing: ListingRequest
  ExamListing: ListingRequest

  CollegeIdp: Nothing
  CollegeIdpHandler: Nothing
  MbaIdp: Nothing
  MbaIdpHandler: Nothing
  CertificationIdp: Nothing
  CertificationIdpHandler: Nothing
  MedicalIdp: Nothing
  MedicalIdpHandler: Nothing
  StudyAbroadIdp: Nothing
  StudyAbroadIdpHandler: Nothing
  SchoolIdp: Nothing
  SchoolIdpHandler: Nothing

  /** Names the page that leads there. */
  SearchScreen: {page_source: string}

  /** At the AI chat, the student's login there comes with the address. */
  CommonWebview: AiChatPage
  LearnWebView: {url: string}
  /** Links put the address one level deeper. */
  ExtWebViewScreen: {url: string; params: {url?: string}}
  CollegeDetailWebViewScreen: {url: string; college_id: number}
  ExamDetailWebViewScreen: {url: string; page_source: string}
  MyQnaListing: Nothing
  /** `questionText` stands in the field. The questions are counted by `page_source_type`. */
  MyQnaAsk: {questionText: string; page_source_type: string; page_source: string}
  MyQnaPostedSuccessfully: Nothing
  MyQnaDetail: {question_id: number | string}
  MyQnaComment: {data: QnaAnswer; userId: number}
  MyQnaReport: {answer_id: number}

  /** Links tell what the review is about, as far as they know. */
  StartReview: {college_id: number | string; course_id: number | string}
  /** `screen` is the section that shows, by its key. */
  WriteReview: {review_id: number | string; screen: string}
  DraftReviewList: Nothing
  VerifiedReview: {review_id: number | string}
  DetailReview: {review_id: number | string}
  ReviewSubmitted: Nothing
  ReviewGuidelines: Nothing
  ReviewSample: Nothing

  ArticleListing: ListingRequest
  ArticleDetailScreen: {article_id: number | string}
  NewsHome: {url: string}
  /** The app's own screens name the category one level deeper. Links have its address on the news site. */
  NewsListing: {params: {slug?: string; subCategory?: NewsSubCategoryChip[]}; url: string}
  /** Its address, or the slug by which the news site knows it. */
  NewsDetail: {url: string}

  /** The query that it opens with. `category` is also its heading. */
  BookListingScreen: ListingRequest & {category?: string}
  BookMyReadsScreen: ListingRequest
  /** Some links have the book mailed at once. */
  BookDetailScreen: {ebook_id: number; action: 'download_ebook'}
  /** 1 where the book was helpful. */
  WriteReviewScreen: {ebook_id: number; flag: 0 | 1}
  EbookReviewListScreen: {ebook_id: number}
  BookReaderViewScreen: {pdf_url: string; title: string}

  /** The kind that shows first, by the name on its chip. */
  MY_ACTIVITY_SCREEN: {selectedTab: string}
  /** What each tab asks for, by its name. Without tabs, all stories show. */
  userWebStoriesListing: {tabs: Record<string, string>; selectedTab: string}

  CalendarScreen: Nothing
  /** The tab that it opens with. */
  EventsTabs: {initialFocusedScreen: 'Exams' | 'Colleges' | 'Webinars'}
  CollegeTabs: {params: TrackPickerParams}
  ExamsTabs: {params: TrackPickerParams}
}

/** Where the student has asked for something to add to the calendar. */
export interface TrackPickerParams {
  page_source: 'CalendarScreen' | 'Exams' | 'Colleges'
  page_source_type: TrackPickerParams['page_source']
  CTASource: 'Top Header' | 'Plus CTA' | 'Event list CTA'
}

interface Nothing {
  nothing?: never
}

/** What `navToScreen` takes for a route: the screen's own parameters, or the way through a stack to one of its screens. */
export type ParamsOf<Name extends RouteName> = Name extends StackName
  ? WayInto<Name> | Own<Name, {screen?: undefined}>
  : Own<Name, object>

type Own<Name, Otherwise> = Name extends keyof ScreenParams ? Partial<ScreenParams[Name]> : Otherwise

type WayInto<Stack extends StackName> = {
  [Screen in ScreenIn<Stack>]: {screen: Screen; params?: ParamsOf<Screen>}
}[ScreenIn<Stack>]
