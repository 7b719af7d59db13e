import {THEME_COLORS} from '#/ui/theme'

interface BadgeColors {
  backgroundColor: string
  textColor: string
}

const green = {backgroundColor: THEME_COLORS.GREEN_10, textColor: THEME_COLORS.GREEN_4}
const purple = {backgroundColor: THEME_COLORS.PURPLE_8, textColor: THEME_COLORS.PURPLE_9}
const yellow = {backgroundColor: THEME_COLORS.YELLOW_10, textColor: THEME_COLORS.YELLOW_4}
const pink = {backgroundColor: THEME_COLORS.PINK_10, textColor: THEME_COLORS.PINK_5}
const brown = {backgroundColor: THEME_COLORS.BROWN_10, textColor: THEME_COLORS.BROWN_5}
const blue = {backgroundColor: THEME_COLORS.BLUE_9, textColor: THEME_COLORS.BLUE_3}
const grey = {backgroundColor: '#ececec', textColor: THEME_COLORS.DARK_MAIN}

/** The colours by the exact names of the categories on the news site. */
const newsListingColorScheme: Record<string, BadgeColors | undefined> = {
  Latest: green,
  Featured: purple,
  Exams: yellow,
  Colleges: pink,
  'Colleges Entrance Exams': pink,
  Schools: brown,
  Policies: blue,
  WorkPlace: green,
  Opinion: purple,
  'Study Abroad': blue,
  College: yellow,
  'Competitive Exams': brown,
  Admission: pink,
  'Courses and Fees': green,
  'Award and Accreditions': purple,
  'Placement News': brown,
  'Research and innovation': yellow,
  'On Campus': pink,
  'School Boards': blue,
  'School Results': green,
  'School Admission': purple,
  Scholarship: blue,
  'Other School News': yellow,
  Upskilling: pink,
  'Job Trends': brown,
  'Internship and Apprenticeship': green,
  Placements: purple,
}

export const colorsOf = (category = ''): BadgeColors =>
  (Object.hasOwn(newsListingColorScheme, category) && newsListingColorScheme[category]) || grey
