import {useEffect, useState} from 'react'
import type {UserDetailsRecord} from '#/core/loginStore'
import type {PrimaryStreams} from '#/core/userParams'
import type {TrackPickerParams} from '#/navigation/screens'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'

/** Loads the student's preferred streams, which the recommendations depend on. Undefined until they are loaded. */
export function useStreams(user?: UserDetailsRecord, params?: TrackPickerParams) {
  // Opened from the list of college events, the picker offers colleges of all streams.
  const needsStreams = params?.page_source !== 'Colleges'
  const [streams, setStreams] = useState<PrimaryStreams>()
  const user_id = user?.id

  useEffect(() => {
    if (!user_id || !needsStreams) return
    DiscoverCommonService.getDiscoverStreamRepo({user_id}).then(answer =>
      setStreams(answer.data?.response_json?.primary_ids ?? {}),
    )
  }, [user_id, needsStreams])

  return needsStreams ? streams : {}
}
