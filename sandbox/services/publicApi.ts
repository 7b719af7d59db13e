import {settings} from '../controls'
import {answer, service} from '../service'
import {screenOf} from './deepLinks'

/** The public API. Builds that are neither live nor beta ask the staging backend for the same. */
export const publicApi = service(['api', 'staging'], app => {
  app.get('/api/1/app-version/', async () => {
    const {appVersion} = settings
    return answer({
      android: {...appVersion, url: '/www.com/app'},
      ios: {...appVersion, url: '/www.com/app'},
    })
  })

  app.get<{Querystring: {url?: string}}>('/api/1/identify-deeplink/', async ({query}) =>
    answer(screenOf(query.url ?? '')),
  )
})
