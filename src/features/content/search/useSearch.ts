/*
 * Turns the typed text into search results, and supplies the trending searches from the store. The
 * text is debounced before it becomes a request, and the rows of the last successful search are
 * kept apart from the request's own state.
 */
import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {findUser} from '#/core/currentUser'
import {wholeRecords} from '#/core/records'
import {useDebounced} from '#/core/useDebounced'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {getMainSearchData, getPopularSearchData} from '#/store/baseCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {useRequest} from '#/store/useRequest'

/** Searches for a text while it is typed, and loads the trending searches, which the store caches. */
export function useSearch(text: string) {
  const dispatch = useAppDispatch()
  const {popularSearchData, popularSearchLoading} = useAppSelector(state => state.baseServiceCommonReducer)
  const query = useDebounced(text)
  const search = useRequest(getMainSearchData, query !== '' && {q: query}, {onFocus: true})
  /** Those of the last search stay if the next one fails. */
  const [rows, setRows] = useState(search.data)
  // Sets the state while rendering, so that React renders again at once with the new rows. The
  // comparison ends this after one round.
  if (search.status === 'ready' && search.data !== rows) setRows(search.data)

  // May be called at every focus and reconnection, as it does nothing once the data is there or on
  // its way. Without a user there is no domain to ask for, so nothing loads.
  async function loadTrending() {
    if (popularSearchData || popularSearchLoading) return
    const user = await findUser()
    if (user) void dispatch(getPopularSearchData({domain: user.domain_name}))
  }
  const openTrending = useEffectEvent(() => void loadTrending())
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) openTrending()
  }, [isFocused])
  useNetworkStatus(() => void loadTrending())

  // `isSearching` also covers the debounce: with "exam" typed and "exa" still the query, it is
  // true before the request starts.
  return {
    trending: wholeRecords(popularSearchData, 'title'),
    isLoadingTrending: !!popularSearchLoading,
    results: wholeRecords(rows, 'title'),
    isSearching: text !== query || (query !== '' && search.status === 'loading'),
    hasFailed: !!search.failure,
    retry: search.reload,
  }
}
