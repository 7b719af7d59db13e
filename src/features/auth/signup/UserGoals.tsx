import {useState} from 'react'
import type {ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {usePassingDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {postSignUpData} from '#/store/signUpFields'
import {postClevertapUserProperties} from '#/store/userAuthCommon'
import {checkFieldsValidation} from '../fields/fieldValues'
import type {SelectedField} from '../fields/profileFields'
import {answerKeys, withAnswer} from './answers'
import {FormPage} from './FormPage'
import {ProfileField} from './ProfileField'
import {stepFields} from './questions'
import {TertiaryQuestion} from './TertiaryQuestion'
import {UserSingUpPolicy} from './UserSingUpPolicy'
import {useLoadFieldOptions} from './useLoadFieldOptions'
import {FROM_LOGIN, useSignUpSubmission} from './useSignUpSubmission'

/** The last step of the sign-up: the student's goals. */
export function UserGoals({route, navigation}: ScreenProps<'UserGoals'>) {
  const {params} = route
  const {user_uuid, user_domain_id, education_level} = params

  const dispatch = useAppDispatch()
  const [answers, setAnswers] = usePassingDraft<SelectedField[]>(
    `goals ${user_uuid} ${user_domain_id} ${education_level}`,
    [],
  )
  const [hasAgreed, setAgreed] = useState(true)
  const submission = useSignUpSubmission(navigation, params.mobile_number)

  const fields = stepFields(3, user_domain_id, Number(education_level))
  useLoadFieldOptions(fields, params, answers)

  async function submit() {
    const record = {...params, ...answerKeys(fields, answers)}
    const data = await submission.post(
      postSignUpData({...record, ...FROM_LOGIN, submit: true, user_type: 'new_user'}),
    )
    if (data) await submission.finish(data, () => dispatch(postClevertapUserProperties(record)))
  }

  const goBack = () => navigation.goBack()
  useBackButton(goBack)

  return (
    <FormPage
      onBack={goBack}
      step={{index: 2, count: 3}}
      heading="Now let’s set your goal "
      consent={<UserSingUpPolicy isGiven={hasAgreed} onChange={setAgreed} navigation={navigation} />}
      button="Submit"
      isComplete={checkFieldsValidation(fields, answers) && hasAgreed}
      onSubmit={() => submission.run(submit)}
      submission={submission}
    >
      {fields.map(field => (
        <ProfileField
          key={field.name}
          field={field}
          answers={answers}
          known={params}
          onAnswer={given => setAnswers(current => withAnswer(current, given))}
        />
      ))}
      <TertiaryQuestion known={params} answers={answers} setAnswers={setAnswers} />
    </FormPage>
  )
}
