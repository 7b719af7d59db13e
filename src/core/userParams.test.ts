import type {UserDetailsRecord} from './loginStore'
import {
  fetchNewsListingParams,
  fetchRightHandBlockParams,
  getExamListingParams,
  getPrimaryStreams,
  mapUserDetailAndShortlistParams,
  type ShortlistIds,
  shortlistConstants,
  userDataConstants,
} from './userParams'

const user: UserDetailsRecord = {
  id: 7,
  education_level: {id: 13, old_level_id: 4, preferred_education_levels: [14, 17]},
  user_preferences: [{id: 5}, {id: 3}],
  user_interests: {
    indian_colleges: [
      {stream_id: 1, is_primary: 0},
      {stream_id: 2, is_primary: 1},
    ],
    school: [{id: 30, stream_id: 3, is_primary: 0}],
  },
}

test('merged lists have no duplicate ids; a single list may be missing', () => {
  const lists = shortlistConstants({indian_exam: [1, 2], indian_sub_exam: [2, 3], abroad_college: []})
  expect(lists).toMatchObject({
    excludedExamList: '1,2,3',
    excludedIndianExamList: '1,2,3',
    excludedAbroadExamList: '',
    excludedAbroadCollegesList: '',
  })
  expect(lists.excludedArticleList).toBeUndefined()
  expect(shortlistConstants(null).excludedExamList).toBe('')
})

test.each([
  [
    'falls back to the only area that has one',
    {study_abroad: {id: 7, relevent_ids: {indian_colleges: 4, online_degree: 9}}},
    [null, 4, 7, 7, 9],
  ],
  [
    'falls back to colleges in India first',
    {
      indian_colleges: {id: 2, relevent_ids: {study_abroad: 21}},
      online_degree: {id: 5, relevent_ids: {study_abroad: 51}},
    },
    [2, 2, undefined, 21, 5],
  ],
  ['has no fallback without any streams', undefined, [null, undefined, undefined, undefined, undefined]],
])('an area without a stream %s', (_, streams, [indian, indianRelv, abroad, abroadRelv, online]) => {
  expect(getPrimaryStreams(streams)).toEqual({
    indianPrimaryStream: indian,
    indianPrimaryStreamRelv: indianRelv,
    abroadPrimaryStream: abroad,
    abroadPrimaryStreamRelv: abroadRelv,
    onlineDegreePrimaryStream: online,
  })
})

test('a user’s studies and interests', () => {
  expect(userDataConstants(user)).toEqual({
    targetYear: undefined,
    currentLevel: 13,
    oldLevelId: 4,
    preferredLevel: '14,17',
    aspiringStream: 30,
    userPreferences: '5,3',
    indianPrimaryStream: 2,
    fetchShowIndianStatus: true,
    fetchShowAbroadStatus: true,
    fetchShowDegreeStatus: false,
    fetchShowCertificationStatus: false,
    fetchShowCompititionStatus: false,
    fetchShowSchoolStatus: false,
    fetchShowAdmissionStatus: false,
  })
  expect(userDataConstants(null).fetchShowIndianStatus).toBe(false)
})

test('a null in a list of the profile doesn’t affect the other records', () => {
  const student = {
    id: 7,
    user_preferences: [null, {id: '5'}],
    user_interests: {indian_colleges: [null, {stream_id: 4, is_primary: 1}], school: [null]},
  } as unknown as UserDetailsRecord
  expect(userDataConstants(student)).toMatchObject({
    indianPrimaryStream: 4,
    fetchShowIndianStatus: true,
    aspiringStream: undefined,
  })
  expect(mapUserDetailAndShortlistParams(student, null)).toMatchObject({u_indian_stream: [4]})
})

test('an empty list may come as an empty record', () => {
  const student = {id: 7, education_level: {preferred_education_levels: {}}} as unknown as UserDetailsRecord
  expect(userDataConstants(student).preferredLevel).toBe('')
  const saved = {indian_exam: {}, other_exam: [4], indian_college: {}} as unknown as ShortlistIds
  expect(shortlistConstants(saved)).toMatchObject({excludedExamList: '4', excludedIndianCollegesList: ''})
})

test('a listing’s query describes the user, the shortlist, or both', () => {
  const shortlist = {indian_degrees: [4], shortlisted_country: [9, 10]}
  const ofShortlist = {
    shortlisted_degrees: '4',
    shortlisted_exams: '',
    shortlisted_specializations: '',
    shortlisted_country: '9,10',
  }
  const ofUser = {
    user_id: 7,
    u_indian_stream: [1, 2],
    u_school_stream: [3],
    u_current_education_level: 13,
    u_user_preference: [5, 3],
    u_preferred_education_level: [14, 17],
  }
  expect(mapUserDetailAndShortlistParams(null, shortlist)).toEqual(ofShortlist)
  expect(mapUserDetailAndShortlistParams(user, null)).toEqual(ofUser)
  expect(mapUserDetailAndShortlistParams(user, shortlist)).toEqual({...ofUser, ...ofShortlist})
})

test.each([
  [14, 3, 2],
  [12, 3, 1],
  [14, 13, 23],
  [14, undefined, 23],
])('level %s in domain %s is admission level %s', (level, domain, admissionLevel) => {
  expect(fetchRightHandBlockParams(level, 7, domain).adm_level).toBe(admissionLevel)
})

test('news and exams', () => {
  expect(fetchNewsListingParams(7, 13, 'all', undefined, 4, '5,3')).toMatchObject({stream: 4, limit: 18})

  const tabs = [{request_data: {exam_type: 'state', origin: 'tab', limit: 50}}]
  expect(getExamListingParams(7, '1,2', tabs, undefined, [{id: 'popular'}])).toEqual({
    user_id: 7,
    exclude_id: '1,2',
    sort_by: 'popular',
    exam_type: 'state',
    origin: 'tab',
    limit: 18,
  })
  expect(getExamListingParams(7, '', tabs, 5, [], 5)).not.toHaveProperty('exam_type')
})
