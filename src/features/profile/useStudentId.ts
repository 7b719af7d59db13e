import {useEffect, useState} from 'react'
import {UserAuthService} from '#/core/loginStore'

/** Whose profile it is; nothing until the phone has looked it up. */
export function useStudentId() {
  const [id, setId] = useState<number>()
  useEffect(() => {
    UserAuthService.getAsyncUserDetails().then(user => setId(user?.id))
  }, [])
  return id
}
