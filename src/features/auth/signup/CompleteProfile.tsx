/*
 * Shows a form whose questions come from the server, and lets each reply decide whether to ask
 * more, submit again or finish. The education level is saved as soon as it is chosen, while other
 * answers wait for the button. Both ways lead to `update`, which posts the known profile merged
 * with the answers and acts on the reply. If there are more questions than fit, the button posts
 * nothing and takes the answers to the second page. Posts run inside `submission.run`, and its
 * busy state disables the fields.
 */
import {useState} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {isSet} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import type {KnownProfile} from '#/navigation/signUpParams'
import type {ProfileAnswers} from '#/services/AppApi'
import {usePassingDraft} from '#/store/drafts'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {postUpdateProfile} from '#/store/updateProfile'
import {postClevertapUserProperties} from '#/store/userAuthCommon'
import {Checkbox} from '#/ui/form/Checkbox'
import {checkFieldsValidation} from '../fields/fieldValues'
import type {SelectedField} from '../fields/profileFields'
import {answerKeys, answerTo, withAnswer} from './answers'
import {FormPage} from './FormPage'
import {ProfileField} from './ProfileField'
import {LEVEL, missingFields} from './questions'
import {isValidText} from './typedTexts'
import {nextUpdateStep} from './updateRouting'
import {useLoadFieldOptions} from './useLoadFieldOptions'
import {FROM_LOGIN, type Submission} from './useSignUpSubmission'

const NOT_ACCEPTED = {
  heading: 'Something went wrong!',
  message: 'Internal Exception!  \n Please try again',
  btnText: 'Login',
}

interface Props extends ScreenProps<'UpdateProfileFirst' | 'UpdateProfileSecond'> {
  submission: Submission
  /** The answers that the server already has. */
  known: KnownProfile
  /** The maximum number of questions on this page. A second page asks the rest. */
  atMost?: number
}

/** Asks for the missing fields of an existing student's profile, until the server requires no more. */
export function CompleteProfile({route, navigation, submission, known, atMost = Infinity}: Props) {
  const {form_label, required_field = []} = route.params

  const dispatch = useAppDispatch()
  const question = useAppSelector(state => state.userSignUpFields.tertiaryCheckboxData?.data)
  // The key names the page, the student and the required fields, as in 'UpdateProfileFirst 7
  // target_year,location'. Answers for another student or another set of questions are thus kept
  // apart.
  const [answers, setAnswers] = usePassingDraft<SelectedField[]>(
    `${route.name} ${known.user_id} ${required_field}`,
    [],
  )
  /** The missing fields. Those on this page come first. */
  const [missing, setMissing] = useState(() =>
    missingFields(required_field, known).filter(
      ({education_level}) =>
        known.education_level == null || education_level.includes(Number(known.education_level)),
    ),
  )
  const fields = missing.slice(0, atMost)
  // Gets all missing fields, not just those on this page, so the options for the second page are
  // requested early.
  useLoadFieldOptions(missing, known, answers)

  const isComplete =
    checkFieldsValidation(fields, answers) &&
    answers.every(({field, value}) => isValidText(field, `${value}`))
  const isTicked = !!answerTo(answers, QUESTION)?.status
  // As soon as the server has the level, it no longer asks for it.
  const unsavedLevel = fields.some(({name}) => name === LEVEL.name) && answerTo(answers, LEVEL.name)

  function answer(given: SelectedField) {
    if (given.field !== LEVEL.name) return setAnswers(current => withAnswer(current, given))
    // The other questions depend on the level, and only the server knows which.
    setAnswers([given])
    // Passes the answer directly, because `answers` still has the old value until the next render.
    save([given])
  }

  /** Saves these answers, without submitting the form. */
  const save = (given: SelectedField[]) => submission.run(() => update(answerKeys([], given)))

  // Includes the checkbox even if it was never touched, so that an unticked one is sent with the
  // status false.
  const currentAnswers = () =>
    answerKeys(
      fields,
      question ? withAnswer(answers, {...question, field: QUESTION, status: isTicked}) : answers,
    )

  // The button calls this without `forced`. `update` calls it again with the same answers if the
  // server asks for a final submit.
  async function submit(answered = currentAnswers(), forced?: {submit: true}) {
    // With five missing fields and room for three, the second page gets all five names, and the
    // three answers travel in `prefilledData`.
    if (missing.length > atMost)
      return navToScreen(navigation, APP_SCREENS.UPDATE_PROFILE_SECOND, NAV_ACTION.NAVIGATE, {
        ...route.params,
        prefilledData: {...known, ...answered},
        required_field: missing.map(({name}) => name),
      })
    dispatch(postClevertapUserProperties({...known, ...answered, ...FROM_LOGIN, ...forced}))
    return update(answered, forced)
  }

  async function update(answered: ProfileAnswers, forced?: {submit: true}): Promise<void> {
    const profile = {...known, ...answered}
    const data = await submission.post(postUpdateProfile({...profile, ...FROM_LOGIN, ...forced}))
    if (!data) return
    // A reply without `proceed` gives false here, which matches no case and ends in the error.
    // `forced` tells `nextUpdateStep` that the final submit has already been made.
    switch (isSet(data.proceed) && nextUpdateStep(data, !!forced)) {
      case 'submit':
        return submit(answered, {submit: true})
      case 'askMore':
        return showQuestions(data.required_field)
      case 'signIn':
      case 'goHome':
        return submission.finish(data, () => reportUpdate(profile))
      default:
        submission.showError(NOT_ACCEPTED)
    }
  }

  /** Updates the questions. Those that are on the page already keep their positions. */
  function showQuestions(required: string[] = []) {
    // If the page shows A and B, and the server now requires C and B, the result is B, C. The
    // fields are compared by identity, so `missingFields` has to return the same object for the
    // same field each time.
    const next = missingFields(required, known)
    setMissing([
      ...fields.filter(field => next.includes(field)),
      ...next.filter(field => !fields.includes(field)),
    ])
  }

  // While the level is on the page and answered, a retry saves instead of submitting: every answer
  // if the form is complete, otherwise just the level.
  return (
    <FormPage
      heading={form_label || 'Update profile preference'}
      button="Submit"
      isComplete={isComplete}
      onSubmit={() => submission.run(submit)}
      onRetry={unsavedLevel ? () => save(isComplete ? answers : [unsavedLevel]) : undefined}
      submission={submission}
    >
      {fields.map(field => (
        <ProfileField
          key={field.name}
          field={field}
          answers={answers}
          known={known}
          disabled={submission.isBusy}
          onAnswer={answer}
        />
      ))}
      {question && (
        <Checkbox
          label={question.text}
          value={isTicked}
          onChange={status => answer({...question, field: QUESTION, status})}
        />
      )}
    </FormPage>
  )
}

/**
 * The checkbox is kept among the answers under this name, so it is stored and sent like a field.
 */
const QUESTION = 'checkbox_id'

/**
 * Gets the merged profile, in which a new answer overrides the value known before.
 */
const reportUpdate = ({degree_interested, target_year}: KnownProfile) =>
  pushEvent(ClevertapEvents.update_profile, {
    education_interest: degree_interested,
    admission_target: target_year,
  })
