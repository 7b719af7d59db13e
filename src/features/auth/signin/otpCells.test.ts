import {eraseBefore, typeInto} from './otpCells'

const cells = (digits: string) => [...digits].map(digit => digit.trim())
const shown = (change: ReturnType<typeof typeInto>) =>
  change && `${change.cells.map(cell => cell || ' ').join('')}|${change.focus}`

// The cells, the index of the one that changes, its new text; then the new cells and the index of the focus.
test.each([
  ['a digit moves the focus on', '    ', 0, '4', '4   |1'],
  ['the last digit keeps the focus', '482 ', 3, '1', '4821|3'],
  ['a digit is corrected', '4821', 1, '9', '4921|2'],
  ['an erased digit moves the focus back', '4821', 2, '', '48 1|1'],
  ['an erased first digit keeps the focus', '4   ', 0, '', '    |0'],
  ['erasing the first digit of a wrong code clears all cells', '1234', 0, '', '    |0'],
  ['the same digit typed twice', '123 ', 2, '33', '1233|3'],
  ['a letter', '    ', 0, 'a', undefined],
  ['a letter after a digit', '4   ', 0, '4a', undefined],
  ['a digit typed before the focus moved', '4   ', 0, '48', '48  |2'],
  ['more digits than cells are left', '482 ', 3, '11', undefined],
  ['a new code typed after a digit of a wrong one', '4821', 1, '87', '7   |1'],
  ['a new code typed before a digit of a wrong one', '4821', 0, '54', '5   |1'],
  ['a pasted code', '    ', 0, '4821', '4821|3'],
  ['a pasted code with blanks', '    ', 2, ' 48 21 ', '4821|3'],
  ['a code pasted over a wrong one', '1111', 3, '11234', '1234|3'],
])('%s', (_, before, index, text, after) => {
  expect(shown(typeInto(cells(before), index, text))).toBe(after)
})

test('backspace erases the previous digit only in an empty cell', () => {
  expect(shown(eraseBefore(cells('48  '), 2))).toBe('4   |1')
  expect(eraseBefore(cells('48  '), 1)).toBeUndefined()
  expect(eraseBefore(cells('    '), 0)).toBeUndefined()
})
