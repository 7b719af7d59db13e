import {eraseBefore, typeInto} from './otpCells'

const cells = (digits: string) => [...digits].map(digit => digit.trim())
const shown = (change: ReturnType<typeof typeInto>) =>
  change && `${change.cells.map(cell => cell || ' ').join('')}|${change.focus}`

// What stands in the cells, the cell that changes, its new text; then what stands there and where the focus goes.
test.each([
  ['a digit goes in and the focus on', '    ', 0, '4', '4   |1'],
  ['the last digit keeps the focus', '482 ', 3, '1', '4821|3'],
  ['a digit is corrected', '4821', 1, '9', '4921|2'],
  ['an emptied cell gives the focus back', '4821', 2, '', '48 1|1'],
  ['the first cell has none before it', '4   ', 0, '', '    |0'],
  ['the first digit of a wrong code takes the others along', '1234', 0, '', '    |0'],
  ['a digit typed again behind the same one', '123 ', 2, '33', '1233|3'],
  ['a letter', '    ', 0, 'a', undefined],
  ['a letter behind a digit', '4   ', 0, '4a', undefined],
  ['a digit typed before the focus moved', '4   ', 0, '48', '48  |2'],
  ['more digits than cells are left', '482 ', 3, '11', undefined],
  ['a new code typed behind a wrong one', '4821', 1, '87', '7   |1'],
  ['a new code typed before a wrong one', '4821', 0, '54', '5   |1'],
  ['a pasted code', '    ', 0, '4821', '4821|3'],
  ['a pasted code with blanks', '    ', 2, ' 48 21 ', '4821|3'],
  ['a code pasted over a wrong one', '1111', 3, '11234', '1234|3'],
])('%s', (_, before, index, text, after) => {
  expect(shown(typeInto(cells(before), index, text))).toBe(after)
})

test('backspace takes the digit before an empty cell, and only there', () => {
  expect(shown(eraseBefore(cells('48  '), 2))).toBe('4   |1')
  expect(eraseBefore(cells('48  '), 1)).toBeUndefined()
  expect(eraseBefore(cells('    '), 0)).toBeUndefined()
})
