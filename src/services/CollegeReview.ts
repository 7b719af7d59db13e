import type {AxiosProgressEvent} from 'axios'
import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {API_HEADER_ASYNC, API_HEADER_MULTIPART_ASYNC} from '#/core/headers'
import {BASE_URL_COLLEGE_SERVICE} from '#/core/serviceUrls'

type Id = number | string

/* ---- Request bodies ---- */

export interface StartReviewRequest {
  college_id: Id
  college_course: Id
  graduation_year: Id
  /** The device's public IP address, if known. */
  user_ip?: string
}
interface ReviewTexts {
  college_infra: string
  placements: string
  academics: string
  value_for_money: string
  campus_life: string
  anything_else: string
}
/** Each rating is 20 per star. */
interface ReviewRatings {
  infra_rating: number
  placement_rating: number
  faculty_rating: number
  affordability_rating: number
  college_life_rating: number
}
export interface ReviewBody extends ReviewTexts, ReviewRatings {
  overall_rating: number
  recommend_this_college: 1 | 0 | null
  referral_code: string
}
export interface DeleteMediaQuery {
  /** The file's key in the cloud storage, if known. */
  key?: string
  media_id: Id
  reviewId: Id
  s3_delete: true
}

/* ---- Answers ---- */

export interface DraftReviews {
  user_draft_reviews?: {
    id: number
    college_course__college__name: string
    college_course__course_name: string
    college_logo?: string
  }[]
}
interface ReviewCourseGroup {
  label: string
  options: {id: number; course_name: string}[]
}
export interface ReviewSearch {
  colleges?: {id: number; name: string}[]
  course_list?: ReviewCourseGroup[]
  grad_year_range?: {year: number}[]
}
export interface StartedReview {
  data: {id: number}
}
export interface DraftReview {
  review_data?: Partial<ReviewBody> & {college_name: string}
}
export interface ReviewVerification {
  review_data?: {college_course__college__name: string}
}
export interface ReviewMedia {
  id: number
  media_url: string
  media_type: string
}
export interface ReviewPreview {
  review_data?: Partial<ReviewTexts & ReviewRatings> & {
    college_name: string
    title?: string
    post_anonymously?: boolean
    review_media?: ReviewMedia[]
  }
}

/* ---- The requests ---- */

interface ForReview {
  reviewId: Id
}
type Progress = (progress: AxiosProgressEvent) => void

const college = backend(BASE_URL_COLLEGE_SERVICE)
const reviews = backend(BASE_URL_COLLEGE_SERVICE, API_HEADER_ASYNC)
const pathOf = (path: string, {reviewId}: ForReview) => path + encodeURIComponent(reviewId)

const sendForm = (path: string) => (form: FormData, review: ForReview, onUploadProgress?: Progress) =>
  reviews.put(pathOf(path, review), form, {headers: API_HEADER_MULTIPART_ASYNC, onUploadProgress})

export const CollegeReview = {
  draftReviewListRepo: (query: {user_id: Id}) =>
    college.get<{data: DraftReviews}>(APP_URLS.GET_DRAFT_REVIEW_LIST, query),
  searchRepo: (query: {college_query: string} | {college_id: Id}) =>
    college.get<{data: ReviewSearch}>(APP_URLS.GET_COLLEGE_COURSE_SEARCH, query),

  postWriteReviewRepo: (review: StartReviewRequest) =>
    reviews.post<StartedReview>(APP_URLS.POST_WRITE_REVIEW, review),
  getDraftReviewRepo: (review: ForReview) =>
    reviews.get<{data: DraftReview}>(pathOf(APP_URLS.GET_DRAFT_REVIEW, review)),
  postDraftReviewRepo: ({reviewBody, ...review}: ForReview & {reviewBody: ReviewBody}) =>
    reviews.put(pathOf(APP_URLS.POST_DRAFT_REVIEW, review), reviewBody),
  getSubmitReviewRepo: (review: ForReview) =>
    reviews.get<{data: ReviewVerification}>(pathOf(APP_URLS.GET_SUBMIT_REVIEW, review)),
  postSubmitReviewRepo: sendForm(APP_URLS.POST_SUBMIT_REVIEW),
  getDetailReviewRepo: (review: ForReview) =>
    reviews.get<{data: ReviewPreview}>(pathOf(APP_URLS.GET_DETAIL_REVIEW, review)),
  postDetailReviewRepo: sendForm(APP_URLS.POST_DETAIL_REVIEW),
  deleteMediaRepo: (media: DeleteMediaQuery) =>
    reviews.delete<{data: unknown}>(pathOf(APP_URLS.DELETE_MEDIA_API, media), {params: media}),
}
