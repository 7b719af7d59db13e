/*
 * Runs the study abroad questionnaire with a fixed list of steps. `read` picks the server's
 * entries by position and stores them under the names that `STEPS` asks for, splitting the one
 * exams entry into two questions. When an option is tapped, the question's `save` looks up the
 * entity in the form under that same name and posts it with the fields for that kind of question.
 * Names therefore have to agree between `read`, `STEPS` and the save helpers.
 */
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
import {action, field, IDP_UTM, questionOf, readRecord, SUBMITTED} from '../payloads'
import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {
  type Answer,
  type Ask,
  type Question,
  type Questionnaire,
  questionIn,
  type Step,
} from '../questionnaire'
import {ExamScores} from './ExamScores'

const post = (answer: AbroadAnswer) => IdpService.postStudyAbroadIdpData(answer, IDP_UTM)

/** Saves an answer with the fields that this service expects. */
const save =
  (name: string, fields: (answer: Answer) => AbroadAnswer): Ask['save'] =>
  answer =>
    post({...fields(answer), entity: questionIn(answer.form, name).entity, uid: answer.uid})

/**
 * `name` finds the question in the form, while `key` is the field that is posted: `fields` is
 * saved as `streams`. Each tap sends only the option concerned, with an action that tells the
 * server what to do with it.
 */
const many = (name: string, key: AbroadQuestion): Ask => ({
  question: name,
  look: IdpRoundedTabs,
  save: save(name, answer => ({action: action(answer), ...field(key, answer.option.id)})),
})
/**
 * A single choice needs no action, only the id of the chosen option.
 */
const one = (name: string, key: AbroadQuestion, line: string, errorIfMissing: string): Ask => ({
  question: name,
  line,
  errorIfMissing,
  look: RadioSelectField,
  isSingle: true,
  save: save(name, ({option}) => field(key, option.id)),
})

/**
 * Stands apart from `many` because a year is saved through several fields and together with the
 * countries.
 */
const years: Ask = {
  question: 'years',
  line: 'When do you plan to study?',
  errorIfMissing: '*Select at least 1 year to proceed',
  look: IdpRoundedTabs,
  save: save('years', answer => {
    // The option still carries the server's own fields, since `asOption` spreads the year before
    // it sets the id and name.
    const {target_year, value}: StudyAbroadYear = answer.option
    const {chosen} = questionIn(answer.form, 'countries')
    return {action: action(answer), year: target_year, country_id: chosen, session: value}
  }),
}

/**
 * The countries step comes before the years, whose `save` sends the chosen countries along. Both
 * exam questions post `selected_exams` under the same entity, so they are marked
 * `isAnsweredLocally`: `missingAnswer` then looks at the choices in each, and an English exam
 * alone doesn't satisfy the standardized test.
 */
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
    // The server treats both kinds as one question, but the student has to choose an exam of each.
    asks: [
      {
        ...many('english', 'selected_exams'),
        isAnsweredLocally: true,
        errorIfMissing: 'Select atleast 1 English language proficiency exam to proceed',
      },
      {
        ...many('aptitude', 'selected_exams'),
        line: 'Select from Standardized Tests',
        isAnsweredLocally: true,
        errorIfMissing: 'Select atleast 1 Standardized Test to proceed',
      },
    ],
    foot: ExamScores,
  },
]

/** Adds an id and a name, which a year may lack. */
const asOption = (year: StudyAbroadYear): IdpOption => ({
  ...year,
  id: year.id ?? [year.target_year, year.value].filter(Boolean).join(' '),
  name: year.name || textOf(year.value ?? year.target_year),
})

const abroad: Questionnaire = {
  async read(uid) {
    // The gaps skip indexes 4 and 5, so the loan is at 6, the passport at 7 and the budget at 8.
    // Removing a gap would shift all that follow. In a shorter list the later ones are undefined.
    const {head, entries} = await readRecord(uid)
    // In this questionnaire, the server's steps are found by index.
    const [countries, years, exams, fields, , , loan, passport, budget] = entries
    const {value} = exams ?? {}
    // The value of this entry is a record with two lists instead of one list. Anything else is
    // replaced by an empty record, so both lists are undefined rather than an error being thrown.
    const {english_exam, apptitude_exam} = (isRecord(value) ? value : {}) as Record<string, IdpOption[]>
    // Keeps the other fields of the exams entry, among them the entity that `save` needs, and
    // swaps in one of the two lists.
    const questionWith = (value: IdpOption[] | undefined) =>
      questionOf({...exams, value} as Partial<IdpQuestion>)
    // Years pass through `asOption` first, because choices are saved and compared as options. A
    // year with target 2030, value `Fall` and no id gets the id `2030 Fall`.
    const questions: Record<string, Question> = {
      countries: questionOf(countries),
      years: questionOf({...years, value: listOf(years?.value).map(asOption)}),
      budget: questionOf(budget),
      fields: questionOf(fields),
      loan: questionOf(loan),
      passport: questionOf(passport),
      english: questionWith(english_exam),
      aptitude: questionWith(apptitude_exam),
    }
    return {...head, questions}
  },
  // The list doesn't depend on the form; `stepsOf` removes the questions that can't be asked.
  steps: () => STEPS,
  reloadsBefore: ['next', 'submit'],
  // Needs nothing from the form: the entity `submit` sets this post apart from an answer.
  submit: (_, uid) => post({entity: 'submit', admission_preference_status: SUBMITTED, uid}),
}

export const StudyAbroadIdpHandler = () => <QuestionnaireScreen questionnaire={abroad} />
