import {Share} from 'react-native'
import type {Shared} from './types'

/** Opens the share sheet. What the user does there is nobody's business; it fails when it can't open. */
export async function share({title, message, url}: Shared) {
  // An iPhone would take an empty address for the app's own folder, and send that.
  await Share.share({title, message, url: url || undefined})
}
