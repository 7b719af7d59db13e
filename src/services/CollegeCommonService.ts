import axios from 'axios'
import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {API_HEADER_ASYNC} from '#/core/headers'
import {UPLOAD_TIMEOUT} from '#/core/http'
import {BASE_URL_COLLEGE_SERVICE} from '#/core/serviceUrls'
import type {PickedFile} from '#/platform/fileForm'

/** A group of courses that have a brochure. */
export interface BrochureGroup {
  label: string
  options: {id: number; course_name: string}[]
}

/**
 * Allows the upload of one file to the cloud storage, as a form with these fields in this order, followed by the file.
 */
export interface UploadForm {
  url: string
  fields: {key: string; [field: string]: string}
}

const college = backend(BASE_URL_COLLEGE_SERVICE)
const media = backend(BASE_URL_COLLEGE_SERVICE, API_HEADER_ASYNC)

export const CollegeCommonService = {
  getDownloadBrochureListRepo: (query: {college_id: number | string; enquire_status: 1}) =>
    college.get<{data: BrochureGroup[]}>(APP_URLS.GET_COLLEGE_SERVICE_DOWNLOAD_BROCHURE_LIST, query),
  getDownloadBrochureMailerRepo: (query: {
    college_id: number | string
    course_id: number | string
    user_id?: number
  }) => college.get<unknown>(APP_URLS.GET_COLLEGE_SERVICE_DOWNLOAD_BROCHURE_MAILER, query),

  getImpageUploadUrlsAWSRepo: (file: PickedFile) =>
    media.get<{data?: UploadForm}>(APP_URLS.GET_IMAGE_UPLOAD_URL_AWS + mediaPath(file)),
  /**
   * Uses plain axios, since the third-party storage must not get the headers of the app's own client. `fetch` doesn't
   * work here: on phones it can't send a file by its address.
   */
  postImageUploadAWSRepo: ({url, body}: {url: string; body: FormData}) =>
    axios.post(url, body, {timeout: UPLOAD_TIMEOUT}),
}

/** The JPEG my.photo.jpg becomes "my,photo/jpeg". */
function mediaPath({name, type}: PickedFile) {
  const beforeEnding = name.split('.').slice(0, -1)
  const subtype = type.split('/')[1] ?? ''
  return `${beforeEnding.map(encodeURIComponent).join(',')}/${encodeURIComponent(subtype)}`
}
