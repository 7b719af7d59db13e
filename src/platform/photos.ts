import type {ImageManipulatorContext} from 'expo-image-manipulator'
// Loaded with the form: browsers open a picker only soon after the tap, and don't tell if they refuse.
import * as picker from 'expo-image-picker'
import {Keyboard} from 'react-native'
import {ignoreSecondTap} from './doubleTap'
import type {PickedFile} from './types'

export interface PickedPhoto extends PickedFile {
  /** In bytes; 0 if unknown. */
  size: number
}

const PICKING = {one: 'PAGE_SHEET', several: 'FULL_SCREEN'} as const

/** Opens the system's photo picker, which needs no permission. */
async function pick(count: keyof typeof PICKING): Promise<PickedPhoto[]> {
  ignoreSecondTap()
  // As in `useOptionSheet`. iPhones close it only after this task, and the picker must not open before.
  Keyboard.dismiss()
  await new Promise(done => setTimeout(done))
  const {assets} = await picker.launchImageLibraryAsync({
    mediaTypes: 'images',
    allowsMultipleSelection: count === 'several',
    presentationStyle: picker.UIImagePickerPresentationStyle[PICKING[count]],
    // Converts HEIC, an iPhone's default format, which many devices can't show.
    preferredAssetRepresentationMode: picker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  })
  return (assets ?? []).map(photo => ({
    uri: photo.uri,
    type: photo.mimeType ?? 'image/jpeg',
    name: photo.fileName ?? `image_${Date.now()}.jpg`,
    size: photo.fileSize ?? 0,
  }))
}

/** Returns the chosen photo, or nothing if the student cancels. */
export const pickPhoto = async (): Promise<PickedPhoto | undefined> => (await pick('one'))[0]

/** Returns any number of photos in the order of their selection. Their names may not be unique. */
export const pickPhotos = () => pick('several')

/** Returns the photo as a smaller JPEG file. The quality is from 0 to 1. */
export async function compressPhoto(photo: PickedPhoto, quality: number): Promise<PickedPhoto> {
  const {ImageManipulator, SaveFormat} = await import('expo-image-manipulator')
  // The browser's types call it a class, but it is an instance there, too.
  const manipulator = ImageManipulator as unknown as {manipulate: (uri: string) => ImageManipulatorContext}
  const picture = await manipulator.manipulate(photo.uri).renderAsync()
  const {uri} = await picture.saveAsync({compress: quality, format: SaveFormat.JPEG})
  return {...photo, uri, type: 'image/jpeg', name: photo.name.replace(/\.\w+$/, '.jpg')}
}
