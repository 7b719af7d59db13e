import {useState} from 'react'
import {wholeRecords} from '#/core/records'
import {getTallimoData} from '#/store/baseCommon'
import {useRequest} from '#/store/useRequest'

/** The campaigns among the rows. Where there are none, or they can't be had, nothing stands in their place. */
export function useFeaturedColleges(answersIn: 'data' | 'tallimo', query: object | undefined) {
  const {data, reload} = useRequest(getTallimoData, query)
  const [applied, setApplied] = useState<number[]>([])

  const campaigns = wholeRecords(data?.[answersIn], 'campaign_id').map(campaign => ({
    ...campaign,
    is_applied: campaign.btn_text !== 'Apply' || applied.includes(campaign.campaign_id),
  }))
  return {campaigns, reload, markApplied: (campaign_id: number) => setApplied([...applied, campaign_id])}
}
