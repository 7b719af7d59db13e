import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {findUser} from '#/core/currentUser'
import {wholeRecords} from '#/core/records'
import {useDebounced} from '#/core/useDebounced'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {getMainSearchData, getPopularSearchData} from '#/store/baseCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'

/**
 * What the search finds for a text that is being typed, and what others look for. The store keeps both, so that the next
 * search begins with them.
 */
export function useSearch(text: string) {
  const dispatch = useAppDispatch()
  const state = useAppSelector(({baseServiceCommonReducer}) => baseServiceCommonReducer)
  const query = useDebounced(text)
  /** What the rows are an answer to. */
  const [found, setFound] = useState<string>()
  const [isLost, setLost] = useState(false)

  async function search() {
    setLost(false)
    if (!query) return
    const answer = await dispatch(getMainSearchData({q: query}))
    if (answer.done) setFound(query)
    setLost(!answer.done && !answer.dropped)
  }
  async function findTrending() {
    if (state.popularSearchData || state.popularSearchLoading) return
    const user = await findUser()
    if (user) void dispatch(getPopularSearchData({domain: user.domain_name}))
  }

  const searchFor = useEffectEvent((_query: string) => void search())
  const openTrending = useEffectEvent(() => void findTrending())
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) searchFor(query)
  }, [isFocused, query])
  useEffect(() => {
    if (isFocused) openTrending()
  }, [isFocused])
  useNetworkStatus(() => {
    void findTrending()
    if (isLost) void search()
  })

  return {
    trending: wholeRecords(state.popularSearchData, 'title'),
    isFindingTrending: !!state.popularSearchLoading,
    results: wholeRecords(state.mainSearchData, 'title'),
    // The rows of the last text must not flash up under the new one. Whoever comes back from one of them still sees all.
    isSearching: text !== query || (!!state.mainSearchLoading && found !== query),
    isLost,
    retry: search,
  }
}
