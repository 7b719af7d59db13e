import {useEffect, useEffectEvent, useState} from 'react'
import {PLATFORM} from '#/core/flags'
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

/** Returns the domains that have a name to show. */
const withName = (domains?: UserDomainItem[]) =>
  listOf(domains).filter(({domain}) => typeof domain === 'string')

interface Answers {
  name: string
  city?: SelectedField
  domain?: UserDomainItem
}

/** Takes the name, the city and the domain: as the first step of the sign-up, or if an existing profile lacks them. */
export function UserBasicDetails({route, navigation}: ScreenProps<'UserDetails'>) {
  const {from, form_label, required_field = [], prefilledData: known = {}, user_logged_in} = route.params
  const isUpdate = from === 'update_profile'

  const dispatch = useAppDispatch()
  const current_location = useAppSelector(state => currentLocation(state.userSignUpFields.ipinfoLocation))
  const domains = withName(useAppSelector(state => state.userAuthCommonReducer.userDomainData?.data))
  const [domainsFailure, setDomainsFailure] = useState<string>()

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
    setDomainsFailure(undefined)
    const answer = await dispatch(getUserDomains({is_app: 1, user_id: known.user_id}))
    // The form can't be completed without a domain, so an empty list counts as a failure, too.
    const hasFailed = answer.done ? withName(answer.data.data).length === 0 : !answer.dropped
    if (hasFailed) setDomainsFailure(whatWentWrong(answer))
  }
  const open = useEffectEvent(() => {
    loadDomains()
  })
  useEffect(() => open(), [])

  const isDomainNeeded = !isUpdate || required_field.includes('domain')
  const isComplete = isValidText('name', name) && !!city && (!!domain || !isDomainNeeded)

  const profile = {
    name: name.trimEnd(),
    location: city?.location_id,
    state_id: city?.state_id,
    ...(domain && {user_domain_id: domain.id, current_url: domain.url}),
  }

  async function signUp() {
    const record = {...route.params, ...profile, current_location}
    const data = await submission.post(postSignUpData({...record, ...FROM_LOGIN, user_type: 'new_user'}))
    if (data) navToScreen(navigation, APP_SCREENS.USER_EDUCATION_DETAILS, NAV_ACTION.NAVIGATE, record)
  }

  const update = async (isFinal = false) => {
    const data = await submission.post(
      postUpdateProfile({
        user_id: known.user_id,
        current_url: known.current_url,
        ...profile,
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
        setAnswers()
        return navToScreen(navigation, APP_SCREENS.UPDATE_PROFILE_STACK, NAV_ACTION.REPLACE, {
          screen: APP_SCREENS.UPDATE_PROFILE_FIRST,
          params: {
            form_label: data.form_label,
            from,
            required_field: data.required_field,
            prefilledData: {...known, ...profile},
            user_logged_in,
          },
        })
      case 'signIn':
        return submission.finish(data, setAnswers)
      case 'goHome':
        return submission.finish(data, () => {
          setAnswers()
          dispatch(postClevertapUserProperties(known))
        })
      default:
        submission.showError(NOT_UPDATED)
    }
  }

  function startOver() {
    submission.startOver()
    // `startOver` has reset the store. The answers are kept for another sign-up with the same number.
    setAnswers(answers)
  }
  const goBack = user_logged_in ? leaveApp : startOver
  useBackButton(goBack)

  return (
    <FormPage
      // An iPhone app can't close itself.
      onBack={user_logged_in && PLATFORM === 'ios' ? undefined : goBack}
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
      {domainsFailure && <TryAgain message={domainsFailure} onPress={loadDomains} />}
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
