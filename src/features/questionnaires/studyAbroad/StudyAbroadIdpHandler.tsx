import {isRecord, listOf, textOf} from '#/core/records'
import {
  type AbroadAnswer,
  type AbroadQuestion,
  type IdpOption,
  type IdpQuestion,
  IdpService,
  type StudyAbroadYear,
} from '#/services/IdpService'
import {IdpRoundedTabs} from '../kit/cards'
import {RadioSelectField} from '../kit/RadioSelectField'
import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {
  type Answer,
  type Ask,
  type Question,
  type Questionnaire,
  questionIn,
  type Step,
} from '../questionnaire'
import {action, field, IDP_UTM, questionOf, readRecord, SUBMITTED} from '../wording'
import {ExamScores} from './ExamScores'

const post = (answer: AbroadAnswer) => IdpService.postStudyAbroadIdpData(answer, IDP_UTM)

/** Saves the answer to a question under the names that this service wants. */
const save =
  (of: string, fields: (answer: Answer) => AbroadAnswer): Ask['save'] =>
  answer =>
    post({...fields(answer), entity: questionIn(answer.form, of).entity, uid: answer.uid})

const many = (of: string, key: AbroadQuestion): Ask => ({
  of,
  look: IdpRoundedTabs,
  save: save(of, answer => ({action: action(answer), ...field(key, answer.option.id)})),
})
const one = (of: string, key: AbroadQuestion, line: string, refusal: string): Ask => ({
  of,
  line,
  refusal,
  look: RadioSelectField,
  isSingle: true,
  save: save(of, ({option}) => field(key, option.id)),
})

const years: Ask = {
  of: 'years',
  line: 'When do you plan to study?',
  refusal: '*Select at least 1 year to proceed',
  look: IdpRoundedTabs,
  save: save('years', answer => {
    const {target_year, value}: StudyAbroadYear = answer.option
    const {chosen} = questionIn(answer.form, 'countries')
    return {action: action(answer), year: target_year, country_id: chosen, session: value}
  }),
}

const STEPS: Step[] = [
  {
    name: 'countries',
    heading: 'Top Countries for studying abroad',
    subheading: 'What countries are you targeting for admission? (Select up to 1)',
    asks: [{...many('countries', 'country'), search: 'Search Country'}],
  },
  {
    name: 'budget',
    heading: 'Budget for your education',
    asks: [
      years,
      one(
        'budget',
        'budget',
        'How much are you planning to spend on your education?',
        '*Select your budget to proceed',
      ),
    ],
  },
  {
    name: 'fields',
    heading: 'Secondary Field Preferences',
    subheading: 'Any other areas of interest',
    asks: [many('fields', 'streams')],
  },
  {
    name: 'loan',
    heading: 'Loan requirements',
    asks: [
      one(
        'loan',
        'loan_interested',
        'Are you looking for an education loan?',
        '*Select an answer about a loan to proceed',
      ),
      one(
        'passport',
        'passport',
        'Do you have a passport?',
        '*Select an answer about your passport to proceed',
      ),
    ],
  },
  {
    name: 'exams',
    heading: 'Exams given or preferred',
    subheading: 'Select from English Language Proficiency Exams',
    // The server counts both kinds as one question, but an exam of each is wanted.
    asks: [
      {
        ...many('english', 'selected_exams'),
        goesByChoice: true,
        refusal: 'Select atleast 1 English language proficiency exam to proceed',
      },
      {
        ...many('aptitude', 'selected_exams'),
        line: 'Select from Standardized Tests',
        goesByChoice: true,
        refusal: 'Select atleast 1 Standardized Test to proceed',
      },
    ],
    foot: ExamScores,
  },
]

/** A year may come without an id or a name of its own. */
const asOption = (year: StudyAbroadYear): IdpOption => ({
  ...year,
  id: year.id ?? [year.target_year, year.value].filter(Boolean).join(' '),
  name: year.name || textOf(year.value ?? year.target_year),
})

const abroad: Questionnaire = {
  async read(uid) {
    const {head, entries} = await readRecord(uid)
    // Here the server's steps go by their places.
    const [countries, years, exams, fields, , , loan, passport, budget] = entries
    const {value} = exams ?? {}
    const {english_exam, apptitude_exam} = (isRecord(value) ? value : {}) as Record<string, IdpOption[]>
    const of = (value: IdpOption[] | undefined) => questionOf({...exams, value} as Partial<IdpQuestion>)
    const questions: Record<string, Question> = {
      countries: questionOf(countries),
      years: questionOf({...years, value: listOf(years?.value).map(asOption)}),
      budget: questionOf(budget),
      fields: questionOf(fields),
      loan: questionOf(loan),
      passport: questionOf(passport),
      english: of(english_exam),
      aptitude: of(apptitude_exam),
    }
    return {...head, questions}
  },
  steps: () => STEPS,
  rereadsAt: ['next', 'submit'],
  submit: (_, uid) => post({entity: 'submit', admission_preference_status: SUBMITTED, uid}),
}

export const StudyAbroadIdpHandler = () => <QuestionnaireScreen questionnaire={abroad} />
