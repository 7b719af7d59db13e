import type {UserDetailsRecord} from '#/core/loginStore'
import {isSet, listOf} from '#/core/records'
import type {Campaign, CampaignAudience} from '#/services/BaseCommonService'
import {type EntityDetails, genarateLead} from './leads'

/** The sources of leads, for the campaigns' statistics. */
export const TRACKING = {
  entity: {utm_campaign: '', utm_medium: 'discover_apply', utm_source: 'Right Block Dashboard'},
  examCard: {utm_campaign: '', utm_medium: 'discover_apply', utm_source: 'Exam Card Dashboard'},
  listing: {utm_campaign: '', utm_medium: 'college_listing_apply', utm_source: 'college_listing_apply'},
} as const

/** The result of each kind of match, and whether the campaign gets the user's data. */
const OUTCOMES = {
  external: {status: 'external screen', postsLead: true},
  audience: {status: 'lead push', postsLead: true},
  otherStream: {status: 'confirmation screen', postsLead: false},
  none: {status: 'unfortunate screen', postsLead: true},
} as const

interface Candidate {
  /** Some callers only have the user's id, which can't be matched. */
  user?: UserDetailsRecord | number | string | null
  /** The campaign, with the caller's `TRACKING`. */
  b2bData: Partial<Campaign>
  entityDetails?: EntityDetails | null
  /** Called with whether the lead was accepted, if one was posted. */
  setApplied?: (applied: boolean) => void
  /** Set if the user has just saved something. Without a match, that posts no lead, while any other action does. */
  shortlisted?: boolean | null
}

/** Matches the user with a campaign, and posts a lead depending on the result. */
export function getUserCampaignStatus({user, b2bData, shortlisted, ...lead}: Candidate) {
  if (!user || typeof user !== 'object' || !user.user_interests) return false
  const {kind, formIds} = matchCampaign(b2bData, user)
  if (kind === 'none' && shortlisted === true) return false
  const {status, postsLead} = OUTCOMES[kind]
  if (postsLead) void genarateLead({...lead, user, b2bData, formIds})
  return status
}

interface Match {
  kind: keyof typeof OUTCOMES
  formIds: number[]
}

function matchCampaign(campaign: Partial<Campaign>, user: UserDetailsRecord): Match {
  if (isSet(campaign.external)) return {kind: 'external', formIds: formIdsOf([campaign])}

  const level = tallimoLevels(user.education_level?.id)
  const streams = listOf(getStreamsByPriority(user.user_interests))
  // Without the first list, the second one is ignored.
  const audiences = campaign.stream_level
    ? [...listOf(campaign.stream_level), ...listOf(campaign.domain_stream)]
    : []
  const sameYear = audiences.filter(
    audience =>
      (level === ANY_LEVEL || audience.level === level) && audience.target_year === user.target_year,
  )
  const sameStream = sameYear.filter(({stream}) => streams.some(({stream_id}) => stream_id === stream))

  if (sameStream.length) return {kind: 'audience', formIds: formIdsOf(sameStream)}
  return {kind: sameYear.length ? 'otherStream' : 'none', formIds: []}
}

const formIdsOf = (owners: Pick<CampaignAudience, 'form_id'>[]) =>
  owners.flatMap(({form_id}) => form_id ?? [])

const ANY_LEVEL = 23

/** Converts a level of education to the campaigns' own number for it. */
export function tallimoLevels(educationLevel?: number) {
  if (educationLevel === 12 || educationLevel === 13) return 1
  if (typeof educationLevel === 'number' && educationLevel >= 14 && educationLevel <= 32) return 2
  return ANY_LEVEL
}

/** Returns the streams of the first area that has any. The server sorts the areas by priority. */
export const getStreamsByPriority = (interests: UserDetailsRecord['user_interests']) =>
  Object.values(interests ?? {}).find(area => Array.isArray(area) && area.length > 0)
