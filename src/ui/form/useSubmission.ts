import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useId, useRef, useState} from 'react'
import {ignoreSecondTap} from '#/platform/doubleTap'
import {useSending, useUnanswered} from '#/store/drafts'
import type {Outcome} from '#/store/requests'
import {whatWentWrong} from '#/store/whatWentWrong'
import {endProblem, showProblem} from '#/ui/notices'

const UNEXPECTED = 'Something went wrong. Nothing you typed is lost.'

/** The last notice about each form. The next submission removes it. */
const notices = new Map<string, string>()

interface Options {
  form?: string
  isOpen?: boolean
  unanswered?: string
}

/**
 * Sends a form, one submission at a time: further presses are ignored until it has ended. `useDraft` keeps what was
 * typed, also if the student leaves the form meanwhile.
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
 * - `lost` starts the notice of a failure for students who have left the form meanwhile.
 * - `form` is the name of its draft. If the form is opened again while it is being sent, it is still busy.
 * - `isOpen`: for a sheet that stays mounted while it is closed.
 * - `unanswered`: for posts that aren't idempotent. It is the message after a post without an answer, which may have
 *   arrived, also if the phone has killed the app meanwhile.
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
  const notify = (text: string) => {
    notices.set(name, text)
    if (text) showProblem(text)
  }
  const reportProblem = (problem?: string) => {
    if (isHere()) setProblem(problem)
    else if (problem) notify(lost ? `${lost} ${problem}` : problem)
  }

  /** Shows why a post has failed. Without an outcome, it counts as unanswered. */
  function fail(answer: Outcome<unknown> = {done: false, error: undefined}) {
    hasAnswer.current = answer.done || !!answer.answer
    const unknown = hasAnswer.current ? undefined : unanswered
    if (isHere()) return setProblem(unknown ? undefined : whatWentWrong(answer))
    notify(unknown ?? whatWentWrong(answer, lost))
  }

  async function run(work: () => Promise<void>) {
    let isFirst = true
    setBusy(wasBusy => {
      isFirst = !wasBusy
      return true
    })
    if (!isFirst) return
    setProblem(undefined)
    endProblem(notices.get(name) ?? '')
    hasAnswer.current = true
    if (unanswered) setUnanswered(true)
    await work().catch(() => reportProblem(UNEXPECTED))
    // A refusal doesn't tell whether an earlier unanswered post has arrived.
    if (hasAnswer.current && !isUnanswered) setUnanswered()
    // The second half of a double tap must not press a button of the next page.
    ignoreSecondTap()
    setBusy()
  }

  return {
    run,
    /** Whether the form still has the focus. If not, a late answer must not navigate. */
    isHere,
    isBusy,
    problem: problem ?? (isUnanswered && !isBusy ? unanswered : undefined),
    fail,
    /**
     * Shows an error in the form, or in a notice if the student has left it. Without a text, clears it.
     */
    setProblem: reportProblem,
  }
}
