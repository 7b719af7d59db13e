import {useState} from 'react'
import {loginQueues, untilLogOut} from '#/core/loginScope'
import {usePending} from '#/core/usePending'
import {useStudent} from '#/core/useStudent'
import {appendFile} from '#/platform/fileForm'
import type {PickedPhoto} from '#/platform/photos'
import {useSavedPhoto} from '#/shared/useSavedPhoto'
import {usePassingDraft} from '#/store/drafts'
import {postUserProfilePicture} from '#/store/editProfile'
import {useAppDispatch} from '#/store/hooks'
import type {Outcome} from '#/store/requests'
import {whatWentWrong} from '#/store/whatWentWrong'
import {endProblem, showProblem} from '#/ui/notices'
import {chooseProfilePhoto} from './chooseProfilePhoto'

/** Uploads one photo after the other, so that the newest one arrives last. */
const enqueue = loginQueues()
/** The notice of the last failure. */
let problem = ''

/** Chooses and uploads a new photo of the student. */
export function useProfilePhoto() {
  const dispatch = useAppDispatch()
  const user_id = useStudent()?.id
  const [chosen, setChosen] = usePassingDraft<PickedPhoto | undefined>('profile photo', undefined)
  const [saved, setSaved] = useSavedPhoto()
  const [error, setError] = useState<string>()
  const [isComing, track] = usePending()

  async function choose() {
    setError(undefined)
    const photo = await track(chooseProfilePhoto())
    if (photo === 'too large') setError('Image size cannot be more than 10 MB.')
    else if (photo) setChosen(photo)
  }

  async function send(photo: PickedPhoto) {
    const form = new FormData()
    form.append('user_id', `${user_id}`)
    await appendFile(form, 'file', photo)
    return dispatch(postUserProfilePicture(form))
  }

  /**
   * Uploads the photo, also after the page has closed. If that fails, a notice shows, and the photo is chosen again.
   */
  async function save() {
    if (!chosen) return
    setChosen()
    setSaved(chosen)
    const sent = await untilLogOut(enqueue('photo', () => send(chosen))).catch(
      (error): Outcome<unknown> => ({done: false, error}),
    )
    if (sent.done) return endProblem(problem)
    let isNewest = false
    setSaved(newest => {
      isNewest = newest === chosen
      return isNewest ? undefined : newest
    })
    // Otherwise the next save would replace the newer photo with this one.
    if (isNewest) setChosen(newer => newer ?? chosen)
    problem = whatWentWrong(sent, 'Your photo wasn’t saved.')
    showProblem(problem)
  }

  return {
    photo: chosen ?? saved,
    error,
    choose,
    /** After the picker has closed, the phone may still fetch the photo from its cloud, or compress it. */
    isComing,
    save,
    forget: () => setChosen(),
  }
}
