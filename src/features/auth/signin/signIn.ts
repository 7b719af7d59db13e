import {textOf} from '#/core/records'
import type {ParamsOf, StackName} from '#/navigation/routes'
import {APP_SCREENS} from '#/navigation/routes'
import type {SignInParams} from '#/navigation/signUpParams'
import type {LoginForm} from '#/services/AppApi'
import type {AppDispatch, RootState} from '#/store/appStore'
import {postUserLogin} from '#/store/login'
import type {Outcome} from '#/store/requests'
import {postUpdateProfile} from '#/store/updateProfile'
import {getUserDetails} from '#/store/userAuthCommon'
import type {LoginErrorInfo} from '../LoginErrorBS'
import {type LoginData, nextProfileStep, nextStep, type Proof} from './answerRouting'
import {reasonOf} from './failures'
import {SESSION_NOT_SAVED, saveLoginSession} from './saveLoginSession'

/** What only the user can answer. */
export type UserQuestion = 'wrongCode' | 'askEmail' | 'confirmEmail' | 'proveEmail'

/** What a screen has to do next. */
export type Ending =
  | {do: UserQuestion | 'goHome'}
  | {do: 'open'; page: StackName; params: object}
  | {do: 'giveUp'; error: LoginErrorInfo}
  /** A request was lost on the way. `again` goes on from there: what is proved stays proved. */
  | {do: 'retry'; message: string; again: SignInWork}

/** Answers nothing when the user has left, or has sent something newer. */
export type SignInWork = (dispatch: AppDispatch, getState: () => RootState) => Promise<Ending | undefined>

/** Signs in with what the user has proved, and goes as far as it gets without asking the user. */
export const signIn =
  (proof: Proof, form: LoginForm, known: Partial<SignInParams>): SignInWork =>
  async dispatch => {
    const login = await dispatch(postUserLogin(form))
    if (!login.done || !login.data.result) return lost(login, signIn(proof, form, known))

    const {data} = login.data
    const step = nextStep(proof, data)
    if (typeof step === 'object') return {do: 'giveUp', error: step}
    if (!data) return {do: 'wrongCode'}
    switch (step) {
      case 'saveSession':
        return dispatch(save(data))
      case 'checkProfile':
        return dispatch(checkProfile(proof, data))
      case 'signUp':
        return open(APP_SCREENS.USER_PROFILE, {
          screen: APP_SCREENS.USER_DETAILS,
          params: signUpSeed(proof, data, known),
        })
      default:
        return {do: step}
    }
  }

/** The server wants to see an existing user's profile before it lets the user in. */
const checkProfile =
  (proof: Proof, login: LoginData): SignInWork =>
  async dispatch => {
    const isEmailStep = proof === 'emailAddress'
    const details = await dispatch(getUserDetails({user_id: login.user_id}))
    if (!details.done) return lost(details, checkProfile(proof, login))

    const verdict = await dispatch(
      postUpdateProfile({
        user_id: login.user_id,
        certification: false,
        current_url: login.user_domain_data?.url,
        cta_clicked: 'login',
        page: isEmailStep ? 'email_screen' : 'otp_screen',
      }),
    )
    if (!verdict.done || !verdict.data.data) return lost(verdict, checkProfile(proof, login))

    const {data} = verdict.data
    const step = nextProfileStep(proof, login, data)
    if (step === 'saveSession') return dispatch(save(data))

    const {name, location} = details.data.data ?? {}
    const params = {
      ...(isEmailStep ? {label: 'Update your Profile'} : {form_label: data.form_label}),
      from: 'update_profile' as const,
      required_field: data.required_field ?? [],
      prefilledData: {
        user_domain_id: login.user_domain_data?.id,
        current_url: login.user_domain_data?.url,
        user_id: login.user_id,
        user_name: textOf(name),
        education_level: data.user_education_level,
        ...(step === 'basicDetails' && {location}),
      },
    }
    return step === 'basicDetails'
      ? open(APP_SCREENS.USER_PROFILE, {screen: APP_SCREENS.USER_DETAILS, params})
      : open(APP_SCREENS.UPDATE_PROFILE_STACK, {screen: APP_SCREENS.UPDATE_PROFILE_FIRST, params})
  }

const save =
  (data: LoginData): SignInWork =>
  async (_, getState) => {
    // Leaving clears the answer that let the user in.
    const isWanted = () => getState().userLoginReducer.userLoginData !== null
    const isSaved = await saveLoginSession(data, isWanted)
    if (!isWanted()) return undefined
    return isSaved ? {do: 'goHome'} : {do: 'giveUp', error: SESSION_NOT_SAVED}
  }

/** What sign-up starts with. */
const signUpSeed = (
  proof: Proof,
  data: LoginData,
  {mobile_number, country_code, email}: Partial<SignInParams>,
) => ({
  mobile_number,
  country_code,
  email: proof === 'emailAddress' ? email : data.user_email,
  user_domain_id: data.user_domain_data?.id,
  current_url: data.user_domain_data?.url,
  user_uuid: data.user_uuid,
  user_type: 'new_user' as const,
})

const open = <Stack extends StackName>(page: Stack, params: ParamsOf<Stack>): Ending => ({
  do: 'open',
  page,
  params,
})

function lost(outcome: Outcome<unknown>, again: SignInWork): Ending | undefined {
  if (!outcome.done && outcome.dropped) return undefined
  return {do: 'retry', message: reasonOf(outcome), again}
}
