import {useEffect, useState} from 'react'
import {findUser} from '#/core/currentUser'

/** Whose profile it is; nothing until the phone has looked it up. */
export function useStudentId() {
  const [id, setId] = useState<number>()
  useEffect(() => {
    findUser().then(user => setId(user?.id))
  }, [])
  return id
}
