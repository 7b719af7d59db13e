import {useEffect, useState} from 'react'
import {findUser} from './currentUser'
import type {UserDetailsRecord} from './loginStore'
import {useNetworkStatus} from './useNetworkStatus'

/** The student who is signed in; nothing until somebody can tell. */
export function useStudent() {
  const [student, setStudent] = useState<UserDetailsRecord>()
  const find = () => findUser().then(user => setStudent(user ?? undefined))

  // biome-ignore lint/correctness/useExhaustiveDependencies: once is enough
  useEffect(() => void find(), [])
  useNetworkStatus(() => {
    if (!student) find()
  })
  return student
}
