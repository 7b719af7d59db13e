import {compressPhoto, type PickedPhoto, pickPhoto} from '#/platform/photos'

const MB = 1024 * 1024

/** How much of its quality a photo keeps, by the megabytes from which on it loses some. */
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
const MOST = 10

export const calculateCompressionPercent = (size: number) =>
  QUALITIES.find(([above]) => size > above * MB)?.[1]

/** A photo small enough to be sent; nothing, if none was chosen or it can't be read. */
export async function chooseProfilePhoto(): Promise<PickedPhoto | 'too large' | undefined> {
  try {
    const photo = await pickPhoto()
    if (!photo) return
    if (photo.size > MOST * MB) return 'too large'
    const quality = calculateCompressionPercent(photo.size)
    return quality ? await compressPhoto(photo, quality) : photo
  } catch {}
}
