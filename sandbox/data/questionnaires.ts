/** The questionnaires' questions, with options from the lists of colleges, exams, cities and studies. */
import type {IdpOption, IdpQuestion, StudyAbroadExam} from '../../src/services/IdpService'
import type {Account} from '../accounts'
import {picture} from '../media'
import {cities, popularCities} from './cities'
import {type CollegeRecord, colleges, SORTS} from './colleges'
import {abroadChoices} from './collegesAbroad'
import {type ExamRecord, exams, examsForAbroad} from './exams'
import {studies} from './studies'

/**
 * A question without the student's answer; these functions supply only the text and the options.
 */
type Step = Omit<IdpQuestion, 'selected'>

/**
 * Makes options out of a list, unlike the function of the same name among the profile options,
 * which looks one up. Names are split at a comma and a space, so none may contain that pair.
 */
export const named = (names: string, first = 1): IdpOption[] =>
  names.split(', ').map((name, index) => ({id: first + index, name}))
/**
 * Yes is 1 and No is 2. Several steps share this one array, so changing it in place would change
 * them all.
 */
const YES_OR_NO = named('Yes, No')

/**
 * Returns copies, so the options passed in stay without pictures.
 */
const withPicture = (options: IdpOption[], kind: 'logo' | 'photo'): IdpOption[] =>
  options.map(option => ({...option, logo: picture(kind, option.name ?? '')}))

export const examOption = ({exam_id, exam_name, short_name, logo}: ExamRecord): IdpOption => ({
  id: exam_id,
  name: exam_name,
  short_name,
  logo,
})
/**
 * Keeps the order of the exam list, so callers that slice the result get the earliest entries
 * there.
 */
const examsOf = (isMeant: (exam: ExamRecord) => boolean) =>
  exams
    .map(({row}) => row)
    .filter(isMeant)
    .map(examOption)

/**
 * College 12 gets the form id 5012.
 */
const collegeOption = ({college_id, displayName}: CollegeRecord): IdpOption => ({
  id: college_id,
  name: displayName,
  logo: picture('logo', displayName),
  form_id: 5000 + college_id,
})
/** Returns the matching colleges as options, the best first. */
export const collegesWhere = (isMeant: (college: CollegeRecord) => boolean) =>
  colleges
    .map(({row}) => row)
    .filter(isMeant)
    .sort((a, b) => (a.places[SORTS.quillora] ?? 0) - (b.places[SORTS.quillora] ?? 0))
    .map(collegeOption)
/**
 * Takes the stream first and returns a test to pass to `collegesWhere`. One matching course is
 * enough.
 */
export const teaches = (stream: number) => (college: CollegeRecord) =>
  college.courses.some(course => course.stream === stream)

/**
 * Built once at load and shared by the steps on places of study and of coaching.
 */
export const cityOptions = popularCities.map(
  ({id, city_name = ''}): IdpOption => ({id: Number(id), name: city_name, logo: picture('photo', city_name)}),
)

/** Returns the steps on exams and colleges of a stream, in the whole country and in the student’s own state. */
function aboutColleges(stream: number, {location, user_location_form, idp_type}: Account): Step[] {
  // The account knows only a city, so the state is found through it. Colleges are then compared by
  // the state's name, but exams by its id.
  const state = cities.find(({city_id}) => city_id === location?.city_id)
  // Sorted best first, so the slices below are ranges of rank: 1 to 12, 13 to 24 and 25 to 32. A
  // stream with 24 colleges or fewer leaves the list for online study empty.
  const all = collegesWhere(teaches(stream))
  // Holds colleges of any stream; the restriction to the student's stream comes from filtering
  // `all` with it.
  const isHere = new Set(collegesWhere(college => college.state === state?.state_name).map(({id}) => id))
  const ask = (entity: string, question: string, value: IdpOption[]) => ({entity, question, value})
  const entrance = (isOfState: boolean) =>
    examsOf(
      ({plan}) =>
        plan.stream === stream &&
        plan.category === 'Entrance' &&
        (isOfState ? plan.state === state?.state_id : !plan.state),
    )
  // Exams of the student's own stream come first and in full. The limit of eight applies only to
  // the nationwide entrance exams of other streams added after them.
  const examSteps = [
    ask('exams', 'Which exams are you preparing for? (Select up to 6)', [
      ...entrance(false),
      ...examsOf(({plan}) => plan.category === 'Entrance' && plan.stream !== stream && !plan.state).slice(
        0,
        8,
      ),
    ]),
    ask('state_exams', 'Which exams of your state?', entrance(true)),
  ]
  const national = ask(
    'colleges_pan',
    'Which of these would you like to study at? (Select up to 4)',
    all.slice(0, 12),
  )
  // Filters before it cuts, so a college ranked 30th can still appear here. One of the best twelve
  // may be in both this list and the national one.
  const ofState = ask(
    'users_state_colleges',
    'Which colleges of your state interest you?',
    all.filter(({id}) => isHere.has(id)).slice(0, 10),
  )
  const online = [
    ask('online_college_preference', 'Would you study for a degree online?', YES_OR_NO),
    ask('online_colleges', 'Which colleges would you choose for it?', all.slice(24, 32)),
  ]
  // With this flag the steps on places and on further colleges are left out. The management
  // questionnaire then ends with online study and skips the national list, while the other keeps
  // the national list and skips online study.
  if (user_location_form)
    return idp_type === 'mba_idp' ? [...examSteps, ofState, ...online] : [...examSteps, national, ofState]
  return [
    ...examSteps,
    national,
    ask('locations', 'Where would you like to study? (Select up to 4)', cityOptions),
    {...ask('colleges_non_pan', 'Would any of these suit you, too?', all.slice(12, 24)), max_limit: 4},
    ...online,
  ]
}

const CAREERS =
  'Engineer, Doctor, Designer, Lawyer, Pilot, Journalist, Scientist, Chartered Accountant, Teacher, Chef, Game Developer, Psychologist'

/**
 * Takes no account, so every school student gets the same steps.
 */
function aboutSchool(): Step[] {
  const institutes = withPicture(
    named(
      'Udaan Classes, Medhavi Academy, Shikhar Coaching, Saarthi Tutorials, Lakshya Point, Pragya Study Circle',
    ),
    'logo',
  )
  // Among the options below, the courses are the first degree of each study. The Set removes
  // repeats before `named` numbers them, and because the names are joined and split again, a
  // degree's name can't contain a comma and a space.
  return [
    {
      entity: 'exam',
      question: 'Exams',
      value: [
        ...examsOf(({plan}) => plan.category === 'Olympiad'),
        ...examsOf(
          ({plan}) => plan.category === 'Entrance' && plan.level === 'Undergraduate' && !plan.state,
        ).slice(0, 10),
      ],
    },
    {
      entity: 'courses',
      question: 'Courses',
      value: named([...new Set(studies.flatMap(({degrees}) => degrees.slice(0, 1)))].join(', ')),
    },
    {entity: 'careers', question: 'Careers', value: withPicture(named(CAREERS), 'photo')},
    {
      entity: 'field_of_study',
      question: 'Field of study',
      value: named('Science with Mathematics, Science with Biology, Commerce, Arts and Humanities'),
    },
    {
      entity: 'coaching_mode',
      question: 'Coaching',
      value: withPicture(named('Classroom, Online, No coaching'), 'photo'),
    },
    {entity: 'coaching_location', question: 'Coaching places', value: cityOptions},
    {entity: 'coaching', question: 'Institutes', value: institutes},
    {
      entity: 'scholarship',
      question: 'Scholarships',
      value: examsOf(({plan}) => plan.category === 'Scholarship').slice(0, 10),
    },
    {entity: 'study_abroad_interested', question: 'Study abroad', value: YES_OR_NO},
    {
      entity: 'premimum_guidence',
      question: 'Guidance',
      value: withPicture(named('Choice of stream, Choice of career, Study skills, Scholarships'), 'photo'),
    },
    {entity: 'qlr_counsellor_interested', question: 'Counsellor', value: YES_OR_NO},
  ]
}

/** The steps on years and exams have other types of values. */
type AbroadStep = Omit<Step, 'value'> & {value: unknown}

/** Other exams have no score field. */
const SCORES: Record<string, [min: number, max: number]> = {
  GLEPT: [0, 120],
  WESPA: [1, 9],
  WOGRAT: [260, 340],
  INMAT: [200, 800],
}

/**
 * Adds the score range to an exam's option if SCORES has one for its short name.
 */
function scored(exam: ExamRecord): StudyAbroadExam {
  const [min_score, max_score] = SCORES[exam.short_name ?? ''] ?? []
  // Compares with undefined because a minimum of 0, as for GLEPT, is a real limit. For an exam
  // without an entry this is false, and spreading false below adds no fields.
  const range = min_score !== undefined && {score_range: true, score_range_value: {min_score, max_score}}
  return {...examOption(exam), ...(range as Partial<StudyAbroadExam>)}
}

function aboutAbroad(): AbroadStep[] {
  const year = new Date().getFullYear()
  // Splits the exams in two, so each one lands in exactly one of the lists for language and
  // aptitude.
  const isLanguage = ({plan}: ExamRecord) => plan.category === 'Language Test'
  // Offers the next three academic years. In 2030 the first is “2031-32” with the target year
  // 2031; the ids 1 to 3 are relative, so the same id means another year later on.
  const years = [1, 2, 3].map(ahead => {
    const value = `${year + ahead}-${`${year + ahead + 1}`.slice(2)}`
    return {id: ahead, name: value, target_year: year + ahead, value}
  })
  // Two steps without a question or options, which share this one empty array.
  const unread = {question: '', value: []}
  return [
    {
      entity: 'target_country',
      question: 'Countries',
      value: [...abroadChoices.country].map(([id, name]) => ({id, name})),
    },
    {entity: 'target_year', question: 'When do you plan to study?', value: years},
    {
      entity: 'study_abroad_exams',
      question: 'Exams',
      value: {
        english_exam: examsForAbroad.filter(isLanguage).map(scored),
        apptitude_exam: examsForAbroad.filter(exam => !isLanguage(exam)).map(scored),
      },
    },
    {entity: 'secondary_streams', question: 'Fields', value: studies.map(({id, name}) => ({id, name}))},
    {entity: 'unread_1', ...unread},
    {entity: 'unread_2', ...unread},
    {entity: 'loan', question: 'Loan', value: named('Yes, No, Not sure yet')},
    {entity: 'passport', question: 'Passport', value: named('Yes, No, I have applied for one')},
    {
      entity: 'budget',
      question: 'Budget',
      value: named('Up to 10 lakh, 10 to 20 lakh, 20 to 35 lakh, Above 35 lakh'),
    },
  ]
}

/**
 * Used for every management questionnaire, whatever stream the account names. It has to match the
 * stream number of the courses and exam plans.
 */
const MANAGEMENT = 2

/**
 * Returns the steps of a student's pending questionnaire. Those on medicine and certificates have their own services.
 */
export function stepsFor(user: Account): AbroadStep[] {
  // An account with no questionnaire, or one of a type not listed here, gets an empty list rather
  // than an error.
  switch (user.idp_type) {
    case 'college_idp':
      // A stream that is missing, zero or not a number falls back to stream 1.
      return aboutColleges(Number(user.education_stream) || 1, user)
    case 'mba_idp':
      return aboutColleges(MANAGEMENT, user)
    case 'school_idp':
      return aboutSchool()
    case 'study_abroad_idp':
      return aboutAbroad()
    default:
      return []
  }
}
