import {useState, useSyncExternalStore} from 'react'
import {session} from './loginStore'

/** The student who is signed in, from a screen's first frame on. Nothing only while the backend is asked who it is. */
export function useStudent() {
  const {student} = useSyncExternalStore(session.subscribe, session.getState)
  // A log-out closes the screen, but may first say why. Until then it stays as it is.
  const [last, setLast] = useState(student)
  if (student && student !== last) setLast(student)
  return student ?? last
}
