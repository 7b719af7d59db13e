import {startTransition, useRef, useState} from 'react'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {FilterGroup, ListingRequest} from '#/services/ListingServices'
import {useAppDispatch} from '#/store/hooks'
import {filterGroups, withFeeFlag} from './filters/filterVocabulary'
import type {ListingSource} from './ListingSource'
import {marked} from './listingQuery'

interface State {
  status: 'loading' | 'ready' | 'failed'
  /** Missing until it is known what can be chosen. */
  groups?: FilterGroup[]
}
export interface Filters extends ReturnType<typeof useFilters> {
  /** What the page itself is. It stays when the student clears all filters. */
  own?: ListingRequest
}

/** What a listing can be narrowed by. Its options are marked as they are in force, even before the server says so. */
export function useFilters({filters, pageType}: Pick<ListingSource<never, never>, 'filters' | 'pageType'>) {
  const dispatch = useAppDispatch()
  const [state, setState] = useState<State>({status: 'loading'})
  const newest = useRef<ListingRequest>(undefined)

  /** What could be chosen beside a selection. Nothing: that can't be had. */
  async function ask(selection: ListingRequest) {
    const answer = await dispatch(filters(withFeeFlag(selection)))
    return answer.done && answer.data?.data ? filterGroups(answer.data.data, pageType) : undefined
  }

  /** Only the newest request counts. */
  async function load(request: ListingRequest) {
    newest.current = request
    // Together with the rows, after the requests have left.
    startTransition(() =>
      setState(({groups}) => ({status: 'loading', groups: groups && marked(groups, request)})),
    )
    const groups = await ask(request)
    if (newest.current === request)
      setState(before => (groups ? {status: 'ready', groups} : {...before, status: 'failed'}))
  }
  const retry = () => newest.current && load(newest.current)

  useNetworkStatus(() => {
    if (state.status === 'failed') void retry()
  })

  return {...state, ask, load, retry}
}
