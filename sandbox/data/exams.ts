/*
 * Makes up the exams of the sandbox and offers lookups over them. Short plans are written or
 * generated first, by stream, state, school subject, kind of job, and for studies abroad; `examOf`
 * then turns each into a full record with dates, and into the ids by which filters find it. All
 * random choices are seeded with the exam's name, so an exam keeps its details for as long as its
 * name and the order of the draws stay the same. The order of the plans matters too, because an
 * exam's id is its place in the final list. The functions for dates rely on days that sort as
 * text.
 */
import {dateOf, dayOf, today} from '../../src/platform/days'
import type {Exam} from '../../src/services/Exam'
import {DAY} from '../days'
import type {Candidate} from '../filters'
import {picture} from '../media'
import {SeededRandom} from '../random'
import {cities} from './cities'
import {type DueDate, datesAround} from './dates'
import {degreeId, isPostgraduate, studies} from './studies'

/**
 * Numbers the names from 1 by their position. A new option belongs at the end, since one in the
 * middle would change the ids of those after it. Names can't contain a comma followed by a space.
 */
const named = (names: string) => new Map(names.split(', ').map((name, index) => [index + 1, name]))

/** The options of each filter, by their ids. */
export const examChoices = {
  education_level: named('School, Undergraduate, Postgraduate, After graduation'),
  examination_type: named('National Level, State Level, International, School Level'),
  mode: named('Computer Based, Pen and Paper, Online from Home'),
  exam_category: named('Entrance, Scholarship, Olympiad, Recruitment, Language Test'),
  competition_type: named('Banking, Civil Services, Defence, Railways, Teaching, Police, Insurance'),
  linguistics: named('English, Hindi, Tamil, Telugu, Kannada, Malayalam, Marathi, Bengali, Gujarati, Odia'),
  classes: named('Class 6, Class 7, Class 8, Class 9, Class 10, Class 11, Class 12'),
}
/**
 * Limits the first argument of `idOf` to filters that exist; the name of the option itself is not
 * checked.
 */
type Choice = keyof typeof examChoices
/**
 * Finds an id by its name, the reverse of what the maps offer: “Online from Home” among the modes
 * gives 3. An unknown name gives 0, which belongs to no option because the ids begin at 1.
 */
const idOf = (choice: Choice, name: string) =>
  [...examChoices[choice]].find(([, known]) => known === name)?.[0] ?? 0

/**
 * What has to be known about an exam before the random details are added. Level, type, category
 * and competition are names that must be spelt as in `examChoices`, or their filters get the id 0.
 */
interface Plan {
  /**
   * Missing for the scholarships, which are then shown by their long name.
   */
  short_name?: string
  /**
   * Seeds the random details and the dates, and becomes the address of the page. Changing it gives
   * the exam another set of details, and two exams with one name would share them.
   */
  exam_name: string
  conducting_body?: string
  level: string
  type: string
  category: string
  /** The subjects of its paper. */
  subjects: string[]
  /**
   * The id of a study. Olympiads, recruitment and international exams belong to none.
   */
  stream?: number
  /**
   * Used by `entranceExams`, which leaves out any exam without them.
   */
  degrees?: string[]
  /**
   * Missing if the exam is open to colleges of all states.
   */
  state?: number
  competition?: string
  /**
   * Ids and not class numbers: 1 stands for class 6, and 7 for class 12.
   */
  classes?: number[]
}

/**
 * Keyed by the id of the study. A study that is added without an entry here would have no short
 * name for its first exam, and “undefined PG” for its second.
 */
const BRANDS: Record<number, string> = {
  1: 'TEKNET',
  2: 'VYAMAT',
  3: 'SWASTET',
  4: 'NYAYAT',
  5: 'RUPKAT',
  6: 'VANIJET',
  7: 'VIGYET',
  8: 'KALATET',
  9: 'AUSHAT',
  10: 'VASTUT',
  11: 'ATITHET',
  12: 'GANAKET',
  13: 'SAMCHAT',
  14: 'KRISHET',
  19: 'SHIKSHAT',
}

/**
 * Gives each study an entrance exam for undergraduates, one for postgraduates and a scholarship.
 * The degrees are divided between the first two, so a degree leads to one of them and never to
 * both.
 */
const forEachStream = studies.flatMap(({id, name, degrees, subjects}): Plan[] => {
  const brand = BRANDS[id]
  // Spread first in each plan, so that a field written after it wins. The scholarship uses this to
  // remove the conducting body by setting it to undefined.
  const common = {
    stream: id,
    subjects,
    type: 'National Level',
    conducting_body: `National Council for ${name} Admissions`,
  }
  return [
    {
      ...common,
      short_name: brand,
      exam_name: `National Entrance Test for ${name}`,
      level: 'Undergraduate',
      category: 'Entrance',
      degrees: degrees.filter(degree => !isPostgraduate(degree)),
    },
    {
      ...common,
      short_name: `${brand} PG`,
      exam_name: `Postgraduate Admission Test for ${name}`,
      level: 'Postgraduate',
      category: 'Entrance',
      degrees: degrees.filter(isPostgraduate),
    },
    {
      ...common,
      exam_name: `${name} Talent Scholarship Examination for Students from Rural and Aspirational Districts`,
      conducting_body: undefined,
      level: 'Undergraduate',
      category: 'Scholarship',
    },
  ]
})

/**
 * Reduces the cities to one entry for each state, since a map keeps one value for each key.
 */
const stateIds = [...new Map(cities.map(({state_id, state_name}) => [state_id, `${state_name}`]))]
/**
 * Only states with at least five cities get exams of their own. Each has one for the first study
 * and one for another: the third if its id is odd, the second if it is even. State 7 therefore
 * takes `studies[0]` and `studies[2]`.
 */
const forEachState = stateIds
  .filter(([id]) => cities.filter(({state_id}) => state_id === id).length > 4)
  .flatMap(([state, name]): Plan[] =>
    [studies[0], studies[state % 2 ? 2 : 1]].map(study => ({
      short_name: `SAKET-${study?.name[0]} ${name}`,
      exam_name: `${name} State Aptitude and Knowledge Entrance Test, ${study?.name}`,
      conducting_body: `Directorate of Higher Education, ${name}`,
      level: 'Undergraduate',
      type: 'State Level',
      category: 'Entrance',
      subjects: study?.subjects ?? [],
      stream: study?.id,
      degrees: study?.degrees.filter(degree => !isPostgraduate(degree)),
      state,
    })),
  )

/**
 * The subjects of each paper. The position of an entry also decides the classes that may take
 * part, so the order counts.
 */
const OLYMPIADS = {
  Mathematics: ['Numbers', 'Shapes', 'Puzzles'],
  Science: ['Physics', 'Chemistry', 'Biology'],
  English: ['Grammar', 'Vocabulary', 'Reading'],
  'General Knowledge': ['India', 'The World', 'Current Affairs'],
  Coding: ['Computer Awareness', 'Puzzles', 'Numbers'],
}
/**
 * Leaves out no, one or two of the youngest classes by turns: Mathematics (0) is for all seven,
 * Science (1) begins with class 7, English (2) with class 8, and General Knowledge (3) is for all
 * again.
 */
const olympiads = Object.entries(OLYMPIADS).map(
  ([subject, subjects], index): Plan => ({
    short_name: `BODHI ${subject}`,
    exam_name: `Bodhi School Olympiad in ${subject}`,
    conducting_body: 'Bodhi Foundation for School Learning',
    level: 'School',
    type: 'School Level',
    category: 'Olympiad',
    subjects,
    classes: [1, 2, 3, 4, 5, 6, 7].slice(index % 3),
  }),
)

/**
 * One exam for each type of competition. The names come from the filter's own options, so their
 * ids are always found.
 */
const recruitments = [...examChoices.competition_type.values()].map(
  (competition): Plan => ({
    short_name: `SEVAT ${competition}`,
    exam_name: `Combined ${competition} Recruitment Examination`,
    conducting_body: 'Central Board of Recruitment Tests',
    level: 'After graduation',
    type: 'National Level',
    category: 'Recruitment',
    subjects: ['Reasoning', 'Quantitative Ability', 'General Knowledge', 'English'],
    competition,
  }),
)

/**
 * Later code asks `abroad.includes(plan)`, which compares objects and not their contents. The
 * plans must therefore be passed on as they are; a copy would be treated as an exam within India.
 * The level is read from the name, and the capital G matters: “World Graduate Aptitude Test” is
 * for postgraduates, while “Undergraduate Scholastic Test” doesn't match.
 */
const abroad = (
  [
    ['GLEPT', 'Global English Proficiency Test', 'Language Test'],
    ['WESPA', 'World English Speaking Assessment', 'Language Test'],
    ['WOGRAT', 'World Graduate Aptitude Test', 'Entrance'],
    ['INMAT', 'International Management Admission Test', 'Entrance'],
    ['USCOT', 'Undergraduate Scholastic Test', 'Entrance'],
  ] as const
).map(
  ([short_name, exam_name, category]): Plan => ({
    short_name,
    exam_name,
    conducting_body: 'International Assessment Board',
    level: /Graduate|Management/.test(exam_name) ? 'Postgraduate' : 'Undergraduate',
    type: 'International',
    category,
    subjects:
      category === 'Language Test'
        ? ['Reading', 'Listening', 'Writing', 'Speaking']
        : ['Quantitative Ability', 'Verbal Ability', 'Reasoning'],
  }),
)

/**
 * Lower case has to come first, because capitals would otherwise be replaced. Each run of other
 * characters becomes a single hyphen, so “Entrance Test, Law” gives “entrance-test-law”, and a
 * hyphen at the end is dropped.
 */
export const slugOf = (name: string) =>
  name
    .toLowerCase()
    .replace(/[^a-z\d]+/g, '-')
    .replace(/-$/, '')

export interface ExamRecord extends Exam {
  /**
   * The place in `exams`, counted from 1. Adding or moving a plan changes the ids of the exams
   * behind it.
   */
  exam_id: number
  /**
   * The very object from the lists above, not a copy, which `examsForAbroad` depends on.
   */
  plan: Plan
  /**
   * The dates of all rounds together. Those with the same `mainDay` belong to one round.
   * `nextDate` takes the first match, so dates of one type have to be in order of time.
   */
  dates: DueDate[]
}

/** Returns the common name: the short one, or the long one without "for Students …". */
export const commonName = ({short_name, exam_name}: Pick<ExamRecord, 'short_name' | 'exam_name'>) =>
  short_name ?? exam_name.replace(/ for Students.*/, '')

/** Returns the next date of a type, if there is one. */
export const nextDate = ({dates}: Pick<ExamRecord, 'dates'>, type: string) =>
  dates.find(date => date.type === type && date.day >= today())

/**
 * Returns the upcoming dates until the next exam that is open for applications, grouped by exam: applications may open
 * before the results of the previous exam.
 */
export function roundsToCome(exam: Pick<ExamRecord, 'dates'>) {
  // The round that can still be applied for. If there is none, the text is empty, no `mainDay` is
  // small enough, and the result is an empty list.
  const last = nextDate(exam, 'Application End Date')?.mainDay ?? ''
  // Keeps earlier rounds too. If the forms for May are closed and those for November are not, the
  // remaining dates of May and all coming ones of November are returned.
  const coming = exam.dates.filter(({day, mainDay}) => day >= today() && mainDay <= last)
  // A set, as several dates share a round. Sorting the days as text puts the rounds in order of
  // time.
  return [...new Set(coming.map(({mainDay}) => mainDay))]
    .sort()
    .map(mainDay => ({mainDay, dates: coming.filter(date => date.mainDay === mainDay)}))
}

/**
 * The keys are the texts shown as the frequency, the values the number of rounds for which dates
 * are made.
 */
const TIMES_A_YEAR = {'Once a year': 1, 'Twice a year': 2, 'Four times a year': 4}

/**
 * Called by `map`, which supplies the index for the id. Returns the record to show, and beside it
 * the ids that filters compare.
 */
function examOf(plan: Plan, index: number): Candidate<ExamRecord> {
  // All draws come from this one sequence. A draw that is added or moved changes the results of
  // those after it, including the ones within the object below.
  const {between, chance, one, some} = new SeededRandom(plan.exam_name)
  const {short_name, exam_name, conducting_body, stream, degrees, state, competition, classes = []} = plan
  // Only exams for schools can be taken from home, since the third mode is cut off for all others.
  const modes = some([...examChoices.mode.keys()].slice(0, plan.level === 'School' ? 3 : 2), one(1, 1, 2))
  // International exams are recognised by their plan and skip the draw.
  const frequency = abroad.includes(plan)
    ? 'Four times a year'
    : one('Once a year', 'Once a year', 'Twice a year')
  // International exams don't count here, even with the category “Entrance”: they have neither
  // counselling nor a number of seats. The early days, the counselling dates and the seats all
  // depend on this flag and have to go together, as the news about counselling names the seats.
  const isEntrance = plan.category === 'Entrance' && !abroad.includes(plan)
  // Entrance exams are early enough for the counselling before the sessions start in August.
  const dayOfYear = between(1, isEntrance ? 165 : 365)
  // Dates are made for all types, and the counselling is taken out afterwards for exams that have
  // none.
  const dates = datesAround('exam', exam_name, dayOfYear, TIMES_A_YEAR[frequency]).filter(
    ({type}) => isEntrance || type !== 'Counselling Date',
  )
  // The next round gives the start date of the exam. It is empty if no exam day is to come.
  const {day = ''} = nextDate({dates}, 'Exam Date') ?? {}
  // A state exam comes in three languages. For others, 10 means all the options there are.
  // International exams ignore the number and are held in English, the option with id 1.
  const languages = state ? 3 : one(1, 2, 5, 10)

  // The fields are evaluated from top to bottom, and several of them draw, so their order is part
  // of the result. The logo draws only if the exam belongs to a state or has no short name.
  return {
    row: {
      exam_id: index + 1,
      exam_name,
      short_name,
      // Only some exams of single states, or without a short name, lack a logo.
      logo: (short_name && !state) || chance() < 0.8 ? picture('exam', short_name ?? exam_name) : undefined,
      url: `/www.quillora.com/exams/${slugOf(exam_name)}`,
      event_type: chance() < 0.92 ? 'Exam' : '',
      event_start_date: day,
      event_end_date: dayOf(new Date((dateOf(day)?.getTime() ?? 0) + one(0, 0, 2, 6) * DAY)),
      mode: [
        {mode_type: 'Application', mode_value: 'Online'},
        ...modes.map(id => ({mode_type: 'Exam', mode_value: examChoices.mode.get(id)})),
      ],
      examination_type: [{name: plan.type}],
      frequency,
      conducting_body,
      seat: isEntrance ? between(12, 900) * 20 : undefined,
      plan,
      dates,
    },
    facets: [
      {
        stream: stream ? [stream] : [],
        education_level: [idOf('education_level', plan.level)],
        examination_type: [idOf('examination_type', plan.type)],
        mode: modes,
        exam_category: [idOf('exam_category', plan.category)],
        competition_type: competition ? [idOf('competition_type', competition)] : [],
        linguistics: abroad.includes(plan) ? [1] : some([...examChoices.linguistics.keys()], languages),
        state: state ? [state] : [],
        degree: (degrees ?? []).map(degreeId),
        classes,
      },
    ],
  }
}

/**
 * True for the two entrance exams of each stream. Recruitment exams are national as well, but have
 * another category.
 */
const isNational = ({type, category}: Plan) => type === 'National Level' && category === 'Entrance'
/**
 * The national entrance exams are moved to the front below, and otherwise this order is kept.
 * Together they settle the ids: the exams of the first study become 1 and 2.
 */
const plans = [...forEachStream, ...abroad, ...recruitments, ...olympiads, ...forEachState]
/** Sorted by popularity, which is the listing's default order. */
export const exams = [...plans.filter(isNational), ...plans.filter(plan => !isNational(plan))].map(examOf)

/** Returns the entrance exams for a degree at colleges of a state. */
export const entranceExams = (stream: number, degree: string, state?: number) =>
  exams
    .map(({row}) => row)
    .filter(
      ({plan}) =>
        plan.category === 'Entrance' &&
        plan.stream === stream &&
        plan.degrees?.includes(degree) &&
        (!plan.state || plan.state === state),
    )
/**
 * Includes the language tests, which `entranceExams` leaves out because of their category and
 * because they have no stream.
 */
export const examsForAbroad = exams.map(({row}) => row).filter(({plan}) => abroad.includes(plan))

/**
 * Uses the full long name if there is no short one, unlike `commonName`, which cuts off the part
 * about the students.
 */
export const examNames = new Map(
  exams.map(({row: {exam_id, short_name, exam_name}}) => [exam_id, short_name ?? exam_name]),
)
