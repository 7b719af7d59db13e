import {compressPhoto, type PickedPhoto, pickPhoto} from '#/platform/photos'

const MB = 1024 * 1024

/** The quality for compressing a photo, by its size in megabytes. */
const QUALITIES: [above: number, quality: number][] = [
  [9, 0.5],
  [8, 0.7],
  [7, 0.6],
  [6, 0.4],
  [5, 0.4],
  [4, 0.3],
  [3, 0.3],
  [2, 0.2],
]
const MAX_MB = 10

export const calculateCompressionPercent = (size: number) =>
  QUALITIES.find(([above]) => size > above * MB)?.[1]

/** Lets the student choose a photo, and compresses it. Returns nothing if none was chosen or it is unreadable. */
export async function chooseProfilePhoto(): Promise<PickedPhoto | 'too large' | undefined> {
  try {
    const photo = await pickPhoto()
    if (!photo) return
    if (photo.size > MAX_MB * MB) return 'too large'
    const quality = calculateCompressionPercent(photo.size)
    return quality ? await compressPhoto(photo, quality) : photo
  } catch {}
}
