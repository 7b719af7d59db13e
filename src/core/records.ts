import {isEmpty} from './text'

/** Requires every field, also the optional ones, so that a type error shows if a new field is forgotten. */
export type Complete<Content> = {[Field in keyof Required<Content>]: Content[Field]}

/** Returns the records of a list, or an empty list. Backends omit lists, and send null for a list or a record in it. */
export const listOf = <Item>(list: readonly Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter((item): item is NonNullable<Item> => item != null) : []

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Returns a text or a number as text, and nothing for any other value, which can't be shown. */
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? `${value}` : undefined

/**
 * Returns the records of a list that have an id; the others are useless. Fields that the backend left empty (null, an
 * empty list or an empty record) are removed, since React can't render an empty record where a text is expected.
 */
export const wholeRecords = <Row extends object>(list: readonly Row[] | null | undefined, id: keyof Row) =>
  listOf(list)
    .map(row => Object.fromEntries(Object.entries(row).filter(([, value]) => !isEmpty(value))) as Row)
    .filter(row => row[id] !== undefined)

/** Whether a flag of the backend is set. Backends also send flags as text, so "0" and "false" are off, too. */
export const isSet = (flag: unknown) => !!flag && !['0', 'false'].includes(`${flag}`.toLowerCase())

/** Removes the fields without a value: null, undefined, false, 0 and empty text. Empty lists stay. */
export const removeEmptyKeys = <Fields extends object>(record: Fields) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value)) as Partial<Fields>
