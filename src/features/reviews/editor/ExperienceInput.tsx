import {StyleSheet} from 'react-native'
import {TallInput} from '#/ui/form/TallInput'
import {COLORS} from '#/ui/theme'
import {LEAST} from './screenData'

interface ExperienceInputProps {
  label: string
  value: string
  onChangeText: (text: string) => void
  lines?: number
  isWrong?: boolean
}

/** Takes what a student has to tell. */
export const ExperienceInput = ({label, lines = 7, isWrong, ...input}: ExperienceInputProps) => (
  <TallInput
    {...input}
    accessibilityLabel={label}
    placeholder="Share details of your own experience at this college"
    contextMenuHidden
    lines={lines}
    style={[isWrong && styles.wrong, input.value.length >= LEAST && styles.longEnough]}
  />
)

const styles = StyleSheet.create({
  wrong: {borderColor: COLORS.COLOR_RED_13},
  longEnough: {opacity: 0.8},
})
