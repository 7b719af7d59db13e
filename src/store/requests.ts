/**
 * How the app sends requests to the backend. A request combines a method of a service with the part of its answer that
 * is needed:
 *
 *   const getWebStories = request({call: WebStoryService.getWebStories, takes: body})
 *
 * `useRequest` and `usePages` show its data. Code that acts on the answer (navigates, shows a notice) awaits the
 * outcome, which never rejects:
 *
 *   const sent = await dispatch(postFeedback(form))
 *   if (sent.done) showThanks(sent.data)
 *
 * Each caller gets the answer to its own request, even if the same request is made twice. After a reset of the store
 * the outcome is "dropped", since the student who asked may have logged out.
 *
 * Use a slot in the store for an answer that several screens share, like the shortlist, or that has to outlive its
 * screen: then a slice makes the request (see requestSlice.ts), and callers stay the same.
 */
import {isAxiosError} from 'axios'
import type {HttpAnswer} from '#/core/http'
import {isRecord} from '#/core/records'

export type Outcome<Data> =
  | {done: true; data: Data}
  /** `answer` is missing if the request got no answer at all. */
  | {done: false; dropped?: false; error: unknown; answer?: HttpAnswer}
  /** Stale: the store was reset, or a newer request has replaced this one. */
  | {done: false; dropped: true; error?: undefined; answer?: undefined}

export interface Endings<Body = unknown> {
  /** Makes the error from an answer that isn't a success. */
  otherwise?: (answer: HttpAnswer<Body> | undefined) => unknown
  /** Makes the error from a rejected request: an error status, or no answer at all. */
  failed?: (error: unknown) => unknown
}

type Step<Args extends unknown[], Body> = (
  dispatch: (action: Action) => unknown,
  answer: HttpAnswer<Body>,
  ...args: Args
) => void

export interface Rules<Args extends unknown[], Body, Data> extends Endings<Body> {
  /** The method of a service. If it never rejects, it resolves to undefined after a failure. */
  call: (...args: Args) => Promise<HttpAnswer<Body> | undefined>
  takes: (answer: HttpAnswer<Body>) => Data
  /** The statuses that count as success, or a check of the answer. */
  ok?: readonly number[] | ((answer: HttpAnswer<Body>) => boolean)
  /** Run just before and just after the success action. */
  before?: Step<Args, Body>
  after?: Step<Args, Body>
  /** Runs before both, also for a stale answer: the server has made the change. */
  always?: Step<Args, Body>
}

export type Action = {type: string; payload?: unknown}
export type Dispatch = (action: never) => unknown

/** A reducer whose state is a new object after each reset of the store, so that a request can detect one. */
export const sinceReset = (state: object = {}) => state
export type GetState<Slice extends string = never> = () => {sinceReset: object} & Record<Slice, unknown>

/** The slot in the store that a request fills, if it has one (see requestSlice.ts). */
interface Slot<Data> {
  isDropped: () => boolean
  succeed: (data: Data) => unknown
  fail: (error: unknown) => unknown
}

/** Makes a thunk for screens to dispatch. */
export const request =
  <Args extends unknown[], Body, Data>(rules: Rules<Args, Body, Data>) =>
  (...args: Args) =>
  (dispatch: Dispatch, getState: GetState) =>
    ask(rules, args, dispatch, getState)

export async function ask<Args extends unknown[], Body, Data>(
  rules: Rules<Args, Body, Data>,
  args: Args,
  send: Dispatch,
  getState: GetState,
  slot?: Slot<Data>,
): Promise<Outcome<Data>> {
  const {call, takes, ok = READ, otherwise = somethingWentWrong, failed = message} = rules
  const dispatch = (action: Action) => send(action as never)
  const start = getState().sinceReset
  const isReset = () => getState().sinceReset !== start
  const isDropped = () => isReset() || !!slot?.isDropped()
  const fail = (error: unknown, answer?: HttpAnswer): Outcome<Data> => {
    if (isDropped()) return {done: false, dropped: true}
    slot?.fail(error)
    return {done: false, error, answer}
  }

  let answer: Awaited<ReturnType<typeof call>>
  try {
    answer = await call(...args)
    if (!hasAnswered(answer)) return fail(otherwise(undefined))
    const isSuccess = typeof ok === 'function' ? ok(answer) : ok.includes(answer.status)
    if (!isSuccess) return fail(otherwise(answer), answer)
    if (!isReset()) rules.always?.(dispatch, answer, ...args)
    if (isDropped()) return {done: false, dropped: true}
    const data = takes(answer)
    rules.before?.(dispatch, answer, ...args)
    slot?.succeed(data)
    rules.after?.(dispatch, answer, ...args)
    return {done: true, data}
  } catch (error) {
    // If `takes` threw, the server did answer, so the connection isn't to blame.
    return fail(failed(error), hasAnswered(answer) ? answer : serverAnswer(error))
  }
}

/** Whether this is an answer, and not the empty record that services return after a failure. */
export const hasAnswered = <Body>(answer?: Partial<HttpAnswer<Body>>): answer is HttpAnswer<Body> =>
  answer?.status !== undefined

/* ---- Common values for `Rules` ---- */

const READ = [200] as const
export const WRITE = [200, 201] as const
/** For endpoints that answer 200 without data when they fail. */
export const hasData = ({status, data}: HttpAnswer<{data?: unknown}>) =>
  (status === 200 || status === 201) && data?.data != null

export const body = <Body>(answer: HttpAnswer<Body>) => answer.data
/** The body if it is a record, else an empty record. */
export const recordBody = <Body>({data}: HttpAnswer<Body>) => (isRecord(data) ? data : {}) as Body
export const innerData = <Data>(answer: HttpAnswer<{data: Data}>) => answer.data.data

export const somethingWentWrong = () => ({error: 'Something went wrong'})
export const nothing = () => null
export const message = (error: unknown) => (error instanceof Error ? error.message : 'Something went wrong')
export const theError = (error: unknown) => error
export const serverAnswer = (error: unknown) => (isAxiosError(error) ? error.response : undefined)
export const serverBody = (error: unknown) => serverAnswer(error)?.data ?? null
