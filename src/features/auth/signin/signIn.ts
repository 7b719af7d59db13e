/*
 * Runs a sign-in as a chain of requests and resolves to one instruction for the page. `signIn`
 * posts the form, lets `nextStep` judge the answer, and passes on to `checkProfile` or `save`
 * where no input is needed. Each part is work for the same store, so a failed request can hand
 * back exactly the part to repeat. Nothing here navigates or shows anything: the caller acts on
 * the ending, and does nothing if there is none.
 */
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

/** A question of the server that only the student can answer. */
export type UserQuestion = 'wrongCode' | 'askEmail' | 'confirmEmail' | 'proveEmail'

/** What the screen has to do next. */
export type Ending =
  | {do: UserQuestion | 'goHome'}
  | {do: 'open'; page: StackName; params: object}
  | {do: 'showError'; error: LoginErrorInfo}
  /** A request failed. `retry` continues from there, since a code works only once. */
  | {do: 'retry'; message: string; retry: SignInWork}

/** Resolves to nothing if it became stale: the student has left, or has submitted something newer. */
export type SignInWork = (dispatch: AppDispatch, getState: () => RootState) => Promise<Ending | undefined>

/** Signs in, and takes all steps that need no input from the student. */
export const signIn =
  (proof: Proof, form: LoginForm, known: Partial<SignInParams>): SignInWork =>
  async dispatch => {
    const login = await dispatch(postUserLogin(form))
    // An answer with a false `result` counts as a failure too. Only here does the retry post the
    // form again, as later failures resume after the login.
    if (!login.done || !login.data.result) return offerRetry(login, signIn(proof, form, known))

    const {data} = login.data
    const step = nextStep(proof, data)
    if (typeof step === 'object') return {do: 'showError', error: step}
    // Comes after `nextStep`, so that an error found there is shown first. The branches below need
    // the data.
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
        // The steps that remain are questions for the student, and their names serve as endings
        // unchanged: 'askEmail' becomes `{do: 'askEmail'}`.
        return {do: step}
    }
  }

/** Lets the server check an existing student's profile, which it requires before the sign-in. */
const checkProfile =
  (proof: Proof, login: LoginData): SignInWork =>
  async dispatch => {
    const isEmailStep = proof === 'emailAddress'
    const details = await dispatch(getUserDetails({user_id: login.user_id}))
    // Both failures in this function restart it from the details, but never from the login, whose
    // code is used up.
    if (!details.done) return offerRetry(details, checkProfile(proof, login))

    const verdict = await dispatch(
      postUpdateProfile({
        user_id: login.user_id,
        certification: false,
        current_url: login.user_domain_data?.url,
        cta_clicked: 'login',
        page: isEmailStep ? 'email_screen' : 'otp_screen',
      }),
    )
    // An answer without data can't be judged, so it is retried like a failed request.
    if (!verdict.done || !verdict.data.data) return offerRetry(verdict, checkProfile(proof, login))

    const {data} = verdict.data
    const step = nextProfileStep(proof, login, data)
    // Saves the session of this answer, not of the login: the server gives it out once the profile
    // is complete.
    if (step === 'saveSession') return dispatch(save(data))

    const {name, location} = details.data.data ?? {}
    // The heading depends on what the student has just proved, while the page and the prefilled
    // location depend on the step.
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
    // When the student leaves, the screen clears this answer.
    const isWanted = () => getState().userLoginReducer.userLoginData !== null
    // `isWanted` reads the store anew at each call, so it notices an answer that is cleared while
    // the session is being saved.
    const isSaved = await saveLoginSession(data, isWanted)
    // `saveLoginSession` returns false both for a failure and for a cancelled sign-in. Asking
    // again tells them apart, so that a student who left gets no error.
    if (!isWanted()) return undefined
    return isSaved ? {do: 'goHome'} : {do: 'showError', error: SESSION_NOT_SAVED}
  }

/** Returns the parameters for the first page of the sign-up. */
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

/**
 * The type parameter ties the parameters to the page when the code is compiled. `Ending` itself
 * only knows them as an object.
 */
const open = <Stack extends StackName>(page: Stack, params: ParamsOf<Stack>): Ending => ({
  do: 'open',
  page,
  params,
})

/**
 * A dropped request ends in nothing, so a stale one shows no message. A finished outcome can
 * arrive here as well, when its answer was of no use, and is then offered for a retry.
 */
function offerRetry(outcome: Outcome<unknown>, retry: SignInWork): Ending | undefined {
  if (!outcome.done && outcome.dropped) return undefined
  return {do: 'retry', message: reasonOf(outcome), retry}
}
