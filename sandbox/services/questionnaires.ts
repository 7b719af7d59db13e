import {signedInUser} from '../accounts'
import {answer, service} from '../service'

/** The guided questionnaires. An account's `idp_type` names the one that waits for the student. */
export const questionnaires = service('idp', app => {
  app.get('/api/1/user_dashboard/get-idp', async request => {
    const {idp_type = 'no-action', admission_preference_status = 1} = signedInUser(request)
    return answer({idp_type, admission_preference_status})
  })
})
