import type {ReviewBody} from '#/services/CollegeReview'

interface Section {
  key: string
  title: string
  text: keyof ReviewBody & ('college_infra' | 'placements' | 'academics' | 'value_for_money' | 'campus_life')
  rating: keyof ReviewBody & `${string}_rating`
  /** Whether a text of at least 200 characters is required. */
  needsDescription: boolean
  instructions: readonly string[]
  page_name: string
}

/** The sections of a review, in the order in which the editor shows them. */
export const SECTIONS = [
  {
    key: 'collegeInfra',
    title: 'College Infrastructure',
    text: 'college_infra',
    rating: 'infra_rating',
    needsDescription: true,
    instructions: [
      'Does your college have the buildings, facilities and equipment that your course needs?',
      'What are the classrooms, labs, library, sports centre and hostels like? Are they used, and kept in good shape?',
      'Are the living spaces clean, and is the food hygienic?',
    ],
    page_name: 'write_review_college_infrastructure',
  },
  {
    key: 'placement',
    title: 'Placement opportunities',
    text: 'placements',
    rating: 'placement_rating',
    needsDescription: true,
    instructions: [
      'How good are the companies and the jobs that come to your campus?',
      'How many students of your batch were placed? What was the highest package, and which course did it go to?',
      'What was the average salary? Was the process easy, and did the college support you?',
    ],
    page_name: 'write_review_placement_opportunities',
  },
  {
    key: 'course&academic',
    title: 'Course & academics',
    text: 'academics',
    rating: 'faculty_rating',
    needsDescription: true,
    instructions: [
      'What do you study, and why did you choose it? How good is the teaching?',
      'Is the curriculum up to date, and does it make you ready for a job?',
    ],
    page_name: 'write_review_course_academics',
  },
  {
    key: 'valueForMoney',
    title: 'Value for money',
    text: 'value_for_money',
    rating: 'affordability_rating',
    needsDescription: false,
    instructions: [
      'What does your course cost per year, with everything that comes on top?',
      'Is it worth the money? Tell others why, or why not.',
    ],
    page_name: 'write_review_value_for_money',
  },
  {
    key: 'campusLife',
    title: 'Campus life & activities',
    text: 'campus_life',
    rating: 'college_life_rating',
    needsDescription: false,
    instructions: [
      'What are the best and the worst things about your campus? Which clubs, fests and sports can you join?',
      'What are the students, teachers and staff like? Is the place well located and safe, and does somebody help in an emergency?',
    ],
    page_name: 'write_review_campus_life_activities',
  },
] as const satisfies Section[]

export type ReviewSection = (typeof SECTIONS)[number]
