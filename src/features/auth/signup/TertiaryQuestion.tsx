import {useEffect, useEffectEvent, useRef} from 'react'
import {useAppDispatch} from '#/store/hooks'
import {clearTertiaryCheckboxData, getTertiaryCheckbox, type KnownValues} from '#/store/signUpFields'
import {YesOrNo} from '#/ui/form/YesOrNo'
import {getTertiaryCheckboxParams} from '../fields/fieldValues'
import type {SelectedField} from '../fields/profileFields'
import {answerTo, withAnswer} from './answers'

const FIELD = 'checkbox_id'

interface Props {
  /** The answers on earlier pages. */
  known: KnownValues
  answers: SelectedField[]
  setAnswers: (change: (answers: SelectedField[]) => SelectedField[]) => void
}

/**
 * An optional question that the server may have for a student with these answers. It is added to the answers as soon as
 * it has loaded, since no answer counts as "no".
 */
export function TertiaryQuestion({known, answers, setAnswers}: Props) {
  const dispatch = useAppDispatch()
  const question = answerTo(answers, FIELD)
  const isConfirmed = useRef(false)
  // Serialised, so that only another query sends a new request, not every change of the form.
  const query = JSON.stringify(getTertiaryCheckboxParams(known, answers))

  const ask = useEffectEvent(async () => {
    const answer = await dispatch(getTertiaryCheckbox(JSON.parse(query)))
    if (!answer.done) return
    const found = answer.data.data
    if (found?.text)
      setAnswers(current =>
        answerTo(current, FIELD)?.id === found.id
          ? current
          : withAnswer(current, {...found, field: FIELD, status: null}),
      )
    // Once asked, a question stays. But one from an earlier visit may not apply to another city.
    else if (!isConfirmed.current) setAnswers(current => withAnswer(current, {field: FIELD, value: ''}))
    isConfirmed.current = true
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
