import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {updateCleverTapProfile} from '#/core/analytics'
import {useStudent} from '#/core/useStudent'
import {useDraft} from '#/store/drafts'
import {fetchProfileOverview, updateUserProfileOverview} from '#/store/editProfile'
import {useAppDispatch} from '#/store/hooks'
import {useSubmission} from '#/ui/form/useSubmission'
import {failedIfMissing} from '../records'
import {changeProfile, useSection} from '../useSection'
import {DETAIL_CHECKS} from './detailChecks'
import {detailsToSave, isComplete, type PersonalDetails, personalDetailsOf} from './personalDetails'
import {useProfilePhoto} from './useProfilePhoto'

const MANDATORY = 'Please fill all the mandatory fields'

/**
 * The state and the actions of the form with the student's details. They reload on focus, since the e-mail address may
 * have been verified meanwhile. The student's changes are kept.
 */
export function useDetailsForm() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const user_id = useStudent()?.id
  const overview = useSection(fetchProfileOverview)
  const {run, isHere, isBusy, problem, fail} = useSubmission('Your details weren’t saved.', {
    form: 'personal details',
  })
  const [changes, setChanges] = useDraft<Partial<PersonalDetails>>('personal details', {})
  /** The changes that were just saved, which show until the screen has closed. */
  const [saved, setSaved] = useState<Partial<PersonalDetails>>()
  const {photo, ...ownPhoto} = useProfilePhoto()
  const [isIncomplete, setIncomplete] = useState(false)

  const user = overview.data?.data?.response_json ?? undefined
  const details: PersonalDetails = {
    ...personalDetailsOf(user ?? {}),
    ...saved,
    ...changes,
    photo,
  }

  // Validates only changed fields: an invalid stored value must not block the form.
  const problemOf = (name: keyof typeof DETAIL_CHECKS) => {
    const changed = changes[name]
    return changed === undefined ? undefined : DETAIL_CHECKS[name](changed.trim())
  }
  // The order decides which one shows beside the button.
  const errors = {
    aboutUser: problemOf('aboutUser'),
    firstName: problemOf('firstName'),
    photo: ownPhoto.error,
    lastName: problemOf('lastName'),
    dateOfBirth: problemOf('dateOfBirth'),
    linkedin: problemOf('linkedin'),
  }

  const change = (changed: Partial<PersonalDetails>) => setChanges(before => ({...before, ...changed}))

  async function saveDetails() {
    const update = detailsToSave(details)
    const saved = await dispatch(updateUserProfileOverview({user_id, ...update}))
    if (saved.done)
      updateCleverTapProfile(user?.email, {
        Name: `${update.first_name} ${update.last_name}`,
        Identity: user_id,
        Phone: user?.mobile_number,
      })
    return saved
  }

  function save() {
    if (!isComplete(details)) return setIncomplete(true)
    return run(async () => {
      // Don't wait for the photo: its upload may take minutes.
      void ownPhoto.save()
      const answer = await changeProfile(fetchProfileOverview, saveDetails)
      if (!answer.done) return fail(answer)
      if (isHere()) navigation.goBack()
      setSaved(before => ({...before, ...changes}))
      setChanges()
    })
  }

  return {
    user,
    request: failedIfMissing(overview, user?.id),
    details,
    change,
    discard: () => {
      setChanges()
      ownPhoto.forget()
    },
    changePhoto: ownPhoto.choose,
    isPhotoComing: ownPhoto.isComing,
    errors,
    /** The first validation error, which disables the button. */
    error:
      Object.values(errors).find(Boolean) ?? (isIncomplete && !isComplete(details) ? MANDATORY : undefined),
    save,
    isBusy,
    problem,
  }
}
