/**
 * Slots in the store for the backend's answers. Most of their fields are written with each request and read by no
 * screen: they keep the names and effects that the rest of the product knows. So `editProfileReducer` isn't the
 * profile's state. Screens read their data with `useRequest` and `usePages`, the student with `useStudent`, bookmarks
 * with `useSaved`. Only answers that several screens share, like the shortlist, are read from a slot.
 *
 * A slice is a table of groups, one for each kind of request, and appStore.ts lists it under its first name. A group
 * names its three fields and its actions, and its shape says which fields each action clears:
 *
 *   const slice = requestSlice('userLoginReducer', 'UserLogin', {
 *     login: {...group('userLogin'), clear: 'clearLogindata', holds: type<LoginAnswer>()},
 *   })
 *   export const userLoginReducer = slice.reducer
 *   export const {clearLogindata} = slice.actions
 *   export const postUserLogin = slice.request('login', {call: AppApi.userLogin, takes: loginAnswer})
 *
 * A slot takes only the answer to its newest request, and none after it was cleared. With a `topic`, a request replaces
 * only those on the same topic; in a `sideBySide` group, requests never replace each other. Callers still get their own
 * answers, unless the request is `onlyNewest`.
 */
import {type Action, ask, type Dispatch, type Endings, type GetState, type Rules} from './requests'

/* ---- The table ---- */

/** What each action does to the fields that it doesn't write itself. */
export interface Shape {
  loading: Partial<Record<'data' | 'error', null>>
  success: Partial<Record<'error', null | false>>
  failure: Partial<Record<'data', null>>
}

/** Each request clears the data and the error. */
export const full: Shape = {loading: {data: null, error: null}, success: {error: null}, failure: {data: null}}
/** The last data stay while the next ones load, and an old error stays until it is cleared. */
export const lean: Shape = {loading: {}, success: {}, failure: {}}
/** As `lean`, but a success clears the old error. */
export const tidy: Shape = {loading: {}, success: {error: null}, failure: {}}
/** As `tidy`, but a failure clears the old data: the fields always show how the last request ended. */
export const lastOutcome: Shape = {loading: {}, success: {error: null}, failure: {data: null}}

declare const held: unique symbol
interface Holds<Data, Failure, Success> {
  [held]?: [Data, Failure, Success]
}
/**
 * The types of a group's data field, of its error field where a screen reads it, and of its success payload where
 * `merge` makes the data from it.
 */
export const type = <Data, Failure = unknown, Success = Data>(): Holds<Data, Failure, Success> => ({})

/** Names for the fields and actions of a group that share a prefix. */
export const fields = <const Name extends string>(name: Name) =>
  ({flag: `${name}Loading`, data: `${name}Data`, error: `${name}Error`}) as const
export const actions = <const Name extends string>(name: Name) =>
  ({loading: `${name}Loading`, success: `${name}Success`, failure: `${name}Failure`}) as const
/** For a group whose fields and actions all share one prefix. */
export const group = <const Name extends string>(name: Name) => ({...fields(name), ...actions(name)})

interface Group {
  /** Not needed where nothing reads the data's contents. */
  holds?: Holds<unknown, unknown, unknown>
  /** The loading flag, if there is one. */
  flag?: string
  data: string
  error?: string
  loading?: string
  success: string
  failure?: string
  clear?: string
  /** `full` by default. */
  shape?: Shape
  /** The flag's value while nothing is loading; null by default. */
  idle?: false
  /** The flag's value before the first request, where that differs. */
  initialFlag?: null
  /** The data field's initial value, also after a clear. */
  start?: unknown
  /** The fields that the clear action resets; all of them by default. */
  clears?: readonly ('data' | 'error')[]
  /**
   * Requests don't replace each other: every answer is taken, also after a clear, and the flag stays on until the last.
   */
  sideBySide?: true
  /** Combines a payload with the data that are there. */
  merge?: (before: never, payload: never) => unknown
  /** The error field is a list that each failure is appended to. */
  listsErrors?: true
}
type Groups = Record<string, Group>

type HeldBy<G extends Group> = G extends {holds: Holds<infer Data, infer Failure, infer Success>}
  ? {data: Data; failure: Failure; success: Success}
  : Record<'data' | 'failure' | 'success', unknown>
type DataOf<G extends Group> = HeldBy<G>['data']
type FailureOf<G extends Group> = HeldBy<G>['failure']
type SuccessOf<G extends Group> = HeldBy<G>['success']
/** The name of one of a group's fields or actions, if the group has it. */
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
  /** Other state of the slice, and the actions that change it. */
  state?: S
  actions?: A
  /** Defaults for the requests of this slice. */
  rules?: Endings & {ok?: readonly number[]}
}
// `never` accepts reducers with any payload type.
type ExtraActions = Record<string, (state: never, payload: never) => object>
type ExtraActionCreators<A extends ExtraActions> = {
  [N in keyof A]: Parameters<A[N]> extends [unknown, infer P] ? (payload: P) => Action : () => Action
}

/** An action of a request. Those that screens dispatch have no `request`. */
type SlotAction = Action & {request?: Request}
interface Request {
  id: number
  /** A newer request on the same topic replaces this one. */
  topic: unknown
}

interface SlotRules<Args extends unknown[], Body, Data> extends Rules<Args, Body, Data> {
  /** Requests on different topics run in parallel. */
  topic?: (...args: Args) => unknown
  /** Callers, too, get "dropped" for a stale answer: one replaced by a newer request, or cleared. */
  onlyNewest?: true
}

/* ---- The slice ---- */

// The pending requests of a slice. They are in the state, so that a reset of the store drops them, and under a symbol,
// so that they aren't taken for a field.
const waiting = Symbol('waiting')
type Waiting = {[waiting]?: Record<string, Request[]>}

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
  const initialFlagOf = ({flag, initialFlag}: Group) =>
    flag && initialFlag !== undefined ? {[flag]: initialFlag} : {}
  const initialState = Object.assign(
    {},
    ...Object.values(groups).flatMap(group => [startOf(group), initialFlagOf(group)]),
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

  type Reduce = (state: AnyState, action: SlotAction) => object
  const reducers: Record<string, Reduce> = {}
  const sent = (key: string) => groups[key]?.loading ?? `${key} sent`
  const failed = (key: string) => groups[key]?.failure ?? `${key} failed`

  for (const [key, group] of Object.entries<Group>(groups)) {
    const {shape = full} = group
    const open = (state: AnyState) => state[waiting]?.[key] ?? []
    const failures = (state: AnyState, failure: unknown) =>
      group.error && group.listsErrors ? [...(state[group.error] as unknown[]), failure] : failure
    /** The flag goes off with the last pending request. */
    const ended = (state: AnyState, {request}: SlotAction) => {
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
        ...(!group.sideBySide && {
          ...waitFor(state, key, []),
          ...(group.flag && {[group.flag]: idle(group)}),
        }),
        ...Object.fromEntries(cleared.map(field => [field, start[field]])),
      })
    }
  }
  for (const [action, change] of Object.entries<ExtraActions[string]>(extras.actions ?? {}))
    reducers[`${name}/${action}`] = (state, {payload}) => change(state as never, payload as never)

  const reducer = (state: State = initialState, action: SlotAction): State => {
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

  /** Makes a thunk that writes its answers to the group's fields. */
  function request<N extends keyof T & string, Args extends unknown[], Body>(
    key: N,
    rules: SlotRules<Args, Body, SuccessOf<T[N]>>,
  ) {
    const group = groups[key] as Group
    const {topic, onlyNewest} = rules
    return (...args: Args) =>
      (dispatch: Dispatch, getState: GetState<RootKey>) => {
        const id = ++lastRequest
        const request = {id, topic: topic ? topic(...args) : group.sideBySide && id}
        const dispatchAction = (action: string, payload?: unknown) =>
          dispatch({type: `${name}/${action}`, payload, request} as never)
        const slice = () => getState()[rootKey] as Waiting | undefined
        const isWaiting = () => slice()?.[waiting]?.[key]?.some(other => other.id === id) ?? false

        dispatchAction(sent(key))
        return ask({...extras.rules, ...rules}, args, dispatch, getState, {
          isDropped: () => !!onlyNewest && !isWaiting(),
          succeed: data => isWaiting() && dispatchAction(group.success, data),
          fail: error => isWaiting() && dispatchAction(failed(key), error),
        })
      }
  }

  return {reducer, actions, request, initialState}
}
