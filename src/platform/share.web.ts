import {showAlert} from './alert'
import {ignoreSecondTap} from './doubleTap'
import type {Shared} from './types'

/** Copies the link if the browser has no share sheet, as on many computers. */
export async function share({title, message}: Shared) {
  ignoreSecondTap()
  if (!navigator.share) {
    await navigator.clipboard.writeText(message)
    showAlert('Copied', 'You can paste the link wherever you like.')
    return
  }
  try {
    await navigator.share({title, text: message})
  } catch (error) {
    // The user has closed the sheet.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error
  }
}
