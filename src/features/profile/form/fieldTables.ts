/**
 * The forms of the profile as tables: the fields for each level of education, how they look, which other answers they
 * reset, and how they are saved. The options come from the server.
 */
import {ABROAD, INDIA, type InterestType, type Option} from '#/services/EditProfileService'

export type FieldAnswer = Option | Option[] | string | boolean | null | undefined
/** A form's answers, by the names of its fields. */
export type Answers = Record<string, FieldAnswer>

export interface FormField {
  /** The key in `Answers`. */
  name: string
  /** The key in the payload. */
  alternate_name: string
  label: string
  /** Without a type the field is invisible, and its stored answer is saved unchanged. */
  fieldType?: 'picker' | 'level' | 'cities' | 'radio' | 'yesNo' | 'text' | 'date' | 'checkbox'
  placeholder?: string
  isNumber?: true
  required?: boolean
  /** Several options can be chosen. A number is the maximum. */
  multi?: true | number
  /** The options, or the server's name for them. */
  options?: string | readonly Option[]
  searchBar?: true
  /** The answer that the options depend on, for a message: "a stream". */
  dependsOn?: string
  /** Hides the field if the server has no options for it. */
  hidesWithoutOptions?: true
  /** The title of the server's options replaces the label. */
  usesServerLabel?: true
  /** Saves the option with an additional `field`, which has the name of its options. */
  savesFieldName?: true
  /** New values for other answers when this one changes. */
  resets?: Answers
  /**
   * How the answer is saved: "id" is the option's id, "score" its name or the typed number, "single" the answer itself,
   * "array" the ids of all chosen options. "day" is a date, which isn't sent if it was cleared.
   */
  backendValue: 'id' | 'score' | 'single' | 'array' | 'day'
  /** The levels of education that have the field. The default is all. */
  education_level?: number[]

  // These depend on other answers: see `withChanges`.
  error?: string
  /** A heading above the options. */
  optionsTitle?: string
  disabled?: boolean
  /** The range of valid dates. */
  earliest?: string
  latest?: string
}

/** Returns the server's ids for a range of levels, from 1 (class 1) to 32 (research), both inclusive. */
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
    // A new level clears the whole entry.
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
    dependsOn: 'a stream',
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
    dependsOn: 'a stream',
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
    backendValue: 'score',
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
    hidesWithoutOptions: true,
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
    backendValue: 'score',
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
    savesFieldName: true,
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
    savesFieldName: true,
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
  usesServerLabel: true,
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
    dependsOn: 'a stream',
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
    dependsOn: 'a course',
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
