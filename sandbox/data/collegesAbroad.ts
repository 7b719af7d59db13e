/*
 * Generates 140 fictional universities in twelve countries, in the same record format as the
 * Indian colleges and with the help of their functions for photos, ratings and ranking. Each
 * invented place name seeds its own generator and yields one university, whose fees start from
 * what its country usually costs. Afterwards the whole list is ranked twice, and the places are
 * stretched into rank numbers with gaps. All of it happens on import, in this order.
 */
import type {Candidate} from '../filters'
import {SeededRandom} from '../random'
import {byPosition, type CollegeRecord, type Course, examLinks, photos, rank, ratingOf} from './colleges'
import {examsForAbroad, slugOf} from './exams'
import {neighboursOf, studies} from './studies'

/** The cities of each country, and the fee for a year in rupees. */
const COUNTRIES: Record<string, {cities: string; fee: number}> = {
  'United States': {cities: 'Boston, Chicago, Austin, Seattle, San Diego, Atlanta', fee: 2_900_000},
  'United Kingdom': {cities: 'London, Manchester, Leeds, Glasgow, Bristol', fee: 1_900_000},
  Canada: {cities: 'Toronto, Vancouver, Montreal, Calgary', fee: 1_500_000},
  Australia: {cities: 'Melbourne, Sydney, Brisbane, Perth', fee: 2_000_000},
  Germany: {cities: 'Berlin, Munich, Hamburg, Dresden', fee: 60_000},
  Ireland: {cities: 'Dublin, Cork, Galway', fee: 1_200_000},
  France: {cities: 'Paris, Lyon, Toulouse', fee: 420_000},
  Netherlands: {cities: 'Amsterdam, Delft, Utrecht', fee: 1_100_000},
  Singapore: {cities: 'Singapore', fee: 1_700_000},
  'New Zealand': {cities: 'Auckland, Wellington', fee: 1_600_000},
  Italy: {cities: 'Milan, Bologna, Turin', fee: 230_000},
  Malaysia: {cities: 'Kuala Lumpur, Penang', fee: 380_000},
}
const countries = Object.entries(COUNTRIES).map(([name, {cities, fee}], index) => ({
  id: index + 1,
  name,
  cities: cities.split(', ') as [string],
  fee,
}))

/**
 * The factors multiply the fee of the country, and the order of the keys gives the degree ids,
 * from 1 for Bachelors to 5 for Graduate Diploma. The facets find the id by position, so the two
 * can't drift apart.
 */
const DEGREES = {Bachelors: 1, Masters: 1.25, MBA: 1.7, PhD: 0.6, 'Graduate Diploma': 0.8}
const degreeNames = Object.keys(DEGREES) as (keyof typeof DEGREES)[]
const MANAGEMENT = 2
const OWNERSHIPS = ['Public', 'Private']

export const abroadChoices = {
  country: byPosition(countries.map(({name}) => name)),
  stream: new Map(studies.map(({id, name}) => [id, name])),
  degree: byPosition(degreeNames),
  exam: new Map(examsForAbroad.map(({exam_id, short_name = ''}) => [exam_id, short_name])),
  ownership: byPosition(OWNERSHIPS),
}

const STARTS = 'Ash, Elm, North, Hal, Wyn, Brook, Thorn, Lark, Stone, Mar, Fern, Kings, Oak, Raven'.split(
  ', ',
)
const ENDS = 'moor, worth, den, bourne, ridge, well, stead, haven, ford, more'.split(', ')
/**
 * Fourteen beginnings times ten endings give 140 different places. Since each name contains its
 * place, no check for duplicates is needed.
 */
const places = STARTS.flatMap(start => ENDS.map(end => start + end))

function found(place: string, index: number): Candidate<CollegeRecord> {
  const random = new SeededRandom(place)
  const {between, chance, one, some} = random
  const fame = chance()
  const country = one(...(countries as [(typeof countries)[0]]))
  const displayName = one(
    `University of ${place}`,
    `${place} University`,
    `University of ${place}`,
    `${place} University`,
    `${place} Institute of Technology`,
    `${place} School of Business and Economics`,
  )
  const isPrivate = chance() < 0.35
  // Public universities get a level from 0.8 to 1.3, private ones from 1.3 to 1.8.
  const level = (isPrivate ? 1.3 : 0.8) + chance() * 0.5
  // The stream in the college's name comes first.
  const main = /Technology/.test(displayName) ? 1 : /Business/.test(displayName) ? MANAGEMENT : undefined
  // Without a telling word in its name, a university has no main stream and draws from all
  // studies.
  const others = some(main ? neighboursOf(main) : studies, between(2, 5))
  const courses = [...studies.filter(({id}) => id === main), ...others].flatMap(
    ({id: stream, name, branches}) => {
      // Drawn once per stream, so its degrees differ only by their factors. At a price of 60,000,
      // a Masters costs 75,000 and a PhD 36,000.
      const price = country.fee * level * (0.85 + chance() * 0.35)
      // The MBA is removed after the draw, so other streams can end up with fewer degrees than
      // drawn, or with none if it was the only one.
      return some(degreeNames, between(1, 4))
        .filter(degree => degree !== 'MBA' || stream === MANAGEMENT)
        .map(degree => ({
          stream,
          degree,
          name: degree === 'MBA' ? degree : `${degree} in ${name}`,
          branches: some(branches, between(1, 4)),
          fee: Math.round((price * DEGREES[degree]) / 1000) * 1000,
        }))
    },
  )
  const exams = some(examsForAbroad, between(0, 4))
  // Starts at 5001 to stay clear of the Indian colleges, whose ids run from 1 to 720.
  const college_id = 5001 + index

  return {
    row: {
      college_id,
      displayName,
      city: one(...country.cities),
      state: country.name,
      college_image: fame > 0.6 || chance() < 0.85 ? photos(displayName, between(1, 4)) : [],
      overview_url: `colleges/${slugOf(displayName)}`,
      rating: ratingOf(fame, random),
      ownership: OWNERSHIPS[isPrivate ? 1 : 0],
      establishment_year: between(1780, 2005),
      exams: examLinks(exams),
      degree_count: courses.length,
      course_count: courses.reduce((count, {branches}) => count + branches.length, 0),
      courses: courses.map((course, place): Course => ({...course, id: college_id * 100 + place})),
      fame,
      places: {},
    },
    facets: courses.map(({stream, degree, fee}) => ({
      country: [country.id],
      stream: [stream],
      degree: [degreeNames.indexOf(degree) + 1],
      exam: exams.map(({exam_id}) => exam_id),
      fee: [fee],
      ownership: [isPrivate ? 2 : 1],
    })),
  }
}

export const collegesAbroad = places.map(found)

export const ABROAD_SORTS = {qs: 1, the: 2}
rank(collegesAbroad, ABROAD_SORTS.qs, 0.4)
rank(collegesAbroad, ABROAD_SORTS.the, 0.4)
for (const {row} of collegesAbroad) {
  // Places count from 0, so the first in `qs` gets rank 11, the second 18, and the last with a
  // rank, place 89, gets 634. Those further down keep no rank at all.
  const {qs = 0, the = 0} = {qs: row.places[ABROAD_SORTS.qs], the: row.places[ABROAD_SORTS.the]}
  // Leaves gaps, since the real rankings have many more universities.
  if (qs < 90) row.qs_ranking = 11 + qs * 7
  if (the < 105) row.the_ranking = 8 + the * 6
}
