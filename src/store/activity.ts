/*
 * Loads the student's activity and brings the shared toggles in line with it. `visit` makes the
 * call, and `savedIn` turns the four shortlists of the answer into bookmarks, against which each
 * toggle is checked.
 */
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {isRecord, listOf} from '#/core/records'
import {type MyActivityRecord, MyActivityRepo} from '#/services/MyActivityRepo'
import {bookmarkOf} from './dashboardCommon'
import {request} from './requests'
import {updatesToggles} from './toggles'

/** The server counts each request as a visit, also the home page's. */
async function visit(_: Record<string, never>) {
  const user = await findUser()
  // Without a student no event is pushed, but the request is still sent, with an undefined id.
  if (user)
    pushEvent(ClevertapEvents.page_viewed, {page_name: 'my_activity', domain: user.domain_details?.name})
  return MyActivityRepo.getMyActivityData({user_id: user?.id, indian_stream: 1})
}

const savedIn = (record: MyActivityRecord) => [
  ...listOf(record.shortlisted_indian_colleges).map(({id}) => bookmarkOf('indian_college', id)),
  ...listOf(record.shortlisted_abroad_colleges).map(({id}) => bookmarkOf('abroad_college', id)),
  ...listOf(record.shortlisted_exams).map(({exam_id}) => bookmarkOf('exam', exam_id)),
  ...listOf(record.shortlisted_articles).map(({id}) => bookmarkOf('article', id)),
]

export const getMyActivityData = updatesToggles(
  request({
    call: visit,
    // Status 200 is not enough: the answer must also hold a record.
    ok: ({status, data}) => status === 200 && isRecord(data?.data),
    takes: ({data}) => data.data ?? {},
  }),
  // The answer says nothing about other toggles, such as likes.
  (bookmark, record) => savedIn(record).includes(bookmark) || undefined,
)
