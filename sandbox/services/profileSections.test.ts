import {controls} from '../controls'
import {createSandbox} from '../server'
import {testStudent} from '../testStudent'

const server = createSandbox()
beforeEach(() => controls.reset())
afterAll(() => server.close())

function signIn() {
  const {user, send} = testStudent(server)
  return {
    user,
    send(method: 'GET' | 'POST' | 'DELETE', path: string, fields: object = {}) {
      const own = {user_id: user.id, ...fields}
      const url = `/dashboard.com/api/1/dashboard/${path}`
      if (method !== 'GET') return send(url, own, method)
      return send(
        `${url}?${new URLSearchParams(Object.entries(own).map(([key, value]) => [key, `${value}`]))}`,
      )
    },
  }
}

test('an update changes the entry that was requested last, and adds one after the list was requested', async () => {
  const {send} = signIn()
  const list = async () => (await send('GET', 'targeted-exam/overview')).data.response_json
  const save = (exam: number) => send('POST', 'targeted-exam/update', {exam})
  const exams = async () => (await list()).map((entry: {exam: {id: number}}) => entry.exam.id)

  await save(1)
  await save(2)
  const [first] = await list()
  await send('GET', 'targeted-exam/overview', {targeted_exam_id: first.id})
  await save(3)
  expect(await exams()).toEqual([3, 2])
  await save(4)
  expect(await exams()).toEqual([3, 2, 4])

  expect(await send('DELETE', 'targeted-exam/delete', {targeted_exam_id: first.id})).toMatchObject({
    status: 200,
  })
  expect(await exams()).toEqual([2, 4])
  expect(await send('GET', 'targeted-exam/overview', {user_id: 1})).toMatchObject({status: 403})
})

test('a new current level needs new preferences', async () => {
  const {send} = signIn()
  const current = {currently_pursuing: 1, passing_year: 2027}
  const save = (education_level: number) =>
    send('POST', 'education-history/update', {...current, education_level})
  const preferences = async () =>
    (await send('GET', 'education-preference/overview')).data.response_json[0].cards.length

  expect([(await save(12)).data, await preferences()]).toEqual([{}, 1])
  expect([(await save(17)).data, await preferences()]).toEqual([{update_preference: true, level: 17}, 0])
  const answers = {
    education_level: 17,
    interest_type: 5,
    stream: {id: 2, name: 'Management'},
    target_year: 2028,
  }
  await send('POST', 'education-preference/update', {...answers, update_preference: true, degree: []})
  expect(await preferences()).toBe(1)
  const {current_pursuing, past_education} = (await send('GET', 'education-history/overview')).data
    .response_json
  expect([current_pursuing.length, past_education.length]).toEqual([1, 1])
})
