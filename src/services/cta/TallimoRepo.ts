import {backend, bodyOf} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_COLLEGE_SERVICE, BREVANT_BASE_URL} from '#/core/serviceUrls'
import type {Campaign, CampaignQuery} from '#/services/BaseCommonService'
import type {CtaStatRecord} from './handleCollegeCTA'
import type {LeadRecord} from './leads'

/** The dashboard's block of colleges that are admitting. */
export interface RightHandBlock {
  headline?: string
  tallimo?: Campaign[]
}

const mainSite = backend(BREVANT_BASE_URL)
const college = backend(BASE_URL_COLLEGE_SERVICE)

const campaigns = <Body>(query: CampaignQuery & {ms?: number}) =>
  bodyOf(mainSite.get<Body>(APP_URLS.TALLIMO, query))

/** Requests for campaigns, leads and statistics. No member ever rejects (see `failed`). */
export const TallimoRepo = {
  getSingleClickApply: (query: CampaignQuery) => campaigns<Campaign>(query),
  /** The campaigns of several exams, by the id of the exam. */
  getMultipleClickApply: (query: CampaignQuery) => campaigns<Record<string, Campaign>>(query),
  /** The random `ms` bypasses caches. */
  getRightHandBlock: (query: CampaignQuery) => campaigns<RightHandBlock>({...query, ms: Math.random() * 300}),

  postLeadPush: (lead: LeadRecord) => bodyOf(mainSite.post<unknown>(APP_URLS.LEAD_PUSH, lead)),
  postCTA: (record: CtaStatRecord) => bodyOf(college.post<unknown>(APP_URLS.CTA_PUSH, record)),
}
