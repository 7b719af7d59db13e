import {IdpService, type SchoolAnswer, type SchoolChoice, type SchoolQuestion} from '#/services/IdpService'
import {Cities} from '../kit/Cities'
import {CircleTabList, IdpRoundedTabs, LargeTabList, WrappedTabs} from '../kit/cards'
import {GridItem} from '../kit/GridItem'
import {RadioSelectField} from '../kit/RadioSelectField'
import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {type Answer, type Ask, type Form, type Questionnaire, questionIn, type Step} from '../questionnaire'
import {delta, field, IDP_UTM, questionOf, readRecord, SUBMITTED} from '../wording'

const idp_type = 'school_idp'
const post = (answer: SchoolAnswer) => IdpService.postSchoolIdpData(answer, IDP_UTM)
const many = (key: SchoolQuestion) => (answer: Answer) => post({...delta(key, answer), idp_type})
const one =
  (key: SchoolChoice) =>
  ({option, form: {idp_form_id}, uid}: Answer) =>
    post({...field(key, option.id), idp_form_id, idp_type, uid})

/* ---- The steps ---- */

type Single = Omit<Ask, 'of'> & Pick<Step, 'heading' | 'subheading'>

const COURSES_AND_EXAMS = {
  heading: 'Courses and exams preferences',
  subheading: 'You can give the following exams to pursue these courses(select at least 1)',
}
const EXAMS_FIRST = {heading: 'Exam preferences', subheading: 'Select upto 6 exams you are targeting'}

/** The steps that ask one question, by the name that the server gives it. */
const SINGLE: Record<string, Single> = {
  exam: {
    ...COURSES_AND_EXAMS,
    search: 'Search Exams',
    look: WrappedTabs,
    title: 'Popular',
    most: 6,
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
    savesOnce: true,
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
    most: 2,
    save: many('coaching_location'),
  },
  coaching: {
    heading: 'Institute preferences',
    subheading: 'Select institutes that help your preparation',
    showsChosen: true,
    look: GridItem,
    most: 4,
    save: many('coaching'),
  },
}

/** The server's last questions go by their places, counted from the end. */
const LAST = ['counsellor', 'guidance', 'abroad', 'scholarship']

const PAIRS: Step[] = [
  {
    name: 'study abroad',
    heading: 'Study abroad & scholarships',
    asks: [
      {
        of: 'abroad',
        line: 'Are you interested in studying abroad in future?',
        refusal: '*Select an answer about studying abroad to proceed',
        look: RadioSelectField,
        isSingle: true,
        save: one('study_abroad_interested'),
      },
      {
        of: 'scholarship',
        line: 'Select the scholarship exams that interest you',
        refusal: '*Select at least 1 scholarship exam to proceed',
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
        of: 'counsellor',
        line: 'Would you like to hire a quillora counsellor to guide you along the way?',
        refusal: '*Select an answer about a counsellor to proceed',
        look: RadioSelectField,
        isSingle: true,
        save: one('qlr_counsellor_interested'),
      },
      {
        of: 'guidance',
        line: 'Would you want career guidance in any of these areas',
        refusal: '*Select at least 1 area of guidance to proceed',
        search: 'Search Exams...',
        look: LargeTabList,
        title: 'Popular',
        save: many('premimum_guidence'),
      },
    ],
  },
]

const singleOf = ({questions}: Form, name: string) => SINGLE[questions[name]?.entity ?? '']

const school: Questionnaire = {
  async read(uid) {
    const {head, entries} = await readRecord(uid)
    const questions = entries.map((entry, place) => {
      // A shorter questionnaire can’t have them all: there, a name that is known says more than a place.
      const goesByName = entries.length < LAST.length && Object.hasOwn(SINGLE, entry.entity ?? '')
      const last = goesByName ? undefined : LAST[entries.length - 1 - place]
      // The same question may come a second time, with other options.
      return [last ?? `${place} ${entry.entity}`, questionOf(entry)] as const
    })
    return {...head, questions: Object.fromEntries(questions)}
  },

  steps(form) {
    const names = Object.keys(form.questions).filter(name => questionIn(form, name).options?.length)
    const singles = names.flatMap((name, place): Step[] => {
      const single = singleOf(form, name)
      if (!single || LAST.includes(name)) return []
      const {heading, subheading, ...ask} = single
      const texts = place === 0 && single === SINGLE.exam ? EXAMS_FIRST : {heading, subheading}
      return [{name, ...texts, asks: [{...ask, of: name}]}]
    })
    return [...singles, ...PAIRS]
  },

  rereadsAt: ['next', 'submit'],
  submitsItselfAt: ['opening'],
  submit: ({idp_form_id, idp_type}, uid) =>
    post({idp: 1, idp_form_id, idp_type, admission_prefference_status: SUBMITTED, uid}),
}

export const SchoolIdpHandler = () => <QuestionnaireScreen questionnaire={school} />
