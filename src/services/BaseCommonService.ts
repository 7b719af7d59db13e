import {backend, emptyOnError} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {http} from '#/core/http'
import {BASE_URL_SEARCH, BREVANT_BASE_URL, IP_ECHO_URL} from '#/core/serviceUrls'

/** A college's paid campaign, with the data for its card and for an application. */
export interface Campaign {
  campaign_id: number
  form_id?: number
  /** Applications are made on a third-party page, `url`. */
  external?: boolean
  url?: string
  ip?: string
  logo?: string
  form_name?: string
  caption?: string
  btn_text?: string
  stream_level?: CampaignAudience[]
  domain_stream?: CampaignAudience[]
  utm_campaign?: string
  utm_medium?: string
  utm_source?: string
  action_location?: string
}
export interface CampaignAudience {
  level?: number
  target_year?: number
  stream?: number
  form_id?: number
}
/** Requests the campaigns for a student, a page, a college or an exam. */
export interface CampaignQuery {
  uid?: number | string | null
  /** The student's goals. */
  stream?: string
  level?: number
  target_year?: number
  state_id?: number
  /** Where the campaigns are shown, in the main site's terms. */
  inventory_type?: string
  populate_page?: string | null
  action_location?: string
  slot?: number
  dashboard?: boolean
  domain?: string
  /** The college or exam that they are for. */
  entity_type?: string | null
  entity_id?: number | string
  exam_ids?: string
  adm_domain_id?: number | null
  adm_level?: number
  adm_state_id?: string
  doamin_id?: number | string
  level_id?: number | string
  utm_campaign?: string
  utm_medium?: string
  utm_source?: string
  i_utm_medium?: string
  i_utm_source?: string
}
/** `data` has Indian colleges, `tallimo` colleges abroad. */
export interface FeaturedColleges {
  data?: Campaign[]
  tallimo?: Campaign[]
}

export interface SearchRow {
  title: string
  type?: string
  url?: string
  ranking?: number | string
  /** "add-question" marks the row that posts the search text as a question. */
  class?: string
}
interface SearchRows {
  results: SearchRow[]
}
export interface SearchReport {
  uid?: number
  ip?: string | null
  device: string
  add_question_status: 0 | 1
  query: string
  destination_page?: string
  destination_type?: string
  ranking?: number | string
  source_page?: string
}

const mainSite = backend(BREVANT_BASE_URL)
const search = backend(BASE_URL_SEARCH)

export const BaseCommonService = {
  getTallimoRepo: (query: CampaignQuery) =>
    emptyOnError(mainSite.get<FeaturedColleges>(APP_URLS.TALLIMO_FEATURED_COLLEGES, query)),
  getPopularSearchRepo: (query: {domain?: string}) => search.get<SearchRows>(APP_URLS.POPULAR_SEARCH, query),
  getMainSearchRepo: (query: {q: string}) => search.get<SearchRows>(APP_URLS.MAIN_SEARCH, query),
  postSearchReportRepo: (report: SearchReport) =>
    search.post<{uid?: number | string}>(APP_URLS.POST_SEARCH_REPORT, report),

  /** Returns the device's public IP address, or null. The timeout is short, since other requests await it. */
  getIPAddress: (timeout = 3000): Promise<string | null | undefined> =>
    http
      .get<{ip?: string}>(IP_ECHO_URL, {params: {format: 'json'}, timeout})
      .then(({data}) => data.ip)
      .catch(() => null),
}
