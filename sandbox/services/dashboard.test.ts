import type {Campaign} from '../../src/services/BaseCommonService'
import type {BrochureGroup} from '../../src/services/CollegeCommonService'
import {controls} from '../controls'
import {colleges} from '../data/colleges'
import {studies} from '../data/studies'
import {createSandbox} from '../server'
import {testStudent} from '../testStudent'

const server = createSandbox()
beforeEach(() => controls.reset())
afterAll(() => server.close())

function signIn(name: string) {
  const {user, send} = testStudent(server, {name})
  const save = (entity: object) =>
    send('/dashboard.com/api/1/dashboard/user/entity/shortlist', {user_id: user.id, status: '1', ...entity})
  const saved = async () =>
    (await send('/dashboard.com/api/2/dashboard/user/entity/shortlist')).data.response_json
  return {user, send, save, saved}
}

test('bookmarks belong to one student, and are marked in the listing of exams', async () => {
  const asha = signIn('Asha')
  const kabir = signIn('Kabir')
  const {data} = await asha.save({entity_type: 'indian_college', entity_id: '7,8'})
  expect(data).toEqual({entity_id: '7,8'})
  await asha.save({entity_type: 'indian_college', entity_id: '7', status: '0'})
  await asha.save({entity_type: 'exam', entity_id: '1'})
  expect(await asha.saved()).toMatchObject({indian_college: [8], abroad_college: [], indian_exam: [1]})

  expect(await kabir.save({entity_type: 'exam', entity_id: '2', user_id: asha.user.id})).toMatchObject({
    status: 403,
  })
  expect(await kabir.save({entity_type: 'castle', entity_id: '2'})).toMatchObject({status: 400})
  expect(await kabir.saved()).toMatchObject({indian_college: [], indian_exam: []})

  const isFirstSaved = async ({send}: typeof asha) =>
    (await send('/listing.com/api/1/exams/listing')).data.listing[0].shortlisted
  expect([await isFirstSaved(asha), await isFirstSaved(kabir)]).toEqual([true, false])
})

test('a campaign shows "Applied" only to the student who has applied', async () => {
  const asha = signIn('Asha')
  const kabir = signIn('Kabir')
  const first = async ({send}: typeof asha) =>
    (await send('/www.quillora.com/dj-api/user-dashboard-featured-college?stream=1')).data[0]
  const {campaign_id, btn_text} = await first(asha)
  expect(btn_text).toBe('Apply')
  await asha.send('/www.quillora.com/api/tallimo-leads', {campaign_id, form_ids: []})
  expect(await first(asha)).toMatchObject({campaign_id, btn_text: 'Applied'})
  expect(await first(kabir)).toMatchObject({campaign_id, btn_text: 'Apply'})
})

test('featured colleges have the student’s stream as their main one', async () => {
  const {send} = signIn('Asha')
  for (const {id, name} of studies) {
    const {data} = await send(`/www.quillora.com/dj-api/user-dashboard-featured-college?stream=${id}`)
    const fields = (data as Campaign[]).map(
      ({campaign_id}) => colleges.find(({row}) => row.college_id === campaign_id)?.row.courses[0]?.stream,
    )
    expect({name, fields: [...new Set(fields)]}).toEqual({name, fields: [id]})
  }
})

test('every course has a brochure, and a college sends only its own', async () => {
  const {send} = signIn('Asha')
  const path = '/college.com/api/1/institution/download-brochure'
  // Abroad, several streams have the same degree.
  const abroad = await send(`${path}-list?college_id=5001`)
  const labels = (abroad.data as BrochureGroup[]).map(({label}) => label)
  expect(labels).toContain('Masters in Management')
  expect(new Set(labels).size).toBe(labels.length)

  const {data} = await send(`${path}-list?college_id=7&enquire_status=1`)
  const {id} = data[0].options[0]
  expect(await send(`${path}-mailer?college_id=7&course_id=${id}`)).toMatchObject({status: 200})
  expect(await send(`${path}-mailer?college_id=8&course_id=${id}`)).toMatchObject({status: 404})
})
