import {StyleSheet, View} from 'react-native'
import {
  type CertificationAnswer,
  type CertificationQuestion,
  IdpService as service,
} from '#/services/IdpService'
import {IdpRoundedTabs, LargeTabList} from '../kit/cards'
import {IdpDropdown} from '../kit/IdpDropdown'
import {cacheBuster, field, parseRecord, questionOf, SUBMITTED} from '../payloads'
import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {
  type Answer,
  type Ask,
  type Choices,
  chosenOptions,
  type Form,
  type Questionnaire,
  question,
  questionIn,
  type Step,
} from '../questionnaire'
import {AllCourses, CertificateCourses, coursesOf, DegreeCourses, offersFor} from './CoursesRecomendation'

/** The ids of the goals. The third one is both. */
const DEGREE = '0'
const CERTIFICATE = '1'

async function read(uid?: number): Promise<Form> {
  const {data} = await service.getCertificationIdpData({uid, ...cacheBuster()})
  const {head, entries} = parseRecord(data)
  // In this questionnaire, the server's steps are found by index.
  const [goal, degree, category, interests, years, months, graduation, courses] = entries
  const entriesByName = {goal, degree, category, interests, years, months, graduation}
  return {
    ...head,
    questions: {
      ...Object.fromEntries(Object.entries(entriesByName).map(([name, entry]) => [name, questionOf(entry)])),
      courses: question(coursesOf(courses?.value), {isChosen: () => false}),
    },
  }
}

/* ---- The questions ---- */

/** Returns the ids of the chosen options, in the order of the taps. */
function idsInOrder(form: Form, name: string) {
  const {options = [], chosen} = questionIn(form, name)
  return chosen.map(id => options.find(option => `${option.id}` === id)?.id)
}

const save =
  (fields: (answer: Answer) => CertificationAnswer): Ask['save'] =>
  answer => {
    const {idp_type, idp_form_id} = answer.form
    return service.postCertificationIdpData({idp_type, idp_form_id, uid: answer.uid, ...fields(answer)})
  }
const one = (name: string, key: CertificationQuestion, look: Ask['look']): Ask => ({
  question: name,
  look,
  isSingle: true,
  save: save(({option}) => field(key, option.id)),
})

const TOP = 3
/** Shows the first options as cards, and a search for all. A chosen option is always among the cards. */
const TopCards = ({text, ...choices}: Choices & {text: string}) => {
  const {options} = choices
  const isChosenHidden = options.slice(TOP).some(({selected}) => selected)
  const [on, off] = [true, false].map(isOn => options.filter(({selected}) => !!selected === isOn))
  const cards = isChosenHidden ? [...(on ?? []), ...(off ?? [])] : options
  return (
    <>
      <LargeTabList {...choices} options={cards.slice(0, TOP)} />
      <View style={styles.search}>
        <IdpDropdown {...choices} text={text} />
      </View>
    </>
  )
}
const Degrees = (choices: Choices) => <TopCards {...choices} text="Search Degree" />
const Interests = (choices: Choices) => <TopCards {...choices} text="Search Interest" />
const Years = (choices: Choices) => <IdpDropdown {...choices} text="Search Years" showsChoice />
const Months = (choices: Choices) => <IdpDropdown {...choices} text="Search Month" showsChoice />
const Graduation = (choices: Choices) => <IdpDropdown {...choices} text="Degree" showsChoice />

const goal: Ask = {
  ...one('goal', 'course_type', LargeTabList),
  showsChosen: true,
  save: save(({option}) => ({course_type: option.id, ...cacheBuster()})),
}
const degree: Ask = {...one('degree', 'degree_pg', Degrees), showsFew: true}
const category = one('category', 'certification_group', IdpRoundedTabs)
const interests: Ask = {
  question: 'interests',
  look: IdpRoundedTabs,
  max: 2,
  save: save(({form}) => ({branches: chosenOptions(form, 'interests').map(({id}) => id)})),
}
/** For both goals, the server expects the interests by priority. */
const interestsInOrder: Ask = {
  ...interests,
  look: Interests,
  showsFew: true,
  save: save(({form}) => ({branches: idsInOrder(form, 'interests')})),
}
/** The offered interests depend on the degree or category. */
const dependents: Ask['dependents'] = {
  questions: ['interests'],
  load: async (_, uid) => (await read(uid)).questions,
}
const moreInterests: Ask = {
  ...interests,
  line: 'What are your Areas of Interest? ',
  errorIfMissing: '*Select at least 1 area of interest to proceed',
}

const experience = (name: string, look: Ask['look'], flex: number): Ask => ({
  question: name,
  look,
  flex,
  isSingle: true,
  errorIfMissing: `*Select the ${name} of your work experience to proceed`,
  savedWith: ['years', 'months'],
  save: save(({form}) => ({
    month: chosenOptions(form, 'months')[0]?.id,
    year: chosenOptions(form, 'years')[0]?.id,
  })),
})
// If the years were wider, the months wouldn’t be readable.
const years = experience('years', Years, 1.1)
const months = experience('months', Months, 1)
const graduation: Ask = {
  ...one('graduation', 'degree_ug', Graduation),
  showsFew: true,
  line: 'What did you pursue in your Graduation?',
  errorIfMissing: '*Select your graduation degree to proceed',
}

/* ---- The steps ---- */

const ABOUT_CERTIFICATES = {
  heading: 'Certification preferences',
  subheading: 'Select a career category to pursue certification',
}
const ABOUT_DEGREES = {
  heading: 'Degree preferences',
  subheading: 'What is your preferred online PG Degree?',
}

/** Returns the steps between the goal and the work experience. */
function preferences(goal: string | undefined): Step[] {
  if (goal === DEGREE)
    return [{name: 'degree', ...ABOUT_DEGREES, asks: [{...degree, dependents}, moreInterests]}]
  if (goal === CERTIFICATE)
    return [{name: 'category', ...ABOUT_CERTIFICATES, asks: [{...category, dependents}, moreInterests]}]
  return [
    {name: 'category', ...ABOUT_CERTIFICATES, asks: [category]},
    {name: 'degree', ...ABOUT_DEGREES, asks: [degree], skipIfComplete: true},
    {
      name: 'interests',
      heading: 'Interest preferences',
      subheading: 'What are your Areas of Interest?',
      asks: [interestsInOrder],
    },
  ]
}

/** Returns the step with the questions that the server has no answer to. Years and months are always asked together. */
function workStep(form: Form): Step {
  const lacks = (...names: string[]) => names.some(name => !questionIn(form, name).isAnswered)
  const asksForYears = lacks('years', 'months')
  return {
    name: 'work',
    heading: 'Previous Education and Work Experience',
    subheading: asksForYears ? 'What is your work experience level?' : undefined,
    asks: [...(asksForYears ? [years, months] : []), ...(lacks('graduation') ? [graduation] : [])],
  }
}

function coursesStep(form: Form, goal: string | undefined): Step {
  const look = {0: DegreeCourses, 1: CertificateCourses, 2: AllCourses}[goal ?? ''] ?? CertificateCourses
  const offers = offersFor(goal, questionIn(form, 'courses').options ?? [])
  return {
    name: 'courses',
    heading: 'Top courses recommended for you',
    asks: [{question: 'courses', look, showsFew: true, max: 6, isAnsweredLocally: true}],
    required: offers.length > 0 ? ['courses'] : [],
    showIfEmpty: true,
  }
}

const certificates: Questionnaire = {
  read,
  steps(form) {
    const [chosen] = questionIn(form, 'goal').chosen
    return [
      {
        name: 'goal',
        heading: 'Career Goal Preferences',
        subheading: 'What are your career goals?',
        asks: [goal],
      },
      ...preferences(chosen),
      workStep(form),
      coursesStep(form, chosen),
    ]
  },
  reloadsBefore: ['next'],
  async submit(form, uid) {
    const {idp_type} = form
    await service.postCertificationIdpData({
      idp_type,
      uid,
      admission_preference_status: SUBMITTED,
      courses: idsInOrder(form, 'courses'),
    })
  },
}

export const CertificationIdpHandler = () => <QuestionnaireScreen questionnaire={certificates} />

const styles = StyleSheet.create({search: {marginTop: 20}})
