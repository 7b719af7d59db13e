import {StyleSheet} from 'react-native'
import {fieldBox} from '#/ui/form/fieldBox'
import {TextInput} from '#/ui/TextInput'
import {COLORS} from '#/ui/theme'
import {LEAST} from './screenData'

interface ExperienceInputProps {
  label: string
  value: string
  onChangeText: (text: string) => void
  height?: number
  isWrong?: boolean
}

/** Takes what a student has to tell. */
export const ExperienceInput = ({label, height = 180, isWrong, ...input}: ExperienceInputProps) => (
  <TextInput
    {...input}
    accessibilityLabel={label}
    placeholder="Share details of your own experience at this college"
    multiline
    contextMenuHidden
    style={[
      styles.input,
      {height},
      isWrong && styles.wrong,
      input.value.length >= LEAST && styles.longEnough,
    ]}
  />
)

const styles = StyleSheet.create({
  input: {...fieldBox, padding: 12, paddingVertical: 12, lineHeight: 22, textAlignVertical: 'top'},
  wrong: {borderColor: COLORS.COLOR_RED_13},
  longEnough: {opacity: 0.8},
})
