import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {TextInput, type TextInputRef} from '#/ui/TextInput'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {type Cells, CODE_LENGTH, EMPTY_CELLS, eraseBefore, isWholeCode, typeInto} from './otpCells'

interface Props {
  onOtpChange: (code: string) => void
  /** Fills the cells with a code that wasn't typed, such as one from an SMS. */
  value?: string
  disabled?: boolean
}

/** Four cells for the digits of a code. It can also be pasted into any of them. */
export function OtpInputField({onOtpChange, value = '', disabled = false}: Props) {
  const [cells, setCells] = useState(EMPTY_CELLS)
  const [focused, setFocused] = useState(0)
  const inputs = useRef<(TextInputRef | null)[]>([])
  /** The cursor's position in each cell. The system only reports its changes. */
  const cursors = useRef<number[]>([])

  const apply = (change?: {cells: Cells; focus: number}) => {
    if (!change) return
    setCells(change.cells)
    inputs.current[change.focus]?.focus()
    onOtpChange(change.cells.join(''))
  }

  const fill = useEffectEvent((code: string) => {
    if (!isWholeCode(code) || code === cells.join('')) return
    setCells([...code])
    inputs.current[CODE_LENGTH - 1]?.focus()
  })
  useEffect(() => fill(value), [value])

  return (
    <View style={styles.row}>
      {cells.map((digit, index) => (
        <TextInput
          // biome-ignore lint/suspicious/noArrayIndexKey: the cells never change their order
          key={index}
          ref={input => {
            inputs.current[index] = input
          }}
          value={digit}
          onChangeText={text => apply(typeInto(cells, index, text))}
          onSelectionChange={({nativeEvent}) => {
            cursors.current[index] = nativeEvent.selection.end
          }}
          onKeyPress={event => {
            if (event.nativeEvent.key !== 'Backspace' || disabled) return
            // A tap may put the cursor before the digit, where the system finds nothing to erase.
            const isBeforeDigit = digit && !cursors.current[index]
            const change = isBeforeDigit ? typeInto(cells, index, '') : eraseBefore(cells, index)
            if (!change) return
            // Otherwise the browser would also apply the key to the cell that gets the focus now.
            event.preventDefault()
            apply(change)
          }}
          onFocus={() => setFocused(index)}
          editable={!disabled}
          autoFocus={index === 0}
          keyboardType="number-pad"
          returnKeyType="done"
          // The system fills a suggested code into a single cell.
          autoComplete={index === 0 ? 'one-time-code' : 'off'}
          selectionColor={THEME_COLORS.DARK_MAIN}
          accessibilityLabel={`Digit ${index + 1} of ${CODE_LENGTH}`}
          style={[styles.cell, index === focused && styles.focused]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 12},
  cell: {
    flexShrink: 1,
    width: 72,
    height: 72,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.DARK_2,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    textAlign: 'center',
    fontSize: 24,
    lineHeight: 30,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.DARK_MAIN,
  },
  focused: {borderColor: THEME_COLORS.PURPLE_MAIN},
})
