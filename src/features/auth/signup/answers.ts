import type {ProfileAnswers} from '#/services/AppApi'
import {getFieldValue} from '../fields/fieldValues'
import type {ProfileFieldDef, SelectedField} from '../fields/profileFields'

export const answerTo = (answers: SelectedField[], name: string) => answers.find(({field}) => field === name)

/** Returns the answers with a new one, which replaces the field's old answer. An empty one only removes it. */
export function withAnswer(answers: SelectedField[], answer: SelectedField) {
  const others = answers.filter(({field}) => field !== answer.field)
  const isErased = answer.value === '' || answer.values?.length === 0
  return isErased ? others : [...others, answer]
}

/** Returns the payload for a form's answers. */
export function answerKeys(fields: ProfileFieldDef[], answers: SelectedField[]): ProfileAnswers {
  // A group of checkboxes without a tick is sent as an empty list.
  const unticked = fields.filter(({name, fieldType}) => fieldType === 'checkbox' && !answerTo(answers, name))
  return Object.assign(
    {},
    ...[...unticked.map(({name}) => ({field: name, values: []})), ...answers].map(getFieldValue),
  )
}
