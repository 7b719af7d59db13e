import {useEffect, useState} from 'react'
import {clearTallimoData, getTallimoData} from '#/store/baseCommon'
import {useAppDispatch} from '#/store/hooks'
import type {FeaturedCampaign} from './cards/records'

/** The campaigns among the rows. Where there are none, or they can't be had, nothing stands in their place. */
export function useFeaturedColleges(answersIn: 'data' | 'tallimo') {
  const dispatch = useAppDispatch()
  const [campaigns, setCampaigns] = useState<FeaturedCampaign[]>([])

  useEffect(() => () => void dispatch(clearTallimoData()), [dispatch])

  async function ask(query: object) {
    const answer = await dispatch(getTallimoData(query))
    const found = answer.done && answer.data?.[answersIn]
    if (Array.isArray(found))
      setCampaigns(found.map(campaign => ({...campaign, is_applied: campaign.btn_text !== 'Apply'})))
  }

  const markApplied = (campaign_id: number) =>
    setCampaigns(campaigns =>
      campaigns.map(campaign =>
        campaign.campaign_id === campaign_id ? {...campaign, is_applied: true} : campaign,
      ),
    )

  return {campaigns, ask, markApplied}
}
