/**
 * Which fields the forms of the profile have at each level of education, and how their answers are sent. The server
 * knows the options of each field; everything around them is here.
 */
import type {Option} from '#/services/EditProfileService'

/** The server's numbers for levels of education, from class 1 to research. Both ends count. */
const levels = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, index) => first + index)

/* ---- Preferences ---- */

/** What a preference is for: colleges in India, or abroad. */
export const INDIA = 5
export const ABROAD = 3
export type InterestType = typeof INDIA | typeof ABROAD

export interface PreferenceField {
  /** The name of its answer in the form, and of its options at the server. */
  name: string
  /** The name of its answer in what is saved. */
  alternate_name: string
  label: string
  required?: true
  /** Its options wait for another answer, or there are none. */
  dependent?: true
  multi?: true
  searchBar?: true
  /** Sent is the id of the option, the answer as it is, or the ids of all chosen options. */
  backendValue: 'id' | 'single' | 'array'
  education_level: number[]
}

const aspiringStream = {
  name: 'aspiring_stream',
  alternate_name: 'aspiring_stream',
  label: 'Aspiring Stream',
  required: true,
  backendValue: 'id',
} as const
const studies: PreferenceField[] = [
  {
    name: 'education_stream',
    alternate_name: 'stream',
    label: 'College Education Stream',
    required: true,
    backendValue: 'single',
    education_level: levels(9, 32),
  },
  {
    name: 'course_interest',
    alternate_name: 'degree',
    label: 'Course Interest for College',
    required: true,
    dependent: true,
    multi: true,
    searchBar: true,
    backendValue: 'array',
    education_level: levels(11, 32),
  },
  {
    name: 'area_of_interest',
    alternate_name: 'branch',
    label: 'Area of interest',
    dependent: true,
    multi: true,
    searchBar: true,
    backendValue: 'array',
    education_level: levels(11, 32),
  },
  {
    name: 'study_mode',
    alternate_name: 'mode',
    label: 'Mode of Study',
    backendValue: 'id',
    education_level: levels(11, 32),
  },
  {
    name: 'admission_target_year',
    alternate_name: 'target_year',
    label: 'College Admission Target Year',
    required: true,
    backendValue: 'id',
    education_level: levels(9, 32),
  },
]
const budget: PreferenceField = {
  name: 'course_budget',
  alternate_name: 'budget',
  label: 'Online Course Budget',
  backendValue: 'id',
  education_level: levels(9, 32),
}
const primaryInterest: PreferenceField = {
  name: 'primary_interest_field',
  alternate_name: 'primary_interest',
  label: 'Set as primary interest',
  dependent: true,
  backendValue: 'single',
  education_level: levels(9, 32),
}

/** The fields of a preference, in the order of the form. */
export const PreferencesData: {data: {preference: InterestType; fields: PreferenceField[]}[]} = {
  data: [
    {
      preference: INDIA,
      fields: [
        {...aspiringStream, education_level: levels(9, 11)},
        ...studies,
        {
          name: 'location',
          alternate_name: 'location',
          label: 'Preferred City',
          multi: true,
          searchBar: true,
          backendValue: 'array',
          education_level: levels(9, 32),
        },
        budget,
        primaryInterest,
      ],
    },
    {
      preference: ABROAD,
      fields: [
        {...aspiringStream, education_level: [11]},
        ...studies,
        {
          name: 'country',
          alternate_name: 'location',
          label: 'Which Countries Targeting for?',
          required: true,
          multi: true,
          searchBar: true,
          backendValue: 'array',
          education_level: levels(9, 32),
        },
        budget,
        {
          name: 'passport',
          alternate_name: 'passport',
          label: 'Do you have passport?',
          dependent: true,
          multi: true,
          backendValue: 'single',
          education_level: levels(9, 32),
        },
        primaryInterest,
      ],
    },
  ],
}

/* ---- Education ---- */

export interface HistoryField {
  /** The name of its answer in the form. */
  field: string
  fieldType: 'dropdown-single-multi-select' | 'single-select-radio-options' | 'input-field'
  label: string
  placeholder?: string
  /** The name of its options at the server. */
  options?: string
  searchBar?: true
  required?: true
  education_level: number[]
}

const picker = {fieldType: 'dropdown-single-multi-select'} as const

/** The fields of an education, in the order of the form. */
export const EducationHistoryData: {data: {fields: HistoryField[]}} = {
  data: {
    fields: [
      {
        ...picker,
        field: 'stream',
        label: 'Select stream',
        options: 'education_stream',
        required: true,
        education_level: levels(14, 32),
      },
      {
        ...picker,
        field: 'aspiring_stream',
        label: 'Select stream',
        options: 'aspiring_stream',
        required: true,
        education_level: levels(11, 12),
      },
      {
        ...picker,
        field: 'course_interest',
        label: 'Select degree',
        options: 'course_interest',
        required: true,
        education_level: levels(17, 32),
      },
      {
        ...picker,
        field: 'specialisation',
        label: 'Select specialisation',
        options: 'area_of_interest',
        searchBar: true,
        education_level: levels(14, 32),
      },
      {
        ...picker,
        field: 'college',
        label: 'University / College Name',
        options: 'college',
        searchBar: true,
        required: true,
        education_level: levels(14, 32),
      },
      {
        ...picker,
        field: 'school',
        label: 'School name',
        options: 'school',
        searchBar: true,
        required: true,
        education_level: levels(1, 13),
      },
      {
        fieldType: 'single-select-radio-options',
        field: 'school_board',
        label: 'School board',
        education_level: levels(1, 13),
      },
      {
        ...picker,
        field: 'passing_year',
        label: 'Year of passing',
        options: 'passing_year',
        required: true,
        education_level: levels(1, 32),
      },
      {
        ...picker,
        field: 'grading_type',
        label: 'Grading Type',
        options: 'grading_type',
        education_level: levels(1, 32),
      },
      {
        fieldType: 'input-field',
        field: 'score',
        label: 'Score',
        placeholder: 'Enter score..',
        options: 'score',
        education_level: levels(1, 32),
      },
    ],
  },
}

export const SchoolBoardOptions: Option[] = [
  {id: 1, name: 'CBSE'},
  {id: 2, name: 'ICSE'},
  {id: 3, name: 'State board'},
  {id: 4, name: 'International board'},
  {id: 5, name: 'Cambridge'},
]

/* ---- Personal details and work ---- */

export const genderOptions: Option[] = [
  {id: '1', name: 'Male'},
  {id: '2', name: 'Female'},
  {id: '3', name: 'Other'},
]

export const workExperienceConstants = {
  sectionHeader: 'Work experience',
  addSectionMessage: 'Add companies/organisations that you’ve worked for',
  colors: {svgStrokeColor: '#CBCBE5'},
} as const
