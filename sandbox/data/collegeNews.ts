/*
 * Writes news reports about the best-known colleges of each stream, by filling sentence templates
 * with the details of a college. First the colleges are sorted by fame and up to five are taken
 * per stream, each with a kind of report assigned by arithmetic. Then each pair goes through one
 * function that picks the next wording of that kind and puts the title, the summary and the text
 * together. Counters shared between these calls decide the wording, so the result depends on the
 * order in which the reports are made.
 */
import {picture} from '../media'
import {SeededRandom} from '../random'
import {type CollegeRecord, colleges} from './colleges'
import type {Report} from './news'
import {studies} from './studies'

/** The details of a college that a report can mention. */
interface Subject {
  /** The name without the city. */
  name: string
  city: string
  state: string
  year: string
  branch: string
  /**
   * Handed over as a bare function and called without its instance, so it has to work without
   * `this`. The headline and the telling of a report draw from the same generator, the headline
   * first.
   */
  between: SeededRandom['between']
}
type Telling = (college: Subject) => [summary: string, text: string]
interface Kind {
  topic: string
  /** Has to end with the college's name. */
  headline: (college: Subject) => string
  /** Used in turn, so that reports of the same kind differ. */
  tellings: Telling[]
}

/**
 * The position in this list is the number of the kind, so a new or moved entry changes which
 * college gets which report. Topics may repeat, as "On Campus" and "Admission" do, which is why
 * the turns are counted by position and not by topic.
 */
const KINDS: Kind[] = [
  {
    topic: 'Admission',
    // Ends in "at" because newsOf appends a space and the college's full name.
    headline: ({branch, between}) => `${between(3, 12) * 10} more seats in ${branch} at`,
    tellings: [
      ({name, city, state}) => [
        `Twice as many had applied as the college in ${city} could take.`,
        `${name} gives the new seats out in the second round of counselling. The fee is the same as for all others, and a third of them is kept for students from ${state}.`,
      ],
      ({name}) => [
        'A new building makes it possible.',
        `It stands beside the old sports ground and opens in August. ${name} has also found eight new teachers, four of whom once studied there.`,
      ],
      ({name, state}) => [
        `Employers in ${state} had asked for more graduates.`,
        `Three of them pay for the new rooms. In return, students of ${name} spend a semester with one of them, and are paid for it.`,
      ],
    ],
  },
  {
    topic: 'Research and innovation',
    headline: ({branch}) => `A centre for ${branch} opens at`,
    tellings: [
      ({name, year, between}) => [
        `${between(4, 14)} researchers will work there, and students from the second year on.`,
        `It is the largest change at ${name} since the beginnings in ${year}. Partners from the region pay for a part of it, and bring their questions along.`,
      ],
      ({name}) => [
        'Its doors are open to students of other colleges, too.',
        `Whoever has a good question can apply for a desk and a mentor. ${name} pays the journey, and asks for a short report in return.`,
      ],
      ({name, city}) => [
        'A former student has given the money for it.',
        `She left ${name} eleven years ago, and runs a company in ${city} today. Her only wish: half of the places go to women.`,
      ],
    ],
  },
  {
    topic: 'On Campus',
    headline: () => 'National contest won by students of',
    tellings: [
      ({name, city, branch}) => [
        `Their project in ${branch} took eight months and many nights.`,
        `Ninety teams had come to the final. The prize money goes into a workshop at ${name}, which will be open to other colleges in ${city} on Saturdays.`,
      ],
      ({name, branch}) => [
        'Four students, one idea, and a jury that asked for an hour.',
        `They had met in their first week at ${name}, in the queue of the canteen. Their idea from ${branch} is to be tried out in two cities.`,
      ],
      ({name, city, branch}) => [
        'It was their third attempt.',
        `Twice the team from ${city} had come second. This time it convinced the jury with ${branch}, and a talk without a single slide. ${name} has given everybody a day off.`,
      ],
    ],
  },
  {
    topic: 'Award and Accreditions',
    headline: () => 'Better grade for the teaching at',
    tellings: [
      ({name, branch, between}) => [
        `The committee praises small classes, and ${branch} above all.`,
        `It spent three days at ${name} and spoke with ${between(6, 20) * 10} students. What it misses are longer hours in the library. The grade holds for five years.`,
      ],
      ({name}) => [
        'Five years ago it had been close to losing one.',
        `Since then ${name} has taken on more teachers than ever before. Students judge every course, and what they write is read, says the report.`,
      ],
      ({name, state}) => [
        `It is now among the best tenth of the colleges in ${state}.`,
        `The report praises how ${name} looks after its first-year students, and asks for more courses in the evening.`,
      ],
    ],
  },
  {
    topic: 'On Campus',
    headline: () => 'A new hostel at',
    tellings: [
      ({name, city, between}) => [
        `${between(12, 45) * 10} more students can live on the campus from next session.`,
        `Until now many students of ${name} had to look for a room in ${city}. The house has its own kitchen on every floor, and a roof that makes its electricity.`,
      ],
      ({name}) => [
        'Students have chosen the colours, the beds and the rules.',
        `The gate stays open until eleven, and the reading room all night. A place costs as much as in the older houses of ${name}.`,
      ],
      ({name}) => [
        'Half of the rooms are for first-year students.',
        `${name} gives them out by distance: whoever comes from far away is asked first. The form is online from next week on.`,
      ],
    ],
  },
  {
    topic: 'Admission',
    headline: ({between}) => `No fees for the ${between(10, 50)} best at`,
    tellings: [
      ({name, branch}) => [
        `Whoever leads the list in ${branch} studies free of charge for a year.`,
        `Nobody has to apply for it: the rank in the entrance exam decides. At ${name} the scholarship goes on as long as the marks stay in the upper tenth.`,
      ],
      ({name}) => [
        'The money comes from those who studied there before.',
        `Four thousand former students of ${name} give a little each month. It began with enough for eleven scholarships, and grows each year.`,
      ],
      ({name}) => [
        'Books and the hostel are paid for, too.',
        `${name} wants to win students who would otherwise go to a bigger city. In return they help beginners for two hours a week.`,
      ],
    ],
  },
]

const FROM_EACH_STREAM = 5
/**
 * The map makes a new array, so sorting it in place leaves the order of `colleges` untouched.
 */
const famous = colleges.map(({row}) => row).sort((a, b) => b.fame - a.fame)
/**
 * A college counts for the stream of its first course, which is its main one, so it isn't reported
 * again under its other streams. Adding the place to the stream's id varies the kinds: stream 1
 * gets kinds 1 to 5, and stream 2 gets 2, 3, 4, 5 and 0. With six kinds and at most five colleges,
 * no kind comes twice within a stream. A stream with fewer colleges simply has fewer reports.
 */
const subjects = studies.flatMap(({id: stream}) =>
  famous
    .filter(({courses}) => courses[0]?.stream === stream)
    .slice(0, FROM_EACH_STREAM)
    .map((college, place) => ({college, stream, kind: (stream + place) % KINDS.length})),
)

/**
 * Counts the reports made so far of each kind. With three tellings, the fourth report of a kind
 * has turn 3, and 3 % 3 leads back to the first telling. Making a report twice would therefore
 * give it another wording and shift those that follow.
 */
const reportCounts = KINDS.map(() => 0)
const newsOf = (college: CollegeRecord, stream: number, kind: number): Report => {
  const {displayName, city, state, courses, establishment_year} = college
  const {topic, headline, tellings} = KINDS[kind] as Kind
  const turn = reportCounts[kind] ?? 0
  reportCounts[kind] = turn + 1
  // The pattern cuts off the last comma and what follows: "Anvira Law College, Kochi" becomes
  // "Anvira Law College", and a name without a comma stays as it is. The generator is seeded with
  // the full name, so a college's numbers stay the same from run to run.
  const subject: Subject = {
    name: displayName.replace(/, [^,]*$/, ''),
    city: `${city}`,
    state: `${state}`,
    year: `${establishment_year}`,
    branch: courses[0]?.branches[0] ?? '',
    between: new SeededRandom(displayName).between,
  }
  const title = `${headline(subject)} ${displayName}`
  const [summary, text] = (tellings[turn % tellings.length] as Telling)(subject)
  // The picture is requested with the same arguments as the first of the college's own photos.
  return {
    category: 'college-university',
    topic,
    stream,
    title,
    summary,
    text,
    image: picture('college', displayName),
    link: [`/www.quillora.com/${college.overview_url}`, displayName],
  }
}

export const collegeNews = subjects.map(({college, stream, kind}) => newsOf(college, stream, kind))
