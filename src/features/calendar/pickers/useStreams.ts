import {useEffect, useState} from 'react'
import type {UserDetailsRecord} from '#/core/loginStore'
import {withTimeout} from '#/core/timing'
import type {PrimaryStreams} from '#/core/userParams'
import type {TrackPickerParams} from '#/navigation/screens'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'

/** What the student wants to study, which decides what is offered first. Nothing until it is known. */
export function useStreams(user?: UserDetailsRecord, params?: TrackPickerParams) {
  // Whoever comes from the list of colleges sees those of every stream.
  const isAsked = params?.page_source !== 'Colleges'
  const [streams, setStreams] = useState<PrimaryStreams>()
  const user_id = user?.id

  useEffect(() => {
    if (!user_id || !isAsked) return
    withTimeout(DiscoverCommonService.getDiscoverStreamRepo({user_id})).then(answer =>
      setStreams(answer?.data?.response_json?.primary_ids ?? {}),
    )
  }, [user_id, isAsked])

  return isAsked ? streams : {}
}
