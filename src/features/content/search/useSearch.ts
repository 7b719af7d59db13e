import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {findUser} from '#/core/currentUser'
import {wholeRecords} from '#/core/records'
import {useDebounced} from '#/core/useDebounced'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {getMainSearchData, getPopularSearchData} from '#/store/baseCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'

/**
 * Searches for a text while it is typed, and loads the trending searches. The store caches both, so that the next
 * search starts with them.
 */
export function useSearch(text: string) {
  const dispatch = useAppDispatch()
  const state = useAppSelector(({baseServiceCommonReducer}) => baseServiceCommonReducer)
  const query = useDebounced(text)
  /** The text to which the rows belong. */
  const [answeredQuery, setAnsweredQuery] = useState<string>()
  const [hasFailed, setFailed] = useState(false)

  async function search() {
    setFailed(false)
    if (!query) return
    const answer = await dispatch(getMainSearchData({q: query}))
    if (answer.done) setAnsweredQuery(query)
    setFailed(!answer.done && !answer.dropped)
  }
  async function loadTrending() {
    if (state.popularSearchData || state.popularSearchLoading) return
    const user = await findUser()
    if (user) void dispatch(getPopularSearchData({domain: user.domain_name}))
  }

  const searchFor = useEffectEvent((_query: string) => void search())
  const openTrending = useEffectEvent(() => void loadTrending())
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) searchFor(query)
  }, [isFocused, query])
  useEffect(() => {
    if (isFocused) openTrending()
  }, [isFocused])
  useNetworkStatus(() => {
    void loadTrending()
    if (hasFailed) void search()
  })

  return {
    trending: wholeRecords(state.popularSearchData, 'title'),
    isLoadingTrending: !!state.popularSearchLoading,
    results: wholeRecords(state.mainSearchData, 'title'),
    // Hides the stale rows of the previous text. A reload for the same text, after a return to this screen, keeps them.
    isSearching: text !== query || (!!state.mainSearchLoading && answeredQuery !== query),
    hasFailed,
    retry: search,
  }
}
