import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Heading4} from '#/ui/Text'
import type {ProfileFieldDef, SelectedField} from './profileFields'
import {YesOrNo} from './YesOrNo'

const YES = 1
const NO = 2

interface Props {
  label?: string
  field: ProfileFieldDef
  /** The form's answers, which hold this one too. */
  selectedFields: SelectedField[]
  /** Told 1 for "Yes" and 2 for "No". */
  onSelect?: (id: 1 | 2) => void
  style?: StyleProp<ViewStyle>
}

/** A question of a form that is answered with yes or no. */
export function RadioSelectButton({label, field, selectedFields, onSelect, style}: Props) {
  const answer = selectedFields.find(given => given.field === field.name)

  return (
    <View style={[styles.question, style]}>
      <Heading4 text={label || 'Single select radio'} />
      <YesOrNo
        question={label}
        isYes={answer && !!answer.id}
        onAnswer={isYes => onSelect?.(isYes ? YES : NO)}
        style={styles.choices}
      />
    </View>
  )
}

const styles = StyleSheet.create({question: {marginTop: 24}, choices: {marginTop: 5}})
