export const CODE_LENGTH = 4
export const isWholeCode = (code: string) => /^[0-9]{4}$/.test(code)

/** Each cell holds one digit or an empty text. */
export type Cells = readonly string[]
export const EMPTY_CELLS: Cells = ['', '', '', '']

interface Change {
  cells: Cells
  /** The index of the cell that gets the focus. */
  focus: number
}

/**
 * Returns the cells after the text of one of them has changed. Usually that adds or removes a digit. But a pasted or
 * suggested code comes as a whole, and fast typing may add digits before the focus has moved. Returns nothing if the
 * text changes no cell.
 */
export function typeInto(cells: Cells, index: number, text: string): Change | undefined {
  const isFull = cells.every(Boolean)
  if (text === '') {
    // Erasing the first digit of a wrong code clears all, since the next digit would complete the code again.
    if (index === 0 && isFull) return {cells: EMPTY_CELLS, focus: 0}
    return {cells: put(cells, index, ' '), focus: Math.max(index - 1, 0)}
  }

  const digits = text.replace(/[^0-9]/g, '')
  const old = cells[index] ?? ''
  const isAdded = old !== '' && digits.length > 1
  const isAfterOld = isAdded && digits.startsWith(old)

  if (digits.length >= CODE_LENGTH) {
    const code = digits.length > CODE_LENGTH && isAfterOld ? digits.slice(1) : digits
    return {cells: put(EMPTY_CELLS, 0, code), focus: CODE_LENGTH - 1}
  }
  // A digit that is typed into a complete, wrong code starts a new one.
  if (isAdded && isFull) {
    const fresh = digits.replace(old, '')
    return {cells: put(EMPTY_CELLS, 0, fresh), focus: fresh.length}
  }

  const typed = isAfterOld ? digits.slice(1) : digits
  const start = isAfterOld ? index + 1 : index
  const isTaken = typed.length + start > CODE_LENGTH || (isAfterOld && cells[start] !== '')
  // The unchanged digit isn't a change, unless the same digit was typed again after it.
  if (!typed || (typed === old && !isAfterOld) || isTaken) return undefined
  return {cells: put(cells, start, typed), focus: Math.min(start + typed.length, CODE_LENGTH - 1)}
}

/** Returns the cells after Backspace in an empty cell, which erases the digit before it. */
export function eraseBefore(cells: Cells, index: number): Change | undefined {
  if (index === 0 || cells[index]) return undefined
  return {cells: put(cells, index - 1, ' '), focus: index - 1}
}

/** Returns the cells with new digits, beginning at `start`. A space clears its cell. */
const put = (cells: Cells, start: number, digits: string): Cells =>
  cells.map((cell, index) => digits[index - start]?.trim() ?? cell)
