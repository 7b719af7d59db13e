import {StyleSheet} from 'react-native'
import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {type IdpOption, IdpService as service} from '#/services/IdpService'
import {Heading4} from '#/ui/Text'
import {IdpRoundedTabs, LargeTabList} from '../kit/cards'
import {GridItem} from '../kit/GridItem'
import {RadioSelectField} from '../kit/RadioSelectField'
import {action, cacheBuster, IDP_UTM, orThrow} from '../payloads'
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
import {degreeOptionsConstant} from './medicalChoices'
import {
  FREE_COUNSELLING,
  loadColleges,
  loadInstitutes,
  loadPlaces,
  loadTrack,
  PAID_COUNSELLING,
} from './medicalLists'

/** The steps for each degree. */
const TRACKS: Record<string, string[]> = {
  1: ['degree', 'coaching', 'counselling', 'location', 'types', 'optional degrees'],
  2: ['degree', 'exams', 'specialisations', 'location', 'colleges'],
  3: ['degree', 'coaching', 'counselling', 'exams', 'specialisations', 'location', 'types', 'colleges'],
}

/* ---- The questions ---- */

const withForm = ({idp_form_id}: Form) => ({...IDP_UTM, idp_form_id})
const ticked = (answer: Answer) => ({action: action(answer), uid: answer.uid})

/** Pills with a heading. */
const PopularPills = (choices: Choices) => (
  <>
    <Heading4 text="Popular" style={styles.popular} />
    <IdpRoundedTabs {...choices} />
  </>
)

const degree: Ask = {
  question: 'degree',
  look: LargeTabList,
  isSingle: true,
  save: ({option, uid}) =>
    service.postMedicalIdpDegreeData({uid, degree_type: option.id, action_type: 1}, IDP_UTM),
  dependents: {
    questions: ['modes', 'free', 'paid', 'exams', 'branches', 'location', 'types'],
    load: (form, uid) => loadTrack(`${questionIn(form, 'degree').chosen[0]}`, form.idp_form_id, uid),
  },
}

const saveCoaching = (answer: Answer, coaching_id: IdpOption['id']) => {
  const {form, uid} = answer
  const mode = chosenOptions(form, 'modes')[0]?.id
  const {idp_form_id} = form
  return orThrow(
    service.postMedicalIdpCoachingPrefData(
      {action: action(answer), coaching_id, idp_form_id, mode, uid},
      withForm(form),
    ),
  )
}
const modes: Ask = {
  question: 'modes',
  look: LargeTabList,
  isSingle: true,
  save: answer => saveCoaching(answer, 0),
  dependents: {questions: ['institutes', 'places'], load: loadInstitutes},
}
const institutes: Ask = {
  question: 'institutes',
  line: 'The following coaching institutions offer preparation courses.',
  errorIfMissing: '*Select at least 1 coaching institute to proceed',
  look: GridItem,
  max: 4,
  save: answer => saveCoaching(answer, answer.option.id),
  dependents: {questions: ['places'], load: loadPlaces},
}
const places: Ask = {
  question: 'places',
  line: 'Select Coaching Location.',
  errorIfMissing: '*Select at least 1 coaching location to proceed',
  look: IdpRoundedTabs,
  max: 2,
  keepsOptionsWhileLoading: true,
  save: answer => {
    const {option, form, uid} = answer
    return service.postMedicalIdpCoachingLocationData(
      {action: action(answer), location: option.id, idp_form_id: form.idp_form_id, uid},
      withForm(form),
    )
  },
}

const counsellingBy = (name: string, product_id: number, what: string, line: string): Ask => ({
  question: name,
  line,
  errorIfMissing: `*Select an answer about ${what} to proceed`,
  look: RadioSelectField,
  isSingle: true,
  save: ({option, uid}) =>
    service.postMedicalIdpProductData(
      {action: option.id, product_id, source_url: BREVANT_BASE_URL, uid},
      IDP_UTM,
    ),
})

const where: Ask = {
  question: 'location',
  line: 'Select your primary choice',
  look: RadioSelectField,
  isSingle: true,
  save: ({option, uid}) => service.postMedicalIdpLocationData({preffered_location: option.id, uid}, IDP_UTM),
}
const branches: Ask = {
  question: 'branches',
  search: 'Search Branch',
  look: PopularPills,
  save: answer =>
    service.postMedicalSpecialisationData({...ticked(answer), branch_ids: answer.option.id}, IDP_UTM),
}

/* ---- The steps ---- */

function stepsOf(form: Form): Record<string, Omit<Step, 'name'>> {
  const [track] = questionIn(form, 'degree').chosen
  const hasInstitute = questionIn(form, 'institutes').chosen.length > 0
  const hasColleges = track !== '1'
  /** Without these lists the student can go on: the server may fail to list what it doesn't offer. */
  const unlessFailed = (...names: string[]) => names.filter(name => !questionIn(form, name).hasFailed)
  return {
    degree: {
      heading: 'Medical Degree preferences',
      subheading: 'Please select the degree you would want to pursue. (select at least 1)',
      asks: [degree],
      isNeverLast: true,
    },
    coaching: {
      heading: 'Coaching preferences',
      subheading: 'Which mode would you prefer?',
      asks: hasInstitute ? [modes, institutes, places] : [modes, institutes],
      required: unlessFailed('modes', 'institutes', 'places'),
    },
    counselling: {
      heading: 'Counseling Services by Quillora',
      asks: [
        counsellingBy(
          'free',
          FREE_COUNSELLING,
          'free counselling',
          'Would you want to attend free counselling session that help in your MBBS admission?',
        ),
        counsellingBy(
          'paid',
          PAID_COUNSELLING,
          'one to one counselling',
          'Would you buy a ‘Quillora One to One Counseling’ service and make your MBBS admission journey smoother?',
        ),
      ],
    },
    location: {
      heading: 'Location preferences',
      asks: [hasColleges ? {...where, dependents: {questions: ['colleges'], load: loadColleges}} : where],
    },
    types: {
      heading: 'College Type preferences',
      subheading: 'Select your primary choice',
      asks: [
        {
          question: 'types',
          showsChosen: true,
          look: LargeTabList,
          save: ({form, uid}) =>
            service.postMedicalIdpInstituteData(
              {institute: chosenOptions(form, 'types').map(({id}) => `${id}`), uid},
              IDP_UTM,
            ),
        },
      ],
    },
    'optional degrees': {
      heading: 'Optional Medical Degrees',
      subheading:
        'As an option, Would you consider the following allied Science Degrees apart from MBBS/BDS (if any)?',
      asks: [branches],
    },
    exams: {
      heading: 'Exam preferences',
      subheading: 'Select exams that you are targetting',
      asks: [
        {
          question: 'exams',
          search: 'Search Exams',
          look: PopularPills,
          save: answer =>
            service.postMedicalIdpExamData({...ticked(answer), selected_exams: answer.option.id}, IDP_UTM),
        },
      ],
    },
    specialisations: {
      heading: 'Specialization preferences',
      subheading: 'Select the specializations you are interested in',
      asks: [branches],
    },
    colleges: {
      heading: 'College Preference',
      subheading: 'Select colleges you are interested in',
      required: unlessFailed('colleges'),
      asks: [
        {
          question: 'colleges',
          showsChosen: true,
          look: GridItem,
          title: 'Popular',
          save: answer =>
            service.postMedicalIdpCoachingListData(
              {...ticked(answer), coaching_id: answer.option.id},
              IDP_UTM,
            ),
        },
      ],
    },
  }
}

const medicine: Questionnaire = {
  async read(uid) {
    const [record, saved] = await Promise.all([
      orThrow(service.getCollegeIdpData({uid, ...cacheBuster()})),
      service.getMedicalIdpDegreeData({uid, ...cacheBuster()}),
      service.postMedicalIdpUserCreateData({uid, ...cacheBuster()}),
    ])
    const idp_form_id = record?.idp_form_id
    const track = `${saved?.degree}`
    const degree = question(degreeOptionsConstant, {
      isAnswered: saved?.selected,
      isChosen: ({id}) => `${id}` === track,
    })
    const lists = degree.chosen.length ? await loadTrack(track, idp_form_id, uid) : {}
    return {idp_form_id, questions: {degree, ...lists}}
  },

  steps(form) {
    const steps = stepsOf(form)
    const [track = 0] = questionIn(form, 'degree').chosen
    return (TRACKS[track] ?? ['degree']).flatMap(name => (steps[name] ? [{name, ...steps[name]}] : []))
  },

  reloadsBefore: [],
  submit: (_, uid) => service.postMedicalIdpSubmit({uid}),
}

export const MedicalIdpHandler = () => <QuestionnaireScreen questionnaire={medicine} />

const styles = StyleSheet.create({popular: {marginVertical: 20}})
