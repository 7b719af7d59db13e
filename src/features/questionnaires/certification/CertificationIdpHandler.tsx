import {StyleSheet, View} from 'react-native'
import {
  type CertificationAnswer,
  type CertificationQuestion,
  IdpService as service,
} from '#/services/IdpService'
import {IdpRoundedTabs, LargeTabList} from '../kit/cards'
import {IdpDropdown} from '../kit/IdpDropdown'
import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {
  type Answer,
  type Ask,
  type Choices,
  chosenIn,
  type Form,
  type Questionnaire,
  question,
  questionIn,
  type Step,
} from '../questionnaire'
import {field, questionOf, SUBMITTED, stepsIn, uncached} from '../wording'
import {AllCourses, CertificateCourses, coursesOf, DegreeCourses, offersFor} from './CoursesRecomendation'

/** The goal: a degree, a certificate, or both. */
const DEGREE = '0'
const CERTIFICATE = '1'

async function read(uid?: number): Promise<Form> {
  const {data} = await service.getCertificationIdpData({uid, ...uncached()})
  const {head, entries} = stepsIn(data)
  // Here the server's steps go by their places.
  const [goal, degree, category, interests, years, months, graduation, courses] = entries
  const asked = {goal, degree, category, interests, years, months, graduation}
  return {
    ...head,
    questions: {
      ...Object.fromEntries(Object.entries(asked).map(([name, entry]) => [name, questionOf(entry)])),
      courses: question(coursesOf(courses?.value), {isChosen: () => false}),
    },
  }
}

/* ---- The questions ---- */

/** What is chosen, in the order in which it was. */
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
const one = (of: string, key: CertificationQuestion, look: Ask['look']): Ask => ({
  of,
  look,
  isSingle: true,
  save: save(({option}) => field(key, option.id)),
})

const TOP = 3
/** The first few as cards, and a search among all. What is chosen is always one of the cards. */
const TopCards = ({text, ...choices}: Choices & {text: string}) => {
  const {options} = choices
  const isHidden = options.slice(TOP).some(({selected}) => selected)
  const [on, off] = [true, false].map(isOn => options.filter(({selected}) => !!selected === isOn))
  const cards = isHidden ? [...(on ?? []), ...(off ?? [])] : options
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
  save: save(({option}) => ({course_type: option.id, ...uncached()})),
}
const degree = one('degree', 'degree_pg', Degrees)
const category = one('category', 'certification_group', IdpRoundedTabs)
const interests: Ask = {
  of: 'interests',
  look: IdpRoundedTabs,
  most: 2,
  save: save(({form}) => ({branches: chosenIn(form, 'interests').map(({id}) => id)})),
}
/** Here the one that matters most comes first. */
const interestsInOrder: Ask = {
  ...interests,
  look: Interests,
  save: save(({form}) => ({branches: idsInOrder(form, 'interests')})),
}
/** Which interests there are depends on what is studied. */
const leadsTo: Ask['leadsTo'] = {
  lists: ['interests'],
  load: async (_, uid) => (await read(uid)).questions,
}
const moreInterests: Ask = {
  ...interests,
  line: 'What are your Areas of Interest? ',
  refusal: '*Select at least 1 area of interest to proceed',
}

const experience = (of: string, look: Ask['look'], share: number): Ask => ({
  of,
  look,
  share,
  isSingle: true,
  refusal: `*Select the ${of} of your work experience to proceed`,
  together: ['years', 'months'],
  save: save(({form}) => ({month: chosenIn(form, 'months')[0]?.id, year: chosenIn(form, 'years')[0]?.id})),
})
// Any narrower, the months wouldn’t be readable.
const years = experience('years', Years, 1.1)
const months = experience('months', Months, 1)
const graduation: Ask = {
  ...one('graduation', 'degree_ug', Graduation),
  line: 'What did you pursue in your Graduation?',
  refusal: '*Select your graduation degree to proceed',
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

/** What is asked between the goal and the work experience. */
function preferences(goal: string | undefined): Step[] {
  if (goal === DEGREE)
    return [{name: 'degree', ...ABOUT_DEGREES, asks: [{...degree, leadsTo}, moreInterests]}]
  if (goal === CERTIFICATE)
    return [{name: 'category', ...ABOUT_CERTIFICATES, asks: [{...category, leadsTo}, moreInterests]}]
  return [
    {name: 'category', ...ABOUT_CERTIFICATES, asks: [category]},
    {name: 'degree', ...ABOUT_DEGREES, asks: [degree], isPassedOver: true},
    {
      name: 'interests',
      heading: 'Interest preferences',
      subheading: 'What are your Areas of Interest?',
      asks: [interestsInOrder],
    },
  ]
}

/** Asks only for what the server doesn't know yet, and for years and months as long as it lacks one of them. */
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
    asks: [{of: 'courses', look, most: 6, goesByChoice: true}],
    needs: offers.length > 0 ? ['courses'] : [],
    stays: true,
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
  rereadsAt: ['next'],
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
