/*
 * Turns the server's school questionnaire into screens and posts each answer back. `read` gives
 * every question a key, by its place from the end or by index and entity, and `steps` uses these
 * keys to pair questions with the settings in `SINGLE` or `PAIRS`. The key therefore has to stay
 * the same from reading to saving, and the order of the entries decides the order of the single
 * steps. Answers and the final submission all go through `post`, which adds the same UTM value.
 */
import {IdpService, type SchoolAnswer, type SchoolChoice, type SchoolQuestion} from '#/services/IdpService'
import {Cities} from '../kit/Cities'
import {CircleTabList, IdpRoundedTabs, LargeTabList, WrappedTabs} from '../kit/cards'
import {GridItem} from '../kit/GridItem'
import {RadioSelectField} from '../kit/RadioSelectField'
import {field, IDP_UTM, questionOf, readRecord, SUBMITTED, selectionChange} from '../payloads'
import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {type Answer, type Ask, type Form, type Questionnaire, questionIn, type Step} from '../questionnaire'

/**
 * Sent with each answer. The final submission takes the `idp_type` of the form that was read
 * instead.
 */
const idp_type = 'school_idp'
const post = (answer: SchoolAnswer) => IdpService.postSchoolIdpData(answer, IDP_UTM)
/**
 * The key comes first so that `SINGLE` and `PAIRS` can fix it when the module loads, while the
 * answer arrives with the tap. `selectionChange` builds the payload, to which only `idp_type` is
 * added here.
 */
const many = (key: SchoolQuestion) => (answer: Answer) => post({...selectionChange(key, answer), idp_type})
/**
 * For a plain choice: sends the id of the tapped option alone, so the form id and uid have to be
 * added by hand.
 */
const one =
  (key: SchoolChoice) =>
  ({option, form: {idp_form_id}, uid}: Answer) =>
    post({...field(key, option.id), idp_form_id, idp_type, uid})

/* ---- The steps ---- */

type Single = Omit<Ask, 'question'> & Pick<Step, 'heading' | 'subheading'>

/**
 * Shared by the exam, courses and careers steps, so a change here shows on all three.
 */
const COURSES_AND_EXAMS = {
  heading: 'Courses and exams preferences',
  subheading: 'You can give the following exams to pursue these courses(select at least 1)',
}
/**
 * Replaces the shared texts when exams open the questionnaire. The 6 in the text has to match
 * `max` in `SINGLE.exam`.
 */
const EXAMS_FIRST = {heading: 'Exam preferences', subheading: 'Select upto 6 exams you are targeting'}

/** The steps with a single question, by the server's name for it. */
const SINGLE: Record<string, Single> = {
  exam: {
    ...COURSES_AND_EXAMS,
    search: 'Search Exams',
    look: WrappedTabs,
    title: 'Popular',
    max: 6,
    save: many('exam'),
  },
  courses: {...COURSES_AND_EXAMS, search: 'Search', look: IdpRoundedTabs, save: many('courses')},
  careers: {
    ...COURSES_AND_EXAMS,
    search: 'Search preferences',
    look: CircleTabList,
    save: many('careers'),
  },
  field_of_study: {
    heading: 'Study Preferences',
    subheading: 'Which field of study would you be interested in?',
    look: RadioSelectField,
    isSingle: true,
    ignoresSecondTap: true,
    save: many('field_of_study'),
  },
  coaching_mode: {
    heading: 'Coaching preferences',
    subheading: 'Are you interested in coaching? Which mode would you prefer?',
    look: LargeTabList,
    isSingle: true,
    save: one('coaching_mode'),
  },
  coaching_location: {
    heading: 'Location preferences',
    subheading: 'Select your preferred location(s) for coaching',
    search: 'Search Location',
    searchIcon: true,
    look: Cities,
    max: 2,
    save: many('coaching_location'),
  },
  coaching: {
    heading: 'Institute preferences',
    subheading: 'Select institutes that help your preparation',
    showsChosen: true,
    look: GridItem,
    max: 4,
    save: many('coaching'),
  },
}

/** The names of the server's last questions, which are found by index, counted from the end. */
const LAST = ['counsellor', 'guidance', 'abroad', 'scholarship']

/**
 * These questions use the names from `LAST`, not the server's entities. The key that is saved
 * differs from the question name in places: `counsellor` is saved as `qlr_counsellor_interested`.
 */
const PAIRS: Step[] = [
  {
    name: 'study abroad',
    heading: 'Study abroad & scholarships',
    asks: [
      {
        question: 'abroad',
        line: 'Are you interested in studying abroad in future?',
        errorIfMissing: '*Select an answer about studying abroad to proceed',
        look: RadioSelectField,
        isSingle: true,
        save: one('study_abroad_interested'),
      },
      {
        question: 'scholarship',
        line: 'Select the scholarship exams that interest you',
        errorIfMissing: '*Select at least 1 scholarship exam to proceed',
        search: 'Search Exams...',
        look: WrappedTabs,
        title: 'Popular',
        save: many('scholarship'),
      },
    ],
  },
  {
    name: 'services',
    heading: 'Quillora services preferences',
    asks: [
      {
        question: 'counsellor',
        line: 'Would you like to hire a quillora counsellor to guide you along the way?',
        errorIfMissing: '*Select an answer about a counsellor to proceed',
        look: RadioSelectField,
        isSingle: true,
        save: one('qlr_counsellor_interested'),
      },
      {
        question: 'guidance',
        line: 'Would you want career guidance in any of these areas',
        errorIfMissing: '*Select at least 1 area of guidance to proceed',
        search: 'Search Exams...',
        look: LargeTabList,
        title: 'Popular',
        save: many('premimum_guidence'),
      },
    ],
  },
]

/**
 * Looks up by entity, because the name itself carries an index, as in `0 exam`. A question without
 * a known entity gives undefined, and `steps` leaves it out.
 */
const singleOf = ({questions}: Form, name: string) => SINGLE[questions[name]?.entity ?? '']

const school: Questionnaire = {
  async read(uid) {
    const {head, entries} = await readRecord(uid)
    const questions = entries.map((entry, index) => {
      // A shorter questionnaire can’t have all of them, so there a known name counts more than the index.
      const isKnown = entries.length < LAST.length && Object.hasOwn(SINGLE, entry.entity ?? '')
      // Counts back from the end: of 10 entries, index 9 becomes `counsellor`, 8 `guidance`, 7
      // `abroad` and 6 `scholarship`, while index 5 gets undefined and falls back to its index and
      // entity.
      const last = isKnown ? undefined : LAST[entries.length - 1 - index]
      // The index makes the key unique, since the server may repeat a question with other options.
      return [last ?? `${index} ${entry.entity}`, questionOf(entry)] as const
    })
    // Keys such as `0 exam` are not plain integers, so the object keeps them in the order of
    // insertion, which `steps` relies on.
    return {...head, questions: Object.fromEntries(questions)}
  },

  steps(form) {
    // Questions without options go first, so that index 0 below means the first question that can
    // be shown, not the first one sent.
    const names = Object.keys(form.questions).filter(name => questionIn(form, name).options?.length)
    const singles = names.flatMap((name, index): Step[] => {
      const single = singleOf(form, name)
      // The names in `LAST` are skipped even if their entity is known, since `PAIRS` already asks
      // them and they would appear twice.
      if (!single || LAST.includes(name)) return []
      const {heading, subheading, ...ask} = single
      // Compares the object itself, so `SINGLE.exam` must not be copied on the way. If courses
      // come first and exams second, exams keep the shared heading.
      const texts = index === 0 && single === SINGLE.exam ? EXAMS_FIRST : {heading, subheading}
      return [{name, ...texts, asks: [{...ask, question: name}]}]
    })
    // The pairs are returned even if their questions are absent; `stepsOf` filters out questions
    // that can't be asked, and `isShown` then hides an empty step.
    return [...singles, ...PAIRS]
  },

  reloadsBefore: ['next', 'submit'],
  autoSubmitsOn: ['opening'],
  submit: ({idp_form_id, idp_type}, uid) =>
    post({idp: 1, idp_form_id, idp_type, admission_prefference_status: SUBMITTED, uid}),
}

export const SchoolIdpHandler = () => <QuestionnaireScreen questionnaire={school} />
