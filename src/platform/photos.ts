import type {ImageManipulatorContext} from 'expo-image-manipulator'
import type {PickedFile} from './types'

export interface PickedPhoto extends PickedFile {
  /** In bytes; 0 if the device doesn't tell. */
  size: number
}

const PICKING = {one: 'PAGE_SHEET', several: 'FULL_SCREEN'} as const

/** The system shows the photos: no permission needed. */
async function pick(count: keyof typeof PICKING): Promise<PickedPhoto[]> {
  const picker = await import('expo-image-picker')
  const {assets} = await picker.launchImageLibraryAsync({
    mediaTypes: 'images',
    allowsMultipleSelection: count === 'several',
    presentationStyle: picker.UIImagePickerPresentationStyle[PICKING[count]],
    // An iPhone would else send its own format, which few others can show.
    preferredAssetRepresentationMode: picker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  })
  return (assets ?? []).map(photo => ({
    uri: photo.uri,
    type: photo.mimeType ?? 'image/jpeg',
    name: photo.fileName ?? `image_${Date.now()}.jpg`,
    size: photo.fileSize ?? 0,
  }))
}

/** One photo of the student's own. Nothing, if they changed their mind. */
export const pickPhoto = async (): Promise<PickedPhoto | undefined> => (await pick('one'))[0]

/** As many of them as the student likes, in the order in which they were picked. Several may have one name. */
export const pickPhotos = () => pick('several')

/** The same photo as a smaller file. The quality goes from 0 to 1. */
export async function compressPhoto(photo: PickedPhoto, quality: number): Promise<PickedPhoto> {
  const {ImageManipulator, SaveFormat} = await import('expo-image-manipulator')
  // Its types for the browser tell the class, but it is the one instance there, too.
  const manipulator = ImageManipulator as unknown as {manipulate: (uri: string) => ImageManipulatorContext}
  const picture = await manipulator.manipulate(photo.uri).renderAsync()
  const {uri} = await picture.saveAsync({compress: quality, format: SaveFormat.JPEG})
  return {...photo, uri, type: 'image/jpeg', name: photo.name.replace(/\.\w+$/, '.jpg')}
}
