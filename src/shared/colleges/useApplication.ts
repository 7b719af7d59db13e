import {findUser} from '#/core/currentUser'
import {isSet, textOf} from '#/core/records'
import {openOutside} from '#/platform/links'
import type {Campaign} from '#/services/BaseCommonService'
import {getUserCampaignStatus} from '#/services/cta/campaignMatch'
import type {AppDispatch, RootState} from '#/store/appStore'
import {noteApplication} from '#/store/baseCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {endProblem, showProblem} from '#/ui/notices'

const NOT_SENT = 'Your application could not be sent. Please try again.'

/** A place in the app where students apply. */
interface ApplicationPlace {
  /** The place's names in the campaigns' reports. */
  tracking: Pick<Campaign, 'utm_campaign' | 'utm_medium' | 'utm_source'>
  /** Also posts a lead when the student is sent to the college's own page. */
  sharesOutside?: true
}

/**
 * The student's application to a college's campaign. Its progress is in the store, so that it is sent only once, and
 * shows as sent on all cards of the campaign.
 *
 *   const {isApplied, isSending, apply} = useApplication(campaign, {tracking: TRACKING.listing})
 */
export function useApplication(campaign: Campaign, place: ApplicationPlace) {
  const dispatch = useAppDispatch()
  const progress = useAppSelector(state => progressOf(state, campaign))
  return {
    /** The server marks an earlier application by another text on the button than "Apply". */
    isApplied: progress === 'sent' || textOf(campaign.btn_text)?.toLowerCase() !== 'apply',
    isSending: progress === 'sending',
    apply: () => dispatch(applyTo(campaign, place)),
  }
}

const progressOf = (state: RootState, {campaign_id}: Campaign) =>
  state.baseServiceCommonReducer.applications[campaign_id]

const applyTo =
  (campaign: Campaign, {tracking, sharesOutside}: ApplicationPlace) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const {campaign_id, url = '', stream_level} = campaign
    const isOutside = isSet(campaign.external)
    const isOpen = isOutside ? /^https?:\/\//i.test(url) : stream_level
    if (!isOpen) return showProblem("This college isn't taking applications right now.")
    if (isOutside) openOutside(url)
    if (isOutside && !sharesOutside) return

    const note = (progress?: 'sending' | 'sent') => dispatch(noteApplication({campaign_id, progress}))
    const fail = (reason = NOT_SENT) => {
      note()
      showProblem(reason)
    }
    note('sending')
    const status = getUserCampaignStatus({
      user: await findUser(),
      b2bData: {...campaign, ...tracking},
      setApplied(isApplied) {
        // Stale: the student has logged out meanwhile.
        if (!progressOf(getState(), campaign)) return
        if (!isApplied) return fail()
        note('sent')
        endProblem(NOT_SENT)
      },
    })
    if (!status) fail()
    if (status === 'confirmation screen') fail('This college is looking for students of other streams.')
  }
