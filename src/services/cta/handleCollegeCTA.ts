import {failed} from '#/core/backend'
import {DEVICE_TYPE} from '#/core/flags'
import type {UserDetailsRecord} from '#/core/loginStore'
import {getUserCampaignStatus, TRACKING} from './campaignMatch'
import type {EntityDetails} from './leads'
import {TallimoRepo} from './TallimoRepo'

interface Entity {
  /** Some callers only have the user's id. */
  user?: UserDetailsRecord | number | string | null
  entity_id?: number | string
  entity_type?: string | null
  entityDetails?: EntityDetails | null
  shortlisted?: boolean | null
  doamin_id?: number | string
  level_id?: number | string
}

interface CollegeAction extends Entity {
  action?: string
  action_location?: string
  /** The page's short name, despite the field's name. */
  url?: string
  course_id?: number | string
  brochure_types?: string
}

/** Counts an action of the user, and posts a lead if its entity has a campaign. Awaits neither. */
export function handleCollegeCTA(action: CollegeAction) {
  void TallimoRepo.postCTA(statistics(action))
  void checkShortlistedEntityLead(action)
}

export type CtaStatRecord = ReturnType<typeof statistics>

function statistics({user, entityDetails, entity_type, ...action}: CollegeAction) {
  const id = entityDetails?.id
  const type = String(entityDetails?.entity_type || entity_type || null)
  return {
    uid: user && typeof user === 'object' ? user.id : user,
    action: action.action ?? '',
    device: DEVICE_TYPE,
    college_course_id: action.course_id || 0,
    brochure_types: action.brochure_types ?? '',
    action_location: action.action_location ?? '',
    entity_id: id,
    entity_type: type,
    stat_entity_id: id,
    stat_entity_type: type,
    url: action.url ?? '',
    shortlisted: action.shortlisted,
  }
}

/** Looks up the entity's campaign, and posts a lead to it. */
export async function checkShortlistedEntityLead(entity: Entity) {
  const {user, entity_id, entity_type, entityDetails, shortlisted, doamin_id, level_id} = entity
  const campaign = await TallimoRepo.getSingleClickApply({
    populate_page: entity_type,
    entity_type,
    entity_id,
    inventory_type: 'single_apply_button',
    action_location: 'Pos_1',
    slot: 1,
    utm_campaign: 'Single Apply App',
    utm_source: 'Single Apply App',
    utm_medium: 'Single Apply App',
    doamin_id,
    level_id,
  })
  if (!campaign || failed(campaign)) return
  getUserCampaignStatus({user, b2bData: {...campaign, ...TRACKING.entity}, entityDetails, shortlisted})
}

/** Posts leads to the campaigns of the exams that the user has chosen. The ids are comma-separated. */
export async function handleExamQuestionCard(user: UserDetailsRecord | null, exam_ids: string) {
  const campaigns = await TallimoRepo.getMultipleClickApply({
    inventory_type: 'single_apply_button',
    entity_type: 'exam_ranking',
    adm_domain_id: 1,
    utm_source: 'discover',
    utm_medium: 'discover',
    action_location: 'Discover_Screen',
    exam_ids,
  })
  for (const [exam_id, campaign] of Object.entries(campaigns ?? {}))
    getUserCampaignStatus({user, b2bData: {...campaign, ...TRACKING.examCard}, entityDetails: {exam_id}})
}
