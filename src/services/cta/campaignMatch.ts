import type {UserDetailsRecord} from '#/core/loginStore'
import {isSet, listOf} from '#/core/records'
import type {Campaign, CampaignAudience} from '#/services/BaseCommonService'
import {type EntityDetails, genarateLead} from './leads'

/** How the campaigns' reports tell where a lead came from. */
export const TRACKING = {
  entity: {utm_campaign: '', utm_medium: 'discover_apply', utm_source: 'Right Block Dashboard'},
  examCard: {utm_campaign: '', utm_medium: 'discover_apply', utm_source: 'Exam Card Dashboard'},
  listing: {utm_campaign: '', utm_medium: 'college_listing_apply', utm_source: 'college_listing_apply'},
} as const

/** What comes of each kind of match. */
const OUTCOMES = {
  outside: {status: 'external screen', postsLead: true},
  audience: {status: 'lead push', postsLead: true},
  otherStream: {status: 'confirmation screen', postsLead: false},
  nobody: {status: 'unfortunate screen', postsLead: true},
} as const

interface Candidate {
  /** The bare id that some callers have can't be matched. */
  user?: UserDetailsRecord | number | string | null
  /** The campaign, with the caller's tracking. */
  b2bData: Partial<Campaign>
  entityDetails?: EntityDetails | null
  /** Told how the lead went, if there was one. */
  setApplied?: (applied: boolean) => void
  /** Saving something that no campaign wants the user for makes no lead; every other action does. */
  shortlisted?: boolean | null
}

/** Compares the user with a campaign and starts the lead that comes of it. */
export function getUserCampaignStatus({user, b2bData, shortlisted, ...lead}: Candidate) {
  if (!user || typeof user !== 'object' || !user.user_interests) return false
  const {kind, formIds} = matchCampaign(b2bData, user)
  if (kind === 'nobody' && shortlisted === true) return false
  const {status, postsLead} = OUTCOMES[kind]
  if (postsLead) void genarateLead({...lead, user, b2bData, formIds})
  return status
}

interface Match {
  kind: keyof typeof OUTCOMES
  formIds: number[]
}

function matchCampaign(campaign: Partial<Campaign>, user: UserDetailsRecord): Match {
  if (isSet(campaign.external)) return {kind: 'outside', formIds: formIdsOf([campaign])}

  const level = tallimoLevels(user.education_level?.id)
  const streams = listOf(getStreamsByPriority(user.user_interests))
  // The second list only adds to the first.
  const audiences = campaign.stream_level
    ? [...listOf(campaign.stream_level), ...listOf(campaign.domain_stream)]
    : []
  const sameYear = audiences.filter(
    audience =>
      (level === ANY_LEVEL || audience.level === level) && audience.target_year === user.target_year,
  )
  const sameStream = sameYear.filter(({stream}) => streams.some(({stream_id}) => stream_id === stream))

  if (sameStream.length) return {kind: 'audience', formIds: formIdsOf(sameStream)}
  return {kind: sameYear.length ? 'otherStream' : 'nobody', formIds: []}
}

const formIdsOf = (owners: Pick<CampaignAudience, 'form_id'>[]) =>
  owners.flatMap(({form_id}) => form_id ?? [])

const ANY_LEVEL = 23

/** The campaigns' own number for a level of education. */
export function tallimoLevels(educationLevel?: number) {
  if (educationLevel === 12 || educationLevel === 13) return 1
  if (typeof educationLevel === 'number' && educationLevel >= 14 && educationLevel <= 32) return 2
  return ANY_LEVEL
}

/** The server lists the interests by their weight: the first area that has any counts. */
export const getStreamsByPriority = (interests: UserDetailsRecord['user_interests']) =>
  Object.values(interests ?? {}).find(area => Array.isArray(area) && area.length > 0)
