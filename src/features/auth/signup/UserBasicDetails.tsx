import {useEffect, useEffectEvent, useState} from 'react'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {leaveApp} from '#/platform/back'
import type {UserDomainItem} from '#/services/AppApi'
import {usePassingDraft} from '#/store/drafts'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {postSignUpData} from '#/store/signUpFields'
import {postUpdateProfile} from '#/store/updateProfile'
import {getUserDomains, postClevertapUserProperties} from '#/store/userAuthCommon'
import {whatWentWrong} from '#/store/whatWentWrong'
import {TryAgain} from '#/ui/TryAgain'
import {currentLocation} from '../fields/currentLocation'
import type {SelectedField} from '../fields/profileFields'
import {UserDomainSelect} from '../fields/UserDomainSelect'
import {FormPage} from './FormPage'
import {ProfileField} from './ProfileField'
import {ProfileTextInput} from './ProfileTextInput'
import {CITY} from './questions'
import {isValidText} from './typedTexts'
import {nextUpdateStep} from './updateRouting'
import {FROM_LOGIN, useSignUpSubmission} from './useSignUpSubmission'

const NOT_UPDATED = {
  heading: 'Something went wrong!',
  message: 'Unable to update Profile at this time!',
  btnText: 'Login',
}

/** One without a name can't be offered, and without any nobody gets on: they are asked for again then. */
const readable = (domains?: UserDomainItem[]) =>
  listOf(domains).filter(({domain}) => typeof domain === 'string')

interface Answers {
  name: string
  city?: SelectedField
  domain?: UserDomainItem
}

/** Asks for a name, a city and a domain: the first step of sign-up, and what a known student's profile may lack. */
export function UserBasicDetails({route, navigation}: ScreenProps<'UserDetails'>) {
  const {from, form_label, required_field = [], prefilledData: known = {}, user_logged_in} = route.params
  const isUpdate = from === 'update_profile'

  const dispatch = useAppDispatch()
  const current_location = useAppSelector(state => currentLocation(state.userSignUpFields.ipinfoLocation))
  const domains = readable(useAppSelector(state => state.userAuthCommonReducer.userDomainData?.data))
  const [lostDomains, setLostDomains] = useState<string>()

  const [answers, setAnswers] = usePassingDraft<Answers>(
    `basic details ${route.params.mobile_number ?? known.user_id}`,
    {
      name: known.user_name ?? '',
      city:
        known.location && typeof known.location === 'object' && !required_field.includes('location')
          ? {...known.location, field: 'location'}
          : undefined,
    },
  )
  const {name, city, domain} = answers
  const answer = (given: Partial<Answers>) => setAnswers(current => ({...current, ...given}))
  const submission = useSignUpSubmission(navigation, route.params.mobile_number)

  async function loadDomains() {
    setLostDomains(undefined)
    const answer = await dispatch(getUserDomains({is_app: 1, user_id: known.user_id}))
    const isLost = answer.done ? readable(answer.data.data).length === 0 : !answer.dropped
    if (isLost) setLostDomains(whatWentWrong(answer))
  }
  const open = useEffectEvent(() => {
    loadDomains()
  })
  useEffect(() => open(), [])

  const isDomainNeeded = !isUpdate || required_field.includes('domain')
  const isComplete = isValidText('name', name) && !!city && (!!domain || !isDomainNeeded)

  const told = {
    name: name.trimEnd(),
    location: city?.location_id,
    state_id: city?.state_id,
    ...(domain && {user_domain_id: domain.id, current_url: domain.url}),
  }

  async function signUp() {
    const record = {...route.params, ...told, current_location}
    const data = await submission.post(postSignUpData({...record, ...FROM_LOGIN, user_type: 'new_user'}))
    if (data) navToScreen(navigation, APP_SCREENS.USER_EDUCATION_DETAILS, NAV_ACTION.NAVIGATE, record)
  }

  const update = async (isFinal = false) => {
    const data = await submission.post(
      postUpdateProfile({
        user_id: known.user_id,
        current_url: known.current_url,
        ...told,
        ...FROM_LOGIN,
        page: 'user_basic_detail',
        ...(isFinal && {submit: true}),
      }),
    )
    if (!data) return
    switch (nextUpdateStep(data, isFinal)) {
      case 'submit':
        return update(true)
      case 'askMore':
        return navToScreen(navigation, APP_SCREENS.UPDATE_PROFILE_STACK, NAV_ACTION.REPLACE, {
          screen: APP_SCREENS.UPDATE_PROFILE_FIRST,
          params: {
            form_label: data.form_label,
            from,
            required_field: data.required_field,
            prefilledData: {...known, ...told},
            user_logged_in,
          },
        })
      case 'signIn':
        return submission.finish(data)
      case 'goHome':
        return submission.finish(data, () => dispatch(postClevertapUserProperties(known)))
      default:
        submission.giveUp(NOT_UPDATED)
    }
  }

  function startOver() {
    submission.startOver()
    // Whoever proves the same number again goes on from here.
    setAnswers(answers)
  }
  const goBack = user_logged_in ? leaveApp : startOver
  useBackButton(goBack)

  return (
    <FormPage
      onBack={goBack}
      step={isUpdate ? undefined : {index: 0, count: 3}}
      heading={isUpdate ? form_label || 'Update Profile' : 'Let’s get to know you better'}
      button="Next"
      isComplete={isComplete}
      onSubmit={() => submission.run(isUpdate ? update : signUp)}
      submission={submission}
    >
      <ProfileTextInput
        field="name"
        label="Enter your full name"
        placeholder="Enter full name"
        value={name}
        onChangeText={name => answer({name})}
        disabled={submission.isBusy}
      />
      <ProfileField
        field={CITY}
        answers={city ? [city] : []}
        known={isUpdate ? known : route.params}
        disabled={submission.isBusy}
        onAnswer={city => answer({city})}
      />
      {lostDomains && <TryAgain message={lostDomains} onPress={loadDomains} />}
      {domains.length > 0 && (
        <UserDomainSelect
          domainData={domains}
          selectedId={domain?.id}
          onSelect={domain => answer({domain})}
        />
      )}
    </FormPage>
  )
}
