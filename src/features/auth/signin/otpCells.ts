export const CODE_LENGTH = 4
export const isWholeCode = (code: string) => /^[0-9]{4}$/.test(code)

/** One digit each, or nothing. */
export type Cells = readonly string[]
export const EMPTY_CELLS: Cells = ['', '', '', '']

interface Change {
  cells: Cells
  /** The cell that is typed into next. */
  focus: number
}

/**
 * What becomes of the cells when the text of one of them changes. Usually a digit comes or goes, but a pasted or
 * suggested code arrives whole, and a quick thumb types on before the focus has moved. Answers nothing when the new
 * text has no place here.
 */
export function typeInto(cells: Cells, index: number, text: string): Change | undefined {
  const isFull = cells.every(Boolean)
  if (text === '') {
    // What is typed next would else make a whole code with what is left of the wrong one.
    if (index === 0 && isFull) return {cells: EMPTY_CELLS, focus: 0}
    return {cells: put(cells, index, ' '), focus: Math.max(index - 1, 0)}
  }

  const digits = text.replace(/[^0-9]/g, '')
  const old = cells[index] ?? ''
  const isAdded = old !== '' && digits.length > 1
  const isBehindOld = isAdded && digits.startsWith(old)

  if (digits.length >= CODE_LENGTH) {
    const code = digits.length > CODE_LENGTH && isBehindOld ? digits.slice(1) : digits
    return {cells: put(EMPTY_CELLS, 0, code), focus: CODE_LENGTH - 1}
  }
  // Whoever types on in a full row has seen that the code is wrong, and begins again.
  if (isAdded && isFull) {
    const fresh = digits.replace(old, '')
    return {cells: put(EMPTY_CELLS, 0, fresh), focus: fresh.length}
  }

  const typed = isBehindOld ? digits.slice(1) : digits
  const start = isBehindOld ? index + 1 : index
  const isTaken = typed.length + start > CODE_LENGTH || (isBehindOld && cells[start] !== '')
  // The old digit itself is no news, unless it was typed once more.
  if (!typed || (typed === old && !isBehindOld) || isTaken) return undefined
  return {cells: put(cells, start, typed), focus: Math.min(start + typed.length, CODE_LENGTH - 1)}
}

/** Backspace in an empty cell takes the digit before it. */
export function eraseBefore(cells: Cells, index: number): Change | undefined {
  if (index === 0 || cells[index]) return undefined
  return {cells: put(cells, index - 1, ' '), focus: index - 1}
}

/** The cells with new digits from one cell on; a blank empties its cell. */
const put = (cells: Cells, start: number, digits: string): Cells =>
  cells.map((cell, index) => digits[index - start]?.trim() ?? cell)
