import {useEffect, useEffectEvent} from 'react'
import {useAppDispatch} from '#/store/hooks'
import {clearTertiaryCheckboxData, getTertiaryCheckbox, type KnownValues} from '#/store/signUpFields'
import {YesOrNo} from '#/ui/form/YesOrNo'
import {getTertiaryCheckboxParams} from '../fields/fieldValues'
import type {SelectedField} from '../fields/profileFields'
import {answerTo, withAnswer} from './answers'

const FIELD = 'checkbox_id'

interface Props {
  /** What the student has told on earlier pages. */
  known: KnownValues
  answers: SelectedField[]
  setAnswers: (change: (answers: SelectedField[]) => SelectedField[]) => void
}

/**
 * The question that the server may have for a student like this one. It stands among the answers as soon as it is
 * known, since nobody has to answer it: no answer counts as "no".
 */
export function TertiaryQuestion({known, answers, setAnswers}: Props) {
  const dispatch = useAppDispatch()
  const question = answerTo(answers, FIELD)
  // As a text, so that only another query asks again, not every change of the form.
  const query = JSON.stringify(getTertiaryCheckboxParams(known, answers))

  const ask = useEffectEvent(async () => {
    const answer = await dispatch(getTertiaryCheckbox(JSON.parse(query)))
    const found = answer.done ? answer.data.data : undefined
    if (!found?.text) return
    setAnswers(current =>
      answerTo(current, FIELD)?.id === found.id
        ? current
        : withAnswer(current, {...found, field: FIELD, status: null}),
    )
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: `ask` sends the query
  useEffect(() => {
    ask()
    return () => {
      dispatch(clearTertiaryCheckboxData())
    }
  }, [query, dispatch])

  if (!question) return null
  return (
    <YesOrNo
      label={question.text}
      value={question.status == null ? undefined : !!question.status}
      onChange={status => setAnswers(current => withAnswer(current, {...question, status}))}
    />
  )
}
