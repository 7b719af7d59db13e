import type {QuestionCard} from '../../src/services/DiscoverCommonService'
import type {Account} from '../accounts'
import {controls} from '../controls'
import {createSandbox} from '../server'
import {testStudent} from '../testStudent'

const server = createSandbox()
beforeEach(() => controls.reset())
afterAll(() => server.close())

function signIn(fields?: Partial<Account>) {
  const {user, send} = testStudent(server, fields)
  return {
    user,
    send: async (path: string, payload?: object) => (await send(`/dashboard.com${path}`, payload)).data,
  }
}

test('the questions of a section are asked once each, and the answers are saved', async () => {
  const {user, send} = signIn()
  const asked: string[] = []
  for (;;) {
    const card: QuestionCard = await send('/api/2/dashboard/user/question-card?section=indian_college')
    const {label = '', options = []} = card
    if (!options.length) break
    expect(asked).not.toContain(label)
    asked.push(label)
    await send('/api/1/dashboard/user/question-card', {
      user_id: user.id,
      section: 'indian_college',
      card_name: label,
      stream: 1,
      value: label === 'indian_location' ? ' ' : `${options[0]?.id}`,
      selected_locations: label === 'indian_location' ? [options[0]] : undefined,
    })
  }
  expect(asked.length).toBeGreaterThan(3)
  const {response_json: record} = await send('/api/2/dashboard/user/entity/shortlist')
  expect(record).toMatchObject({
    indian_exam: [1],
    fees: {indian_fees: {stream_1: '100000'}},
    mode: {indian_mode: {stream_1: '1'}},
    location: {indian_location: {stream_1: [{state_id: expect.any(Number), city_id: expect.any(Number)}]}},
  })
})

test('the tabs differ for pupils, for students, and for plans to study abroad', async () => {
  const firstTabs = async (fields?: Partial<Account>) => {
    const {exam, news} = await signIn(fields).send('/api/1/dashboard/discover/filters')
    return [exam[0].title, news[0].title]
  }
  expect(await firstTabs({education_level: {id: 7}})).toEqual(['Olympiads', 'School'])
  expect(await firstTabs()).toEqual(['Engineering', 'Colleges'])
  expect(await firstTabs({user_preferences: [{id: 3}]})).toEqual(['International', 'Study abroad'])
})
