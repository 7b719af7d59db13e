import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {updateCleverTapProfile} from '#/core/analytics'
import {useStudent} from '#/core/useStudent'
import {useDraft} from '#/store/drafts'
import {fetchProfileOverview, updateUserProfileOverview} from '#/store/editProfile'
import {useAppDispatch} from '#/store/hooks'
import {useSubmission} from '#/ui/form/useSubmission'
import {showProblem} from '#/ui/notices'
import {ifThere} from '../records'
import {changeProfile, useSection} from '../useSection'
import {DETAIL_CHECKS} from './detailChecks'
import {detailsToSave, isComplete, type PersonalDetails, personalDetailsOf} from './personalDetails'
import {useProfilePhoto} from './useProfilePhoto'

const MANDATORY = 'Please fill all the mandatory fields'

/**
 * The student's own details. They are read anew whenever the page comes back to the front, since an e-mail address may
 * have been verified meanwhile; what the student has changed stays.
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
  /** The page still shows them while it goes. */
  const [saved, setSaved] = useState<Partial<PersonalDetails>>()
  const {photo, ...ownPhoto} = useProfilePhoto()
  const [lacks, setLacks] = useState(false)

  const user = overview.data?.data?.response_json ?? undefined
  const details: PersonalDetails = {
    ...personalDetailsOf(user ?? {}),
    ...saved,
    ...changes,
    photo,
  }

  // What was saved before there were rules doesn't close the form.
  const problemOf = (name: keyof typeof DETAIL_CHECKS) => {
    const changed = changes[name]
    return changed === undefined ? undefined : DETAIL_CHECKS[name](changed)
  }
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
    const saved = await dispatch(updateUserProfileOverview({user_id, ...detailsToSave(details)}))
    if (saved.done)
      updateCleverTapProfile(user?.email, {
        Name: `${details.firstName} ${details.lastName}`,
        Identity: user_id,
        Phone: user?.mobile_number,
      })
    return saved
  }

  function save() {
    if (!isComplete(details)) return setLacks(true)
    return run(async () => {
      const photoIsSaved = ownPhoto.save()
      const answer = await changeProfile(fetchProfileOverview, saveDetails)
      if (!answer.done) return fail(answer)
      // Nobody has to wait for the photo, but its loss is told wherever the student is by then.
      void photoIsSaved.then(problem => problem && showProblem(problem))
      if (isHere()) navigation.goBack()
      setSaved(before => ({...before, ...changes}))
      setChanges()
    })
  }

  return {
    user,
    request: ifThere(overview, user?.id),
    details,
    change,
    startOver: () => {
      setChanges()
      ownPhoto.forget()
    },
    changePhoto: ownPhoto.choose,
    errors,
    /** Why the form can't be saved as it is. */
    error: Object.values(errors).find(Boolean) ?? (lacks && !isComplete(details) ? MANDATORY : undefined),
    save,
    isBusy,
    problem,
  }
}
