/**
 * How a request of the app lives: it starts, it succeeds or fails, and it always ends.
 *
 * A screen's own data stay with the screen, which makes its request of a service's member:
 *
 *   const getAuthors = screenRequest({call: ELibraryService.getAuthors, takes: body})
 *
 * useRequest.ts and usePages.ts run it. A place in the store is right for an answer that several screens share, or that
 * outlasts the screen which asked. The rest of this file is about such answers.
 *
 * A slice is a table of request groups, and appStore.ts lists it under its first name. A group names its three fields
 * and its actions, and says by a shape what each action empties. `slice.request` makes the thunk that runs a service
 * member and turns its answer into the group's next state:
 *
 *   const slice = requestSlice('userLoginReducer', 'UserLogin', {
 *     login: {...group('userLogin'), clear: 'clearLogindata', holds: type<LoginAnswer>()},
 *   })
 *   export const userLoginReducer = slice.reducer
 *   export const {clearLogindata} = slice.actions
 *   export const postUserLogin = slice.request('login', {call: AppApi.userLogin, takes: body})
 *
 * Dispatching a thunk also answers a promise of the outcome, which never rejects. A screen that must act on an
 * answer (move on, show a notice) waits for it instead of watching the fields, and so acts once, on its own answer:
 *
 *   const login = await dispatch(postUserLogin(form))
 *   if (login.done) open(login.data)
 *
 * An answer counts only while somebody still waits for it. After a clear action or a store reset it is dropped;
 * so is an answer that a newer request of its group has replaced. The requests of a `sideBySide` group don't replace
 * each other, and requests that name a `topic` replace only those on the same topic. A change that the server has
 * made is real even so: what it means elsewhere is done `always`.
 *
 * A screen can ask for itself here, too: `getX.alone(query)` is the same request, but its answer goes to the caller only,
 * and no other request takes its place.
 */
import {isAxiosError} from 'axios'
import type {HttpAnswer} from '#/core/http'
import {isRecord} from '#/core/records'

/* ---- The table ---- */

/** What an action does to the fields that it doesn't write itself. */
export interface Shape {
  loading: Partial<Record<'data' | 'error', null>>
  success: Partial<Record<'error', null | false>>
  failure: Partial<Record<'data', null>>
}

/** Everything starts afresh with each request. */
export const full: Shape = {loading: {data: null, error: null}, success: {error: null}, failure: {data: null}}
/** The last data stay on screen while the next ones load, an old error stays until it is cleared. */
export const lean: Shape = {loading: {}, success: {}, failure: {}}
/** As `lean`, but a success takes the old error away. */
export const tidy: Shape = {loading: {}, success: {error: null}, failure: {}}
/** As `tidy`, but a failure takes the old data away: the fields always show how the last request ended. */
export const lastOutcome: Shape = {loading: {}, success: {error: null}, failure: {data: null}}

declare const held: unique symbol
interface Holds<Data, Failure, Success> {
  [held]?: [Data, Failure, Success]
}
/**
 * Tells the compiler what a group's data field holds, its error field where a screen reads it, and its success action
 * where `merge` makes the data from it.
 */
export const type = <Data, Failure = unknown, Success = Data>(): Holds<Data, Failure, Success> => ({})

/** The names of fields, and of actions, that begin alike. */
export const fields = <const Name extends string>(name: Name) =>
  ({flag: `${name}Loading`, data: `${name}Data`, error: `${name}Error`}) as const
export const actions = <const Name extends string>(name: Name) =>
  ({loading: `${name}Loading`, success: `${name}Success`, failure: `${name}Failure`}) as const
/** The names of a group whose fields and actions all begin alike. */
export const group = <const Name extends string>(name: Name) => ({...fields(name), ...actions(name)})

interface Group {
  /** Needless where screens only look whether there is something. */
  holds?: Holds<unknown, unknown, unknown>
  /** The loading flag; requests that no screen waits for have none. */
  flag?: string
  data: string
  error?: string
  loading?: string
  success: string
  failure?: string
  clear?: string
  /** `full`, unless told otherwise. */
  shape?: Shape
  /** What the flag shows at rest: nothing, or false. */
  idle?: false
  /** What the flag shows before the first request, where that differs. */
  unasked?: null
  /** What the data field holds before the first answer and after a clear. */
  start?: unknown
  /** What the clear action returns to its start, where that isn't everything. */
  clears?: readonly ('data' | 'error')[]
  /** The clear action only takes note of the last answer: requests on their way still count. */
  outlastsClear?: true
  /** Requests of this group don't replace each other: every answer counts, and the flag stays on until the last. */
  sideBySide?: true
  /** How a payload joins the data that are there. */
  merge?: (before: never, payload: never) => unknown
  /** The error field is a list, which each failure joins. */
  listsErrors?: true
}
type Groups = Record<string, Group>

type HeldBy<G extends Group> = G extends {holds: Holds<infer Data, infer Failure, infer Success>}
  ? {data: Data; failure: Failure; success: Success}
  : Record<'data' | 'failure' | 'success', unknown>
type DataOf<G extends Group> = HeldBy<G>['data']
type FailureOf<G extends Group> = HeldBy<G>['failure']
type SuccessOf<G extends Group> = HeldBy<G>['success']
/** The name that a group gives to one of its fields or actions, if it has that one. */
type NameOf<G extends Group, Part extends keyof Group> =
  G extends Record<Part, infer Name extends string> ? Name : never

type GroupState<T extends Groups> = {[N in keyof T as NameOf<T[N], 'flag'>]: boolean | null} & {
  [N in keyof T as NameOf<T[N], 'data'>]: DataOf<T[N]> | null
} & {[N in keyof T as NameOf<T[N], 'error'>]: FailureOf<T[N]> | null}

type GroupActions<T extends Groups> = {[N in keyof T as NameOf<T[N], 'loading'>]: () => Action} & {
  [N in keyof T as NameOf<T[N], 'success'>]: (payload: SuccessOf<T[N]>) => Action
} & {[N in keyof T as NameOf<T[N], 'failure'>]: (payload?: FailureOf<T[N]> | null) => Action} & {
  [N in keyof T as NameOf<T[N], 'clear'>]: () => Action
}

interface Extras<S, A> {
  /** State that belongs to no request, and the actions that change it. */
  state?: S
  actions?: A
  /** What the requests of this slice do unless they say otherwise. */
  rules?: Endings & {ok?: readonly number[]}
}
// The payload's type is the caller's business; `never` lets every reducer in.
type ExtraActions = Record<string, (state: never, payload: never) => object>
type ExtraActionCreators<A extends ExtraActions> = {
  [N in keyof A]: Parameters<A[N]> extends [unknown, infer P] ? (payload: P) => Action : () => Action
}

type Action = {
  type: string
  payload?: unknown
  /** The request that an action belongs to; actions that a screen dispatches belong to none. */
  request?: Request
}
interface Request {
  id: number
  /** A newer request on the same topic takes this one's place. */
  topic: unknown
}
type Dispatch = (action: never) => unknown

/* ---- What becomes of an answer ---- */

export type Outcome<Data> =
  | {done: true; data: Data}
  /** `answer` is what the server said, if it said anything. */
  | {done: false; dropped?: false; error: unknown; answer?: HttpAnswer}
  /** Nobody waits for this answer any more. */
  | {done: false; dropped: true; error?: undefined; answer?: undefined}

interface Endings<Body = unknown> {
  /** The failure that an answer makes which isn't a success. */
  otherwise?: (answer: HttpAnswer<Body> | undefined) => unknown
  /** The failure that an error makes: an error status, or no answer at all. */
  failed?: (error: unknown) => unknown
}

type Step<Args extends unknown[], Body> = (
  dispatch: (action: Action) => unknown,
  answer: HttpAnswer<Body>,
  ...args: Args
) => void

interface Rules<Args extends unknown[], Body, Success> extends Endings<Body> {
  /** The service's member. One that never rejects answers nothing, or an empty record, instead of a failure. */
  call: (...args: Args) => Promise<Partial<HttpAnswer<Body>> | undefined>
  takes: (answer: HttpAnswer<Body>) => Success
  /** The statuses that count as success, or what else makes one. */
  ok?: readonly number[] | ((answer: HttpAnswer<Body>) => boolean)
  /** What a request is about, where requests on other topics go side by side. */
  topic?: (...args: Args) => unknown
  /** Done just before the success is told, and just after. */
  before?: Step<Args, Body>
  after?: Step<Args, Body>
  /** Done before both, even when nobody waits for the answer any more: the server has made the change. */
  always?: Step<Args, Body>
}

/** The rules of a request that touches nothing but the screen which asks. */
type Question<Args extends unknown[], Body, Success> = Pick<
  Rules<Args, Body, Success>,
  'call' | 'takes' | 'ok' | keyof Endings
>

export const READ = [200] as const
export const WRITE = [200, 201] as const
/** For an answer that tells nothing without its data. */
export const hasData = ({status, data}: HttpAnswer<{data?: unknown}>) =>
  (status === 200 || status === 201) && data?.data != null

export const body = <Body>(answer: HttpAnswer<Body>) => answer.data
/** The body of a service that answers records, even where it sent something else. */
export const record = <Body>({data}: HttpAnswer<Body>) => (isRecord(data) ? data : {}) as Body
export const innerData = <Data>(answer: HttpAnswer<{data: Data}>) => answer.data.data

export const somethingWentWrong = () => ({error: 'Something went wrong'})
export const nothing = () => null
export const message = (error: unknown) => (error instanceof Error ? error.message : 'Something went wrong')
export const theError = (error: unknown) => error
export const serverAnswer = (error: unknown) => (isAxiosError(error) ? error.response : undefined)
export const serverBody = (error: unknown) => serverAnswer(error)?.data ?? null

/** Asks the server. By the rules, its answer is a success, which `take` uses, or a failure. */
async function ask<Args extends unknown[], Body, Success>(
  rules: Question<Args, Body, Success>,
  args: Args,
  take: (answer: HttpAnswer<Body>) => Outcome<Success>,
  fail: (error: unknown, answer?: HttpAnswer) => Outcome<Success>,
) {
  const {call, ok = READ, otherwise = somethingWentWrong, failed = message} = rules
  let answer: Awaited<ReturnType<typeof call>>
  try {
    answer = await call(...args)
    if (!hasAnswered(answer)) return fail(otherwise(undefined))
    const isSuccess = typeof ok === 'function' ? ok(answer) : ok.includes(answer.status)
    return isSuccess ? take(answer) : fail(otherwise(answer), answer)
  } catch (error) {
    // A server that sent nonsense has answered, too: the connection is not to blame.
    return fail(failed(error), hasAnswered(answer) ? answer : serverAnswer(error))
  }
}

/** A request whose answer goes to the screen that asks, and to nobody else. */
export function screenRequest<Args extends unknown[], Body, Success>(rules: Question<Args, Body, Success>) {
  const take = (answer: HttpAnswer<Body>): Outcome<Success> => ({done: true, data: rules.takes(answer)})
  const fail = (error: unknown, answer?: HttpAnswer): Outcome<Success> => ({done: false, error, answer})
  return {
    alone:
      (...args: Args) =>
      () =>
        ask(rules, args, take, fail),
  }
}

/* ---- The slice ---- */

// Which requests a slice still waits for. Kept in the state, so that a reset forgets them with everything else,
// and under a symbol, so that nobody takes it for a field.
const waiting = Symbol('waiting')
type Waiting = {[waiting]?: Record<string, Request[]>}

/** Where the requests wait whose answers go to one screen alone, and their two actions. */
const ALONE = 'alone'
const ALONE_SENT = 'alone sent'
const ALONE_ENDED = 'alone ended'

let lastRequest = 0

export function requestSlice<
  const RootKey extends string,
  const T extends Groups,
  S extends object = object,
  A extends ExtraActions = Record<never, never>,
>(rootKey: RootKey, name: string, groups: T, extras: Extras<S, A> = {}) {
  type State = GroupState<T> & S
  type AnyState = Record<string, unknown> & Waiting

  const idle = (group: Group) => group.idle ?? null
  const startOf = (group: Group) => ({
    ...(group.flag && {[group.flag]: idle(group)}),
    [group.data]: group.start ?? null,
    ...(group.error && {[group.error]: group.listsErrors ? [] : null}),
  })
  const unasked = ({flag, unasked}: Group) => (flag && unasked !== undefined ? {[flag]: unasked} : {})
  const initialState = Object.assign(
    {},
    ...Object.values(groups).flatMap(group => [startOf(group), unasked(group)]),
    extras.state,
  ) as State

  const waitFor = (state: AnyState, key: string, requests: Request[]): Waiting => {
    const {[key]: _, ...others} = state[waiting] ?? {}
    const all = requests.length ? {...others, [key]: requests} : others
    return {[waiting]: Object.keys(all).length ? all : undefined}
  }
  const named = (group: Group, fields: Partial<Record<'data' | 'error', unknown>>) =>
    Object.fromEntries(
      Object.entries(fields).flatMap(([field, value]) => {
        const name = group[field as 'data' | 'error']
        return name ? [[name, value]] : []
      }),
    )

  type Reduce = (state: AnyState, action: Action) => object
  const reducers: Record<string, Reduce> = {}
  const sent = (key: string) => groups[key]?.loading ?? `${key} sent`
  const failed = (key: string) => groups[key]?.failure ?? `${key} failed`

  for (const [key, group] of Object.entries<Group>(groups)) {
    const {shape = full} = group
    const open = (state: AnyState) => state[waiting]?.[key] ?? []
    const failures = (state: AnyState, failure: unknown) =>
      group.error && group.listsErrors ? [...(state[group.error] as unknown[]), failure] : failure
    /** The flag goes off with the last answer that is still waited for. */
    const ended = (state: AnyState, {request}: Action) => {
      const left = open(state).filter(other => request !== undefined && other.id !== request.id)
      return {
        ...waitFor(state, key, left),
        ...(group.flag && {[group.flag]: left.length ? true : idle(group)}),
      }
    }

    reducers[`${name}/${sent(key)}`] = (state, {request}) => ({
      ...(request &&
        waitFor(state, key, [...open(state).filter(({topic}) => topic !== request.topic), request])),
      ...(group.flag && {[group.flag]: true}),
      ...(group.loading && named(group, shape.loading)),
    })
    reducers[`${name}/${group.success}`] = (state, action) => ({
      ...ended(state, action),
      ...named(group, shape.success),
      [group.data]: group.merge
        ? group.merge(state[group.data] as never, action.payload as never)
        : (action.payload ?? null),
    })
    reducers[`${name}/${failed(key)}`] = (state, action) => ({
      ...ended(state, action),
      ...named(group, {...shape.failure, error: failures(state, action.payload ?? null)}),
    })
    if (group.clear) {
      const start: Record<string, unknown> = startOf(group)
      const cleared = (group.clears ?? ['data', 'error']).flatMap(field => group[field] ?? [])
      reducers[`${name}/${group.clear}`] = state => ({
        ...(!group.outlastsClear && {
          ...waitFor(state, key, []),
          ...(group.flag && {[group.flag]: idle(group)}),
        }),
        ...Object.fromEntries(cleared.map(field => [field, start[field]])),
      })
    }
  }
  const alone = (state: AnyState) => state[waiting]?.[ALONE] ?? []
  reducers[`${name}/${ALONE_SENT}`] = (state, {request}) =>
    waitFor(state, ALONE, request ? [...alone(state), request] : alone(state))
  reducers[`${name}/${ALONE_ENDED}`] = (state, {request}) =>
    waitFor(
      state,
      ALONE,
      alone(state).filter(({id}) => id !== request?.id),
    )
  for (const [action, change] of Object.entries<ExtraActions[string]>(extras.actions ?? {}))
    reducers[`${name}/${action}`] = (state, {payload}) => change(state as never, payload as never)

  const reducer = (state: State = initialState, action: Action): State => {
    const reduce = reducers[action.type]
    if (!reduce) return state
    const next: AnyState = {...state, ...reduce(state as AnyState, action)}
    if (!next[waiting]) delete next[waiting]
    return next as State
  }

  const actionNames = [
    ...Object.values<Group>(groups).flatMap(group => [
      group.loading,
      group.success,
      group.failure,
      group.clear,
    ]),
    ...Object.keys(extras.actions ?? {}),
  ]
  const actions = Object.fromEntries(
    actionNames.flatMap(action =>
      action ? [[action, (payload?: unknown): Action => ({type: `${name}/${action}`, payload})]] : [],
    ),
  ) as GroupActions<T> & ExtraActionCreators<A>

  /** The thunk that runs one request of a group. */
  function request<N extends keyof T & string, Args extends unknown[], Body>(
    key: N,
    rules: Rules<Args, Body, SuccessOf<T[N]>>,
  ) {
    type End = Outcome<SuccessOf<T[N]>>
    const group = groups[key] as Group
    const {takes, before, after, always, topic} = rules

    const places = {
      shared: {key, sent: sent(key), success: group.success, failure: failed(key)},
      alone: {key: ALONE, sent: ALONE_SENT, success: ALONE_ENDED, failure: ALONE_ENDED},
    }
    const run =
      (place: Record<'key' | 'sent' | 'success' | 'failure', string>) =>
      (...args: Args) =>
      (send: Dispatch, getState: () => Record<RootKey, unknown>): Promise<End> => {
        const id = ++lastRequest
        const request = {id, topic: topic ? topic(...args) : group.sideBySide && id}
        const dispatch = (action: Action) => send(action as never)
        const tell = (action: string, payload?: unknown) =>
          dispatch({type: `${name}/${action}`, payload, request})
        const slice = () => getState()[rootKey] as Waiting | undefined
        const isWaitedFor = () => slice()?.[waiting]?.[place.key]?.some(other => other.id === id) ?? false
        const take = (answer: HttpAnswer<Body>): End => {
          const isReset = slice() === initialState
          if (!isReset) always?.(dispatch, answer, ...args)
          if (!isWaitedFor()) return {done: false, dropped: true}
          const data = takes(answer)
          before?.(dispatch, answer, ...args)
          tell(place.success, data)
          after?.(dispatch, answer, ...args)
          return {done: true, data}
        }
        const fail = (error: unknown, answer?: HttpAnswer): End => {
          if (!isWaitedFor()) return {done: false, dropped: true}
          tell(place.failure, error)
          return {done: false, error, answer}
        }

        tell(place.sent)
        return ask({...extras.rules, ...rules}, args, take, fail)
      }
    return Object.assign(run(places.shared), {alone: run(places.alone)})
  }

  return {reducer, actions, request, initialState}
}

const hasAnswered = <Body>(answer?: Partial<HttpAnswer<Body>>): answer is HttpAnswer<Body> =>
  answer?.status !== undefined
