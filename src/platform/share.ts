import {Share} from 'react-native'
import {ignoreSecondTap} from './doubleTap'
import type {Shared} from './types'

/** Opens the share sheet. Rejects if it can't open, but not if the user closes it. */
export async function share(shared: Shared) {
  ignoreSecondTap()
  await Share.share(shared)
}
