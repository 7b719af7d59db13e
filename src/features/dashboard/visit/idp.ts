import {findUser} from '#/core/currentUser'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type Navigation} from '#/navigation/routes'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import {IdpService} from '#/services/IdpService'
import {showProblem} from '#/ui/notices'

const STACKS = {
  college_idp: APP_SCREENS.COLLEGE_IDP_STACK,
  mba_idp: APP_SCREENS.MBA_IDP_STACK,
  certification_idp: APP_SCREENS.CERTIFICATION_IDP_STACK,
  study_abroad_idp: APP_SCREENS.STUDY_ABROAD_IDP_STACK,
  school_idp: APP_SCREENS.SCHOOL_IDP_STACK,
  medical_idp: APP_SCREENS.MEDICAL_IDP_STACK,
}
/** Types without a questionnaire. */
const WITHOUT_QUESTIONS = ['no-action', 'virtual_fair_idp']
const SUBMITTED = 2

/** The key that stores whether a student was invited before. A log-out deletes it. */
const WAS_INVITED = 'showIdpPopup'

export interface Invitation {
  /** The type of the questionnaire. */
  kind: string
  isFirst: boolean
}

/** Returns the questionnaire to invite the student to, if any. */
export async function getIdp(): Promise<Invitation | undefined> {
  const uid = (await findUser())?.id
  const questionnaire = await IdpService.getCollegeIdpData({uid, ms: Math.random()})
  const {idp_type: kind, admission_preference_status: status} = questionnaire ?? {}
  if (!kind || WITHOUT_QUESTIONS.includes(kind) || Number(status) === SUBMITTED) return undefined
  // If the student has logged out meanwhile, the flag must not be stored for the next one.
  if ((await findUser())?.id !== uid) return undefined
  const isFirst = (await keyValueStore.getItem(WAS_INVITED)) !== 'true'
  if (isFirst) await quietly(() => keyValueStore.setItem(WAS_INVITED, 'true'))
  return {kind, isFirst}
}

export function navigateToIdp(kind: string, navigation: Navigation) {
  if (!Object.hasOwn(STACKS, kind)) return showProblem('No Idp Available')
  navToScreen(navigation, STACKS[kind as keyof typeof STACKS], NAV_ACTION.NAVIGATE)
}
