import {useEffect, useEffectEvent} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {useStudent} from '#/core/useStudent'

/** The student who has opened a page, and a note for the reports that it was opened. Some screens show several. */
export function useVisitor(page_name: string) {
  const user = useStudent()
  const id = user?.id
  const report = useEffectEvent(() =>
    pushEvent(ClevertapEvents.page_viewed, {page_name, domain: user?.domain_details?.name}),
  )

  // biome-ignore lint/correctness/useExhaustiveDependencies: `report` tells the page
  useEffect(() => {
    if (id) report()
  }, [id, page_name])

  return user
}
