import * as analytics from '#/platform/analytics'
import * as engagement from '#/platform/engagement'
import type {Properties} from '#/platform/types'
import {DEVICE_TYPE} from './flags'
import type {HttpAnswer} from './http'
import {convertToSnakeCase} from './text'

/** Reports what the user did to both analytics services, without waiting for either. */
export function pushEvent(name: string, properties?: Properties) {
  clevertapEvent(name, properties)
  firebaseEvent(name, properties)
}
export function clevertapEvent(name: string, properties?: Properties) {
  engagement.recordEvent(convertToSnakeCase(name), {...properties, device_type: DEVICE_TYPE})
}
export function firebaseEvent(name: string, properties?: Properties) {
  analytics.logEvent(convertToSnakeCase(name), properties)
}
export function firebaseScreen(name: string, screenClass: string) {
  analytics.logScreen(name, screenClass)
}

export function setCleverTapProfile({name, id, email, phone_number}: ProfileOwner) {
  engagement.loginUser({
    Name: name,
    Identity: id,
    Email: email,
    Phone: phone_number,
    'MSG-email': false,
    'MSG-push': true,
    'MSG-sms': false,
    'MSG-whatsapp': true,
  })
}
interface ProfileOwner {
  id: number
  name?: string
  email?: string
  phone_number?: string
}

export function updateCleverTapProfile(email: string | undefined, properties: Properties) {
  engagement.updateUser({...(email && {Email: email}), ...properties})
}

/** Properties that the sign-up event sends under another name than the server's. */
const SIGNUP_NAMES = {
  current_education_level: 'studying_in',
  indian_college_education_stream_1: 'education_interest',
  preferred_indian_college_degree_1: 'degree',
  current_level_passing_year: 'current_passing_year',
  brevant_user_id: 'uid',
  college_admission_target_year: 'admission_target',
}
const SIGNUP_OMITTED = [
  ...Object.keys(SIGNUP_NAMES),
  ...['Name', 'Email', 'Phone', 'mobile_verified', 'profile_status', 'push_status', 'email_verified'],
]

/** Reports a sign-up, with properties from the server's answer and from the posted form. */
export function pushSignupEvent(answer: HttpAnswer<{msg?: Properties} | undefined>, posted: SignUpPost) {
  const user = answer.data?.msg ?? {}
  const event = {
    ...Object.fromEntries(Object.entries(user).filter(([key]) => !SIGNUP_OMITTED.includes(key))),
    ...withValue(Object.entries(SIGNUP_NAMES).map(([key, name]) => [name, user[key]])),
    ...withValue([
      ['name', posted.name],
      ['email', posted.email],
      ['mobile', posted.mobile_number],
    ]),
  }
  pushEvent(ClevertapEvents.signup_success, event)
}
interface SignUpPost {
  name?: unknown
  email?: unknown
  mobile_number?: unknown
}
const withValue = (entries: [string, unknown][]) => Object.fromEntries(entries.filter(([, value]) => value))

export const ClevertapEvents = {
  // Properties of a student's profile. The server sends them, the app never does.
  brevant_user_id: 'Brevant User ID',
  name: 'Name',
  email: 'Email',
  mobileNumber: 'Mobile Number',
  currentLocation: 'Current Location',
  mobileVerified: 'Mobile Verified',
  emailVerified: 'Email Verified',
  profileStatus: 'Profile Status',
  currentEduLevel: 'Current Education Level',
  current_level_pass_year: 'Current Level Passing Year',
  current_adm_target_year: 'College Admission Target Year',
  examInterested1: 'Exam Interested 1',
  examInterested2: 'Exam Interested 2',
  examInterested3: 'Exam Interested 3',
  examInterested4: 'Exam Interested 4',
  examInterested5: 'Exam Interested 5',
  examInterested6: 'Exam Interested 6',
  schoolAspiringStream: 'School Aspiring Stream',
  currentSchoolStream: 'Current School Stream',
  indianCollegeEducationStream1: 'Indian College Education Stream 1',
  indianCollegeEducationStream2: 'Indian College Education Stream 2',
  indianCollegeEducationStream3: 'Indian College Education Stream 3',
  indianCollegeEducationStream4: 'Indian College Education Stream 4',
  preferredIndianCollegeDegree1: 'Preferred Indian College Degree 1',
  preferredIndianCollegeDegree2: 'Preferred Indian College Degree 2',
  preferredIndianCollegeDegree3: 'Preferred Indian College Degree 3',
  preferredIndianCollegeDegree4: 'Preferred Indian College Degree 4',
  studyAbroadCollegeEducationStream1: 'Study Abroad College Education Stream 1',
  studyAbroadCollegeEducationStream2: 'Study Abroad College Education Stream 2',
  studyAbroadCollegeEducationStream3: 'Study Abroad College Education Stream 3',
  studyAbroadCollegeEducationStream4: 'Study Abroad College Education Stream 4',
  preferredStudyAbroadDegree1: 'Preferred Study Abroad Degree 1',
  preferredStudyAbroadDegree2: 'Preferred Study Abroad Degree 2',
  preferredStudyAbroadDegree3: 'Preferred Study Abroad Degree 3',
  preferredStudyAbroadDegree4: 'Preferred Study Abroad Degree 4',
  onlineCourseEducationStream1: 'Online Course Education Stream 1',
  onlineCourseEducationStream2: 'Online Course Education Stream 2',
  onlineCourseEducationStream3: 'Online Course Education Stream 3',
  onlineCourseEducationStream4: 'Online Course Education Stream 4',
  preferredOnlineCourseDegree1: 'Preferred Online Course Degree 1',
  preferredOnlineCourseDegree2: 'Preferred Online Course Degree 2',
  preferredOnlineCourseDegree3: 'Preferred Online Course Degree 3',
  preferredOnlineCourseDegree4: 'Preferred Online Course Degree 4',
  certificationProgramCategory1: 'Certification Program Category 1',
  certificationProgramCategory2: 'Certification Program Category 2',
  certificationProgramCategory3: 'Certification Program Category 3',
  certificationProgramCategory4: 'Certification Program Category 4',
  certificationProgramCategory5: 'Certification Program Category 5',
  certificationBranchInterest1: 'Certification Branch Interest 1',
  certificationBranchInterest2: 'Certification Branch Interest 2',
  certificationBranchInterest3: 'Certification Branch Interest 3',
  certificationBranchInterest4: 'Certification Branch Interest 4',
  certificationBranchInterest5: 'Certification Branch Interest 5',
  onlineDegreeBranchInterest1: 'Online Degree Branch Interest 1',
  onlineDegreeBranchInterest2: 'Online Degree Branch Interest 2',
  onlineDegreeBranchInterest3: 'Online Degree Branch Interest 3',
  onlineDegreeBranchInterest4: 'Online Degree Branch Interest 4',
  onlineDegreeBranchInterest5: 'Online Degree Branch Interest 5',
  indianCollegeBranchInterest1: 'Indian College Branch Interest 1',
  indianCollegeBranchInterest2: 'Indian College Branch Interest 2',
  indianCollegeBranchInterest3: 'Indian College Branch Interest 3',
  indianCollegeBranchInterest4: 'Indian College Branch Interest 4',
  indianCollegeBranchInterest5: 'Indian College Branch Interest 5',
  studyAbroadBranchInterest1: 'Study Abroad Branch Interest 1',
  studyAbroadBranchInterest2: 'Study Abroad Branch Interest 2',
  studyAbroadBranchInterest3: 'Study Abroad Branch Interest 3',
  studyAbroadBranchInterest4: 'Study Abroad Branch Interest 4',
  studyAbroadBranchInterest5: 'Study Abroad Branch Interest 5',
  workExperience: 'Work Experience',
  onlineCourseJoiningPreferrence: 'Online Course Joining Preferrence',
  countryTargeted1: 'Country Targeted 1',
  countryTargeted2: 'Country Targeted 2',
  countryTargeted3: 'Country Targeted 3',
  passportAvailability: 'Passport Availability',
  degreePursuing: 'Degree Pursuing',
  degreeCompleted1: 'Degree Completed 1',
  degreeCompleted2: 'Degree Completed 2',
  interestedInCompetition: 'Interested in Competition',
  interestedInStudyAbroad: 'Interested in Study Abroad',
  interestedInCertification: 'Interested in Certification',
  interestedInOnlineDegree: 'Interested in Online Degree',
  interestedInSchool: 'Interested in School',
  interestedInAdmissionCounseling: 'Interested in Admission Counseling',

  // Events
  page_viewed: 'page_viewed',
  signup_success: 'signup_success',
  sign_in: 'sign_in',
  update_profile: 'update_profile',
  filter_college: 'filter_college',
  college_inline_filter: 'college_inline_filter_applied',
  exam_inline_filter: 'exam_inline_filter_applied',
  brochure_clicked: 'brochure_clicked',
  enquire_clicked: 'enquire_clicked',
  compare_clicked: 'compare_clicked',
  get_update_clicked: 'get_update_clicked',
  apply_click_college: 'apply_click_college',
  apply_click_ebook: 'apply_click_ebook',
  direct_apply_button: 'direct_apply_button',
  download_pdf: 'download_pdf',
  free_download_sample_paper: 'free_download_sample_paper',
  free_download_ebooks: 'free_download_ebooks',
  submit_preference: 'submit_preference',
  ask_question_clicked: 'ask_question_clicked',
  ebook_sample_paper_download: 'ebook_sample_paper_download',
  free_download_clicked: 'free_download_clicked',
  exam_shortlist: 'exam_shortlist',
  indian_college_shortlist: 'indian_college_shortlist',
  abroad_college_shortlist: 'abroad_college_shortlist',
  deep_link_organic: 'deep_link_organic',
  latest_news_carousel: 'latest_news_carousel',
  ViewAllClicked_CollegeByFee: 'ViewAllClicked_CollegeByFee',
  FeeTagClicked_CollegeBlock: 'FeeTagClicked_CollegeBlock',
  chatbot_ai_interaction: 'ai_banner_click',
  calendar_viewed: 'calendar_viewed',
  calendar_exam_college_added: 'calendar_exam_college_added',
  calendar_event_clicked: 'calendar_event_clicked',
  calendar_sync_attempted: 'calendar_sync_attempted',
  calendar_synced_google: 'calendar_synced_google',
  exam_click_myactivity: 'exam_click_myactivity',
  college_click_myactivity: 'college_click_myactivity',
  abroad_click_myactivity: 'abroad_click_myactivity',
  ebook_click_myactivity: 'ebook_click_myactivity',
  article_click_myactivity: 'article_click_myactivity',
  viewall_click_myactivity: 'viewall_click_myactivity',
} as const
