/** What stands in the books: a page for each chapter, paragraph by paragraph. */
import {Chance} from '../chance'
import {quizOn} from './quiz'
import {studies} from './studies'

interface About {
  title: string
  /** The field of study. */
  name: string
  subjects: string[]
  careers: string[]
}
const LETTERS = ['a', 'b', 'c']
const questionsOn = ({title, subjects}: About, count: number) => quizOn(subjects, count, title)
const spaced = (paragraphs: string[]) => paragraphs.flatMap(paragraph => [paragraph, ''])

const CHAPTERS: Record<string, (about: About) => string[]> = {
  'How to use this book': ({name, subjects}) =>
    spaced([
      `This book is for students of ${name} who have an hour a day, and no teacher at hand.`,
      'Read a chapter in the evening, and try its examples the next morning without looking. What you can still do then, you can do in the exam.',
      `Mark what you got wrong with a pencil. Come back to the marks on Sundays, and rub them out one by one. Begin with ${subjects[0]}: it brings most marks for the time that it takes.`,
      'A week of this book: three evenings of reading, two of examples, one test with a clock beside you, and one day without any of it.',
    ]),
  'The ideas that everything rests on': ({name, subjects}) =>
    spaced([
      `Whatever you are asked in ${name}, three things are there: what is given, what is wanted, and a rule that leads from one to the other. Write the first two down before you look for the third.`,
      ...subjects.map(
        (subject, place) =>
          `${place + 1}. ${subject}: ${
            [
              'learn the few rules from which the others follow, and how each of them was found.',
              'draw it. Half of the questions answer themselves once there is a picture.',
              'say it in your own words. What you can explain to a friend, you have understood.',
              'look for what stays the same while everything else changes.',
            ][place % 4]
          }`,
      ),
      'The rest of the book does nothing but use these ideas, in more and more crowded rooms.',
    ]),
  'Worked examples, from easy to hard': about => [
    'Cover the lines that stand back, and find the way to each answer before you read it.',
    '',
    ...questionsOn(about, 7).flatMap(({question, answer}, place) => [
      `Example ${place + 1}.  ${question}`,
      `     ${answer}`,
      '',
    ]),
  ],
  'What examiners ask most': ({title, subjects}) => {
    const {between} = new Chance(`marks in ${title}`)
    return [
      'We have counted the questions of the last ten years. So many of a hundred came from each part:',
      '',
      ...subjects.map(
        subject =>
          `${subject}:  ${between(Math.floor(70 / subjects.length), Math.floor(100 / subjects.length))}`,
      ),
      '',
      'The others joined two parts. They are the ones that decide who is at the top of the list, so try them last, but do try them.',
    ]
  },
  'Mistakes that cost marks': ({subjects}) =>
    spaced([
      '1. The answer fits another question. Read the last line of the text twice: it says what is wanted.',
      '2. The unit is missing, or it is the wrong one.',
      `3. Too much time for one question. In ${subjects.at(-1)}, leave it after two minutes.`,
      '4. A right answer in the wrong row of the sheet. Check the number after every tenth question.',
      '5. A last-minute change. In two cases of three, the first answer was the right one.',
    ]),
  'What to know by heart': about => [
    'Learn these by heart. Say the answer aloud before you read on.',
    '',
    ...questionsOn(about, 9).flatMap(({question, answer}) => [`${question}`, `     ${answer}`]),
  ],
  'A test to end with': about =>
    questionsOn(about, 6).flatMap(({question, options}, place) => [
      `${place + 1}.  ${question}`,
      `     ${options.map((option, letter) => `${LETTERS[letter]})  ${option}`).join('     ')}`,
      '',
    ]),
  'Answers, with the way to them': about => [
    ...questionsOn(about, 6).map(
      ({options, answer}, place) => `${place + 1}.  ${LETTERS[options.indexOf(answer)]})  ${answer}`,
    ),
    '',
    `Five or six right: go on to the next test. Three or four: read the chapter with the examples once more. Fewer: begin there, without a clock. Many ${about.careers[0]} did.`,
  ],
}
export const chapters = Object.keys(CHAPTERS)

/** The pages of a book on that field of study, whose table of contents names its chapters. */
export function pagesOf(title: string, stream: number, contents = chapters) {
  const study = studies.find(({id}) => id === stream)
  return study
    ? contents.map((line, place) => {
        const chapter = line.replace(/^\d+\. /, '')
        return [`${place + 1}. ${chapter}`, '', ...(CHAPTERS[chapter]?.({...study, title}) ?? [])]
      })
    : []
}
