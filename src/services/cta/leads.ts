/*
 * Turns a user, a campaign and the entity of an action into one flat record and posts it as a
 * lead. genarateLead builds the record with leadRecord, waits for the answer and passes on only
 * whether it failed. The type LeadRecord is inferred from what leadRecord returns, so a field
 * added there changes the type as well.
 */
import {failed} from '#/core/backend'
import type {UserDetailsRecord} from '#/core/loginStore'
import type {Campaign} from '#/services/BaseCommonService'
import {TallimoRepo} from './TallimoRepo'

/** The entity of an action: a listing's row, an article, a book, or a record with some of these fields. */
export interface EntityDetails {
  id?: number | string
  entity_id?: number | string
  entity_type?: string
  exam_id?: number | string
  college_id?: number | string
  course_id?: number | string
}

interface LeadParts {
  user: UserDetailsRecord
  b2bData: Partial<Campaign>
  formIds: number[]
  entityDetails?: EntityDetails | null
  /** Called with whether the campaign has accepted the lead. */
  setApplied?: (applied: boolean) => void
}

/** Posts the user's data to a campaign. */
export async function genarateLead({setApplied, ...parts}: LeadParts) {
  const answer = await TallimoRepo.postLeadPush(leadRecord(parts))
  // Without a callback, the outcome is dropped.
  setApplied?.(!failed(answer))
}

export type LeadRecord = ReturnType<typeof leadRecord>

function leadRecord({user, b2bData, formIds, entityDetails}: LeadParts) {
  const {location} = user
  // Only the first city and the first state count. A missing or empty list gives undefined, and
  // the fallbacks below apply.
  const city = user.city?.[0]
  const state = user.state?.[0]
  // The user's own city comes before the one in location, and an empty name falls through too:
  // with no city and a city_name of "Pune", both city and auto_city become "Pune". With neither,
  // they are null.
  const cityName = city?.name || location?.city_name || null
  const stateName = state?.name || location?.state_name || null
  return {
    uid: user.id,
    campaign_id: b2bData.campaign_id,
    current_education_level: user.education_level?.id,
    display_name: user.name,
    email: user.email,
    mobile_number: user.phone_number || user.mobile_number,
    user_location: user.location_name || location?.loc_string,
    city: cityName,
    state: stateName,
    utm_medium: b2bData.utm_medium,
    utm_source: b2bData.utm_source,
    action_location: b2bData.action_location || '',
    exam_id: entityDetails?.exam_id || null,
    college_id: entityDetails?.college_id || null,
    course_id: entityDetails?.course_id || null,
    auto_city: cityName,
    auto_state: stateName,
    state_id: state?.id || location?.state_id || null,
    city_id: city?.id || location?.city_id || null,
    utm_campaign: b2bData.utm_campaign,
    degree: null,
    branch: null,
    entity_id: entityDetails?.entity_id || 0,
    entity_type: entityDetails?.entity_type || '',
    form_ids: formIds,
  }
}
