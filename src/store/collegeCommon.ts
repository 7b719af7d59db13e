import {appendFile, type PickedFile} from '#/platform/fileForm'
import {type BrochureGroup, CollegeCommonService, type UploadForm} from '#/services/CollegeCommonService'
import type {AppDispatch} from './appStore'
import {actions, group, lean, requestSlice, type} from './requestSlice'
import {body, nothing, WRITE} from './requests'

/** One uploaded file: its name on the device, mapped to its key in the storage. */
type UploadedMedia = Record<string, string>

const slice = requestSlice(
  'commonCollegeServiceReducer',
  'CollegeCommonService',
  {
    mailer: {
      ...group('downloadBrochureMailer'),
      error: 'downloadBrochureMailerFailure',
      shape: lean,
    },
    brochures: {
      ...group('downloadBrochureList'),
      error: 'downloadBrochureListFailure',
      clear: 'clearDownloadBrochureListData',
      holds: type<{data: BrochureGroup[]}>(),
      shape: lean,
    },
    form: {
      ...actions('getImageUploadUrlsAWS'),
      flag: 'ImageUploadUrlsLoading',
      data: 'ImageUploadUrls',
      error: 'ImageUploadUrlsError',
      holds: type<UploadForm>(),
      shape: lean,
      idle: false,
      initialFlag: null,
      sideBySide: true,
    },
    upload: {
      ...actions('uploadImagesToAws'),
      flag: 'uploadedImagesLoading',
      data: 'uploadedImages',
      error: 'uploadedImagesErrors',
      clear: 'clearUploadedImage',
      clears: ['data'],
      holds: type<UploadedMedia[], string[], UploadedMedia>(),
      shape: lean,
      idle: false,
      start: [],
      merge: (uploaded: UploadedMedia[], file: UploadedMedia) => [...uploaded, file],
      listsErrors: true,
      sideBySide: true,
    },
  },
  {
    actions: {
      filterUploadImagesOnDelete: (state: {uploadedImages: UploadedMedia[]}, key: string | undefined) => ({
        uploadedImages: state.uploadedImages.filter(
          file => !Object.values(file).some(stored => stored === key),
        ),
      }),
    },
  },
)

export const commonCollegeServiceReducer = slice.reducer
export const {clearDownloadBrochureListData, clearUploadedImage, filterUploadImagesOnDelete} = slice.actions

export const getdownloadBrochureMailerData = slice.request('mailer', {
  call: CollegeCommonService.getDownloadBrochureMailerRepo,
  ok: WRITE,
  takes: body,
  otherwise: nothing,
})
export const getdownloadBrochureListData = slice.request('brochures', {
  call: CollegeCommonService.getDownloadBrochureListRepo,
  takes: body,
  otherwise: nothing,
})

const getUploadForm = slice.request('form', {
  call: CollegeCommonService.getImpageUploadUrlsAWSRepo,
  takes: ({data}) => {
    if (!data.data?.fields) throw new Error('The college service gave no upload form')
    return data.data
  },
})

/**
 * Uploads a file: the college service answers an upload address, and the file goes straight to the cloud storage. In
 * the end the file is among the uploaded ones, or its name among the errors.
 */
export const getImageUploadUrlsAWS = (file: PickedFile) => (dispatch: AppDispatch) => {
  const itsName = () => file.name
  const upload = slice.request('upload', {
    call: async () => {
      const form = await dispatch(getUploadForm(file))
      return form.done ? storeFile(file, form.data) : undefined
    },
    // The storage answers 201 or 204 for a stored file. A 200 comes from a proxy.
    ok: ({status}) => status > 200 && status < 300,
    takes: body,
    otherwise: itsName,
    failed: itsName,
  })
  return dispatch(upload())
}

async function storeFile(file: PickedFile, {url, fields}: UploadForm) {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.append(name, value)
  await appendFile(form, 'file', file)
  const {status} = await CollegeCommonService.postImageUploadAWSRepo({url, body: form})
  return {status, data: {[file.name]: fields.key}}
}
