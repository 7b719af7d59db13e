import {isRecord} from '#/core/records'

/**
 * The new value, made of the old one's parts wherever they are equal. What is still the same object needn't be drawn
 * anew, and most of a page that is loaded again is the same.
 */
export function unchanged<Value>(before: unknown, next: Value): Value {
  if (JSON.stringify(before) === JSON.stringify(next)) return before as Value
  if (Array.isArray(before) && Array.isArray(next)) {
    const known = new Map(before.map(item => [JSON.stringify(item), item]))
    return next.map(item => known.get(JSON.stringify(item)) ?? item) as Value
  }
  if (!isRecord(before) || !isRecord(next)) return next
  return Object.fromEntries(
    Object.entries(next).map(([key, value]) => [key, unchanged(before[key], value)]),
  ) as Value
}
