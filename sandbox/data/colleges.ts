/*
 * Generates 720 fictional Indian colleges with courses, fees, exams and ratings, along with the
 * values by which they can be filtered. Each college is drawn from a generator seeded with its
 * index, so every run gives the same data, but a shared set of used names makes the order of
 * creation matter, too. Once all exist, they are ranked by fame in three sort orders, and the
 * published ranks are derived from the places found there. These steps run while the module loads,
 * so importers see finished records.
 */
import type {College} from '../../src/services/ListingServices'
import type {CityEntry} from '../../src/store/signUpFields'
import type {Candidate} from '../filters'
import {picture} from '../media'
import {SeededRandom} from '../random'
import {cities, cityNamed} from './cities'
import {type ExamRecord, entranceExams, slugOf} from './exams'
import {ALL_STREAMS, branchesFor, branchId, costOf, degreeId, neighboursOf, studies} from './studies'

export interface Course {
  /**
   * The college's id times 100 plus the course's position, so college 7 has courses 700, 701 and
   * so on. Ids stay unique as long as no college has more than a hundred courses.
   */
  id: number
  stream: number
  degree: string
  /** Unique within the college: "B.Tech", but "Masters in Law", since several streams have a Masters degree. */
  name: string
  branches: string[]
  /** In rupees a year. */
  fee: number
}
export interface CollegeRecord extends College {
  college_id: number
  displayName: string
  courses: Course[]
  /** From 0 to 1. Decides the rankings. */
  fame: number
  /** Its position in each sort order. */
  places: Record<number, number>
}

const WORDS =
  'Anvira, Tarunika, Sudhanvi, Vidyamrit, Aryavan, Madhurva, Chandravan, Suvarnam, Dhruvali, Prabhasi, Jyotivan, Ishvani, Kalpatara, Navodhya, Meghvani, Rishivan, Satvanti, Taradeep, Udayvani, Vasantari, Yashovan, Arunvali, Belvana, Chitravan, Girivani, Harshvali, Indravan, Kiranvali, Lokmitra, Nilavani, Omkarvan, Padmavan, Sagarvan, Tejasvan, Urmivan, Vanamali, Amritvan, Devarshi, Gyanvardh, Himadri, Kaustubh, Malhari, Nakshatra, Pushpavan, Rudraksh, Saptarang, Trishika, Vrindali, Abhinavam, Bhaskarvan'.split(
    ', ',
  ) as [string]

/** Parts of the names of colleges by stream. */
const FORMS: Record<number, [string, ...string[]]> = {
  1: ['Institute of Technology', 'College of Engineering', 'Institute of Engineering and Technology'],
  2: ['School of Management', 'Business School', 'Institute of Management Studies'],
  3: ['Medical College', 'Institute of Medical Sciences', 'College of Medicine'],
  4: ['Law College', 'School of Law'],
  5: ['School of Design', 'Institute of Design'],
  6: ['College of Commerce', 'Commerce and Economics College'],
  7: ['Science College', 'Institute of Science'],
  8: ['Arts College', 'College of Arts and Humanities'],
  9: ['College of Pharmacy', 'Institute of Pharmaceutical Sciences'],
  10: ['School of Architecture', 'College of Architecture and Planning'],
  11: ['Institute of Hotel Management', 'School of Hospitality'],
  12: ['College of Computer Applications', 'Institute of Information Sciences'],
  13: ['School of Media', 'Institute of Mass Communication'],
  14: ['Agricultural College', 'Institute of Agricultural Sciences'],
  19: ['College of Education', 'Teachers’ Training College'],
}
/** Common streams are repeated, to make them more likely. */
const MAIN_STREAMS = [
  1, 1, 1, 1, 1, 1, 2, 2, 2, 3, 3, 4, 5, 6, 6, 7, 7, 8, 8, 9, 10, 11, 12, 13, 14, 19,
] as unknown as [number]

const BIG_CITIES =
  'Mumbai, Pune, Bengaluru, Chennai, Hyderabad, Kolkata, New Delhi, Ahmedabad, Jaipur, Lucknow'
    .split(', ')
    .flatMap(name => cityNamed(name) ?? []) as [CityEntry]

/** Fees relative to those of private colleges. */
const OWNERSHIPS = {Government: 0.18, Private: 1, Deemed: 1.45, 'Government Aided': 0.35}
const FACILITIES = ['Hostel', 'Library', 'Laboratories', 'Sports Ground', 'Wi-Fi Campus', 'Cafeteria', 'Gym']
/**
 * createCollege writes 1 for a university and 2 for a college as plain numbers, so this order must
 * not change without it.
 */
const INSTITUTE_TYPES = ['University', 'College']

/**
 * Ids start at 1, in the order of the list. Facets have to use the same numbers: "Deemed", the
 * third key of OWNERSHIPS, is 3.
 */
export const byPosition = (names: string[]) => new Map(names.map((name, index) => [index + 1, name]))
export const collegeChoices = {
  state: new Map(cities.map(({state_id, state_name}) => [state_id, state_name])) as Map<number, string>,
  city: new Map(cities.map(({city_id, city_name}) => [city_id, city_name])) as Map<number, string>,
  ownership: byPosition(Object.keys(OWNERSHIPS)),
  entity_type: byPosition(INSTITUTE_TYPES),
  facility: byPosition(FACILITIES),
}

/**
 * Full names have to be unique, since they also seed the pictures and form the address of the
 * college's page.
 */
const taken = new Set<string>()
/**
 * About three names in ten carry the city from the start; the others get it only if the plain name
 * is taken. If that is taken as well, the function calls itself with a new generator, seeded with
 * the name that failed. The old seed isn't reused, and the result is still the same in every run.
 */
function nameFor({one, chance}: SeededRandom, stream: number, isUniversity: boolean, city: string): string {
  const word = one(...WORDS)
  const form = isUniversity ? 'University' : one(...(FORMS[stream] ?? ['College']))
  const usual = chance() < 0.3 ? `${word} ${form}, ${city}` : `${word} ${form}`
  const name =
    chance() < 0.03
      ? `Shrimati ${word} Devi Memorial Educational Trust’s ${form} and Centre for Advanced Research for Women, ${city}`
      : taken.has(usual)
        ? `${word} ${form}, ${city}`
        : usual
  if (taken.has(name)) return nameFor(new SeededRandom(`${name} again`), stream, isUniversity, city)
  taken.add(name)
  return name
}

/**
 * Rounds to whole thousands, but never below 4000: 36,400 becomes 36,000, and 1,200 becomes 4,000.
 */
const rounded = (amount: number) => Math.max(4000, Math.round(amount / 1000) * 1000)

export const examLinks = (exams: ExamRecord[]): College['exams'] =>
  exams.map(({short_name, exam_name, url = ''}) => ({exam_short_name: short_name, exam_name, exam_slug: url}))

export const photos = (name: string, count: number) =>
  Array.from({length: count}, (_, index) => picture('college', index ? `${name} ${index + 1}` : name))

/** Returns a rating that grows with fame. Little-known colleges may have none. */
export const ratingOf = (fame: number, {chance}: SeededRandom) =>
  fame > 0.6 || chance() < 0.8 ? Math.min(4.9, 2.9 + fame * 1.3 + chance() * 0.7).toFixed(1) : undefined

/**
 * All values come from one generator, which nameFor and ratingOf share. A draw that is added,
 * removed or moved changes what the later ones return, and so the rest of the college.
 */
function createCollege(index: number): Candidate<CollegeRecord> {
  const random = new SeededRandom(`college ${index}`)
  const {between, chance, one, some} = random
  const city = chance() < 0.45 ? one(...BIG_CITIES) : one(...(cities as [CityEntry]))
  const isUniversity = chance() < 0.2
  const main = one(...MAIN_STREAMS)
  const ownership = one('Government', 'Private', 'Private', 'Private', 'Deemed', 'Government Aided')
  const displayName = nameFor(random, main, isUniversity, `${city.city_name}`)

  // A university teaches three to seven streams of any sort. Other colleges add up to two related
  // ones, and half of them none. The main stream may be drawn again here, which the Set below
  // removes.
  const others = isUniversity ? some(studies, between(3, 7)) : some(neighboursOf(main), one(0, 0, 1, 2))
  // The stream in the college's name comes first.
  const taught = [...new Set([...studies.filter(({id}) => id === main), ...others])]
  // Drawn once per college, so that all its courses are cheap or expensive together. A study fee
  // of 200,000 at a government college with level 1 and a degree factor of 1 gives 200,000 × 0.18
  // = 36,000.
  const level = 0.55 + chance() * 0.9
  const courses = taught
    .flatMap(study =>
      // Always includes the stream's first degree.
      [...new Set([study.degrees[0], ...some(study.degrees, between(1, study.degrees.length))])].map(
        (degree = '') => {
          const branches = branchesFor(degree, study)
          return {
            stream: study.id,
            degree,
            name: degree,
            branches: some(branches, between(1, Math.min(6, branches.length))),
            fee: rounded(study.fee * OWNERSHIPS[ownership] * level * costOf(degree)),
          }
        },
      ),
    )
    .map((course, place) => ({...course, id: (index + 1) * 100 + place}))

  // Has one list of exams for each course, in the same order, because the facets look them up by
  // the course's position. The row joins the lists and drops duplicates.
  const accepted = courses.map(({stream, degree}) => entranceExams(stream, degree, city.state_id))
  const facilities = some([...collegeChoices.facility.keys()], between(2, FACILITIES.length))
  const isLong = displayName.length > 60
  // A government university that draws 0.5 gets 0.35 + 0.2 + 0.1 = 0.65. Above 0.6 a college is
  // certain to have photos and a rating. A name of more than 60 characters would take it down to
  // 0.45.
  const fame =
    chance() * 0.7 + (isUniversity ? 0.2 : 0) + (ownership === 'Government' ? 0.1 : 0) - (isLong ? 0.2 : 0)
  const college_id = index + 1

  return {
    row: {
      college_id,
      displayName,
      city: city.city_name,
      state: city.state_name,
      college_image: fame > 0.6 || chance() < 0.85 ? photos(displayName, between(1, 4)) : [],
      overview_url: `colleges/${slugOf(displayName)}`,
      rating: ratingOf(fame, random),
      ownership,
      establishment_year: between(1921, 2019),
      exams: examLinks([...new Set(accepted.flat())]),
      degree_count: courses.length,
      course_count: courses.reduce((count, {branches}) => count + branches.length, 0),
      courses,
      fame,
      places: {},
    },
    facets: courses.map(({stream, degree, branches, fee}, place) => ({
      stream: [ALL_STREAMS, stream],
      state: [city.state_id ?? 0],
      city: [city.city_id ?? 0],
      degree: [degreeId(degree)],
      branch: branches.map(branchId),
      fee: [fee],
      exam: (accepted[place] ?? []).map(({exam_id}) => exam_id),
      ownership: [Object.keys(OWNERSHIPS).indexOf(ownership) + 1],
      entity_type: [isUniversity ? 1 : 2],
      facility: facilities,
    })),
  }
}

export const colleges = Array.from({length: 720}, (_, index) => createCollege(index))

/** Sets each college's position in a sort order by its fame and a random part. */
export function rank(candidates: Candidate<CollegeRecord>[], sort: number, randomness: number) {
  // The draw is made once per college, before sorting, so that comparisons stay consistent. The
  // seed contains the sort's number, which lets two orders with the same randomness differ. With
  // 0.4, a college can only overtake one that is less than 0.4 ahead in fame.
  const drawn = candidates.map(({row}) => ({
    row,
    draw: row.fame + new SeededRandom(`ranking ${sort} of ${row.college_id}`).chance() * randomness,
  }))
  // Places count from 0. The array sorted here is the new one, so the candidates keep their order.
  for (const [place, {row}] of drawn.sort((a, b) => b.draw - a.draw).entries()) row.places[sort] = place
}
export const SORTS = {quillora: 2, nirf: 3, fame: 4}
rank(colleges, SORTS.quillora, 0.4)
rank(colleges, SORTS.nirf, 0.4)
rank(colleges, SORTS.fame, 0)

/** Returns a rank, a band of ranks, or nothing, like the national ranking. */
const nirf = (place: number) =>
  place < 100 ? place + 1 : place < 150 ? '101-150' : place < 200 ? '151-200' : undefined
/** The product's own ranking has grades after the first ranks. */
const GRADES = ['AAA+', 'AAA', 'AA+', 'AA', 'A+']
/**
 * Each grade covers 60 places: place 250 gives (250 − 120) / 60, rounded down to 2, which is
 * "AA+". From place 420 on the list is exhausted and the result is undefined.
 */
const quillora = (place: number) => (place < 120 ? place + 1 : GRADES[Math.floor((place - 120) / 60)])
// Has to run after the calls of rank. Without places, the fallback 0 would put every college
// first.
for (const {row} of colleges) {
  row.nirf_ranking = nirf(row.places[SORTS.nirf] ?? 0)
  row.rank_qlr = quillora(row.places[SORTS.quillora] ?? 0)
}
