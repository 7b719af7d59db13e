/*
 * Checks the slices around sign-in and sign-up against a recording server whose `answer` each test
 * sets before it dispatches. The table `SLICES` describes the request groups for the shared checks
 * in `testGroups`, and the tests after it cover what such a table can't express: waiting times,
 * clear actions, analytics and the stored user. Those that read the state create their own store,
 * but the server, the recorded analytics and the stored user are shared, so a test has to set or
 * empty what it relies on.
 */
import {UserAuthService} from '#/core/loginStore'
import {recorded} from '#/platform/recorder'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from './appStore'
import {clearState} from './clearState'
import {postUserLogin} from './login'
import {callValidateOtp, callVerifyOtp} from './otp'
import * as signUp from './signUpFields'
import {BODY, type Slice, SOME_ERROR, SOME_TEXT, testGroups} from './testGroups'
import {postUpdateProfile} from './updateProfile'
import * as user from './userAuthCommon'

/**
 * One server for the whole file, also handed to `testGroups`. An answer stays set until the next
 * assignment.
 */
const server = recordingServer()

/**
 * Has the same content as the default error of `ask` for an answer that doesn't count as success.
 */
const WENT_WRONG = {error: 'Something went wrong'}
/** The flag and the data are named after the form field, since its widget finds them by that name. */
const fieldOptions = (name: string, error: string): [string, string, string] => [
  `${name}_loading`,
  name,
  error,
]

/**
 * An entry holds the key of a slice in the store, expectations for the whole slice, and its
 * groups. A group gives its state names, the function that makes the request and, where it differs
 * from the slice, its own expectations. The names are either a triple of flag, data and error, or
 * one stem: `userOtp` belongs to `userOtpLoading` and `userOtpError`.
 */
const SLICES: Slice[] = [
  ['userLoginReducer', {odd: WENT_WRONG}, [['userLogin', postUserLogin]]],
  [
    'userOtpReducer',
    {},
    [
      ['userOtp', callValidateOtp, {odd: null, refused: null, lost: null}],
      ['userOtpVerify', callVerifyOtp, {odd: WENT_WRONG, refused: SOME_ERROR, lost: SOME_ERROR}],
    ],
  ],
  [
    'updateProfileReducer',
    {odd: {response: expect.objectContaining({status: 204})}, stays: true},
    [['updateProfile', postUpdateProfile]],
  ],
  [
    'userSignUpFields',
    {odd: null},
    [
      [fieldOptions('education_level', 'educationLevelFieldError'), signUp.getEducationLevelField],
      [fieldOptions('location', 'locationFieldError'), signUp.getLocationField],
      [fieldOptions('passing_year', 'passingYearError'), signUp.getPassingYearField],
      [fieldOptions('aspiring_stream', 'aspiringStreamError'), signUp.getAspiringStreamField],
      [fieldOptions('education_interest', 'educationInterestError'), signUp.getEducationInterestField],
      [fieldOptions('degree_pursue', 'degreePursuingError'), signUp.getDegreePursuingField],
      [fieldOptions('interested_in', 'interestedInError'), signUp.getInterestedInField],
      [fieldOptions('area_of_interest', 'areaOfInterestError'), signUp.getAreaOfInterestField],
      [fieldOptions('work_experience', 'workExperienceError'), signUp.getWorkExperienceField],
      [fieldOptions('country', 'countryError'), signUp.getTargetedCountriesField],
      [fieldOptions('target_year', 'targetYearError'), signUp.getTargetYearField],
      [
        ['country_code_loading', 'country_code_data', 'country_code_failure'],
        signUp.getCountryCodeFieldData,
        {refused: null, lost: null},
      ],
      [
        ['email_domains_loading', 'email_domains_data', 'email_domains_failure'],
        signUp.getEmailDomainsFields,
      ],
      [
        ['ipinfoLocationLoading', 'ipinfoLocation', 'ipinfoLocationError'],
        signUp.getipinfoLocation,
        {odd: WENT_WRONG},
      ],
      [
        ['tertiaryCheckboxLoading', 'tertiaryCheckboxData', 'tertiaryCheckboxFailure'],
        signUp.getTertiaryCheckbox,
        {odd: WENT_WRONG},
      ],
      [
        ['signup_data_loading', 'signup_data', 'signupDataError'],
        signUp.postSignUpData,
        {odd: WENT_WRONG, status: 201},
      ],
    ],
  ],
  [
    'userAuthCommonReducer',
    {odd: WENT_WRONG},
    [
      [
        ['blockUserLoading', 'blockUserData', 'blockUserFailure'],
        user.getBlockUser,
        {refused: BODY, lost: null},
      ],
      [
        'geoLocationExt',
        user.getGeoLocationExt,
        {refused: {error: 'something went wrong!'}, lost: {error: 'something went wrong!'}},
      ],
      ['userDetails', user.getUserDetails],
      ['userDomain', user.getUserDomains, {stays: true}],
      ['clevertapUserProps', user.postClevertapUserProperties, {idle: false}],
    ],
  ],
]
testGroups(server, SLICES)

// With 400 and 401 the body of the refusal is kept as the error, so a screen can read
// `available_in` from it. With 429 the error stays null.
test.each([
  [400, true],
  [401, true],
  [429, false],
])('after a refusal with status %i, the store has the waiting time: %s', async (status, hasWaitingTime) => {
  const store = createAppStore()
  const refusal = {data: {available_in: 30, message: 'Too many codes'}}
  server.answer = {status, body: refusal}
  await store.dispatch(callValidateOtp({otp_action: 'send', otp_on: 'mobile'}))
  // The flag is expected to be null once the request has ended, not false.
  expect(store.getState().userOtpReducer).toMatchObject({
    userOtpLoading: null,
    userOtpError: hasWaitingTime ? refusal : null,
  })
})

test('the clear actions remove a form’s options and answers, but not the error of a refused sign-up', async () => {
  const {dispatch, getState} = createAppStore()
  // The refusals come first and the answers with a body second. The state then holds errors and
  // data side by side, so the clear actions below have both to act on.
  for (const answer of [{status: 500}, {body: BODY}]) {
    server.answer = answer
    await dispatch(signUp.getLocationField({field: 'location'}))
    await dispatch(signUp.getTargetYearField({field: 'target_year'}))
    await dispatch(signUp.postSignUpData({}))
  }
  // The successful round doesn't remove the errors of the round before it, which is why both sets
  // are expected together.
  const shown = {location: BODY, target_year: BODY, signup_data: BODY}
  const errors = {targetYearError: SOME_TEXT, signupDataError: SOME_TEXT}
  expect(getState().userSignUpFields).toMatchObject({...shown, ...errors, locationFieldError: SOME_TEXT})

  // The three clear actions differ: this one removes the data and the error of its field, while
  // the other two remove the data and leave `targetYearError` and `signupDataError` in place.
  dispatch(signUp.clearLocationFieldReponse())
  dispatch(signUp.clearTargetYearFieldResponse())
  dispatch(signUp.clearPostSignupData())
  const nothing = {location: null, target_year: null, signup_data: null}
  expect(getState().userSignUpFields).toMatchObject({...nothing, ...errors, locationFieldError: null})
})

test('analytics report a new user only after the server has accepted the properties', async () => {
  const store = createAppStore()
  // The list belongs to the recorder module and outlives a test, so it is emptied in place.
  // Otherwise earlier reports could be counted here.
  recorded.length = 0
  const reports = () => recorded.filter(({args}) => args.includes('signup_success'))
  // Covers both ways to fail, no answer at all and an error status. Neither may leave a report.
  for (const answer of ['none', {status: 500}] as const) {
    server.answer = answer
    await store.dispatch(user.postClevertapUserProperties({name: 'Asha'}))
  }
  expect(reports()).toEqual([])
  server.answer = {body: {msg: {}}}
  // Not awaited yet, so that the reset below happens while the request is under way. The report
  // must still be made, although the outcome of a request is dropped after a reset.
  const report = store.dispatch(user.postClevertapUserProperties({name: 'Asha'}))
  // The end of a sign-up resets the store.
  store.dispatch(clearState())
  await report
  // Matches loosely: among the recorded arguments there has to be an object with this name,
  // whatever else was passed along.
  expect(reports()).toContainEqual(
    expect.objectContaining({args: expect.arrayContaining([expect.objectContaining({name: 'Asha'})])}),
  )
})

// The user may sit in `data` or one level deeper in `data.data`. An empty record, a missing one, a
// 204, a refusal or no answer must give false and leave the stored user as it was.
test.each([
  [{body: {data: {id: 7, name: 'Asha'}}}, true, 'Asha'],
  [{body: {data: {data: {id: 7, name: 'Asha'}}}}, true, 'Asha'],
  [{body: {data: {}}}, false, 'Ravi'],
  [{body: {}}, false, 'Ravi'],
  [{status: 204}, false, 'Ravi'],
  [{status: 401}, false, 'Ravi'],
  ['none', false, 'Ravi'],
] as const)(
  'after the answer %j, the user counts as fetched: %s, and %s is stored',
  async (answer, fetched, stored) => {
    // Stores another user first, so that a failed fetch has something to preserve: 'Ravi' must
    // survive it, and 'Asha' must replace him after a success.
    await UserAuthService.saveUserDetails({id: 1, name: 'Ravi'})
    server.answer = answer
    // The tokens are passed in directly, and the next check expects them in the headers: 'new'
    // becomes 'Bearer new', and `sid` is sent unchanged.
    expect(await user.getUserAuthData({}, {qlr_jwt_access: 'new', sid: 's1'})).toBe(fetched)
    // `toMatchObject` also compares the length of arrays, so this demands exactly one request,
    // even after a refusal.
    expect(server.requests).toMatchObject([{headers: {authorization: 'Bearer new', sid: 's1'}}])
    expect(await UserAuthService.getAsyncUserDetails()).toMatchObject({name: stored})
  },
)
