import {useEffect, useEffectEvent, useState} from 'react'
import {usePending} from '#/core/usePending'
import {type PickedPhoto, pickPhotos} from '#/platform/photos'
import type {ReviewMedia} from '#/services/CollegeReview'
import {clearUploadedImage, getImageUploadUrlsAWS} from '#/store/collegeCommon'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {deleteMedia} from '#/store/writeReview'
import {showProblemUnless} from '#/ui/notices'
import {mediaPath, uniqueName, validateFiles} from './mediaRules'

/** A photo from the student's device. Its upload starts as soon as it is picked. */
export interface NewPhoto {
  file: PickedPhoto
  /** Its key in the storage, once it is uploaded. */
  key?: string
  /** Whether its upload failed. */
  isLost?: boolean
}

interface Options {
  /** The server's word for what the photos are for. */
  type: 'auth_image' | 'review_image'
  /** The images that the review has on the server. */
  stored?: readonly ReviewMedia[]
  /** Called when the student adds, removes or retries a photo. */
  onChange: () => void
}

/** The pending uploads, outside of the component, since they go on when the student leaves the page. */
const uploading = new Set<PickedPhoto>()
/** Photos that the student has removed. One whose upload is pending is deleted from the storage afterwards. */
const cancelled = new Set<PickedPhoto>()

/** The photos of one step of a review. */
export function useReviewMedia(reviewId: number | string, {type, stored = [], onChange}: Options) {
  const dispatch = useAppDispatch()
  const [photos, setPhotos] = useDraft<NewPhoto[]>(`${type} for review ${reviewId}`, [])
  /** The ids of the stored images that the student has removed. */
  const [removed, setRemoved] = useState<number[]>([])
  const [isPicking, track] = usePending()

  const remove = (media: {key?: string; media_id: number}) =>
    dispatch(deleteMedia({...media, reviewId, s3_delete: true}))
  const mark = (file: PickedPhoto, photo: Partial<NewPhoto>) =>
    setPhotos(all => all.map(one => (one.file === file ? {file, ...photo} : one)))

  async function upload(file: PickedPhoto) {
    uploading.add(file)
    const answer = await dispatch(getImageUploadUrlsAWS(file))
    uploading.delete(file)
    // Dropped by a log-out: the photo stays in the student's draft, and is uploaded after the next login.
    if (!answer.done && answer.dropped) return
    const key = answer.done ? answer.data[file.name] : undefined
    if (key && cancelled.has(file)) return remove({key, media_id: 0})
    mark(file, key ? {key} : {isLost: true})
  }

  // The store's list of uploads may still hold those of the other step.
  useEffect(() => void dispatch(clearUploadedImage()), [dispatch])

  const uploadAll = useEffectEvent(() => {
    for (const {file, key, isLost} of photos) if (!key && !isLost && !uploading.has(file)) void upload(file)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored draft may add photos, too
  useEffect(() => uploadAll(), [photos])

  const images = stored.filter(({id}) => !removed.includes(id))
  return {
    images,
    photos,
    /** After the picker has closed, the phone may still fetch the photos from its cloud. */
    isBusy: isPicking || photos.some(({key, isLost}) => !key && !isLost),
    /** Whether an upload has failed. It is only retried when the student asks for it. */
    hasFailedUpload: photos.some(({isLost}) => isLost),
    warning: validateFiles([...images.map(() => ({})), ...photos.map(({file}) => file)]),
    /** The paths of the new photos, for the form. */
    mediaList: photos.flatMap(({key}) => (key ? mediaPath(key) : [])),

    async pick() {
      const picked = await track(pickPhotos()).catch(() => [])
      if (picked.length) onChange()
      setPhotos(all => {
        const names = new Set(all.map(({file}) => file.name))
        const files = picked.map(photo => {
          const name = uniqueName(photo.name, names)
          names.add(name)
          return {...photo, name}
        })
        return [...all, ...files.map(file => ({file}))]
      })
    },
    retry(file: PickedPhoto) {
      onChange()
      mark(file, {})
    },
    removePhoto({file, key}: NewPhoto) {
      onChange()
      setPhotos(all => all.filter(one => one.file !== file))
      cancelled.add(file)
      void remove({key, media_id: 0})
    },
    async removeImage({id}: ReviewMedia) {
      onChange()
      setRemoved(all => [...all, id])
      const answer = await remove({media_id: id})
      if (!answer.done && answer.dropped) return
      if (!answer.done) setRemoved(all => all.filter(other => other !== id))
      showProblemUnless(answer.done, 'The picture could not be removed. Please try again.')
    },
    /** To be called when the review has the photos. */
    clear() {
      setPhotos()
      dispatch(clearUploadedImage())
    },
  }
}
