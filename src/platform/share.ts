import {Share} from 'react-native'
import {ignoreSecondTap} from './doubleTap'
import type {Shared} from './types'

/** Opens the share sheet. Rejects if it can't open, but not if the user closes it. */
export async function share({title, message, url}: Shared) {
  ignoreSecondTap()
  // An iPhone would resolve an empty address to the app's own folder, and share that.
  await Share.share({title, message, url: url || undefined})
}
