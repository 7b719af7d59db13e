import {useRef} from 'react'
import type {AppDispatch} from '#/store/appStore'
import {getBlockUser} from '#/store/userAuthCommon'
import {whatWentWrong} from '#/store/whatWentWrong'
import {type Refusal, refusalOf} from './failures'

interface Verdict {
  isAllowed: boolean
  refusal?: Refusal
  /** The server gives no reason, but the student needs one for the button that stays off. */
  error?: string
  /** The question was lost on the way, or its answer makes no sense: ask again. */
  lost?: string
}

/** Only a number or an address that the backend lets in may go on. Answers nothing when a newer one was asked about. */
export const askForEntry =
  (query: {mobile_number: string} | {email: string; check_otp: 1}) =>
  async (dispatch: AppDispatch): Promise<Verdict | undefined> => {
    const answer = await dispatch(getBlockUser(query))
    if (!answer.done && answer.dropped) return undefined

    const authorization = answer.done ? answer.data.data?.authorization : undefined
    if (authorization === true) return {isAllowed: true}
    const refusal = refusalOf(answer)
    if (refusal) return {isAllowed: false, refusal}
    if (authorization === undefined) return {isAllowed: false, lost: whatWentWrong(answer)}
    const what = 'email' in query ? 'address' : 'number'
    return {isAllowed: false, error: `This ${what} can’t be used to sign in. Please try another one.`}
  }

/** Whoever presses Enter before the answer is there waits for it, and asks again where it was no. */
export function useCheck(ask: (text: string) => Promise<boolean>) {
  const newest = useRef<{text: string; isAllowed: Promise<boolean>}>(undefined)
  return async (text: string) => {
    if (newest.current?.text !== text) newest.current = {text, isAllowed: ask(text)}
    const check = newest.current
    const isAllowed = await check.isAllowed
    if (!isAllowed && newest.current === check) newest.current = undefined
    return isAllowed
  }
}
