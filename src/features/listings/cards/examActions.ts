/*
 * Sends what a student asks of an exam card, shortlisting or the guide by mail, as thunks that
 * resolve to a boolean for the card's notice. Each one reads the stored user, dispatches its
 * request, reports the action to `handleCollegeCTA` while the request is under way, and only then
 * waits for the answer.
 */
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {UserAuthService} from '#/core/loginStore'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import type {AppDispatch} from '#/store/appStore'
import {isUpdateScreen} from '#/store/editProfile'
import {getExamBrochureDownload, postShortlistExam} from '#/store/exam'
import type {ExamTuple} from './records'

// Both answer whether it worked. What students ask for is counted at once, whatever comes of it.

/** Adds the exam to the user's shortlist, or takes it out. */
export const saveExam = (exam: ExamTuple, isSaved: boolean) => async (dispatch: AppDispatch) => {
  const {exam_id, exam_name} = exam
  const user = await UserAuthService.getAsyncUserDetails()
  // Without a user there is no id to post, so nothing is sent or counted and the card gets a plain
  // failure.
  if (!user) return false
  const post = dispatch(
    postShortlistExam({
      user_id: user.id,
      entity_type: 'exam',
      entity_id: String(exam_id),
      status: isSaved ? '1' : '0',
    }),
  )
  handleCollegeCTA({
    user,
    entity_id: exam_id,
    entity_type: 'exam',
    entityDetails: {exam_id},
    shortlisted: isSaved,
    action: isSaved ? 'exam-shortlist' : 'exam-un-shortlist',
    action_location: 'exam_listing_tuple',
    url: 'exam-listing',
  })

  const {done} = await post
  if (!done) return false
  // Reached only after success. Taking an exam out sets this flag too, but pushes no shortlist
  // event.
  dispatch(isUpdateScreen(true))
  if (isSaved) pushEvent(ClevertapEvents.exam_shortlist, {exam_name})
  return true
}

/** Has the exam's guide mailed to the user. */
export const mailExamGuide = (exam: ExamTuple) => async (dispatch: AppDispatch) => {
  const {exam_id, exam_name} = exam
  const user = await UserAuthService.getAsyncUserDetails()
  // Unlike `saveExam`, this goes on without a user; `user_id` is then undefined.
  const mail = dispatch(getExamBrochureDownload({exam_id, user_id: user?.id, guide_type: 'exam'}))
  pushEvent(ClevertapEvents.brochure_clicked, {
    brochure_name: exam_name,
    domain: user?.domain_details?.name,
    status: true,
  })
  handleCollegeCTA({
    user,
    entity_id: exam_id,
    entity_type: 'exam',
    entityDetails: exam,
    shortlisted: true,
    action: 'download-brochure',
    action_location: 'exam_listing_tuple',
    url: 'exam_listing',
  })
  const {done} = await mail
  return done
}
