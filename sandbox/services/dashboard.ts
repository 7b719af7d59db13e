import type {Complete} from '../../src/core/records'
import type {EntityShortlistRequest, ShortlistRecord} from '../../src/services/DiscoverCommonService'
import {signedInUser} from '../accounts'
import {preferencesOf} from '../preferences'
import {answer, HttpError, service} from '../service'
import {isShortlistType, setShortlisted, shortlistOf} from '../shortlist'

function shortlistRecord(userId: number): Complete<ShortlistRecord> {
  const indian_college = shortlistOf(userId, 'indian_college')
  const abroad_college = shortlistOf(userId, 'abroad_college')
  const exams = shortlistOf(userId, 'exam')
  return {
    indian_college,
    abroad_college,
    all_colleges: [...indian_college, ...abroad_college],
    shortlisted_articles: shortlistOf(userId, 'article'),
    shortlisted_coachings: [],

    all_exams: exams,
    indian_exam: exams,
    indian_sub_exam: [],
    abroad_exam: [],
    abroad_sub_exam: [],
    other_exam: [],
    other_sub_exam: [],
    coaching_exam: [],
    coaching_sub_exam: [],

    online_degrees: [],
    other_degrees: [],
    indian_specializations: [],
    abroad_specializations: [],
    online_specializations: [],
    other_specializations: [],
    ...preferencesOf(userId),
  }
}

/** The student's bookmarks. */
export const dashboard = service('dashboard', app => {
  app.get('/api/2/dashboard/user/entity/shortlist', async request =>
    answer({response_json: shortlistRecord(signedInUser(request).id)}),
  )

  app.post<{Body: EntityShortlistRequest}>('/api/1/dashboard/user/entity/shortlist', async request => {
    const {user_id, entity_type, entity_id, status} = request.body
    const {id} = signedInUser(request)
    if (Number(user_id) !== id) throw new HttpError(403, 'This is somebody else’s shortlist.')
    const ids = `${entity_id}`.split(',').map(Number)
    if (!isShortlistType(entity_type) || !ids.every(entity => entity > 0))
      throw new HttpError(400, 'There is no such thing to save.')
    setShortlisted(id, entity_type, ids, `${status}` === '1')
    return answer({entity_id: `${entity_id}`})
  })
})
