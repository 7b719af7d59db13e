import {THEME_COLORS} from '#/ui/theme'

/** Advice on writing a review. The last entry is a warning. */
export const guidelinesData = [
  {
    key: 1,
    title: 'Accuracy',
    content:
      'Stick to what you know is true.\nNumbers help: fees, seats, packages.\nSay what you think,\nbut don’t blow it up.\nPraise and complain fairly.\nStand by what you write.',
    isAdvice: true,
  },
  {
    key: 2,
    title: 'Personal Experience',
    content:
      'Write only about what you have lived through yourself.\nLeave out what friends or seniors have told you.\nOne bad teacher doesn’t make a bad college.',
    isAdvice: true,
  },
  {
    key: 3,
    title: 'Be Detailed and Descriptive',
    content: 'There is no upper limit: the more you tell, the more it helps.',
    isAdvice: true,
  },
  {
    key: 4,
    title: 'No Copy-Paste',
    content:
      'Don’t copy from other websites or from other students.\nWrite your own review, and add photos that you took yourself.',
    isAdvice: false,
  },
] as const

/** The ratings in words, from one star to five. */
export const ratingResponse = [
  {text: 'Very Poor', color: THEME_COLORS.DARK_MAIN},
  {text: 'Poor', color: THEME_COLORS.DARK_MAIN},
  {text: 'Average', color: THEME_COLORS.GOOD_RATING},
  {text: 'Good', color: THEME_COLORS.GOOD_RATING},
  {text: 'Outstanding', color: THEME_COLORS.GOOD_RATING},
] as const

const SAMPLE =
  '“I did my diploma in mechanical engineering here. The workshops are well equipped and open until seven, so I could finish my projects on campus. Most teachers know their subject and take time for questions, though the second-year syllabus could do with newer software. About two thirds of my batch had an offer before the final exams.”'

export const sampleReviewData = [
  'College infrastructure',
  'Placement opportunities',
  'Course & academics',
  'Value for money',
  'Campus life & activities',
].map((title, id) => ({id, title, content: SAMPLE}))
