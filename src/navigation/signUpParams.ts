import type {ProfileForm} from '#/services/AppApi'
import type {CityEntry} from '#/store/signUpFields'

/** What the pages of the sign-in pass on to each other. */
export interface SignInParams {
  mobile_number: string
  country_code: string
  current_location: string
  email: string
}

export interface OtpScreenParams extends SignInParams {
  /** Where the code is sent. */
  otpOn: 'mobile' | 'email'
  /** "EmailVerifyOtp" when signed-in users verify a new number or address for their profile. */
  pageSource: string
}

/** What a new student has entered so far. Each step of the sign-up adds to it, posts it, and passes it on. */
export interface SignUpParams {
  mobile_number: string
  country_code: string
  email: string
  user_uuid: string
  user_type: 'new_user'
  name: string
  /** The city's `location_id`. */
  location: number
  state_id: number
  /** Where the device is, which may be far from the city. */
  current_location: string
  user_domain_id: number
  /** The address of the domain. */
  current_url: string
  education_level: number
  /** Replaces the usual heading of the second step. */
  label: string
}

/** What an existing student's profile lacks, according to the server. */
export interface UpdateProfileParams {
  form_label: string
  from: 'update_profile'
  /** Names of profile fields, and "domain". */
  required_field: string[]
  prefilledData: KnownProfile
  /** The student came from the dashboard, not from sign-in. */
  user_logged_in: boolean
}

/** The known fields of a profile, by the names that its update takes. */
export interface KnownProfile extends ProfileForm {
  /** The city, or only its name, before the basic details were asked; its `location_id` afterwards. */
  location?: CityEntry | string | number | null
}
