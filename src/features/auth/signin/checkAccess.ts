import {useRef} from 'react'
import type {AppDispatch} from '#/store/appStore'
import {getBlockUser} from '#/store/userAuthCommon'
import {whatWentWrong} from '#/store/whatWentWrong'
import {type Refusal, refusalOf} from './failures'

interface Access {
  isAllowed: boolean
  refusal?: Refusal
  /** A message for a refusal without a reason, since the button stays disabled. */
  error?: string
  /** The message if the request failed or its answer is malformed, so that a retry makes sense. */
  failure?: string
}

/** Checks whether a number or an address may sign in. Resolves to nothing if it became stale by a newer check. */
export const checkAccess =
  (query: {mobile_number: string} | {email: string; check_otp: 1}) =>
  async (dispatch: AppDispatch): Promise<Access | undefined> => {
    const answer = await dispatch(getBlockUser(query))
    if (!answer.done && answer.dropped) return undefined

    const authorization = answer.done ? answer.data.data?.authorization : undefined
    if (authorization === true) return {isAllowed: true}
    const refusal = refusalOf(answer)
    if (refusal) return {isAllowed: false, refusal}
    if (authorization === undefined) return {isAllowed: false, failure: whatWentWrong(answer)}
    const what = 'email' in query ? 'address' : 'number'
    return {isAllowed: false, error: `This ${what} can’t be used to sign in. Please try another one.`}
  }

/**
 * Shares one check of the same text: Enter waits for the pending check instead of sending another one. A text that
 * wasn't allowed is checked again.
 */
export function useSharedCheck(ask: (text: string) => Promise<boolean>) {
  const newest = useRef<{text: string; isAllowed: Promise<boolean>}>(undefined)
  return async (text: string) => {
    if (newest.current?.text !== text) newest.current = {text, isAllowed: ask(text)}
    const check = newest.current
    const isAllowed = await check.isAllowed
    if (!isAllowed && newest.current === check) newest.current = undefined
    return isAllowed
  }
}
