import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import type {Exam} from '#/services/Exam'
import type {AppDispatch} from '#/store/appStore'
import {getExamBrochureDownload} from '#/store/exam'

/** Has the exam's guide mailed to the user, and answers whether that worked. Counts the request either way. */
export const mailExamGuide = (exam: Exam) => async (dispatch: AppDispatch) => {
  const {exam_id, exam_name} = exam
  const user = await findUser()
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
