import {useEffect, useState} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import type {UserDetailsRecord} from '#/core/loginStore'

/** The student who has opened a page, and a note for the reports that it was opened. */
export function useVisitor(page_name: string) {
  const [user, setUser] = useState<UserDetailsRecord>()

  useEffect(() => {
    findUser().then(found => {
      if (!found?.id) return
      setUser(found)
      pushEvent(ClevertapEvents.page_viewed, {page_name, domain: found.domain_details?.name})
    })
  }, [page_name])

  return user
}
