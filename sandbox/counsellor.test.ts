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
  [`What are the fees of ${college}?`, /^What a year at .* costs: .* ₹\d/, college],
  ['What does an MBA cost in Pune?', /^A year of MBA in Pune costs from ₹\d/, 'Colleges for MBA'],
  ['Which law colleges are there?', /^Have a look/, expect.stringMatching(/Law/)],
  ['Hello!', /^I know colleges, exams/, undefined],
])('the counsellor is asked “%s”', (question, text, link) => {
  const answer = answerTo(question)
  expect(answer.text).toMatch(text)
  expect(answer.links[0]?.title).toEqual(link)
})
