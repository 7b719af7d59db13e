import type {FieldOption} from '#/services/AppApi'
import type {CityEntry} from '#/store/signUpFields'

type FieldType =
  | 'text'
  | 'dropdown-singleSelect-radio'
  | 'dropdown-singleSelect'
  | 'dropdown-multiSelect-checkbox'
  | 'dropdown-location'
  | 'checkbox'
  | 'radio'
  /** Has no control. */
  | 'select-box'

/** A question of the sign-up, or for an incomplete profile. */
export interface ProfileFieldDef {
  /** Also the key of its options in the store, and the `field` of its answer. */
  name: FieldName
  type: 'Primary' | 'Secondary'
  fieldType: FieldType
  label: string
  placeholder: string
  /** The step of the sign-up that has this question. */
  screen?: 1 | 2 | 3
  /** The ids of the levels of education with this question. */
  education_level: number[]
  options?: string
  actionName?: string
  searchBar?: boolean
  dependency?: string[]
  dependency_type?: 'OR'
  maxLimit?: number
  isMulti?: boolean
  interested_in?: number[]
  validation?: {regex: string; errorMessage: string}
}

/** An answer in a form: the fields of the chosen option or city, or the server's optional question. */
export interface SelectedField extends Partial<Omit<FieldOption, 'id'> & Omit<CityEntry, 'id'>> {
  field: string
  id?: number
  /** The chosen options of a field with multiple choice. */
  values?: FieldOption[]
  /** The server's optional question, and the answer in `status`. */
  text?: string
  status?: number | boolean | null
}

type Question = Omit<ProfileFieldDef, 'name' | 'placeholder' | 'education_level'> & {placeholder?: string}

const QUESTIONS = {
  name: {
    type: 'Primary',
    fieldType: 'text',
    label: 'Enter your Name',
    screen: 1,
    validation: {
      regex: '^[A-Za-z\\s]+$',
      errorMessage: 'Only letters and spaces are allowed for the first name',
    },
  },
  email: {
    type: 'Primary',
    fieldType: 'text',
    label: 'Email',
    placeholder: 'Enter your email',
    validation: {
      regex: '^[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\\.[A-Za-z]{2,4}$',
      errorMessage: 'Invalid email address',
    },
  },
  mobile: {
    type: 'Primary',
    fieldType: 'text',
    label: 'Mobile Number',
    placeholder: 'Enter your Mobile Number',
  },
  current_url: {type: 'Primary', fieldType: 'select-box', label: 'What is your primary target?'},
  education_level: {
    type: 'Primary',
    fieldType: 'dropdown-singleSelect-radio',
    label: 'What are you currently studying?',
    screen: 2,
    options: 'EducationLevel',
  },
  passing_year: {
    type: 'Secondary',
    fieldType: 'dropdown-singleSelect',
    label: 'Passing Year',
    placeholder: 'Passing year',
    screen: 2,
    options: 'PassingYear',
  },
  degree_pursue: {
    type: 'Secondary',
    fieldType: 'dropdown-singleSelect',
    label: 'Degree Pursuing',
    screen: 2,
    options: 'PassingYear',
    dependency: ['education_level'],
    dependency_type: 'OR',
    actionName: 'getDegreePursuingField',
  },
  aspiring_stream: {
    type: 'Secondary',
    fieldType: 'dropdown-singleSelect',
    label: 'Stream Interest for ',
    screen: 2,
    options: 'StreamInterest',
    actionName: 'getAspiringStreamField',
  },
  education_interest: {
    type: 'Secondary',
    fieldType: 'dropdown-singleSelect-radio',
    label: 'Course interest for College',
    placeholder: 'College Education stream',
    screen: 3,
    options: 'EductionStream',
    actionName: 'getEducationInterestField',
  },
  target_year: {
    type: 'Secondary',
    fieldType: 'dropdown-singleSelect',
    label: 'College Admissions Target Year',
    screen: 3,
    options: 'PassingYear',
    actionName: 'getTargetYearField',
  },
  country: {
    type: 'Secondary',
    fieldType: 'dropdown-multiSelect-checkbox',
    label: 'Which Countries are you Targeting ?',
    screen: 3,
    options: 'EductionStream',
    maxLimit: 1,
    actionName: 'getTargetedCountriesField',
  },
  passport: {
    type: 'Secondary',
    fieldType: 'radio',
    label: 'Do you have passport ?',
    screen: 3,
    interested_in: [1],
    options: 'RoundCheckbox',
    dependency: ['education_level', 'interested_in'],
  },
  work_experience: {
    type: 'Secondary',
    fieldType: 'dropdown-singleSelect',
    label: 'Work Experience',
    screen: 3,
    isMulti: true,
    dependency_type: 'OR',
    options: 'workExperience',
    actionName: 'getWorkExperienceField',
  },
  interested_in: {
    type: 'Secondary',
    fieldType: 'checkbox',
    label: 'Are you interested in ?',
    screen: 3,
    isMulti: true,
    options: 'Checkbox',
    dependency: ['education_level'],
    dependency_type: 'OR',
    actionName: 'getInterestedInField',
  },
  location: {
    type: 'Primary',
    fieldType: 'dropdown-location',
    label: 'Select city you live in',
    screen: 1,
  },
} as const satisfies Record<string, Question>

export type FieldName = keyof typeof QUESTIONS

/** Returns the question for a range of levels, with overrides. Without levels, the question never shows. */
function ask(name: FieldName, levels?: [first: number, last: number], overrides?: Partial<Question>) {
  const question: Question = {...QUESTIONS[name], ...overrides}
  const [first, last] = levels ?? [0, -1]
  return {
    placeholder: question.label,
    ...question,
    name,
    education_level: Array.from({length: last - first + 1}, (_, index) => first + index),
  } satisfies ProfileFieldDef
}

/** The questions of the sign-up for each target domain, in the order of the forms. */
export const DomainMapping: {domain: number; fields: ProfileFieldDef[]}[] = [
  {
    domain: 15,
    fields: [
      ask('name', [6, 12]),
      ask('email', [6, 12]),
      ask('mobile', [6, 12]),
      ask('current_url'),
      ask('education_level', [6, 12], {searchBar: false}),
      ask('passing_year', [6, 13], {actionName: 'getPassingYearField', searchBar: false}),
      ask('education_interest', [9, 13], {label: 'College Education Stream', searchBar: true}),
      ask('target_year', [14, 32]),
      ask('aspiring_stream', [9, 11], {searchBar: false}),
      ask('location', [6, 13]),
    ],
  },
  {
    domain: 16,
    fields: [
      ask('name', [11, 32]),
      ask('email', [11, 32]),
      ask('mobile', [11, 32]),
      ask('current_url'),
      ask('education_level', [11, 32]),
      ask('passing_year', [11, 13]),
      ask('degree_pursue', [17, 32]),
      ask('aspiring_stream', [11, 11], {label: ' Stream'}),
      ask('education_interest', [11, 32], {maxLimit: 4}),
      ask('country', [11, 32]),
      ask('target_year', [14, 32]),
      ask('passport', [11, 32]),
      ask('work_experience', [22, 32]),
      ask('interested_in', [11, 32]),
      ask('location', [11, 32], {screen: undefined}),
    ],
  },
  {
    domain: 18,
    fields: [
      ask('name', [6, 32], {interested_in: [1, 2]}),
      ask('email', [6, 32], {interested_in: [1, 2]}),
      ask('mobile', [6, 32], {interested_in: [1, 2]}),
      ask('current_url'),
      ask('education_level', [6, 32], {label: 'Studying in'}),
      ask('passing_year', [6, 13], {dependency: ['education_level'], dependency_type: 'OR'}),
      ask('degree_pursue', [17, 32]),
      ask('aspiring_stream', [9, 11], {placeholder: 'Stream Interest for class 11'}),
      ask('education_interest', [9, 32], {isMulti: true, maxLimit: 4}),
      ask('target_year', [14, 32]),
      ask('work_experience', [22, 32]),
      ask('location', [6, 32], {interested_in: [1, 2]}),
      ask('interested_in', [12, 32]),
    ],
  },
]

/** The questions for an incomplete profile. */
export const UpdateProfileFields: ProfileFieldDef[] = [
  ask('name', [6, 12]),
  ask('email', [6, 12]),
  ask('mobile', [6, 12]),
  ask('current_url'),
  ask('education_level', [6, 12], {searchBar: false}),
  ask('passing_year', [6, 13], {actionName: 'getPassingYearField', searchBar: false}),
  ask('education_interest', [9, 32], {label: 'College Education Stream', searchBar: true}),
  ask('target_year', [14, 32]),
  ask('location', [6, 32]),
  ask('degree_pursue', [17, 32]),
  ask('aspiring_stream', [9, 11], {label: ' Stream'}),
  ask('country', [6, 32]),
  ask('passport', [6, 32]),
  ask('work_experience', [22, 32]),
  ask('interested_in', [9, 32]),
]
