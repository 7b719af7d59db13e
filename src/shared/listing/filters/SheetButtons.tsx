/*
 * Lays out a clear button and a submit button in one row, sharing its width 2 to 3. It keeps no
 * state: the caller says through its props whether there is anything to clear, what the submit
 * button reads, and what a press on either does.
 */
import {StyleSheet, View} from 'react-native'
import {ActionButton} from '#/ui/ActionButton'
import {COLORS, THEME_COLORS} from '#/ui/theme'

interface SheetButtonsProps {
  onClear: () => void
  isClearable: boolean
  submitLabel: string
  /**
   * Changes the background of the submit button alone. It comes last in that button's style array,
   * so it wins over the static styles there.
   */
  submitColor?: string
  onSubmit: () => void
}

/** The buttons at the foot of a filter sheet. */
export const SheetButtons = ({
  onClear,
  isClearable,
  submitLabel,
  submitColor = THEME_COLORS.PURPLE_MAIN,
  onSubmit,
}: SheetButtonsProps) => (
  <View style={styles.row}>
    <ActionButton
      label="Clear All"
      isActive={isClearable}
      onClick={onClear}
      style={[styles.button, styles.clear]}
      textStyle={{color: THEME_COLORS.PURPLE_MAIN}}
    />
    <ActionButton
      label={submitLabel}
      isActive
      onClick={onSubmit}
      style={[styles.button, styles.submit, {backgroundColor: submitColor}]}
    />
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 24,
    paddingVertical: 12,
  },
  button: {height: 44},
  clear: {
    flex: 2,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_MAIN,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  submit: {flex: 3},
})
