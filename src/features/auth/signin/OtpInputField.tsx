import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {TextInput, type TextInputRef} from '#/ui/TextInput'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {type Cells, CODE_LENGTH, EMPTY_CELLS, eraseBefore, isWholeCode, typeInto} from './otpCells'

interface Props {
  onOtpChange: (code: string) => void
  /** A whole code that came another way than by typing. */
  value?: string
  disabled?: boolean
}

/** Four cells for the digits of a code, which may also be pasted into any of them. */
export function OtpInputField({onOtpChange, value = '', disabled = false}: Props) {
  const [cells, setCells] = useState(EMPTY_CELLS)
  const [focused, setFocused] = useState(0)
  const inputs = useRef<(TextInputRef | null)[]>([])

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
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
          key={index}
          ref={input => {
            inputs.current[index] = input
          }}
          value={digit}
          onChangeText={text => apply(typeInto(cells, index, text))}
          onKeyPress={event => {
            const change = event.nativeEvent.key === 'Backspace' && eraseBefore(cells, index)
            if (!change) return
            // A browser would go on to erase in the cell that has the focus by then.
            event.preventDefault()
            apply(change)
          }}
          onFocus={() => setFocused(index)}
          editable={!disabled}
          autoFocus={index === 0}
          keyboardType="number-pad"
          returnKeyType="done"
          // Whoever suggests the code from a message puts all of it into the first cell.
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
