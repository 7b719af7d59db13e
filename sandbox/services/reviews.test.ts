import {controls} from '../controls'
import {createSandbox} from '../server'
import {testStudent} from '../testStudent'

const server = createSandbox()
beforeEach(() => controls.reset())
afterAll(() => server.close())

const PATH = '/college.com/api/1/institution'

test('only its author can read and change a draft', async () => {
  const asha = testStudent(server, {name: 'Asha'})
  const kabir = testStudent(server, {name: 'Kabir'})
  const {course_list} = (await asha.send(`${PATH}/search?college_id=1`)).data
  const choice = {college_id: 1, college_course: course_list[0].options[0].id, graduation_year: 2026}
  const {id} = (await asha.send(`${PATH}/write-reviews`, choice)).data
  expect(await asha.send(`${PATH}/write-reviews`, {...choice, college_course: 0})).toMatchObject({
    status: 400,
  })

  const drafts = async ({send}: typeof asha) =>
    (await send(`${PATH}/draft-reviews`)).data.user_draft_reviews.map((draft: {id: number}) => draft.id)
  expect([await drafts(asha), await drafts(kabir)]).toEqual([[id], []])
  expect(await kabir.send(`${PATH}/draft-reviews/${id}`)).toMatchObject({status: 404})
  expect(await kabir.send(`${PATH}/draft-reviews/${id}`, {}, 'PUT')).toMatchObject({status: 404})
  expect(await asha.send(`${PATH}/draft-reviews/${id}`, {college_infra: 'Half'}, 'PUT')).toMatchObject({
    status: 400,
  })
})

test('the storage accepts a file once, and only as the last field of its form', async () => {
  const {send} = testStudent(server)
  const {url, fields} = (await send(`${PATH}/upload-media-url//png`)).data
  const store = async (parts: [string, string | File][]) => {
    const form = new FormData()
    for (const [name, value] of parts) form.append(name, value)
    const request = new Request('http://storage', {method: 'POST', body: form})
    const {statusCode} = await server.inject({
      method: 'POST',
      url: new URL(url).pathname,
      headers: {'content-type': `${request.headers.get('content-type')}`},
      payload: Buffer.from(await request.arrayBuffer()),
    })
    return statusCode
  }
  const form = Object.entries<string>(fields)
  const file: [string, File] = ['file', new File(['pixels'], 'a.png', {type: 'image/png'})]
  expect([
    await store([file, ...form]),
    await store([file]),
    await store([...form, file]),
    await store([...form, file]),
  ]).toEqual([403, 403, 204, 403])
})
