/*
 * Renders every book with all chapters of its kind, and checks that it starts with its own first
 * topic or subject, and that its later pages have more than two questions, all different.
 */
import {books} from './books'
import {pagesOf} from './chapters'
import {studies} from './studies'
import {topicsOf} from './topics'

test('a book is about its own subject, and repeats no question', () => {
  for (const {row} of books) {
    const {title, category: stream, taught: branch} = row
    const [first, ...others] = pagesOf({title, stream, branch}).map(page => page.join('\n'))
    const start = branch ? topicsOf(branch)[0]?.name : studies.find(({id}) => id === stream)?.subjects[0]
    expect(first).toContain(`Begin with ${start}:`)
    const lines = others.join('\n').split('\n')
    // Without “Example 2.” or “2.” in front, repeats in different chapters look alike.
    const questions = lines.filter(line => line.endsWith('?')).map(line => line.replace(/^.*\d\. +/, ''))
    expect({title, count: questions.length > 2}).toEqual({title, count: true})
    expect({title, questions}).toEqual({title, questions: [...new Set(questions)]})
  }
})
