/**
 * Builds the pages of the web sites, in the app's font and colours:
 *
 *   webPage('Student loans', card('<p>From 8.5 % a year.</p>') + links([['/www.quillora.com/colleges', 'All colleges']]))
 */
import {THEME_COLORS as COLOR} from '../src/ui/theme'
import type {QuizQuestion} from './data/quiz'

const WEIGHTS = {Regular: 400, Medium: 500, SemiBold: 600}
const FONTS = Object.entries(WEIGHTS).map(
  ([name, weight]) =>
    `@font-face {font-family: Poppins; font-weight: ${weight}; font-display: swap; src: url(/media/fonts/Poppins-${name}.woff2)}`,
)

const STYLE = `
  ${FONTS.join('\n  ')}
  * {box-sizing: border-box}
  body {margin: 0; font: 14px/1.6 Poppins, sans-serif; color: ${COLOR.DARK_5}; overflow-wrap: break-word}
  a {color: ${COLOR.PURPLE_MAIN}; font-weight: 500}
  .main-container {max-width: 640px; margin: 0 auto; padding: 16px 16px 40px}
  .header, .footer {display: flex; flex-wrap: wrap; gap: 4px 20px; align-items: center; padding: 14px 16px; background: ${COLOR.PURPLE_1}}
  .header a, .footer a {text-decoration: none}
  .header a:first-child {font-size: 18px; font-weight: 600; margin-right: auto}
  .breadCrumb, .note {font-size: 12px; color: ${COLOR.GRAY_SCALE_500}}
  h1, h2, h3, b, th {color: ${COLOR.DARK_MAIN}; font-weight: 600}
  h1 {font-size: 22px; line-height: 30px; margin: 8px 0 12px}
  h2 {font-size: 18px; line-height: 26px; margin: 28px 0 10px}
  h3 {font-size: 14px; margin: 20px 0 8px}
  .card h3 {margin: 0}
  p {margin: 0 0 12px}
  img {width: 100%; border-radius: 12px; display: block; margin-bottom: 16px}
  iframe {width: 100%; border: 0; border-radius: 12px}
  ul, ol {padding-left: 20px}
  li {margin-bottom: 6px}
  .card {padding: 14px 16px; margin-bottom: 12px; border: 1px solid ${COLOR.PURPLE_2}; border-radius: 12px; background: #fff}
  .card > :last-child {margin-bottom: 0}
  .tinted {border: 0; background: ${COLOR.PURPLE_1}}
  .chips {display: flex; flex-wrap: wrap; gap: 8px; margin-bottom: 16px}
  .chips > * {padding: 4px 12px; border-radius: 16px; font-size: 12px; font-weight: 500; text-decoration: none; background: ${COLOR.PURPLE_1}; color: ${COLOR.PURPLE_6}}
  .links {list-style: none; padding: 0; margin: 0 0 12px}
  .links a {display: flex; align-items: center; gap: 12px; padding: 12px 16px; border: 1px solid ${COLOR.PURPLE_2}; border-radius: 12px; color: ${COLOR.DARK_MAIN}; text-decoration: none}
  .links a::after {content: ''; flex: none; margin-left: auto; width: 7px; height: 7px; border: solid ${COLOR.PURPLE_MAIN}; border-width: 2px 2px 0 0; transform: rotate(45deg)}
  table {width: 100%; border-collapse: collapse; margin-bottom: 12px}
  th, td {padding: 10px 0; border-bottom: 1px solid ${COLOR.PURPLE_10}; vertical-align: top; text-align: left}
  tr:last-child td {border-bottom: 0}
  th + th, td + td {padding-left: 12px}
  td:last-child {color: ${COLOR.DARK_MAIN}; font-weight: 500}
  button, .button {display: block; width: 100%; padding: 12px 20px; border: 0; border-radius: 8px; font: 500 14px/20px Poppins, sans-serif; text-align: center; text-decoration: none; background: ${COLOR.PRIMARY}; color: #fff}
  label {display: block; margin-bottom: 12px; font-weight: 500; color: ${COLOR.DARK_MAIN}}
  input:not([type=radio]), select {display: block; width: 100%; height: 44px; margin-top: 6px; padding: 0 12px; border: 1px solid ${COLOR.PURPLE_3}; border-radius: 8px; font: 16px Poppins, sans-serif; color: ${COLOR.DARK_MAIN}; background: #fff}
  .choice {display: flex; gap: 10px; margin: 10px 0 0; font-weight: 400}
  .choice input {margin: 4px 0 0; accent-color: ${COLOR.PURPLE_MAIN}}
  .choice + .note {margin-top: 10px; font-weight: 600}
  .compared td {width: 36%; font-weight: 400}
  .compared td + td {color: ${COLOR.DARK_MAIN}}`

/** Returns a page without header and footer. */
export const plainPage = (title: string, content: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="csrf-token" content="sandbox">
<title>${title}</title>
<style>${STYLE}</style>
</head>
<body>
${content}
</body>
</html>`

/** Returns a page with the web site's header, breadcrumb and footer, which the app removes. */
export const webPage = (title: string, content: string) =>
  plainPage(
    title,
    `<header class="header appBlk"><a href="/www.quillora.com/">Quillora</a><a href="/www.quillora.com/colleges">Colleges</a><a href="/www.quillora.com/exams">Exams</a></header>
<div class="main-container">
<div class="breadCrumb article_breadcrumb">Home › ${title}</div>
<h1>${title}</h1>
${content}
</div>
<footer class="footer commonFooter"><a href="/www.quillora.com/about-us">About us</a><a href="/www.quillora.com/contact-us">Contact</a><a href="/www.quillora.com/privacy-policy">Privacy</a></footer>`,
  )

export const card = (content: string, look = '') => `<div class="card ${look}">${content}</div>`

export const rupees = (amount: number) => `₹${amount.toLocaleString('en-IN')}`

type Cell = string | number | null | undefined
/** Returns a table with the last column highlighted. Rows whose last cell is empty are left out. */
export const table = (rows: Cell[][]) =>
  `<table>${rows
    .filter(row => row.at(-1))
    .map(cells => `<tr>${cells.map(cell => `<td>${cell}</td>`).join('')}</tr>`)
    .join('')}</table>`

export const links = (rows: [address: string, text: string][]) =>
  `<ul class="links">${rows.map(([address, text]) => `<li><a href="${address}">${text}</a></li>`).join('')}</ul>`

export const chips = (texts: string[]) =>
  `<p class="chips">${texts.map(text => `<span>${text}</span>`).join('')}</p>`

/** Returns a script element whose code can read `data`. */
export const script = (code: string, data?: unknown) =>
  `<script>(data => {${code}})(${JSON.stringify(data ?? null).replace(/</g, '\\u003c')})</script>`

/** Returns multiple-choice questions with a button that shows the right answers. */
export const quiz = (questions: QuizQuestion[]) =>
  `<form class="quiz">${questions
    .map(({question, options}, place) =>
      card(
        `<h3>${question}</h3>${options
          .map(
            option => `<label class="choice"><input type="radio" name="${place}" required> ${option}</label>`,
          )
          .join('')}<p class="note" hidden></p>`,
      ),
    )
    .join('')}<button>Check</button></form>${script(
    `const form = document.querySelector('.quiz')
    form.onsubmit = event => {
      event.preventDefault()
      const right = data.filter((answer, place) => {
        const chosen = form.querySelector('[name="' + place + '"]:checked').parentNode.textContent.trim()
        const note = form.querySelectorAll('.note')[place]
        note.textContent = chosen === answer ? 'Right!' : 'The answer is: ' + answer
        note.hidden = false
        return chosen === answer
      })
      form.querySelector('button').textContent = right.length + ' of ' + data.length + ' right. Check again'
    }`,
    questions.map(({answer}) => answer),
  )}`

const ON_SITE: Parameters<typeof links>[0] = [
  ['/www.quillora.com/colleges', 'Colleges in India'],
  ['/www.quillora.com/exams', 'Exams'],
  ['/www.quillora.com/news', 'News'],
  ['/www.quillora.com/contact-us', 'Write to us'],
]

/** Returns the error page for a browser. */
export const problemPage = (status: number, error?: Error) =>
  status < 500
    ? webPage(
        'Page not found',
        `<p>${error?.message ?? 'The link may be old, or a letter of the address is missing.'}</p>
        <h2>Perhaps you were looking for</h2>${links(ON_SITE)}`,
      )
    : webPage('Something went wrong', '<p>The fault is on our side. Please try again in a minute.</p>')

/** Returns a page that leads to the app, for content that only the app has. */
export const appOnlyPage = (address: string) =>
  webPage(
    'Read on in the app',
    `<p>Lists, filters and everything that you save are in the Quillora app.</p>
    <a class="button" href="/?link=${encodeURIComponent(address)}">Open the app</a>`,
  )
