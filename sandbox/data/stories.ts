import {Chance} from '../chance'
import {picture} from '../media'
import {type ArticleRecord, articleCategories, articles} from './articles'

const ADVICE: Record<number, [why: string, steps: string[]]> = {
  1: [
    'Most students begin with the chapters they like. Begin with the ones that carry marks, and leave the last month for nothing but full papers.',
    [
      'Write one full paper to see where you stand.',
      'Plan by the week, not by the day.',
      'Keep a list of your mistakes, and read it every Sunday.',
    ],
  ],
  2: [
    'A degree opens more doors than its name tells. Half of the graduates we asked work in a field that they had not heard of at school.',
    [
      'Talk to two people who do the work.',
      'Try it for a month before you decide.',
      'Learn to write well: every job asks for it.',
    ],
  ],
  3: [
    'The first weeks decide less than they seem to. Everybody is new, and everybody is looking for somebody to eat with.',
    [
      'Go to every first lecture.',
      'Join one club, not five.',
      'Sleep. The night before an exam is too late to learn.',
    ],
  ],
  4: [
    'A year abroad costs more than its fees. Rent, insurance and flights come to as much again, and the visa wants to see all of it in advance.',
    [
      'Apply for the visa the week your letter comes.',
      'Ask the university for a room first.',
      'Keep copies of every paper.',
    ],
  ],
  5: [
    'More scholarships go without applicants than you would think. The small ones are the easiest to get, and they add up.',
    [
      'Note the last dates in one place.',
      'Ask for your certificates a month early.',
      'Write each letter anew.',
    ],
  ],
}

const PLAN = [
  ['Weeks 1–4', 'The basics, chapter by chapter', '2 hours'],
  ['Weeks 5–10', 'Past papers, one every three days', '3 hours'],
  ['Weeks 11–16', 'Full papers and your own mistakes', '4 hours'],
]
const row = (cells: string[], tag = 'td') =>
  `<tr>${cells.map(cell => `<${tag}>${cell}</${tag}>`).join('')}</tr>`

/** What editors write, with all that their tool lets them put in. */
export function storyOf(article: ArticleRecord) {
  const [why = '', steps = []] = ADVICE[article.category] ?? []
  return `<p>${why}</p>
<h2>What helps</h2>
<ul>${steps.map(step => `<li>${step}</li>`).join('')}</ul>
<p><img src="${picture('photo', `${article.title}: a day`)}" alt="A day of a student"></p>
<h2>A plan that works</h2>
<table><thead>${row(['When', 'What', 'A day'], 'th')}</thead><tbody>${PLAN.map(cells => row(cells)).join('')}</tbody></table>
<h3>See how others do it</h3>
<iframe src="/partner.com/embed/lesson" width="560" height="315" title="Lesson" allowfullscreen></iframe>
<p><strong>One thing more:</strong> <em>compare</em> before you decide. <a href="/www.quillora.com/colleges">All colleges in India</a> are in the app, and <a href="/partner.com/loans">our partner</a> tells about loans.</p>`
}

export const faqsOf = ({category}: ArticleRecord) => [
  {
    question: 'When should I begin?',
    answer: ['Today, with half an hour.', 'Whoever begins small is still at it after a month.'],
  },
  {
    question: `Where is there more on ${articleCategories.get(category)?.toLowerCase()}?`,
    answer: ['In the categories above.'],
  },
]

/** Others for the same students, and of the same kind. */
export const relatedTo = (article: ArticleRecord) =>
  new Chance(article.title).some(
    articles.filter(
      other => other !== article && (other.stream === article.stream || other.category === article.category),
    ),
    5,
  )
