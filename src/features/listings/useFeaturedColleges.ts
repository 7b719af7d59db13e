import {listOf} from '#/core/records'
import type {CampaignQuery} from '#/services/BaseCommonService'
import {getTallimoData} from '#/store/baseCommon'
import {useRequest} from '#/store/useRequest'

/** Loads the campaigns that show between the rows. A failure counts as none. */
export function useFeaturedColleges(answersIn: 'data' | 'tallimo', query: CampaignQuery | undefined) {
  const {data, reload} = useRequest(getTallimoData, query)
  const campaigns = listOf(data?.[answersIn]).filter(({campaign_id}) => campaign_id != null)
  return {campaigns, reload}
}
