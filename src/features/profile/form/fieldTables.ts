/**
 * The forms of the profile, as tables: which fields they have at each level of education, how a field is asked for, what
 * becomes of other answers when it changes, and how its answer is saved. The server knows the options.
 */
import {ABROAD, INDIA, type InterestType, type Option} from '#/services/EditProfileService'

export type FieldAnswer = Option | Option[] | string | boolean | null | undefined
/** What a form holds, by the names of its fields. */
export type Answers = Record<string, FieldAnswer>

export interface FormField {
  /** The name of its answer in the form. */
  name: string
  /** The name of its answer in what is saved. */
  alternate_name: string
  label: string
  /** Without one there is nothing to see: an answer that was given elsewhere is saved as it was. */
  fieldType?: 'picker' | 'level' | 'cities' | 'radio' | 'yesNo' | 'text' | 'date' | 'checkbox'
  placeholder?: string
  isNumber?: true
  required?: boolean
  /** Several options can be chosen; a number tells how many at most. */
  multi?: true | number
  /** The name of its options at the server, or the options themselves. */
  options?: string | readonly Option[]
  searchBar?: true
  /** What has to be chosen before there are options: "a stream". */
  follows?: string
  /** It shows only when the server has options for it. */
  needsOptions?: true
  /** The server has the question, too: its label takes the place of this one. */
  isAskedByServer?: true
  /** The option is saved with the name of the field that it was chosen in. */
  isTagged?: true
  /** What other answers become when this one changes. */
  resets?: Answers
  /**
   * Saved is the id of the option, its name or what was typed, the answer as it is, the ids of all chosen options, or a
   * day, which isn't sent once it was taken back.
   */
  backendValue: 'id' | 'name' | 'single' | 'array' | 'day'
  /** The levels at which it is asked for; without them, at all. */
  education_level?: number[]

  // What depends on other answers: see `adapted`.
  error?: string
  /** Stands above the options. */
  optionsTitle?: string
  disabled?: boolean
  /** The days between which a date lies. */
  earliest?: string
  latest?: string
}

/** The server's numbers for levels of education, from class 1 to research. Both ends count. */
const levels = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, index) => first + index)

/* ---- Education ---- */

export const SchoolBoardOptions: readonly Option[] = [
  {id: 1, name: 'CBSE'},
  {id: 2, name: 'ICSE'},
  {id: 3, name: 'State board'},
  {id: 4, name: 'International board'},
  {id: 5, name: 'Cambridge'},
]

export const EducationHistoryData: readonly FormField[] = [
  {
    name: 'education_level',
    alternate_name: 'education_level',
    label: 'Select level',
    fieldType: 'level',
    required: true,
    options: 'education_level',
    // Another level is another education.
    resets: {
      stream: null,
      aspiring_stream: null,
      course_interest: null,
      specialisation: null,
      college: null,
      school: null,
      school_board: null,
      passing_year: null,
      grading_type: null,
      score: null,
      delete_button: false,
    },
    backendValue: 'id',
  },
  {
    name: 'stream',
    alternate_name: 'stream',
    label: 'Select stream',
    fieldType: 'picker',
    required: true,
    options: 'education_stream',
    resets: {specialisation: null, college: null, course_interest: null},
    backendValue: 'id',
    education_level: levels(14, 32),
  },
  {
    name: 'aspiring_stream',
    alternate_name: 'aspiring_stream',
    label: 'Select stream',
    fieldType: 'picker',
    required: true,
    options: 'aspiring_stream',
    backendValue: 'id',
    education_level: levels(11, 12),
  },
  {
    name: 'course_interest',
    alternate_name: 'degree',
    label: 'Select degree',
    fieldType: 'picker',
    required: true,
    options: 'course_interest',
    follows: 'a stream',
    resets: {specialisation: null, college: null},
    backendValue: 'id',
    education_level: levels(17, 32),
  },
  {
    name: 'specialisation',
    alternate_name: 'branch',
    label: 'Select specialisation',
    fieldType: 'picker',
    options: 'area_of_interest',
    follows: 'a stream',
    searchBar: true,
    backendValue: 'id',
    education_level: levels(14, 32),
  },
  {
    name: 'college',
    alternate_name: 'college',
    label: 'University / College Name',
    fieldType: 'picker',
    required: true,
    options: 'college',
    searchBar: true,
    backendValue: 'id',
    education_level: levels(14, 32),
  },
  {
    name: 'school',
    alternate_name: 'school',
    label: 'School name',
    fieldType: 'picker',
    required: true,
    options: 'school',
    searchBar: true,
    backendValue: 'id',
    education_level: levels(1, 13),
  },
  {
    name: 'school_board',
    alternate_name: 'board',
    label: 'School board',
    fieldType: 'radio',
    options: SchoolBoardOptions,
    backendValue: 'id',
    education_level: levels(1, 13),
  },
  {
    name: 'passing_year',
    alternate_name: 'passing_year',
    label: 'Year of passing',
    fieldType: 'picker',
    required: true,
    options: 'passing_year',
    backendValue: 'id',
    education_level: levels(1, 32),
  },
  {
    name: 'grading_type',
    alternate_name: 'grading_type',
    label: 'Grading Type',
    fieldType: 'picker',
    options: 'grading_type',
    resets: {score: null},
    backendValue: 'id',
    education_level: levels(1, 32),
  },
  {
    name: 'score',
    alternate_name: 'score',
    label: 'Score',
    placeholder: 'Enter score..',
    isNumber: true,
    options: 'score',
    backendValue: 'name',
    education_level: levels(1, 32),
  },
]

/* ---- Targeted exams ---- */

export const TargetedExamData: readonly FormField[] = [
  {
    name: 'exam',
    alternate_name: 'exam',
    label: 'Exam',
    fieldType: 'picker',
    required: true,
    options: 'exam',
    searchBar: true,
    resets: {subExam: null},
    backendValue: 'id',
  },
  {
    name: 'subExam',
    alternate_name: 'sub_exam',
    label: 'Sub-exam',
    fieldType: 'picker',
    options: 'sub_exam',
    needsOptions: true,
    backendValue: 'id',
  },
  {
    name: 'gradingType',
    alternate_name: 'grade_type',
    label: 'Grading type',
    fieldType: 'picker',
    options: 'grading_type',
    resets: {score: ''},
    backendValue: 'id',
  },
  {
    name: 'score',
    alternate_name: 'score',
    label: 'Score',
    fieldType: 'text',
    placeholder: 'Score',
    isNumber: true,
    backendValue: 'single',
  },
  {
    name: 'scoreType',
    alternate_name: 'score_type',
    label: 'Score type',
    fieldType: 'picker',
    options: 'score_type',
    backendValue: 'id',
  },
]

/* ---- Work experience ---- */

export const WorkExperienceData: readonly FormField[] = [
  {
    name: 'companies',
    alternate_name: 'company',
    label: 'Company name',
    fieldType: 'picker',
    required: true,
    options: 'companies',
    searchBar: true,
    isTagged: true,
    backendValue: 'single',
  },
  {
    name: 'designation',
    alternate_name: 'designation',
    label: 'Designation',
    fieldType: 'picker',
    required: true,
    options: 'designation',
    searchBar: true,
    isTagged: true,
    backendValue: 'single',
  },
  {
    name: 'department',
    alternate_name: 'department',
    label: 'Department',
    fieldType: 'text',
    placeholder: 'Enter department',
    backendValue: 'single',
  },
  {
    name: 'joining_date',
    alternate_name: 'joining_date',
    label: 'Start Date *',
    fieldType: 'date',
    required: true,
    backendValue: 'single',
  },
  {
    name: 'current_company',
    alternate_name: 'current_company',
    label: 'I am currently working here',
    fieldType: 'checkbox',
    backendValue: 'single',
  },
  {
    name: 'end_date',
    alternate_name: 'leaving_date',
    label: 'End Date *',
    fieldType: 'date',
    required: true,
    backendValue: 'day',
  },
]

export const workExperienceConstants = {
  sectionHeader: 'Work experience',
  addSectionMessage: 'Add companies/organisations that you’ve worked for',
  colors: {svgStrokeColor: '#CBCBE5'},
} as const

/* ---- Preferences ---- */

const aspiringStream: FormField = {
  name: 'aspiring_stream',
  alternate_name: 'aspiring_stream',
  label: 'Aspiring Stream',
  fieldType: 'picker',
  required: true,
  options: 'aspiring_stream',
  isAskedByServer: true,
  backendValue: 'id',
}
const studies: FormField[] = [
  {
    name: 'education_stream',
    alternate_name: 'stream',
    label: 'College Education Stream',
    fieldType: 'picker',
    required: true,
    options: 'education_stream',
    resets: {course_interest: [], area_of_interest: []},
    backendValue: 'single',
    education_level: levels(9, 32),
  },
  {
    name: 'course_interest',
    alternate_name: 'degree',
    label: 'Course Interest for College',
    fieldType: 'picker',
    required: true,
    multi: true,
    options: 'course_interest',
    follows: 'a stream',
    searchBar: true,
    resets: {area_of_interest: []},
    backendValue: 'array',
    education_level: levels(11, 32),
  },
  {
    name: 'area_of_interest',
    alternate_name: 'branch',
    label: 'Area of interest',
    fieldType: 'picker',
    multi: 5,
    options: 'area_of_interest',
    follows: 'a course',
    searchBar: true,
    backendValue: 'array',
    education_level: levels(11, 32),
  },
  {
    name: 'study_mode',
    alternate_name: 'mode',
    label: 'Mode of Study',
    fieldType: 'picker',
    options: 'study_mode',
    backendValue: 'id',
    education_level: levels(11, 32),
  },
  {
    name: 'admission_target_year',
    alternate_name: 'target_year',
    label: 'College Admission Target Year',
    fieldType: 'picker',
    required: true,
    options: 'admission_target_year',
    backendValue: 'id',
    education_level: levels(9, 32),
  },
]
const budget: FormField = {
  name: 'course_budget',
  alternate_name: 'budget',
  label: 'Online Course Budget',
  backendValue: 'id',
  education_level: levels(9, 32),
}
const primaryInterest: FormField = {
  name: 'primary_interest_field',
  alternate_name: 'primary_interest',
  label: 'Set as primary interest',
  fieldType: 'checkbox',
  backendValue: 'single',
  education_level: levels(9, 32),
}

export const PreferencesData: Record<InterestType, readonly FormField[]> = {
  [INDIA]: [
    {...aspiringStream, education_level: levels(9, 11)},
    ...studies,
    {
      name: 'location',
      alternate_name: 'location',
      label: 'Preferred cities for college',
      fieldType: 'cities',
      multi: true,
      backendValue: 'single',
      education_level: levels(9, 32),
    },
    budget,
    primaryInterest,
  ],
  [ABROAD]: [
    {...aspiringStream, education_level: [11]},
    ...studies,
    {
      name: 'country',
      alternate_name: 'location',
      label: 'Which Countries Targeting for?',
      fieldType: 'picker',
      required: true,
      multi: 2,
      options: 'country',
      backendValue: 'single',
      education_level: levels(9, 32),
    },
    budget,
    {
      name: 'passport',
      alternate_name: 'passport',
      label: 'Do you have passport?',
      fieldType: 'yesNo',
      backendValue: 'single',
      education_level: levels(9, 32),
    },
    primaryInterest,
  ],
}

/* ---- Personal details ---- */

export const genderOptions: readonly Option[] = [
  {id: '1', name: 'Male'},
  {id: '2', name: 'Female'},
  {id: '3', name: 'Other'},
]
