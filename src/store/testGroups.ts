/** Tests request groups by a table: what their three fields hold after each way in which a request can end. */
import type {recordingServer} from '#/services/recordingServer'
import {createAppStore, type RootState} from './appStore'

/** An answer with the fields that any of the requests reads. */
export const BODY = {
  result: true,
  uid: 5,
  results: ['row'],
  data: {
    field: 'city',
    response_json: [{id: 1, name: 'Pune'}],
    product_type_id: 17,
    product_data: ['webinar'],
  },
}
export const SOME_TEXT = expect.any(String)
export const SOME_ERROR = expect.objectContaining({message: SOME_TEXT})

export interface Ways {
  /** The flag's value while nothing is loading, and before the first request. */
  idle?: null | false
  initialFlag?: null | false
  /** The data field's value before the first answer, and after a success. */
  start?: unknown
  keeps?: unknown
  /** The error field's value after a success, another 2xx, an error status, and no answer at all. */
  none?: unknown
  odd?: unknown
  refused?: unknown
  lost?: unknown
  /** The last data stay after a failure. */
  stays?: boolean
  status?: number
}
type Names = string | [flag: string | undefined, data: string, error: string]
export type Group = [names: Names, thunk: unknown, ways?: Ways]
export type Slice = [root: keyof RootState, ways: Ways, groups: Group[]]

export function testGroups(server: ReturnType<typeof recordingServer>, slices: Slice[]) {
  test.each(
    slices.flatMap(([root, common, groups]) =>
      groups.map(([names, thunk, ways]) => ({
        root,
        names: typeof names === 'string' ? [`${names}Loading`, `${names}Data`, `${names}Error`] : names,
        thunk: thunk as (...records: object[]) => never,
        ways: {...common, ...ways},
      })),
    ),
  )('$root: $names.1 shows how its requests end', async ({root, names: [flag, data, error], thunk, ways}) => {
    const {idle = null, initialFlag = idle, start = null, keeps = BODY, none = null, status = 200} = ways
    const {odd, refused = SOME_TEXT, lost = SOME_TEXT, stays} = ways
    const store = createAppStore()
    const shown = () => {
      const slice = store.getState()[root] as Record<string, unknown>
      return [flag && slice[flag], slice[data ?? ''], slice[error ?? '']]
    }
    const after = async (answer: typeof server.answer) => {
      server.answer = answer
      const request = store.dispatch(thunk({}, {}))
      expect(shown()[0]).toBe(flag && true)
      await request
      return shown()
    }
    const rest = flag && idle
    const left = stays ? keeps : null

    expect(shown()).toEqual([flag && initialFlag, start, null])
    expect(await after({status, body: BODY})).toEqual([rest, keeps, none])
    expect(await after({status: 204})).toEqual([rest, left, odd])
    expect(await after({status: 500, body: BODY})).toEqual([rest, left, refused])
    expect(await after('none')).toEqual([rest, left, lost])
  })
}
