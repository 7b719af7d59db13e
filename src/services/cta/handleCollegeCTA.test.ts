import type {UserDetailsRecord} from '#/core/loginStore'
import {BASE_URL_COLLEGE_SERVICE, BREVANT_BASE_URL} from '#/core/serviceUrls'
import type {Campaign} from '#/services/BaseCommonService'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {getUserCampaignStatus, tallimoLevels} from './campaignMatch'
import {handleCollegeCTA, handleExamQuestionCard} from './handleCollegeCTA'

const server = recordingServer()

const user: UserDetailsRecord = {
  id: 7,
  name: 'Asha Rao',
  email: 'asha@example.com',
  phone_number: '9876543210',
  location: {loc_string: 'Mysuru, Karnataka', city_name: 'Mysuru', state_name: 'Karnataka', state_id: 12},
  city: [{id: 41, name: 'Mysore'}],
  education_level: {id: 13},
  target_year: 2027,
  user_interests: {
    indian_colleges: [],
    study_abroad: [{stream_id: 14}, {stream_id: 3}],
    school: [{stream_id: 9}],
  },
}
const audience = {level: 1, target_year: 2027, stream: 14, form_id: 501}

/** The answer to requests for a campaign. Leads and statistics are accepted. */
let campaign: ServerAnswer
beforeEach(() => {
  campaign = {}
  server.answer = ({address}) => (address.includes('/api/tallimo?') ? campaign : {status: 201})
})
const sent = (path: string) => server.requests.filter(({address}) => new URL(address).pathname.endsWith(path))
const leads = () => sent('/api/tallimo-leads').map(({body}) => body)
describe('matching a user with a campaign', () => {
  const other = {level: 2, target_year: 2027, stream: 14, form_id: 502}
  const otherStream = {...audience, stream: 18}
  const cases: [string, Partial<Campaign>, Partial<UserDetailsRecord>, string | false, number[] | null][] = [
    [
      'a campaign with an external page matches every user',
      {external: true, form_id: 9},
      {target_year: 1999},
      'external screen',
      [9],
    ],
    [
      'every matching entry adds its form',
      {stream_level: [audience, other], domain_stream: [{...audience, form_id: 503}]},
      {},
      'lead push',
      [501, 503],
    ],
    ['the second list alone is ignored', {domain_stream: [audience]}, {}, 'unfortunate screen', []],
    ['another stream asks for confirmation', {stream_level: [otherStream]}, {}, 'confirmation screen', null],
    ['another year doesn’t match', {stream_level: [audience]}, {target_year: 2028}, 'unfortunate screen', []],
    [
      'only the first area of interest counts',
      {stream_level: [{...audience, stream: 9}]},
      {},
      'confirmation screen',
      null,
    ],
    [
      'a user without a level of the campaigns matches every level',
      {stream_level: [other]},
      {education_level: {id: 11}},
      'lead push',
      [502],
    ],
    [
      'an entry for any level matches only such users',
      {stream_level: [{...audience, level: 23}]},
      {},
      'unfortunate screen',
      [],
    ],
    [
      'without interests there is no match',
      {external: true, form_id: 9},
      {user_interests: undefined},
      false,
      null,
    ],
  ]
  test.each(cases)('%s', async (_, b2bData, difference, status, formIds) => {
    expect(getUserCampaignStatus({user: {...user, ...difference}, b2bData})).toBe(status)
    await server.settled()
    expect(leads()).toEqual(formIds ? [expect.objectContaining({form_ids: formIds})] : [])
  })

  test('saving something without a matching campaign posts no lead', async () => {
    expect(getUserCampaignStatus({user, b2bData: {}, shortlisted: true})).toBe(false)
    expect(getUserCampaignStatus({user: 7, b2bData: {external: true}})).toBe(false)
    await server.settled()
    expect(leads()).toEqual([])
  })

  test.each([
    [{status: 201}, true],
    [{status: 500}, false],
    ['none', false],
  ] as [ServerAnswer, boolean][])('a lead answered with %j was accepted: %s', async (answer, applied) => {
    server.answer = answer
    const result = await new Promise(setApplied =>
      getUserCampaignStatus({user, b2bData: {external: true}, setApplied}),
    )
    expect(result).toBe(applied)
  })

  test.each([
    [11, 23],
    [12, 1],
    [13, 1],
    [14, 2],
    [32, 2],
    [33, 23],
    [undefined, 23],
  ])('education level %s is campaign level %s', (id, level) => expect(tallimoLevels(id)).toBe(level))
})

test('an action is counted, and its entity’s campaign gets a lead', async () => {
  campaign = {body: {campaign_id: 77, utm_source: 'theirs', stream_level: [audience]}}
  handleCollegeCTA({
    user,
    entity_id: 5,
    entity_type: 'college',
    entityDetails: {college_id: 5},
    shortlisted: true,
    action: 'college-shortlist',
    action_location: 'college-shortlist-app',
    url: 'college-shortlist-app',
  })
  await server.settled()

  expect(sent('/donwload-enquire-cta-update')).toMatchObject([
    {
      method: 'POST',
      address: `${BASE_URL_COLLEGE_SERVICE}/api/1/institution/donwload-enquire-cta-update`,
    },
  ])
  expect(sent('/donwload-enquire-cta-update')[0]?.body).toEqual({
    uid: 7,
    action: 'college-shortlist',
    device: 'Android',
    college_course_id: 0,
    brochure_types: '',
    action_location: 'college-shortlist-app',
    entity_type: 'college',
    stat_entity_type: 'college',
    url: 'college-shortlist-app',
    shortlisted: true,
  })
  expect(sent('/api/tallimo')[0]?.address).toBe(
    `${BREVANT_BASE_URL}/api/tallimo?populate_page=college&entity_type=college&entity_id=5&inventory_type=single_apply_button&action_location=Pos_1&slot=1&utm_campaign=Single+Apply+App&utm_source=Single+Apply+App&utm_medium=Single+Apply+App`,
  )
  expect(leads()).toEqual([
    {
      uid: 7,
      campaign_id: 77,
      current_education_level: 13,
      display_name: 'Asha Rao',
      email: 'asha@example.com',
      mobile_number: '9876543210',
      user_location: 'Mysuru, Karnataka',
      city: 'Mysore',
      state: 'Karnataka',
      utm_medium: 'discover_apply',
      utm_source: 'Right Block Dashboard',
      action_location: '',
      exam_id: null,
      college_id: 5,
      course_id: null,
      auto_city: 'Mysore',
      auto_state: 'Karnataka',
      state_id: 12,
      city_id: 41,
      utm_campaign: '',
      degree: null,
      branch: null,
      entity_id: 0,
      entity_type: '',
      form_ids: [501],
    },
  ])
})

test('the statistics contain the known fields of the entity', async () => {
  handleCollegeCTA({user: 7, action: 'sync_events', entity_type: null})
  handleCollegeCTA({
    user: null,
    entity_type: 'Ebook',
    entityDetails: {id: 3, entity_type: 'ebook'},
    shortlisted: null,
  })
  await server.settled()
  const records = sent('/donwload-enquire-cta-update').map(({body}) => body)
  expect(records).toHaveLength(2)
  expect(records).toContainEqual(
    expect.objectContaining({uid: 7, entity_type: 'null', stat_entity_type: 'null'}),
  )
  expect(records).toContainEqual(
    expect.objectContaining({
      uid: null,
      entity_id: 3,
      stat_entity_id: 3,
      entity_type: 'ebook',
      shortlisted: null,
    }),
  )
})

test.each([
  ['an empty answer is a campaign without a match, which gets a lead', {body: {}}, 1],
  ['after an error, no lead is posted', {status: 500}, 0],
  ['nor after a lost connection', 'none', 0],
] as [string, ServerAnswer, number][])('%s', async (_, answer, count) => {
  campaign = answer
  handleCollegeCTA({user, entity_id: 5, entity_type: 'college', shortlisted: false})
  await server.settled()
  expect(leads()).toHaveLength(count)
})

test('the campaign of each chosen exam gets a lead', async () => {
  campaign = {
    body: {11: {campaign_id: 1, external: true, form_id: 9}, 12: {campaign_id: 2, stream_level: [audience]}},
  }
  await handleExamQuestionCard(user, '11,12')
  await server.settled()
  expect(sent('/api/tallimo')[0]?.address).toContain('exam_ids=11,12')
  expect(leads()).toHaveLength(2)
  expect(leads()).toContainEqual(
    expect.objectContaining({exam_id: '11', form_ids: [9], utm_source: 'Exam Card Dashboard'}),
  )
  expect(leads()).toContainEqual(expect.objectContaining({exam_id: '12', form_ids: [501]}))

  campaign = {status: 503}
  await handleExamQuestionCard(user, '13')
  await server.settled()
  expect(leads()).toHaveLength(2)
})
