import {useEffect, useEffectEvent, useState} from 'react'
import {listOf} from '#/core/records'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {getNewsHeaderData, getNewsHomeData} from '#/store/news'
import {getNewsListingData} from '#/store/newsListing'
import {useRequest} from '#/store/useRequest'
import {sectionsOf} from './newsSections'
import {listingQuery} from './newsSlugs'

/**
 * Loads the home page of the news. The store caches it and the site's menu, so that a later visit shows the old data
 * until the new data is loaded.
 */
export function useNewsHome() {
  const dispatch = useAppDispatch()
  const {newsHomeData, newsHeaderFooterData} = useAppSelector(({newsReducer}) => newsReducer)
  const exams = useRequest(getNewsListingData, listingQuery('exam-news'))
  const [request, setRequest] = useState<'loading' | 'done' | 'failed'>('loading')
  const home = newsHomeData?.home_page_listing

  async function load() {
    setRequest('loading')
    void dispatch(getNewsHeaderData())
    const answer = await dispatch(getNewsHomeData())
    if (answer.done) setRequest('done')
    else if (!answer.dropped) setRequest('failed')
    return answer.done
  }
  const open = useEffectEvent(() => void load())
  useEffect(() => open(), [])
  useNetworkStatus(() => void load())

  return {
    status: home ? 'ready' : request === 'loading' ? 'loading' : 'failed',
    sections: home ? sectionsOf(home, exams.data?.data) : [],
    menu: listOf(newsHeaderFooterData?.header_footer?.menu),
    /** Answers whether the page itself has loaded. */
    async refresh() {
      const [isDone] = await Promise.all([load(), exams.reload()])
      return isDone
    },
  }
}
