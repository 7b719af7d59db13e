import {useEffect, useEffectEvent} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {useStudent} from '#/core/useStudent'

/** Returns the signed-in student, and reports the page as viewed, again whenever its name changes. */
export function useVisitor(page_name: string) {
  const user = useStudent()
  const id = user?.id
  const report = useEffectEvent(() =>
    pushEvent(ClevertapEvents.page_viewed, {page_name, domain: user?.domain_details?.name}),
  )

  // biome-ignore lint/correctness/useExhaustiveDependencies: `report` sends the page's name
  useEffect(() => {
    if (id) report()
  }, [id, page_name])

  return user
}
