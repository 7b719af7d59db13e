import {useState, useSyncExternalStore} from 'react'
import {signedIn} from './loginStore'

/**
 * Returns the signed-in student, from the first render on. On screens behind the sign-in it is only undefined if the
 * device has lost the user's record, until the backend has sent it again.
 */
export function useStudent() {
  const {student} = useSyncExternalStore(signedIn.subscribe, signedIn.getState)
  // At a log-out the screen may stay for a while, below the notice that says why. It keeps its student until it closes.
  const [last, setLast] = useState(student)
  if (student && student !== last) setLast(student)
  return student ?? last
}
