import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {ActionButton} from '#/ui/ActionButton'
import {Heading4} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {ChosenStrip} from './ChosenStrip'
import {Field} from './Field'
import {FieldError} from './FieldError'
import {OptionSheet} from './OptionSheet'
import {hasSameId, useMany} from './options'
import type {PickerProps} from './Picker'
import {PickerBox} from './PickerBox'
import {searchAll} from './searchOptions'
import {useOptionSheet} from './useOptionSheet'

interface Props<Option> extends PickerProps<Option> {
  value: readonly Option[]
  onChange: (chosen: Option[]) => void
  /** Called instead when the cross of an option in the form is pressed. */
  onRemove?: (rest: Option[]) => void
  /** Whether a chosen option ticks a row. By default, only its own. */
  isTicked?: (chosen: Option, row: Option) => boolean
  /** A shorter text for the chips. */
  chipText?: (option: Option) => string
  most?: number
  refusal?: string
  refusalLasts?: number
  /** The sheet can't be submitted empty. The chips in the form remove options. */
  needsOne?: boolean
}

/** Like `Picker`, for several options. `onChange` is called when the sheet is submitted. */
export function ManyPicker<Option>({
  options,
  search = true,
  find = searchAll,
  placeholder,
  icon,
  disabled,
  value,
  onChange,
  onRemove = onChange,
  isTicked,
  chipText,
  most,
  refusal,
  refusalLasts,
  needsOne,
  error,
  style,
  ...choices
}: Props<Option>) {
  const {label, text, isSame = hasSameId} = choices
  const sheet = useOptionSheet({options, text, search, find})
  const [ticked, setTicked] = useState<readonly Option[]>([])
  const inForm = useMany({value, onChange: onRemove, isSame})
  const inSheet = useMany({value: ticked, onChange: setTicked, most, refusal, refusalLasts, isSame})

  const submit = () => {
    onChange([...ticked])
    sheet.close()
  }

  return (
    <Field label={label} error={error} style={style}>
      <PickerBox
        label={label}
        placeholder={placeholder}
        icon={icon}
        isOpen={sheet.isOpen}
        disabled={disabled}
        onPress={() => {
          setTicked(value)
          inSheet.hideRefusal()
          sheet.open()
        }}
      />
      {value.length > 0 && (
        <ChosenStrip
          chosen={value}
          text={text}
          chipText={chipText}
          onRemove={inForm.remove}
          style={styles.inForm}
        />
      )}

      <OptionSheet
        {...choices}
        sheet={sheet}
        above={
          // In the same place as the hint, so that the rows don't move under the finger.
          ticked.length > 0 ? (
            <ChosenStrip chosen={ticked} text={text} chipText={chipText} onRemove={inSheet.remove} />
          ) : (
            <Heading4 text={most && `Choose up to ${most}`} style={styles.hint} />
          )
        }
        isChosen={row => ticked.some(chosen => (isTicked ?? isSame)(chosen, row))}
        onPress={inSheet.toggle}
        isOneOfMany
        footer={
          <View style={styles.foot}>
            <FieldError message={inSheet.refusal} />
            <View style={styles.buttons}>
              <ActionButton
                label="Clear All"
                isActive={ticked.length > 0}
                onClick={() => setTicked([])}
                style={[styles.button, styles.clear]}
                textStyle={styles.clearText}
              />
              <ActionButton
                label="Submit"
                isActive={!needsOne || ticked.length > 0}
                onClick={submit}
                style={styles.button}
              />
            </View>
          </View>
        }
      />
    </Field>
  )
}

const styles = StyleSheet.create({
  inForm: {marginTop: 8},
  hint: {height: 32, justifyContent: 'center'},
  foot: {paddingHorizontal: 24, paddingBottom: 16},
  buttons: {flexDirection: 'row', gap: 16},
  button: {flex: 1, height: 40},
  clear: {backgroundColor: THEME_COLORS.WHITE_COLOR},
  clearText: {color: THEME_COLORS.PURPLE_6},
})
