import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {type CollegeAnswer, type CollegeQuestion, IdpService} from '#/services/IdpService'
import {Cities} from '../kit/Cities'
import {WrappedTabs} from '../kit/cards'
import {GridItem} from '../kit/GridItem'
import {RadioSelectField} from '../kit/RadioSelectField'
import {
  type Answer,
  type Ask,
  type Form,
  isChosenIn,
  optionsOf,
  type Questionnaire,
  questionIn,
  type Step,
} from '../questionnaire'
import {byName, delta, IDP_UTM, questionOf, readRecord, SUBMITTED, sure} from '../wording'

const PREFERENCE = 'online_college_preference'
const ONLINE = 'online_colleges'
const YES = '1'

const post = (answer: CollegeAnswer) => sure(IdpService.postCollegeIdpData(answer, IDP_UTM))
const saveAs = (key: CollegeQuestion) => (answer: Answer) => post({...delta(key, answer), [PREFERENCE]: ''})

const ownColleges = {
  heading: 'College preferences',
  showsChosen: true,
  look: GridItem,
  most: 4,
  // Colleges of the student's own state are known by this name, too.
  save: saveAs('colleges_non_pan'),
}
/** The steps that ask one question, by the name that the server gives it. */
const SINGLE: Record<string, Omit<Ask, 'of'> & {heading: string}> = {
  exams: {
    heading: 'Exam preferences',
    search: 'Search Exams',
    look: WrappedTabs,
    title: 'Popular',
    most: 6,
    save: saveAs('exams'),
  },
  locations: {
    heading: 'Location Preferences',
    search: 'Search Location',
    searchIcon: true,
    look: Cities,
    most: 4,
    save: saveAs('locations'),
  },
  colleges_pan: {
    heading: 'National level colleges',
    showsChosen: true,
    look: GridItem,
    most: 4,
    save: saveAs('colleges_pan'),
  },
  colleges_non_pan: ownColleges,
  users_state_colleges: ownColleges,
}
const EVERYWHERE = ['exams', 'locations', 'colleges_pan', 'colleges_non_pan', ONLINE]

/** In what the two questionnaires about colleges differ. */
interface Variant {
  /** The steps there are where a questionnaire is built around the student's own state. */
  localSteps: string[]
  /** Locations come before the national colleges, whatever the server says. */
  putsLocationsFirst?: boolean
  /** Colleges outside the national list: as many as the student likes, unless the server sets a limit. */
  isLenient?: boolean
  /** In the local form, the last step is let through by the answer to the one before it. */
  judgesLastByTheOneBefore?: boolean
  mostOnline?: number
}

export function aboutColleges(variant: Variant): Questionnaire {
  const {localSteps, putsLocationsFirst, isLenient, judgesLastByTheOneBefore, mostOnline} = variant

  async function read(uid?: number): Promise<Form> {
    const {head, entries} = await readRecord(uid)
    const [first, ...others] = entries
    if (!first) return {...head, questions: {}}
    // The exams of the student's state are asked for together with all others.
    const ofState = others.find(({entity}) => entity === 'state_exams')
    const all = {...first, value: [...optionsOf(first.value), ...optionsOf(ofState?.value)]}
    const asked = [all, ...others.filter(({entity}) => entity !== 'state_exams')]
    const [second, third] = asked.slice(1)
    if (putsLocationsFirst && !head.isLocal && second && third) asked.splice(1, 2, third, second)
    return {...head, questions: byName(asked.map(entry => [entry.entity ?? '', questionOf(entry)]))}
  }

  function steps(form: Form): Step[] {
    const places = form.isLocal ? localSteps : EVERYWHERE
    const names = Object.keys(form.questions).filter(name => places.includes(name))
    const found = names.flatMap((name): Step[] => {
      if (name === ONLINE) return []
      const {heading, most, ...ask} = SINGLE[name] ?? ownColleges
      const {text, isLimited} = questionIn(form, name)
      const isFree = isLenient && ask.save === ownColleges.save && !isLimited
      const asks = [{...ask, of: name, most: isFree ? undefined : most}]
      return [{name, heading, subheading: text, asks}]
    })
    const [, before, last] = found.filter(({name}) => questionIn(form, name).options?.length)
    if (judgesLastByTheOneBefore && form.isLocal && before && last) last.needs = [before.name]
    return names.includes(ONLINE) ? [...found, ...onlineSteps(form)] : found
  }

  /** Whether the student wants an online degree, and at which college: without colleges, there is nothing to ask. */
  function onlineSteps(form: Form): Step[] {
    const [preference, colleges] = [PREFERENCE, ONLINE].map(name => questionIn(form, name))
    if (!preference?.options?.length || !colleges?.options?.length) return []
    const wants: Ask = {
      of: PREFERENCE,
      line: preference.text,
      refusal: '*Select an answer about online degrees to proceed',
      look: RadioSelectField,
      isSingle: true,
      save: ({option, form: {idp_type}, uid}) => post({idp_type, [PREFERENCE]: option.id, uid}),
    }
    const where: Ask = {
      of: ONLINE,
      line: colleges.text,
      refusal: '*Select at least 1 college for your online degree to proceed',
      most: mostOnline,
      showsChosen: true,
      look: GridItem,
      save: answer => post(delta(ONLINE, answer)),
    }
    return [
      {
        name: PREFERENCE,
        heading: 'Online degree college preferences',
        asks: preference.chosen.includes(YES) ? [wants, where] : [wants],
        isOpen: !preference.isAnswered || !colleges.isAnswered,
      },
    ]
  }

  return {
    read,
    steps,
    rereadsAt: ['next', 'submit'],
    submitsItselfAt: ['opening', 'next'],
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

/** Every college that the student was offered, chosen or not, as the engagement service wants to know it. */
function offers(form: Form, uid?: number) {
  const link = (id: unknown, formId?: string) =>
    `${BREVANT_BASE_URL}/api/ad-emailer-activity-tallimo?uid=${uid}${formId ?? ''}&clg_id=${id}&encryption=1`
  return ['colleges_pan', 'colleges_non_pan', 'users_state_colleges'].flatMap(name => {
    const asked = questionIn(form, name)
    return (asked.options ?? []).map(option => ({
      Category: 'College',
      Id: option.id,
      name: option.name,
      application_link: link(option.id, name === 'colleges_pan' ? '' : `&form_id=${option.form_id}`),
      selected: isChosenIn(asked, option) ? 1 : 0,
    }))
  })
}
