import {StyleSheet, View} from 'react-native'
import {getFormatedDate} from '#/core/text'
import {DayInput} from '#/platform/DayInput'
import {dateOf} from '#/platform/days'
import type {DayInputProps, DayWindowProps} from '#/platform/types'
import {ActionButton} from '#/ui/ActionButton'
import {CalendarIcon} from '#/ui/icons'
import {Sheet} from '#/ui/Sheet'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {Field, type FieldProps} from './Field'
import {pickerStyles} from './PickerBox'

type Props = Omit<FieldProps, 'label'> &
  Pick<DayInputProps, 'label' | 'value' | 'onChange' | 'earliest' | 'latest' | 'disabled'>

/**
 * A date picker. The value is a text without a time, "2026-03-01" (see `platform/days`).
 *
 *   <DateField label="Start date" value={start} onChange={setStart} latest={end ?? today()} />
 */
export function DateField({error, style, ...input}: Props) {
  const {label, value, disabled} = input
  const date = dateOf(value)
  const words = date ? getFormatedDate(date) : 'Pick a date'
  const textStyle = [pickerStyles.answer, !date && pickerStyles.open]
  return (
    <Field label={label} error={error} style={style}>
      <DayInput
        {...input}
        words={words}
        style={[pickerStyles.box, disabled && styles.disabled]}
        textStyle={textStyle}
        Window={WheelSheet}
      >
        <CustomText style={textStyle}>{words}</CustomText>
        <CalendarIcon />
      </DayInput>
    </Field>
  )
}

const WheelSheet = ({title, visible, onClose, onDone, children}: DayWindowProps) => (
  <Sheet
    visible={visible}
    onClose={onClose}
    title={title}
    footer={
      <View style={styles.foot}>
        <ActionButton label="Done" isActive onClick={onDone} style={styles.done} />
      </View>
    }
  >
    {children}
  </Sheet>
)

const styles = StyleSheet.create({
  disabled: {backgroundColor: THEME_COLORS.DARK_1},
  foot: {paddingHorizontal: 24, paddingBottom: 16},
  done: {minHeight: 44},
})
