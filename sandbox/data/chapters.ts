/** The content of the books: one page for each chapter, as a list of paragraphs. */
import {SeededRandom} from '../random'
import {type QuizQuestion, quizOn} from './quiz'
import {studies} from './studies'
import {topicsOf} from './topics'

/** A book on a field of study prepares for its entrance exam. One on a branch teaches that branch. */
interface Book {
  title: string
  stream: number
  branch?: string
}
/**
 * What the chapters are written from. `aboutOf` fills it in one of two ways: a book on a branch
 * has exercises but no `examples` or `byHeart`, and a book for an exam has it the other way round.
 * A chapter that needs one of these lists must be kept out of the other kind of book by
 * `FOR_EXAMS` or `FOR_BRANCHES`.
 */
interface About {
  title: string
  /** The field of study or the branch. */
  name: string
  /** Its topics, in the order to learn them. */
  parts: string[]
  /** Former readers, to complete a sentence. */
  readers: string
  /** A sentence about each part. */
  ideas: string[]
  /** An exercise for each part. */
  exercises: string[]
  /** The three lists share no question. */
  examples: QuizQuestion[]
  byHeart: QuizQuestion[]
  test: QuizQuestion[]
}
/**
 * Labels the options of a test by their position, so a question can have three at most.
 */
const LETTERS = ['a', 'b', 'c']
/**
 * Each empty text becomes a blank line once the page is joined with line breaks.
 */
const spaced = (paragraphs: string[]) => paragraphs.flatMap(paragraph => [paragraph, ''])

/**
 * The keys are headings and lookup keys at once. The tables of contents and the two lists below
 * repeat them, so a new name must be changed there too. Their order is the order of the chapters,
 * and the first one has to say “Begin with …”, which the test looks for on the first page.
 */
const CHAPTERS: Record<string, (about: About) => string[]> = {
  'How to use this book': ({name, parts}) =>
    spaced([
      `This book is for students of ${name} who have an hour a day, and no teacher at hand.`,
      'Read a chapter in the evening, and try its examples the next morning without looking. What you can still do then, you can do in the exam.',
      `Mark what you got wrong with a pencil. Come back to the marks on Sundays, and rub them out one by one. Begin with ${parts[0]}: it brings most marks for the time that it takes.`,
      'A week of this book: three evenings of reading, two of examples, one test with a clock beside you, and one day without any of it.',
    ]),
  'The ideas that everything rests on': ({name, ideas}) =>
    spaced([
      `Whatever you are asked in ${name}, three things are there: what is given, what is wanted, and a rule that leads from one to the other. Write the first two down before you look for the third.`,
      ...ideas.map((idea, place) => `${place + 1}. ${idea}`),
      'The rest of the book does nothing but use these ideas, in more and more crowded rooms.',
    ]),
  'Worked examples, from easy to hard': ({examples}) => [
    'Cover the lines that stand back, and find the way to each answer before you read it.',
    '',
    ...examples.flatMap(({question, answer}, place) => [
      `Example ${place + 1}.  ${question}`,
      `     ${answer}`,
      '',
    ]),
  ],
  'Exercises with pen and paper': ({exercises}) =>
    spaced([
      'One for each part of the book. Half a page is enough, and nobody has to read it.',
      ...exercises.map((exercise, place) => `${place + 1}. ${exercise}`),
      'Keep the sheet. Do the same again when you are through with the book, and compare.',
    ]),
  'What examiners ask most': ({title, parts}) => {
    // Seeded with the title, so that a book shows the same numbers each time. With four parts,
    // each gets 17 to 23, which makes 92 at most. Something is thus always left of the hundred for
    // the questions that join two parts.
    const {between} = new SeededRandom(`marks in ${title}`)
    return [
      'We have counted the questions of the last ten years. So many of a hundred came from each part:',
      '',
      ...parts.map(
        part => `${part}:  ${between(Math.floor(70 / parts.length), Math.floor(95 / parts.length))}`,
      ),
      '',
      'The others joined two parts. They are the ones that decide who is at the top of the list, so try them last, but do try them.',
    ]
  },
  'Mistakes that cost marks': ({parts}) =>
    spaced([
      '1. The answer fits another question. Read the last line of the text twice: it says what is wanted.',
      '2. Half of the question is forgotten. Tick off each thing that you were asked for.',
      `3. Too much time for one question. In ${parts.at(-1)}, leave it after two minutes.`,
      '4. A right answer in the wrong row of the sheet. Check the number after every tenth question.',
      '5. A last-minute change. In two cases of three, the first answer was the right one.',
    ]),
  'What to know by heart': ({byHeart}) => [
    'Learn these by heart. Say the answer aloud before you read on.',
    '',
    ...byHeart.flatMap(({question, answer}) => [`${question}`, `     ${answer}`]),
  ],
  'A test to end with': ({test, readers}) => [
    ...test.flatMap(({question, options}, place) => [
      `${place + 1}.  ${question}`,
      `     ${options.map((option, letter) => `${LETTERS[letter]})  ${option}`).join('     ')}`,
      '',
    ]),
    'The answers:',
    ...test.map(
      ({options, answer}, place) => `${place + 1}.  ${LETTERS[options.indexOf(answer)]})  ${answer}`,
    ),
    '',
    `All right, or all but one: go on to the next book. About half: read the chapter with the mistakes once more. Fewer: begin anew, without a clock. Many ${readers} did.`,
  ],
}
/** Chapters that are only in books for exams, or only in books on branches. The former need many questions. */
const FOR_EXAMS = ['Worked examples, from easy to hard', 'What to know by heart']
const FOR_BRANCHES = ['Exercises with pen and paper']
/**
 * Leaves out the chapters of the other kind, which makes six for a branch and seven for an exam.
 */
export const chaptersOf = (branch?: string) =>
  Object.keys(CHAPTERS).filter(chapter => !(branch ? FOR_EXAMS : FOR_BRANCHES).includes(chapter))

/** Advice for learning any subject. */
const HINTS = [
  'learn the few rules from which the others follow, and how each of them was found.',
  'draw it. Half of the questions answer themselves once there is a picture.',
  'say it in your own words. What you can explain to a friend, you have understood.',
  'look for what stays the same while everything else changes.',
]

/**
 * Chosen by the position of the topic without starting over, unlike `HINTS`, so there must be at
 * least as many as a branch has topics.
 */
const EXERCISES = [
  'Write down in three sentences',
  'Tell somebody at home',
  'Make a small drawing that shows',
  'Say without looking at your notes',
]

/**
 * Returns undefined for an unknown `stream`, even if there is a branch, and the book then has no
 * pages.
 */
function aboutOf({title, stream, branch}: Book): About | undefined {
  const study = studies.find(({id}) => id === stream)
  if (!study) return undefined
  const {name, subjects, careers} = study
  if (branch) {
    // The text `about` of a topic is used twice, after the name and a colon and after a phrase
    // from `EXERCISES`, so it has to read well in both places.
    const topics = topicsOf(branch)
    // The two empty lists belong to chapters that `chaptersOf` leaves out for a branch, so all
    // five questions can go into the test.
    return {
      title,
      name: branch,
      parts: topics.map(({name}) => name),
      readers: `who teach ${branch} today`,
      ideas: topics.map(({name, about}) => `${name}: ${about}.`),
      exercises: topics.map(({name, about}, place) => `${name}. ${EXERCISES[place]} ${about}.`),
      examples: [],
      byHeart: [],
      test: quizOn([branch], 5, title),
    }
  }
  const questions = quizOn(subjects, 15, title)
  // Cuts one list into three parts, so that no question is in two chapters. Fifteen give 5, 5 and
  // 5. Since it rounds up, a shortage hits the test first: fourteen give 5, 5 and 4.
  const third = Math.ceil(questions.length / 3)
  return {
    title,
    name,
    parts: subjects,
    readers: `${careers[0]}`,
    ideas: subjects.map((subject, place) => `${subject}: ${HINTS[place % HINTS.length]}`),
    exercises: [],
    examples: questions.slice(0, third),
    byHeart: questions.slice(third, 2 * third),
    test: questions.slice(2 * third),
  }
}

/** Returns the pages of a book. The table of contents names its chapters. */
export function pagesOf(book: Book, contents = chaptersOf(book.branch)) {
  // `contents` may be a book's stored table, with numbers, or the plain names from `chaptersOf`.
  const about = aboutOf(book)
  return about
    ? contents.map((line, place) => {
        // “3. Mistakes that cost marks” has to lose its number to be found in `CHAPTERS`. The
        // heading is numbered anew by position, and a line that names no chapter gives a page with
        // nothing but its heading.
        const chapter = line.replace(/^\d+\. /, '')
        return [`${place + 1}. ${chapter}`, '', ...(CHAPTERS[chapter]?.(about) ?? [])]
      })
    : []
}
