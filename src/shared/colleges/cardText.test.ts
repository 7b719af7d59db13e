import {BASE_URL, STUDY_ABROAD_BASE_URL} from '#/core/serviceUrls'
import {collegePageUrl, formatRatingLabel, getFormatedRank, getSubDomainFromUrl, rankOf} from './cardText'

test.each([
  ['1', '1st'],
  ['2', '2nd'],
  ['3', '3rd'],
  ['4', '4th'],
  ['11', '11th'],
  ['12', '12th'],
  ['13', '13th'],
  ['21', '21st'],
  ['101', '101st'],
  ['112', '112th'],
  ['0', '0th'],
  ['12a', '12th'],
  ['101 - 150', '101-150th'],
  ['1-2-3', ''],
  ['x-5', ''],
  ['abc', ''],
  ['', ''],
])('rank %j reads %j', (rank, text) => expect(getFormatedRank(rank)).toBe(text))

test('a rating is a place in the ranking if it is a number, else a grade', () => {
  expect([5, '12', 0, 'A+', ''].map(formatRatingLabel)).toEqual([
    'Ranking',
    'Ranking',
    'Rating',
    'Rating',
    '',
  ])
})

test.each([
  ['https://engineering.example.com/page.html', 'engineering.example'],
  ['engineering.example.com', 'engineering.example'],
  ['http://localhost:8080/a.b', 'www'],
  ['', 'www'],
  [null, 'www'],
])('%s is on %s', (url, host) => expect(getSubDomainFromUrl(url)).toBe(host))

describe('the one ranking of a card', () => {
  const all = {nirf_ranking: 5, rank_qlr: 'A+', the_ranking: '301-350', qs_ranking: '21'}
  test.each([
    [all, 3, 'Rank 5th by NIRF'],
    [all, 2, 'Quillora Rating A+'],
    [all, '2', 'Quillora Rating A+'],
    [all, undefined, 'Quillora Rating A+'],
    [{...all, nirf_ranking: 'unranked', rank_qlr: ''}, 3, 'Rank 301-350th by THE'],
    [{...all, nirf_ranking: 0, rank_qlr: ''}, 1, 'Rank 21st by QS'],
    [{the_ranking: 8}, undefined, undefined],
    [{the_ranking: 8}, '1', undefined],
    [{the_ranking: 8}, 1, undefined],
    [{}, 3, undefined],
  ])('%j sorted by %s shows %s', (ranks, sort, text) =>
    expect(rankOf({college_id: 1, ...ranks}, sort)?.join('')).toBe(text),
  )
})

test.each([
  ['colleges/iit', 'indianCollegeListing', `${BASE_URL}/colleges/iit#exams`],
  ['/colleges/iit', undefined, `${BASE_URL}/colleges/iit#exams`],
  ['mit', 'studyAbroadListing', `${STUDY_ABROAD_BASE_URL}/mit#exams`],
  ['https://example.com/mit', 'studyAbroadListing', 'https://example.com/mit'],
  [undefined, 'indianCollegeListing', undefined],
] as const)('%s in %s opens %s', (overview_url, pageType, url) =>
  expect(collegePageUrl({college_id: 1, overview_url}, pageType, '#exams')).toBe(url),
)
