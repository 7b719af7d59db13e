import {BaseConfig} from '#/platform/BaseConfig'

const extension = BaseConfig.URL_DOMAIN_EXTENSION
const isPublished = extension === '.com' || extension === '.net'

// Without a "/" at the end, since the paths in endpoints.ts begin with one.
export const BREVANT_BASE_URL = BaseConfig.BREVANT_BASE_URL + extension
export const BASE_URL = BREVANT_BASE_URL
export const BASE_URL_AUTH = BaseConfig.URL_USER_AUTH + extension
export const BASE_URL_COLLEGE_SERVICE = BaseConfig.URL_COLLEGE_SERVICE + extension
export const BASE_URL_LISTING = BaseConfig.URL_LISTING_SERVICE + extension
export const BASE_URL_EBOOKS = BaseConfig.EBOOK_BASE_URL + extension
export const IDP_BASE_URL = BaseConfig.IDP_BASE_URL + extension
export const CAREER_QNA_BASE_URL = BaseConfig.CAREER_QNA_BASE_URL + extension
export const BASE_URL_SEARCH = BaseConfig.URL_SEARCH_SERVICE + extension
/** Test builds (neither live nor beta) use the public API of the staging backend. */
export const BASE_URL_BACKEND_SERVICE =
  (isPublished ? BaseConfig.BREVANT_BACKEND_SERVICE : BaseConfig.BREVANT_BACKEND_SERVICE_STAGING) + extension
export const BASE_URL_USER_DASHBOARD = BaseConfig.USER_DASHBOARD + extension
export const BASE_URL_LEARN = BaseConfig.LEARN_BACKEND_SERVICE + extension
export const NEWS_BASE_URL = BaseConfig.NEWS_BASE_URL + extension
/** Shared links must open for everyone, so they lead to the live site from any build. */
export const NEWS_SHARE_URL = `${BaseConfig.NEWS_BASE_URL}.com`
export const STUDY_ABROAD_BASE_URL = BaseConfig.STUDY_ABROAD_BASE_URL + extension
/** Web stories are on the staging backend in every build. */
export const WEBSTORIES_URL = BaseConfig.BREVANT_BACKEND_SERVICE_STAGING + extension

/** The domain extension of the main site and of its cookies. */
export const BREVANT_DOMAIN = extension

export const ABOUT_US_URL = `${BREVANT_BASE_URL}/about-us`
export const CONTACT_US_URL = `${BREVANT_BASE_URL}/contact-us`
export const PRIVACY_POLICY_URL = `${BREVANT_BASE_URL}/privacy-policy`
export const TERMS_OF_USE_URL = `${BREVANT_BASE_URL}/terms-of-use`

// Third-party services, which have no domain extension added.
export const {AI_VERIFY_OTP, BREVANT_AI_URL, MEDIA_URL, IP_ECHO_URL, IP_LOCATION_URL, GOOGLE_TOKEN_URL} =
  BaseConfig
