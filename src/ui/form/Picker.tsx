import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {ChosenStrip} from './ChosenStrip'
import {Field, type FieldProps} from './Field'
import {OptionSheet, type OptionSheetProps} from './OptionSheet'
import {hasSameId, type Options} from './options'
import {PickerBox} from './PickerBox'
import type {Search} from './searchOptions'
import {type OptionSearch, useOptionSheet} from './useOptionSheet'

/** The common props of `Picker` and `ManyPicker`. */
export interface PickerProps<Option> extends Omit<FieldProps, 'label'>, OptionSheetProps<Option> {
  options: Options<Option>
  search?: OptionSearch
  /** The rule of a search in the app. */
  find?: Search
  placeholder?: string
  icon?: ReactNode
  disabled?: boolean
}

interface Props<Option> extends PickerProps<Option> {
  startIcon?: ReactNode
  value?: Option | null
  onChange: (option: Option) => void
  /** Shows the answer in the sheet, with a cross that clears it. */
  onClear?: () => void
}

/**
 * A select field: shows the chosen option, and opens a sheet with all options.
 *
 *   <Picker
 *     label="Degree"
 *     options={degrees}
 *     text={degree => degree.name}
 *     group={degree => degree.stream}
 *     search
 *     value={degree}
 *     onChange={setDegree}
 *   />
 *
 * If the server searches the options, pass the hook that loads them:
 *
 *   const companies = usePages({request: getCompanies, read: …})
 *   <Picker label="Company" options={companies} search={text => companies.load({search_text: text})} … />
 */
export function Picker<Option>({
  options,
  search,
  find,
  placeholder,
  startIcon,
  icon,
  disabled,
  value,
  onChange,
  onClear,
  error,
  style,
  ...choices
}: Props<Option>) {
  const {label, text, isSame = hasSameId} = choices
  const sheet = useOptionSheet({options, text, search, find})

  return (
    <Field label={label} error={error} style={style}>
      <PickerBox
        label={label}
        text={value == null ? undefined : text(value)}
        placeholder={placeholder}
        startIcon={startIcon}
        icon={icon}
        isOpen={sheet.isOpen}
        disabled={disabled}
        onPress={sheet.open}
      />
      <OptionSheet
        {...choices}
        sheet={sheet}
        above={
          onClear &&
          value != null && (
            <ChosenStrip chosen={[value]} text={text} onRemove={onClear} style={styles.strip} />
          )
        }
        isChosen={option => value != null && isSame(option, value)}
        onPress={option => {
          onChange(option)
          sheet.close()
        }}
      />
    </Field>
  )
}

const styles = StyleSheet.create({strip: {marginBottom: 4}})
