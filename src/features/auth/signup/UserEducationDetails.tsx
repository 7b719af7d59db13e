import {useEffect, useState} from 'react'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {usePassingDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {clearEducationLevelFieldResponse, getEducationLevelField, postSignUpData} from '#/store/signUpFields'
import {postClevertapUserProperties} from '#/store/userAuthCommon'
import {checkFieldsValidation, getInputFieldsParams} from '../fields/fieldValues'
import type {SelectedField} from '../fields/profileFields'
import {answerKeys, answerTo, withAnswer} from './answers'
import {FormPage} from './FormPage'
import {ProfileField} from './ProfileField'
import {LAST_LEVEL_WITHOUT_GOALS, LEVEL, stepFields} from './questions'
import {TertiaryQuestion} from './TertiaryQuestion'
import {UserSingUpPolicy} from './UserSingUpPolicy'
import {useLoadFieldOptions} from './useLoadFieldOptions'
import {FROM_LOGIN, useSignUpSubmission} from './useSignUpSubmission'

const NO_SESSION = {
  heading: 'Something went wrong!',
  message: 'Internal exception!, Try Again',
  btnText: 'Login',
}

/** The second step of the sign-up: the current education. For the youngest students, it is the last step. */
export function UserEducationDetails({route, navigation}: ScreenProps<'UserEducationDetails'>) {
  const {name = '', label, user_uuid, user_domain_id, current_url, mobile_number} = route.params

  const dispatch = useAppDispatch()
  const [answers, setAnswers] = usePassingDraft<SelectedField[]>(
    `education ${user_uuid} ${user_domain_id}`,
    [],
  )
  const [hasAgreed, setAgreed] = useState(true)
  const submission = useSignUpSubmission(navigation, mobile_number)

  const level = answerTo(answers, 'education_level')
  const isLastStep = !!level && Number(level.id) <= LAST_LEVEL_WITHOUT_GOALS
  const fields = level
    ? stepFields(2, user_domain_id, Number(level.id)).filter(field => field.name !== 'education_level')
    : []
  const known = {...route.params, education_level: level?.id}
  useLoadFieldOptions(fields, known, answers)

  useEffect(() => {
    dispatch(getEducationLevelField(getInputFieldsParams(LEVEL, {current_url, user_domain_id})))
    return () => {
      dispatch(clearEducationLevelFieldResponse())
    }
  }, [dispatch, current_url, user_domain_id])

  const answer = (given: SelectedField) => setAnswers(current => withAnswer(current, given))
  /** Clears the other answers, since their questions depend on the level. */
  function chooseLevel(chosen: SelectedField) {
    if (chosen.id === level?.id) return
    setAnswers([chosen])
    if (Number(chosen.id) > LAST_LEVEL_WITHOUT_GOALS) setAgreed(true)
  }

  async function submit() {
    const record = {...route.params, ...answerKeys(fields, answers)}
    const data = await submission.post(
      postSignUpData({...record, ...FROM_LOGIN, ...(isLastStep && {submit: true})}),
    )
    if (!data) return
    if (!isLastStep) navToScreen(navigation, APP_SCREENS.USER_GOALS, NAV_ACTION.NAVIGATE, record)
    else if (!data.user_session_data?.session) submission.showError(NO_SESSION)
    else await submission.finish(data, () => dispatch(postClevertapUserProperties(record)))
  }

  const goBack = () => navigation.goBack()
  useBackButton(goBack)

  return (
    <FormPage
      onBack={goBack}
      step={{index: 1, count: isLastStep ? 2 : 3}}
      heading={label || `Hi ${name}! \nDescribe your educational journey`}
      consent={
        isLastStep && <UserSingUpPolicy isGiven={hasAgreed} onChange={setAgreed} navigation={navigation} />
      }
      button={isLastStep ? 'Submit' : 'Next'}
      isComplete={!!level && checkFieldsValidation(fields, answers) && (hasAgreed || !isLastStep)}
      onSubmit={() => submission.run(submit)}
      submission={submission}
    >
      <ProfileField field={LEVEL} answers={answers} known={known} onAnswer={chooseLevel} />
      {fields.map(field => (
        <ProfileField key={field.name} field={field} answers={answers} known={known} onAnswer={answer} />
      ))}
      {isLastStep && <TertiaryQuestion known={known} answers={answers} setAnswers={setAnswers} />}
    </FormPage>
  )
}
