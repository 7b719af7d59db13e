import {startTransition, useRef, useState} from 'react'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import type {FilterGroup, ListingRequest} from '#/services/ListingServices'
import {useAppDispatch} from '#/store/hooks'
import {filterGroups, withFeeFlag} from './filters/filterVocabulary'
import type {ListingSource} from './ListingSource'
import {markSelected} from './listingQuery'

interface State {
  status: 'loading' | 'ready' | 'failed'
  /** Missing until they are loaded. */
  groups?: FilterGroup[]
}
export interface Filters extends ReturnType<typeof useFilters> {
  /** The page's own filters, such as its category. They don't count as chosen, and "Clear filters" keeps them. */
  fixed?: ListingRequest
}

/** Loads the filter groups of a listing. The requested options are marked at once, as an optimistic update. */
export function useFilters({filters, pageType}: Pick<ListingSource<never, never>, 'filters' | 'pageType'>) {
  const dispatch = useAppDispatch()
  const [state, setState] = useState<State>({status: 'loading'})
  const newest = useRef<ListingRequest>(undefined)

  /** Fetches the groups that fit a selection. Returns nothing if that fails. */
  async function fetchGroups(selection: ListingRequest) {
    const answer = await dispatch(filters(withFeeFlag(selection)))
    return answer.done && answer.data?.data ? filterGroups(answer.data.data, pageType) : undefined
  }

  /** Loads the groups for a query, and ignores stale answers. */
  async function load(request: ListingRequest) {
    newest.current = request
    // In a transition, since rendering must not delay the requests.
    startTransition(() =>
      setState(({groups}) => ({status: 'loading', groups: groups && markSelected(groups, request)})),
    )
    const groups = await fetchGroups(request)
    if (newest.current === request)
      setState(before => (groups ? {status: 'ready', groups} : {...before, status: 'failed'}))
  }
  const retry = () => newest.current && load(newest.current)

  useNetworkStatus(() => {
    if (state.status === 'failed') void retry()
  })

  return {...state, fetchGroups, load, retry}
}
