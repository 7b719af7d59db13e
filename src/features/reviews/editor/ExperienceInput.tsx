/*
 * Wraps the tall text field with the look of a review text: a red border when the parent calls it
 * invalid, and slightly faded once it has `MIN_LENGTH` characters.
 */
import {StyleSheet} from 'react-native'
import {TallInput} from '#/ui/form/TallInput'
import {COLORS} from '#/ui/theme'
import {MIN_LENGTH} from './screenData'

interface ExperienceInputProps {
  label: string
  value: string
  onChangeText: (text: string) => void
  /**
   * Falls back to 7; the closing question asks for 4.
   */
  lines?: number
  isInvalid?: boolean
}

/** The text field for the student's experience at the college. */
export const ExperienceInput = ({label, lines = 7, isInvalid, ...input}: ExperienceInputProps) => (
  <TallInput
    {...input}
    accessibilityLabel={label}
    placeholder="Share details of your own experience at this college"
    contextMenuHidden
    lines={lines}
    style={[isInvalid && styles.invalid, input.value.length >= MIN_LENGTH && styles.longEnough]}
  />
)

const styles = StyleSheet.create({
  invalid: {borderColor: COLORS.COLOR_RED_13},
  longEnough: {opacity: 0.8},
})
