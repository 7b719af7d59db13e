import {signedInUser} from '../accounts'
import {settings} from '../controls'
import {exams} from '../data/exams'
import {screenOf} from '../deepLinks'
import {linksFor} from '../quickLinks'
import {answer, HttpError, type Query, service} from '../service'

/** The public API. Builds that are neither live nor beta use the staging backend instead. */
export const publicApi = service(['api', 'staging'], app => {
  app.get('/api/1/app-version/', async () => {
    const {appVersion} = settings
    return answer({
      android: {...appVersion, url: '/www.quillora.com/app'},
      ios: {...appVersion, url: '/www.quillora.com/app'},
    })
  })

  app.get<{Querystring: {url?: string}}>('/api/1/identify-deeplink/', async ({query}) =>
    answer(screenOf(query.url ?? '')),
  )

  app.get<{Querystring: Query}>('/api/2/banners-quick-links/', async ({query}) => answer(linksFor(query)))

  app.get<{Querystring: {exam_id?: string}}>('/api/1/exam/download-brochure', async request => {
    const {email} = signedInUser(request)
    const exam = exams.find(({row}) => `${row.exam_id}` === request.query.exam_id)
    if (!exam) throw new HttpError(404, 'There is no such exam.')
    if (!email) throw new HttpError(400, 'There is no e-mail address to send the guide to.')
    return answer({}, `The guide to ${exam.row.exam_name} is on its way to ${email}.`)
  })
})
