import {showAlert} from './alert'
import type {Shared} from './types'

/** Computers often have no share sheet: there the link goes to the clipboard. */
export async function share({title, message, url}: Shared) {
  if (!navigator.share) {
    await navigator.clipboard.writeText(message)
    showAlert('Copied', 'You can paste the link wherever you like.')
    return
  }
  try {
    await navigator.share({title, text: message, url})
  } catch (error) {
    // That is how a browser tells that the user has closed the sheet.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error
  }
}
