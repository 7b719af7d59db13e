/*
 * Asks `answerTo` one question for each kind of answer, and checks how the text begins and the
 * title of the first link. The patterns leave days and amounts open.
 */
import {answerTo} from './counsellor'
import {colleges} from './data/colleges'

const [first] = colleges
const college = `${first?.row.displayName}`

test.each([
  ['When is TEKNET?', /^The next TEKNET is on \d+ \w+ \d{4}\. /, 'National Entrance Test for Engineering'],
  [
    'results of teknet pg?',
    /^The next TEKNET PG results come out on \d/,
    'Postgraduate Admission Test for Engineering',
  ],
  [`What are the fees of ${college}?`, new RegExp(`^A year at ${college}: .* ₹\\d`), college],
  ['What does an MBA cost in Pune?', /^A year of MBA in Pune costs from ₹\d/, 'Colleges for MBA'],
  [
    'What does it cost to study in the UK?',
    /^A year of study in the United Kingdom costs from ₹\d/,
    expect.stringMatching(/University|Institute|School/),
  ],
  ['Which law colleges are there?', /^Have a look/, expect.stringMatching(/Law/)],
  ['Hello!', /^I know colleges, exams/, undefined],
])('the counsellor answers “%s”', (question, text, link) => {
  const answer = answerTo(question)
  expect(answer.text).toMatch(text)
  // `toEqual` lets a row expect a plain title, a `stringMatching` matcher, or undefined for an
  // answer without links.
  expect(answer.links[0]?.title).toEqual(link)
})
