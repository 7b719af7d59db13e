import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {updateCleverTapProfile} from '#/core/analytics'
import {useStudent} from '#/core/useStudent'
import {appendFile} from '#/platform/fileForm'
import type {PickedPhoto} from '#/platform/photos'
import {useDraft, usePassingDraft} from '#/store/drafts'
import {fetchProfileOverview, postUserProfilePicture, updateUserProfileOverview} from '#/store/editProfile'
import {useAppDispatch} from '#/store/hooks'
import {whatWentWrong} from '#/store/whatWentWrong'
import {useSubmission} from '#/ui/form/useSubmission'
import {ifThere} from '../records'
import {changeProfile, useSection} from '../useSection'
import {chooseProfilePhoto} from './chooseProfilePhoto'
import {DETAIL_CHECKS} from './detailChecks'
import {detailsToSave, isComplete, type PersonalDetails, personalDetailsOf} from './personalDetails'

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
  const {run, isHere, isBusy, problem, setProblem} = useSubmission('Your details weren’t saved.', {
    form: 'personal details',
  })
  const [changes, setChanges] = useDraft<Partial<PersonalDetails>>('personal details', {})
  /** The page still shows them while it goes. */
  const [saved, setSaved] = useState<Partial<PersonalDetails>>()
  const [photo, setPhoto] = usePassingDraft<PickedPhoto | undefined>('profile photo', undefined)
  const [photoError, setPhotoError] = useState<string>()
  const [lacks, setLacks] = useState(false)

  const user = overview.data?.data?.response_json ?? undefined
  const details: PersonalDetails = {
    ...personalDetailsOf(user ?? {}),
    ...saved,
    ...changes,
    ...(photo && {photo}),
  }

  // What was saved before there were rules doesn't close the form.
  const problemOf = (name: keyof typeof DETAIL_CHECKS) => {
    const changed = changes[name]
    return changed === undefined ? undefined : DETAIL_CHECKS[name](changed)
  }
  const errors = {
    aboutUser: problemOf('aboutUser'),
    firstName: problemOf('firstName'),
    photo: photoError,
    lastName: problemOf('lastName'),
    dateOfBirth: problemOf('dateOfBirth'),
    linkedin: problemOf('linkedin'),
  }

  const change = (changed: Partial<PersonalDetails>) => setChanges(before => ({...before, ...changed}))

  async function changePhoto() {
    setPhotoError(undefined)
    const photo = await chooseProfilePhoto()
    if (photo === 'too large') setPhotoError('Image size cannot be more than 10 MB.')
    else if (photo) setPhoto(photo)
  }

  async function sendPhoto(photo: PickedPhoto) {
    const form = new FormData()
    form.append('user_id', `${user_id}`)
    await appendFile(form, 'file', photo)
    const sent = await dispatch(postUserProfilePicture(form))
    if (sent.done) {
      setSaved(before => ({...before, photo}))
      setPhoto()
    }
    return sent
  }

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
      const answers = await Promise.all([
        ...(photo ? [sendPhoto(photo)] : []),
        // The profile's pages wait for the details, but not for a photo, which may take minutes.
        changeProfile(fetchProfileOverview, saveDetails),
      ])
      const lost = answers.find(answer => !answer.done)
      if (lost) return setProblem(whatWentWrong(lost))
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
      setPhoto()
    },
    changePhoto,
    errors,
    /** Why the form can't be saved as it is. */
    error: Object.values(errors).find(Boolean) ?? (lacks && !isComplete(details) ? MANDATORY : undefined),
    save,
    isBusy,
    problem,
  }
}
