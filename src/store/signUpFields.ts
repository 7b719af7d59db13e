import {
  AppApi,
  type FieldOption,
  type FieldOptionGroup,
  type IpLocation,
  type LoginAnswer,
  type OptionsQuery,
  type SignUpOptions,
  type TertiaryQuestionRecord,
} from '#/services/AppApi'
import {loginAnswer} from './loginAnswer'
import {actions, group, requestSlice, type Shape, type} from './requestSlice'
import {nothing, recordBody, WRITE} from './requests'

export interface CityEntry {
  id: number
  loc_string: string
  state_id: number
  city_id: number
  state_name: string
  city_name: string
  selected?: boolean
  location_id: number
}
/** One page of the city picker; `locations` holds groups of cities under their titles. */
export interface CityPage {
  total_pages?: number
  default_location?: CityEntry[]
  popular_cities?: CityEntry[]
  locations?: Record<string, CityEntry[]>
}
interface CountryCode {
  country_id: number
  /** The dialling code, such as "+91". */
  value: string
  country_image?: string
  country__name: string
}

/** What is known about the student already. The form's options depend on it. */
export interface KnownValues {
  current_url?: string
  education_level?: number | string
  education_stream?: string
  aspiring_stream?: number
  target_year?: number
  state_id?: number
  domain_id?: number
  user_domain_id?: number
  user_id?: number | string
  user_uuid?: string
}

/** Clears stale options while new ones load. An error stays until it is cleared. */
const fresh: Shape = {loading: {data: null}, success: {}, failure: {}}

/** Form fields look up their options by the field's name, and the loading flag by that name and "_loading". */
const field = <const Field extends string, const Name extends string, const Error extends string>(
  field: Field,
  name: Name,
  error: Error,
) =>
  ({
    ...actions(`get${name}Field`),
    clear: `clear${name}FieldResponse`,
    flag: `${field}_loading`,
    data: field,
    error,
    holds: type<SignUpOptions>(),
    shape: fresh,
    clears: ['data'],
  }) as const

const slice = requestSlice('userSignUpFields', 'SignUpFieldsReducer', {
  education_level: field('education_level', 'EducationLevel', 'educationLevelFieldError'),
  passing_year: field('passing_year', 'PassingYear', 'passingYearError'),
  aspiring_stream: field('aspiring_stream', 'AspiringStream', 'aspiringStreamError'),
  education_interest: field('education_interest', 'EducationInterest', 'educationInterestError'),
  degree_pursue: field('degree_pursue', 'DegreePursuing', 'degreePursuingError'),
  interested_in: field('interested_in', 'InterestedIn', 'interestedInError'),
  area_of_interest: field('area_of_interest', 'AreaOfInterest', 'areaOfInterestError'),
  work_experience: field('work_experience', 'WorkExperience', 'workExperienceError'),
  country: field('country', 'TargetedCountries', 'countryError'),
  target_year: field('target_year', 'TargetYear', 'targetYearError'),
  location: {
    ...field('location', 'Location', 'locationFieldError'),
    clear: 'clearLocationFieldReponse',
    clears: ['data', 'error'],
    holds: type<SignUpOptions<CityPage>>(),
  },
  countryCodes: {
    ...actions('getCountryCode'),
    flag: 'country_code_loading',
    data: 'country_code_data',
    error: 'country_code_failure',
    clear: 'clearCountryCodeData',
    clears: ['data'],
    holds: type<SignUpOptions<CountryCode[]>>(),
    shape: fresh,
  },
  emailDomains: {
    ...actions('getEmailDomain'),
    flag: 'email_domains_loading',
    data: 'email_domains_data',
    error: 'email_domains_failure',
    clear: 'clearEmailDomainData',
    holds: type<SignUpOptions<{value: string}[]>>(),
    shape: fresh,
  },
  ipLocation: {
    ...actions('getipinfoLocation'),
    flag: 'ipinfoLocationLoading',
    data: 'ipinfoLocation',
    error: 'ipinfoLocationError',
    holds: type<IpLocation>(),
    shape: fresh,
  },
  tertiaryCheckbox: {
    ...group('tertiaryCheckbox'),
    error: 'tertiaryCheckboxFailure',
    clear: 'clearTertiaryCheckboxData',
    holds: type<TertiaryQuestionRecord>(),
    shape: fresh,
  },
  signUp: {
    ...actions('postSignupData'),
    flag: 'signup_data_loading',
    data: 'signup_data',
    error: 'signupDataError',
    clear: 'clearPostSignupData',
    clears: ['data'],
    holds: type<LoginAnswer>(),
    shape: fresh,
  },
})

export const userSignUpFields = slice.reducer
export const {
  clearEducationLevelFieldResponse,
  clearLocationFieldReponse,
  clearPassingYearFieldResponse,
  clearAspiringStreamFieldResponse,
  clearEducationInterestFieldResponse,
  clearDegreePursuingFieldResponse,
  clearInterestedInFieldResponse,
  clearAreaOfInterestFieldResponse,
  clearWorkExperienceFieldResponse,
  clearTargetedCountriesFieldResponse,
  clearTargetYearFieldResponse,
  clearCountryCodeData,
  clearEmailDomainData,
  clearTertiaryCheckboxData,
  clearPostSignupData,
} = slice.actions

const load = <Values = FieldOption[] | FieldOptionGroup[]>() => ({
  call: (query: OptionsQuery) => AppApi.getSignupFieldsDropdownRepo<Values>(query),
  takes: recordBody,
  otherwise: nothing,
})

export const getEducationLevelField = slice.request('education_level', load())
export const getPassingYearField = slice.request('passing_year', load())
export const getAspiringStreamField = slice.request('aspiring_stream', load())
export const getEducationInterestField = slice.request('education_interest', load())
export const getDegreePursuingField = slice.request('degree_pursue', load())
export const getInterestedInField = slice.request('interested_in', load())
export const getAreaOfInterestField = slice.request('area_of_interest', load())
export const getWorkExperienceField = slice.request('work_experience', load())
export const getTargetedCountriesField = slice.request('country', load())
export const getTargetYearField = slice.request('target_year', load())
export const getLocationField = slice.request('location', load<CityPage>())
export const getCountryCodeFieldData = slice.request('countryCodes', {
  ...load<CountryCode[]>(),
  failed: nothing,
})
export const getEmailDomainsFields = slice.request('emailDomains', load<{value: string}[]>())

export const getipinfoLocation = slice.request('ipLocation', {call: AppApi.geolocation, takes: recordBody})
export const getTertiaryCheckbox = slice.request('tertiaryCheckbox', {
  call: AppApi.getTertiaryCheckboxRepo,
  takes: recordBody,
  onlyNewest: true,
})
export const postSignUpData = slice.request('signUp', {
  call: AppApi.postSignupRepo,
  ok: WRITE,
  takes: loginAnswer,
})
