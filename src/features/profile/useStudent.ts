import {useEffect, useState} from 'react'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'
import {useNetworkStatus} from '#/core/useNetworkStatus'

/** Whose profile it is; nothing until somebody can tell. */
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
