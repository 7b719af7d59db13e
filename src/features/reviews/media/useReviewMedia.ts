import {useEffect, useEffectEvent, useState} from 'react'
import {type PickedPhoto, pickPhotos} from '#/platform/photos'
import type {ReviewMedia} from '#/services/CollegeReview'
import {clearUploadedImage, getImageUploadUrlsAWS} from '#/store/collegeCommon'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {deleteMedia} from '#/store/writeReview'
import {showProblem} from '#/ui/notices'
import {mediaPath, uniqueName, validateFiles} from './mediaRules'

/** A photo from the student's device. It is uploaded as soon as it was picked. */
export interface NewPhoto {
  file: PickedPhoto
  /** Where the storage keeps it, once it has it. */
  key?: string
  isLost?: boolean
}

interface Options {
  /** What they are for, as the server calls it. */
  type: 'auth_image' | 'review_image'
  /** What the server has already. */
  stored?: readonly ReviewMedia[]
  /** The student has added a photo, taken one away, or tried one again. */
  onChange: () => void
}

/** Photos on their way. They arrive also when the student leaves the page. */
const underWay = new Set<PickedPhoto>()
/** Those among them that were taken away meanwhile. */
const unwanted = new Set<PickedPhoto>()

/** The photos of one step of a review. */
export function useReviewMedia(reviewId: number | string, {type, stored = [], onChange}: Options) {
  const dispatch = useAppDispatch()
  const [photos, setPhotos] = useDraft<NewPhoto[]>(`${type} for review ${reviewId}`, [])
  /** Stored images that the student took away, by their ids. */
  const [removed, setRemoved] = useState<number[]>([])

  const remove = (media: {key?: string; media_id: number}) =>
    dispatch(deleteMedia({...media, reviewId, s3_delete: true}))
  const mark = (file: PickedPhoto, photo: Partial<NewPhoto>) =>
    setPhotos(all => all.map(one => (one.file === file ? {file, ...photo} : one)))

  async function upload(file: PickedPhoto) {
    underWay.add(file)
    const answer = await dispatch(getImageUploadUrlsAWS(file))
    underWay.delete(file)
    // After a log-out, the photo waits for its student.
    if (!answer.done && answer.dropped) return
    const key = answer.done ? answer.data[file.name] : undefined
    if (key && unwanted.has(file)) return remove({key, media_id: 0})
    mark(file, key ? {key} : {isLost: true})
  }

  // What another step has uploaded doesn't belong here.
  useEffect(() => void dispatch(clearUploadedImage()), [dispatch])

  const uploadAll = useEffectEvent(() => {
    for (const {file, key, isLost} of photos) if (!key && !isLost && !underWay.has(file)) void upload(file)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: new ones may come from the device, too
  useEffect(() => uploadAll(), [photos])

  const images = stored.filter(({id}) => !removed.includes(id))
  return {
    images,
    photos,
    isBusy: photos.some(({key, isLost}) => !key && !isLost),
    /** Some of them aren't in the storage, and won't come there by themselves. */
    isIncomplete: photos.some(({isLost}) => isLost),
    /** Says when there is too much. */
    warning: validateFiles([...images.map(() => ({})), ...photos.map(({file}) => file)]),
    /** For the form: where the new ones are. */
    mediaList: photos.flatMap(({key}) => (key ? mediaPath(key) : [])),

    async pick() {
      const picked = await pickPhotos().catch(() => [])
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
      unwanted.add(file)
      void remove({key, media_id: 0})
    },
    async removeImage({id}: ReviewMedia) {
      onChange()
      setRemoved(all => [...all, id])
      const answer = await remove({media_id: id})
      if (answer.done || answer.dropped) return
      setRemoved(all => all.filter(other => other !== id))
      showProblem('The picture could not be removed. Please try again.')
    },
    /** They belong to the review now. */
    clear() {
      setPhotos()
      dispatch(clearUploadedImage())
    },
  }
}
