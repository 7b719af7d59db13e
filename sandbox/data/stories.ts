import {dateText} from '../days'
import {picture} from '../media'
import {SeededRandom} from '../random'
import {type ArticleRecord, articles, withArticle} from './articles'
import {abroadChoices, collegesAbroad} from './collegesAbroad'
import {commonName, exams, nextDate, roundsToCome} from './exams'
import {streamNames, studies} from './studies'

/** The material for an article. Each article uses a part of it, so that articles on different fields differ. */
interface Story {
  synopsis: string
  why: [string, ...string[]]
  steps: string[]
  table: [heading: string, head: string[], rows: string[][]]
  faqs: [question: string, ...answer: string[]][]
}
type Study = (typeof studies)[number]

/** The first year at college, which starts in August. */
const FIRST_YEAR = [
  ['August', 'Everybody is new. Say hello first.', 'Timetable, library card'],
  ['October', 'The first test, which counts little and tells much.', 'One evening a week for old notes'],
  ['December', 'Exams, and the first journey home.', 'Book the train in October'],
  ['March', 'Projects begin. Choose people before topics.', 'A corner in the laboratory or library'],
]

const capital = (text = '') => text[0]?.toUpperCase() + text.slice(1)
const lakh = (rupees: number) => `₹${(rupees / 100_000).toFixed(1)} lakh`

/** The material by the article's category. */
const STORIES: Record<number, (study: Study, title: string) => Story> = {
  1: ({id, subjects}) => {
    const exam = exams.find(({row}) => row.plan.stream === id)?.row
    const name = exam?.short_name
    const day = dateText(`${exam && nextDate(exam, 'Exam Date')?.day}`)
    return {
      synopsis: `A plan for ${name} that leaves room for school, food and sleep.`,
      why: [
        `Most students begin with the chapters they like. Begin with ${subjects[0]} instead: it takes longest. ${name} is next held on ${day}, so count the weeks backwards from there.`,
        `Four months are enough if ${subjects[0]} comes first and sleep doesn’t come last. ${name} is next held on ${day}: put that date on your wall, and this plan beside it.`,
        `Nobody prepares for everything. Those who did well in ${name} left out a tenth, and knew ${subjects[0]} inside out. It is next held on ${day}.`,
      ],
      steps: [
        'Write one full paper to see where you stand.',
        'Plan by the week, not by the day.',
        'Study at the same hour each day. It saves the decision.',
        'Put the phone in another room for fifty minutes, then take ten.',
        'Explain each chapter to somebody before you tick it off.',
        'Keep a list of your mistakes, and read it every Sunday.',
        'From the third month on, write one paper a week at the hour of the exam.',
      ],
      table: [
        'A plan that works',
        ['When', 'What', 'A day'],
        [
          ...subjects
            .slice(0, 3)
            .map((subject, place) => [
              `Weeks ${place * 4 + 1}–${place * 4 + 4}`,
              subject,
              `${2 + (place % 2)} hours`,
            ]),
          ['Weeks 13–16', 'Full papers, and your own mistakes', '4 hours'],
        ],
      ],
      faqs: [
        [
          'When should I begin?',
          'Today, with half an hour.',
          'Whoever begins small is still at it after a month.',
        ],
        [
          `Is ${subjects.at(-1)} worth the time?`,
          'Yes, but last. It is learnt faster once you know the rest.',
        ],
        [
          'Do I need a coaching class?',
          'Not for the facts. It helps if you need others around you to keep going.',
        ],
        [
          'What if I fall behind the plan?',
          'Drop a chapter rather than a night of sleep. The last four weeks leave some room.',
        ],
      ],
    }
  },
  2: ({name, jobs, careers, branches}) => ({
    synopsis: `Four people who studied ${name} tell what they do all day.`,
    why: [
      `A degree in ${name} opens more doors than you might think. Half of the graduates we asked work in a job that they had not heard of at school.`,
      `None of the four had planned it like this. They studied ${name}, tried something, and stayed where they liked to get up on a Monday.`,
      `Most people think of ${careers[0]} first. There is more, and some of it pays better.`,
    ],
    steps: [
      `Talk to two people who studied ${branches[0]}, one who is happy with it and one who isn’t.`,
      'Try the work for a month before you decide. Many offices take interns from class 12 on.',
      'Read ten job advertisements, and note what they all ask for.',
      'Finish one project that you can show. It says more than a mark.',
      'Learn to write well: every job asks for it.',
    ],
    table: [
      'What they do',
      ['Who', 'After', 'First salary'],
      jobs.map(({career, branch}, place) => [
        capital(career),
        branch,
        `₹${3 + ((name.length + place * 5) % 6)} lakh`,
      ]),
    ],
    faqs: [
      [`Do I have to be the best of my class in ${name}?`, 'No. Curiosity carries you further than marks.'],
      ['Can I change later?', 'Yes. One in three has done so within ten years, and most are glad of both.'],
      [
        'Does the name of the college matter?',
        'For the first job it does. After that, people ask what you have done.',
      ],
      [
        'Should I go on to a master’s degree?',
        'Work for a year first. Then you know what to study, and why.',
      ],
    ],
  }),
  3: ({name, degrees}) => ({
    synopsis: `Students in their second year of ${degrees[0]} look back on the first.`,
    why: [
      `The first weeks of ${degrees[0]} decide less than they seem to. Everybody is new, and everybody is looking for somebody to eat with.`,
      `What you will remember of ${degrees[0]} are the people. A lecture can be read up later, and a first evening can’t.`,
      `Half of those we asked wanted to leave ${degrees[0]} in October. By March they were glad that they had stayed.`,
    ],
    steps: [
      'Go to every first lecture.',
      'Learn the names of the people in your row.',
      'Ask a question in the second week, any question.',
      'Join one club, not five.',
      'Write down what you spend, at least for a month.',
      'Find one quiet place on the campus where you can read.',
      'Sleep. The night before an exam is too late to learn.',
    ],
    table: ['The year in four parts', ['When', 'What happens', 'What you need'], FIRST_YEAR],
    faqs: [
      [
        'What should I read before it begins?',
        `Nothing about ${name}. Read a novel: you won’t have time for one soon.`,
      ],
      [
        'What if I don’t like it?',
        'Give it one semester. Then talk to the office: a change costs least before the second year.',
      ],
      [
        'What if my room-mate and I don’t get on?',
        'Say it kindly in the first week. After that, the warden can help.',
      ],
      [
        'How much money do I need in a month?',
        'Beside food and rent, most students get by on ₹4,000. August costs more.',
      ],
    ],
  }),
  4: ({name, fee}, title) => {
    const country = [...abroadChoices.country.values()].find(known => title.includes(known)) ?? ''
    const prices = collegesAbroad
      .filter(({row}) => row.state === country)
      .flatMap(({row}) => row.courses.map(course => course.fee))
    const middle = prices.sort((a, b) => a - b)[Math.floor(prices.length / 2)] ?? 0
    const living = 600_000 + (country.length % 5) * 150_000
    return {
      synopsis: `${capital(withArticle(country))} costs more than its fees. We have asked students of ${name} for their whole budget.`,
      why: [
        'Rent, insurance and flights come on top of the fees, and the visa office wants to see all of it in advance.',
        `The letter of admission is the first half. The second is a bank statement that covers a whole year in ${withArticle(country)}.`,
        `Those who study ${name} there say the same: the fees were as expected, and the rent was not.`,
      ],
      steps: [
        'Apply for the visa in the week your letter comes.',
        'Ask the university for a room first.',
        'Look for scholarships of the university itself: few apply.',
        'Learn to cook three meals before you go.',
        'Keep copies of every paper.',
      ],
      table: [
        'What a year costs',
        ['What', 'There', 'At home'],
        [
          ['Fees', lakh(middle), lakh(fee)],
          ['Rent and food', lakh(living), '₹1.2 lakh'],
          ['Flights and insurance', '₹1.1 lakh', '–'],
        ],
      ],
      faqs: [
        [
          'How do I find a first job there?',
          'Begin in the last year, with the university’s career office. Most countries let graduates stay for a while to look for one.',
        ],
        [
          'May I work beside my studies?',
          'In term for some hours a week, in the holidays as much as you like. It pays for food, not for fees.',
        ],
        [
          'Which test do I need?',
          `GLEPT or WESPA for the language. Master’s courses may also ask for ${name === 'Management' ? 'INMAT' : 'WOGRAT'}.`,
        ],
      ],
    }
  },
  5: ({id, name}) => {
    const exam = exams.find(({row: {plan}}) => plan.category === 'Scholarship' && plan.stream === id)?.row
    return {
      synopsis: `Money for students of ${name} that is given out every year, and often not asked for.`,
      why: [
        `More scholarships in ${name} go without applicants than you would think. The small ones are the easiest to get, and they add up.`,
        `A scholarship costs a form, two certificates and an evening. In ${name}, one application in four is successful.`,
        `Most students of ${name} hear of scholarships when the last date is over. This page is for those who read it in time.`,
      ],
      steps: [
        'Note the last dates in one place.',
        'Ask for your certificates a month early.',
        'Keep scans of all certificates in one folder.',
        'Ask your college’s office which scholarships nobody took last year.',
        'Write each letter anew.',
      ],
      table: [
        `The ${exam && commonName(exam)}`,
        ['What comes next', 'When'],
        (exam ? (roundsToCome(exam).at(-1)?.dates ?? []) : []).map(({type, day}) => [
          type.replace(' Date', ''),
          dateText(day),
        ]),
      ],
      faqs: [
        ['Do my parents’ earnings count?', 'For some. Merit scholarships go by your marks alone.'],
        ['May I hold two at once?', 'Mostly yes, if none of them pays the whole fee.'],
        [
          'When does the money come?',
          'Often after the first semester. Plan to pay the first fee yourselves.',
        ],
        ['Do I have to pay it back?', 'No, unless you leave the course early.'],
      ],
    }
  },
}
/** The material for titles that need another text than their category's. */
const STORIES_BY_TITLE: Record<string, (study: Study, title: string) => Story> = {
  'topics that bring': ({subjects}, title) => {
    const exam = title.split(':')[0]
    return {
      synopsis: 'We have sorted the questions of ten years by how often they came up.',
      why: [
        `${exam} asks the same things again and again, in ${subjects[0]} more than anywhere else. What comes up once in five years can wait.`,
        `We laid ten papers of ${exam} side by side. A third of the questions came back with other words, most of them in ${subjects[0]}.`,
        `A good mark in ${exam} begins with what you leave out. These are the topics that you should not.`,
      ],
      steps: [
        `Go through five old papers, and list what came up in ${subjects[1]}.`,
        'Learn first what came up in each of the last five years.',
        'Begin each evening with a question that came up more than once.',
        `Learn ${subjects[0]} from old papers, not from the first page of the book on.`,
        'Leave the chapter that you fear most to the end. It is rarely worth its hours.',
      ],
      table: [
        'Three kinds of chapters',
        ['They come up', 'What to do', 'They bring'],
        [
          ['Each year', 'Know them by heart', 'Half of the marks'],
          ['Every other year', 'Solve three questions of each', 'A third'],
          ['Now and then', 'Read them once', 'The rest'],
        ],
      ],
      faqs: [
        ['How many old papers are enough?', 'Five, with a clock beside you.'],
        ['Do the topics change?', 'Slowly. A new syllabus is announced a year ahead.'],
        ['Where do I find old papers?', 'In the e-library of this app, with solutions.'],
      ],
    }
  },
  'Seven honest questions': ({name, branches, careers}) => ({
    synopsis: `What graduates of ${name} wish that somebody had asked them.`,
    why: [
      `${name} may suit your marks and still not suit you. Answer on paper, and let a friend answer about you.`,
      `There are no points to count, and nobody sees your answers. Take ten minutes, a pencil, and what you know about ${name}.`,
      `One in eight students of ${name} changes to another field. Most of them say that they could have known earlier.`,
    ],
    steps: [
      'Answer quickly: the first word is the honest one.',
      'Sleep on every no.',
      'After three times no, another field is worth a look.',
      'Put the sheet away, and answer again in a month.',
    ],
    table: [
      'The questions',
      ['Ask yourself', 'If not'],
      [
        [`Do I like ${branches[0]} on a bad day, too?`, `Look at ${branches[1]}`],
        ['Would I read about it without an exam?', 'Borrow one book, and see'],
        [`Do I want to work with ${careers[0]}?`, 'Ask what else graduates do'],
        ['Do I know somebody who studies it?', 'Write to a student of your college'],
        ['Can we pay for all of its years?', 'Look at scholarships first'],
        ['Would I move to another city for it?', 'See what is taught near home'],
        ['Is it my own wish?', 'Talk to your parents, not to us'],
      ],
    ],
    faqs: [
      ['Don’t my marks tell enough?', 'They tell what you can do, not what you like.'],
      ['What if I can’t decide?', 'Take a college that lets you change after the first year.'],
      [
        'And if my parents see it differently?',
        'Show them your answers, and ask for theirs. It is easier to talk with a sheet of paper on the table.',
      ],
    ],
  }),
}
/** The last sentences of an article by its category. */
const ENDS: Record<number, [important: string, rest: string]> = {
  1: ['Before you close this page:', '<em>write</em> down the first thing that you will do tomorrow.'],
  2: ['One thing more:', '<em>compare</em> before you decide.'],
  3: ['And if it is too much:', 'every campus has somebody to <em>talk</em> to.'],
  4: ['Don’t forget the way back:', 'a flight home at New Year is booked in <em>June</em>.'],
  5: ['The commonest mistake', 'is not to apply <em>at all</em>.'],
}
function storyFor({category, stream, title}: ArticleRecord) {
  const study = studies.find(({id}) => id === stream)
  const [, special] = Object.entries(STORIES_BY_TITLE).find(([words]) => title.includes(words)) ?? []
  const story = study && (special ?? STORIES[category])?.(study, title)
  if (!story) return undefined
  const {one, some} = new SeededRandom(`story ${title}`)
  return {...story, why: one(...story.why), steps: some(story.steps, 3), faqs: some(story.faqs, 2)}
}

const row = (cells: string[], tag = 'td') =>
  `<tr>${cells.map(cell => `<${tag}>${cell}</${tag}>`).join('')}</tr>`

export const synopsisOf = (article: ArticleRecord) => storyFor(article)?.synopsis ?? ''

/** Returns the article's HTML, with every kind of element that real articles have. */
export function storyOf(article: ArticleRecord) {
  const story = storyFor(article)
  if (!story) return ''
  const {why, steps, table} = story
  const [heading, head, rows] = table
  const [important = '', rest = ''] = ENDS[article.category] ?? []
  return `<p>${why}</p>
<h2>What helps</h2>
<ul>${steps.map(step => `<li>${step}</li>`).join('')}</ul>
<p><img src="${picture('photo', `A day with books and lectures: ${article.title}`)}" alt="A day of a student"></p>
<h2>${heading}</h2>
<table><thead>${row(head, 'th')}</thead><tbody>${rows.map(cells => row(cells)).join('')}</tbody></table>
<h3>See how others do it</h3>
<iframe src="/partner.com/embed/lesson" width="560" height="315" title="Lesson" allowfullscreen></iframe>
<p><strong>${important}</strong> ${rest} <a href="/www.quillora.com/colleges?stream=${article.stream}">Colleges for ${streamNames.get(article.stream)}</a> · <a href="/partner.com/loans">Student loans</a></p>`
}

export const faqsOf = (article: ArticleRecord) =>
  (storyFor(article)?.faqs ?? []).map(([question, ...answer]) => ({question, answer}))

/** Returns articles on the same stream or of the same category. */
export const relatedTo = (article: ArticleRecord) =>
  new SeededRandom(article.title).some(
    articles.filter(
      other => other !== article && (other.stream === article.stream || other.category === article.category),
    ),
    5,
  )
