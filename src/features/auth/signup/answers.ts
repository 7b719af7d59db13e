import type {ProfileAnswers} from '#/services/AppApi'
import {getFieldValue} from '../fields/fieldValues'
import type {ProfileFieldDef, SelectedField} from '../fields/profileFields'

export const answerTo = (answers: SelectedField[], name: string) => answers.find(({field}) => field === name)

/** A field has one answer: a new one takes the old one's place. An erased one is none. */
export function withAnswer(answers: SelectedField[], answer: SelectedField) {
  const others = answers.filter(({field}) => field !== answer.field)
  const isErased = answer.value === '' || answer.values?.length === 0
  return isErased ? others : [...others, answer]
}

/** What a form's answers are called in its post. */
export function answerKeys(fields: ProfileFieldDef[], answers: SelectedField[]): ProfileAnswers {
  // To tick nothing is an answer too.
  const unticked = fields.filter(({name, fieldType}) => fieldType === 'checkbox' && !answerTo(answers, name))
  return Object.assign(
    {},
    ...[...unticked.map(({name}) => ({field: name, values: []})), ...answers].map(getFieldValue),
  )
}
