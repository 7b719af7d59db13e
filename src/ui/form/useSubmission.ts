import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useId, useRef, useState} from 'react'
import {ignoreSecondTap} from '#/platform/doubleTap'
import {useSending, useUnanswered} from '#/store/drafts'
import type {Outcome} from '#/store/requests'
import {whatWentWrong} from '#/store/whatWentWrong'
import {showProblem} from '#/ui/notices'

const UNEXPECTED = 'Something went wrong. Nothing you typed is lost.'

interface Options {
  form?: string
  isOpen?: boolean
  unanswered?: string
}

/**
 * Sends a form: one submission at a time, which always ends. Meanwhile a second press does nothing; afterwards the
 * button works again, and whatever was typed is still there, even for who has left meanwhile: `useDraft` keeps it.
 *
 *   const {run, fail, isHere, isBusy, problem} = useSubmission('Your address wasn’t saved.', {form: 'address'})
 *   const save = () =>
 *     run(async () => {
 *       const answer = await dispatch(postAddress(form))
 *       if (!answer.done) return fail(answer)
 *       if (isHere()) navigation.goBack()
 *     })
 *
 *   <FormFrame
 *     isBusy={isBusy}
 *     footer={
 *       <>
 *         {problem && <TryAgain message={problem} onPress={save} />}
 *         <BottomButtons submitButtonText="Save" onSubmit={save} />
 *       </>
 *     }
 *   >
 *
 * `lost` begins what a student reads who has left the form. Only one whose problems say themselves what they are about
 * needs none. `form` is the name of its draft: who opens it again while it is on its way can't send it twice, nor write
 * what would go with the rest once that has arrived. A sheet that is there while it is closed tells whether it is open.
 *
 * `unanswered` is for what the server would take twice. The student reads it when a post got no answer, also after the phone
 * has ended the app meanwhile: sending it again might make a second one.
 */
export function useSubmission(lost?: string, {form, isOpen = true, unanswered}: Options = {}) {
  const navigation = useContext(NavigationContext)
  const own = useId()
  const name = form ?? own
  const [isBusy, setBusy] = useSending(name)
  const [isUnanswered, setUnanswered] = useUnanswered(name, !!unanswered)
  const isShown = useRef(true)
  const [problem, setProblem] = useState<string>()
  const hasAnswer = useRef(true)

  useEffect(() => {
    isShown.current = isOpen
    return () => {
      isShown.current = false
    }
  }, [isOpen])

  const isHere = () => isShown.current && navigation?.isFocused() !== false
  const tell = (problem?: string) => {
    if (isHere()) setProblem(problem)
    else if (problem) showProblem(lost ? `${lost} ${problem}` : problem)
  }

  /** Says why a post brought nothing. Without an outcome, the server may have taken it or not. */
  function fail(answer: Outcome<unknown> = {done: false, error: undefined}) {
    const isAnswered = answer.done || !!answer.answer
    if (isAnswered || !unanswered) return tell(whatWentWrong(answer))
    hasAnswer.current = false
    if (!isHere()) showProblem(unanswered)
  }

  async function run(work: () => Promise<void>) {
    let isFirst = true
    setBusy(wasBusy => {
      isFirst = !wasBusy
      return true
    })
    if (!isFirst) return
    setProblem(undefined)
    hasAnswer.current = true
    if (unanswered) setUnanswered(true)
    await work().catch(() => tell(UNEXPECTED))
    // A refusal now says nothing about an earlier post that got no answer.
    if (hasAnswer.current && !isUnanswered) setUnanswered()
    // What follows a form that was sent, be it empty or another page, isn't meant by the same double tap.
    ignoreSecondTap()
    setBusy()
  }

  return {
    run,
    /** Whether the student still looks at the form: who has left it must not be led anywhere by a late answer. */
    isHere,
    isBusy,
    problem: problem ?? (isUnanswered && !isBusy ? unanswered : undefined),
    fail,
    /**
     * Whoever has left the form believes it to be sent, and hears of the problem wherever they are. Without a text, there
     * is none any more.
     */
    setProblem: tell,
  }
}
