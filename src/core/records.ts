import {isEmpty} from './text'

/** The records of a list. A backend may leave the list out, and sends null in the place of either. */
export const listOf = <Item>(list: readonly Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter((item): item is NonNullable<Item> => item != null) : []

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** What should be a text, and may be a number. Nothing else can be shown. */
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? `${value}` : undefined

/**
 * The records of a list that have an id, which all others lack a meaning without. What the backend left empty in them, as
 * null, as an empty list or as an empty record, is missing: a screen can show a text or a number, but no such thing.
 */
export const wholeRecords = <Row extends object>(list: readonly Row[] | null | undefined, id: keyof Row) =>
  listOf(list)
    .map(row => Object.fromEntries(Object.entries(row).filter(([, value]) => !isEmpty(value))) as Row)
    .filter(row => row[id] !== undefined)

/** Backends write a flag that is set as true, 1, "1" or "true". Anything else is none. */
export const isSet = (flag: unknown) => ['1', 'true'].includes(`${flag}`.toLowerCase())

/** Leaves out what has no value: nothing, false, 0 and empty text. Empty lists stay. */
export const removeEmptyKeys = <Fields extends object>(record: Fields) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value)) as Partial<Fields>
