import {signedIn, UserAuthService} from '#/core/loginStore'
import {
  type EducationHistory,
  type EducationHistorySaved,
  type EducationPreferenceGroup,
  type FieldReply,
  type LocationOptions,
  type PickerRow,
  type ProfileOverview,
  type Reply,
  EditProfileService as service,
  type TargetedExamEntry,
  type WorkExperienceGroup,
} from '#/services/EditProfileService'
import {actions, fields, group, lastOutcome, requestSlice, tidy, type} from './requestSlice'
import {body, innerData, message, nothing} from './requests'

/** The options of a form's pickers, keyed by the name of the field. */
type PickerRows = Record<string, PickerRow[]>

const pickers = {
  holds: type<PickerRows, string, FieldReply<PickerRow[]>>(),
  start: {},
  shape: tidy,
  merge: (rows: PickerRows | null, {data}: FieldReply<PickerRow[]>) => ({
    ...rows,
    [data.field]: Array.isArray(data.response_json) ? data.response_json : [],
  }),
} as const

const slice = requestSlice(
  'editProfileReducer',
  'EditProfileReducer',
  {
    overview: {
      ...group('userProfileOverview'),
      clear: 'clearProfileOverviewData',
      holds: type<Reply<ProfileOverview>>(),
    },
    saveDetails: {...group('userProfileUpdate'), clear: 'clearUpdateProfileOverviewData'},
    savePicture: {
      ...fields('userProfilePicture'),
      ...actions('profilePicture'),
      clear: 'clearProfilePictureData',
    },
    places: {...group('userProfileFields'), holds: type<FieldReply<LocationOptions>>()},

    history: {
      ...group('educationHistory'),
      clear: 'clearEducationHistoryData',
      holds: type<Reply<EducationHistory>>(),
    },
    saveHistory: {
      ...group('updateEducationHistory'),
      clear: 'clearUpdateEducationHistoryData',
      holds: type<EducationHistorySaved>(),
    },
    deleteHistory: {...group('deleteEducationHistory'), clear: 'clearDeleteEducationHistoryData'},
    historyPickers: {...group('educationHistoryField'), clear: 'clearEducationFieldData', ...pickers},

    work: {
      ...group('workExperience'),
      clear: 'clearWorkExperienceData',
      holds: type<Reply<WorkExperienceGroup[]>>(),
    },
    saveWork: {...group('updateWorkExperience'), clear: 'clearUpdateWorkExperienceData'},
    deleteWork: {...group('deleteWorkExperience'), clear: 'clearDeleteWorkexperienceData'},
    workPickers: {...group('workExperienceField'), clear: 'clearWorkExperienceFieldData', ...pickers},

    exams: {...group('targetExam'), clear: 'clearTargetExamData', holds: type<Reply<TargetedExamEntry[]>>()},
    saveExam: {...group('updateTargetExam'), clear: 'clearUpdateTargetExamData'},
    deleteExam: {...group('deleteTargetExam'), clear: 'clearDeleteTargetExamData'},
    // Most options depend on the chosen exam, so those of the last one must not stay after a failure.
    examPickers: {
      ...group('targetExamField'),
      clear: 'clearTargetexamFieldData',
      ...pickers,
      shape: lastOutcome,
    },

    preferences: {
      ...group('educationPreference'),
      clear: 'clearEducationPrefData',
      holds: type<Reply<EducationPreferenceGroup[]>['data']>(),
    },
    savePreference: {...group('updateEducationPreference'), clear: 'clearUpdateeducationPrefData'},
    deletePreference: {...group('deleteEducationPreference'), clear: 'clearDeleteEducationPrefData'},
    preferencePickers: {
      ...group('educationPreferenceField'),
      clear: 'clearEducationPrefFieldData',
      ...pickers,
    },
  },
  {
    // Whether the profile or the shortlist has changed since the home page was loaded.
    state: {isUpdate: false},
    actions: {isUpdateScreen: (_: object, isUpdate: boolean) => ({isUpdate})},
    rules: {otherwise: message},
  },
)

export const editProfileReducer = slice.reducer
export const {
  isUpdateScreen,
  clearProfileOverviewData,
  clearUpdateProfileOverviewData,
  clearProfilePictureData,
  clearEducationHistoryData,
  clearUpdateEducationHistoryData,
  clearDeleteEducationHistoryData,
  clearEducationFieldData,
  clearWorkExperienceData,
  clearUpdateWorkExperienceData,
  clearDeleteWorkexperienceData,
  clearWorkExperienceFieldData,
  clearTargetExamData,
  clearUpdateTargetExamData,
  clearDeleteTargetExamData,
  clearTargetexamFieldData,
  clearEducationPrefData,
  clearUpdateeducationPrefData,
  clearDeleteEducationPrefData,
  clearEducationPrefFieldData,
} = slice.actions

/**
 * Stores the profile as the signed-in user's record, unless the answer is stale: after a log-out it must not bring the
 * user back.
 */
export async function storeProfile(profile?: ProfileOverview) {
  if (!profile?.id) return
  const {cookies} = await UserAuthService.getUserCookies()
  const owner = signedIn.getState().student?.id ?? profile.id
  if (cookies?.session && String(owner) === String(profile.id))
    await UserAuthService.getSaveUserAuthData(profile)
}

/** A change of the profile makes the home page out of date. */
const change = {
  takes: body,
  always: (dispatch: (action: ReturnType<typeof isUpdateScreen>) => unknown) =>
    dispatch(isUpdateScreen(true)),
} as const
/** A search replaces only pending ones of the same picker. */
const rows = {takes: body, topic: ({field}: {field: string}) => field} as const
/** These lists hardly change, so a failed reload needs no message. */
const silently = {otherwise: nothing, failed: nothing} as const

export const fetchProfileOverview = slice.request('overview', {
  call: service.getUserDetailOverviewRepo,
  takes: body,
  before: (_, answer) => void storeProfile(answer.data.data?.response_json),
})
export const updateUserProfileOverview = slice.request('saveDetails', {
  call: service.postUserDetailUpdateRepo,
  ...change,
})
export const postUserProfilePicture = slice.request('savePicture', {
  call: service.postUserProfilePictureRepo,
  ...change,
})
export const fetchProfileFields = slice.request('places', {
  call: service.getUserDetailFieldsRepo,
  takes: body,
})

export const fetchEducationHistory = slice.request('history', {
  call: service.getEducationHistoryOverviewRepo,
  takes: body,
})
export const updateEducationHistory = slice.request('saveHistory', {
  call: service.postEducationHistoryUpdateRepo,
  ...change,
})
export const deleteEducationHistory = slice.request('deleteHistory', {
  call: service.delEducationHistoryRepo,
  ...change,
})
export const fetchEducationHistoryField = slice.request('historyPickers', {
  call: service.getEducationHistoryFieldsRepo,
  ...rows,
  ...silently,
})

export const fetchWorkExperience = slice.request('work', {
  call: service.getWorkExperienceOverviewRepo,
  takes: body,
})
export const updateworkExperience = slice.request('saveWork', {
  call: service.postWorkExperienceUpdateRepo,
  ...change,
})
export const deleteWorkExperience = slice.request('deleteWork', {
  call: service.delWorkExperienceRepo,
  ...change,
})
export const fetchWorkExperienceField = slice.request('workPickers', {
  call: service.getWorkExperienceFieldsRepo,
  ...rows,
  ...silently,
})

export const fetchTargetExam = slice.request('exams', {call: service.getTargetExamOverviewRepo, takes: body})
export const updateTargetExam = slice.request('saveExam', {call: service.postTargetExamUpdateRepo, ...change})
export const deleteTargetExam = slice.request('deleteExam', {call: service.delTargetExamRepo, ...change})
export const fetchTargetExamField = slice.request('examPickers', {
  call: service.getTargetExamFieldsRepo,
  ...rows,
})

export const fetchEducationPreference = slice.request('preferences', {
  call: service.getEducationPreferenceOverviewRepo,
  takes: innerData,
})
export const updateEducatonPreference = slice.request('savePreference', {
  call: service.postEducationPreferenceUpdateRepo,
  ...change,
})
export const deleteEducationPreference = slice.request('deletePreference', {
  call: service.delEducationPreferenceRepo,
  ...change,
})
export const fetchEducationPreferenceField = slice.request('preferencePickers', {
  call: service.getEducationPreferenceFieldsRepo,
  ...rows,
})
