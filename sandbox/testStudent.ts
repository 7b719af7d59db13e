import type {FastifyInstance} from 'fastify'
import {readSettings} from '../src/platform/settings'
import type {Account} from './accounts'
import {controls} from './controls'

const {WEB_API_KEY} = readSettings({})

/**
 * Signs in a student whose requests have the headers of the app:
 *
 *   const asha = testStudent(server, {name: 'Asha'})
 *   const {status, data} = await asha.send('/dashboard.com/api/1/dashboard/user/intro')
 *
 * With a body as the second argument, it sends a POST, or the method in the third argument.
 */
export function testStudent(server: FastifyInstance, fields?: Partial<Account>) {
  const {user, login} = controls.signIn(fields)
  const headers = {'x-api-key': WEB_API_KEY, authorization: `Bearer ${login.cookies.qlr_jwt_access}`}
  const send = async (url: string, payload?: object, method: 'POST' | 'PUT' | 'DELETE' = 'POST') => {
    const answer = await server.inject({url, headers, payload, method: payload ? method : 'GET'})
    return {status: answer.statusCode, data: answer.json().data}
  }
  return {user, send}
}
