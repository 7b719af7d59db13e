import axios from 'axios'
import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {API_HEADER_ASYNC} from '#/core/headers'
import {UPLOAD_TIMEOUT} from '#/core/http'
import {BASE_URL_COLLEGE_SERVICE} from '#/core/serviceUrls'
import type {PickedFile} from '#/platform/fileForm'

/** The courses whose brochures a college offers. */
export interface BrochureGroup {
  label: string
  options: {id: number; course_name: string}[]
}

/** Allows one file into the cloud storage: the form's fields go first, in their order, and the file last. */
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
   * The storage belongs to somebody else: it gets the form and nothing that the app's own client adds. (On the phones
   * `fetch` can't send a file that is named by its address.)
   */
  postImageUploadAWSRepo: ({url, body}: {url: string; body: FormData}) =>
    axios.post(url, body, {timeout: UPLOAD_TIMEOUT}),
}

/** my.photo.jpg, a JPEG, is asked for as "my,photo/jpeg". */
function mediaPath({name, type}: PickedFile) {
  const beforeEnding = name.split('.').slice(0, -1)
  const subtype = type.split('/')[1] ?? ''
  return `${beforeEnding.map(encodeURIComponent).join(',')}/${encodeURIComponent(subtype)}`
}
