import {useEffect, useEffectEvent, useRef} from 'react'
import {useAppSelector} from '#/store/hooks'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {useStudent} from './useStudent'

const CHANGES = [
  'userProfileUpdateLoading',
  'userProfilePictureLoading',
  'updateEducationHistoryLoading',
  'deleteEducationHistoryLoading',
  'updateEducationPreferenceLoading',
  'deleteEducationPreferenceLoading',
  'updateTargetExamLoading',
  'deleteTargetExamLoading',
  'updateWorkExperienceLoading',
  'deleteWorkExperienceLoading',
] as const

/**
 * A section of the student's own profile, read whenever its page comes to the front. Whoever leaves a form while it is
 * being saved finds the section as it was: it is out of date until the save has ended, and is then read again.
 */
export function useSection<Data>(request: ScreenRequest<{user_id?: number}, Data>) {
  const user_id = useStudent()?.id
  const isSaving = useAppSelector(({editProfileReducer}) =>
    CHANGES.some(change => editProfileReducer[change]),
  )
  const section = useRequest(request, user_id ? {user_id} : undefined, {onFocus: true})

  const wasSaving = useRef(isSaving)
  const readAgain = useEffectEvent(() => {
    if (wasSaving.current && !isSaving) section.reload()
    wasSaving.current = isSaving
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is the end of a save that counts
  useEffect(() => readAgain(), [isSaving])

  return {...section, isReloading: section.isReloading || isSaving}
}
