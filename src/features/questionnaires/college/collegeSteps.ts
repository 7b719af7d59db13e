import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {type CollegeAnswer, type CollegeQuestion, IdpService} from '#/services/IdpService'
import {Cities} from '../kit/Cities'
import {WrappedTabs} from '../kit/cards'
import {GridItem} from '../kit/GridItem'
import {RadioSelectField} from '../kit/RadioSelectField'
import {
  IDP_UTM,
  orThrow,
  questionOf,
  questionsByName,
  readRecord,
  SUBMITTED,
  selectionChange,
} from '../payloads'
import {
  type Answer,
  type Ask,
  type Form,
  isChosen,
  optionsOf,
  type Questionnaire,
  questionIn,
  type Step,
} from '../questionnaire'

const PREFERENCE = 'online_college_preference'
const ONLINE = 'online_colleges'
const YES = '1'

const post = (answer: CollegeAnswer) => orThrow(IdpService.postCollegeIdpData(answer, IDP_UTM))
const saveAs = (key: CollegeQuestion) => (answer: Answer) =>
  post({...selectionChange(key, answer), [PREFERENCE]: ''})

const ownColleges = {
  heading: 'College preferences',
  showsChosen: true,
  look: GridItem,
  max: 4,
  // The server uses this name also for colleges of the student's home state.
  save: saveAs('colleges_non_pan'),
}
/** The steps with a single question, by the server's name for it. */
const SINGLE: Record<string, Omit<Ask, 'question'> & {heading: string}> = {
  exams: {
    heading: 'Exam preferences',
    search: 'Search Exams',
    look: WrappedTabs,
    title: 'Popular',
    max: 6,
    save: saveAs('exams'),
  },
  locations: {
    heading: 'Location Preferences',
    search: 'Search Location',
    searchIcon: true,
    look: Cities,
    max: 4,
    save: saveAs('locations'),
  },
  colleges_pan: {
    heading: 'National level colleges',
    showsChosen: true,
    look: GridItem,
    max: 4,
    save: saveAs('colleges_pan'),
  },
  colleges_non_pan: ownColleges,
  users_state_colleges: ownColleges,
}
const EVERYWHERE = ['exams', 'locations', 'colleges_pan', 'colleges_non_pan', ONLINE]

/** The differences between the two questionnaires about colleges. */
interface Variant {
  /** The steps of the variant for the student's home state. */
  localSteps: string[]
  /** Puts the locations before the national colleges, against the server's order. */
  putsLocationsFirst?: boolean
  /** Any number of colleges outside the national list can be chosen, unless the server sets a limit. */
  hasNoCollegeLimit?: boolean
  /** In the variant for the home state, the last step requires the answer of the step before instead of its own. */
  lastStepChecksPrevious?: boolean
  maxOnline?: number
}

export function collegeQuestionnaire(variant: Variant): Questionnaire {
  const {localSteps, putsLocationsFirst, hasNoCollegeLimit, lastStepChecksPrevious, maxOnline} = variant

  async function read(uid?: number): Promise<Form> {
    const {head, entries} = await readRecord(uid)
    const [first, ...others] = entries
    if (!first) return {...head, questions: {}}
    // The exams of the student's state are merged into the first step.
    const ofState = others.find(({entity}) => entity === 'state_exams')
    const all = {...first, value: [...optionsOf(first.value), ...optionsOf(ofState?.value)]}
    const merged = [all, ...others.filter(({entity}) => entity !== 'state_exams')]
    const [second, third] = merged.slice(1)
    if (putsLocationsFirst && !head.isLocal && second && third) merged.splice(1, 2, third, second)
    return {...head, questions: questionsByName(merged.map(entry => [entry.entity ?? '', questionOf(entry)]))}
  }

  function steps(form: Form): Step[] {
    const places = form.isLocal ? localSteps : EVERYWHERE
    const names = Object.keys(form.questions).filter(name => places.includes(name))
    const found = names.flatMap((name): Step[] => {
      if (name === ONLINE) return []
      const {heading, max, ...ask} = SINGLE[name] ?? ownColleges
      const {text, isLimited} = questionIn(form, name)
      const isFree = hasNoCollegeLimit && ask.save === ownColleges.save && !isLimited
      const asks = [{...ask, question: name, max: isFree ? undefined : max}]
      return [{name, heading, subheading: text, asks}]
    })
    const [, before, last] = found.filter(({name}) => questionIn(form, name).options?.length)
    if (lastStepChecksPrevious && form.isLocal && before && last) last.required = [before.name]
    return names.includes(ONLINE) ? [...found, ...onlineSteps(form)] : found
  }

  /** Returns the step on online degrees and their colleges, or none if there are no colleges. */
  function onlineSteps(form: Form): Step[] {
    const [preference, colleges] = [PREFERENCE, ONLINE].map(name => questionIn(form, name))
    if (!preference?.options?.length || !colleges?.options?.length) return []
    const wants: Ask = {
      question: PREFERENCE,
      line: preference.text,
      errorIfMissing: '*Select an answer about online degrees to proceed',
      look: RadioSelectField,
      isSingle: true,
      save: ({option, form: {idp_type}, uid}) => post({idp_type, [PREFERENCE]: option.id, uid}),
    }
    const where: Ask = {
      question: ONLINE,
      line: colleges.text,
      errorIfMissing: '*Select at least 1 college for your online degree to proceed',
      max: maxOnline,
      showsChosen: true,
      look: GridItem,
      save: answer => post(selectionChange(ONLINE, answer)),
    }
    return [
      {
        name: PREFERENCE,
        heading: 'Online degree college preferences',
        asks: preference.chosen.includes(YES) ? [wants, where] : [wants],
        isIncomplete: !preference.isAnswered || !colleges.isAnswered,
      },
    ]
  }

  return {
    read,
    steps,
    reloadsBefore: ['next', 'submit'],
    autoSubmitsOn: ['opening', 'next'],
    async submit(form, uid) {
      const {idp_type} = form
      await post({entity: 'submit', idp_type, admission_preference_status: SUBMITTED, uid})
    },
    report: (form, uid) =>
      IdpService.postClevertap(
        {uid, event_name: 'Charged', event_data: {idp_type: 'idp', Items: offers(form, uid)}},
        IDP_UTM,
      ),
  }
}

/** Returns all offered colleges, chosen or not, in the format of the analytics service. */
function offers(form: Form, uid?: number) {
  const link = (id: unknown, formId?: string) =>
    `${BREVANT_BASE_URL}/api/ad-emailer-activity-tallimo?uid=${uid}${formId ?? ''}&clg_id=${id}&encryption=1`
  return ['colleges_pan', 'colleges_non_pan', 'users_state_colleges'].flatMap(name => {
    const state = questionIn(form, name)
    return (state.options ?? []).map(option => ({
      Category: 'College',
      Id: option.id,
      name: option.name,
      application_link: link(option.id, name === 'colleges_pan' ? '' : `&form_id=${option.form_id}`),
      selected: isChosen(state, option) ? 1 : 0,
    }))
  })
}
