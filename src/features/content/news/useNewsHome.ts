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
 * The home page of the news site. The store keeps it and the site's menu, so that a later visit begins with what the
 * last one saw.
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
    /** Tells whether the page itself has come. */
    async refresh() {
      const [isDone] = await Promise.all([load(), exams.reload()])
      return isDone
    },
  }
}
