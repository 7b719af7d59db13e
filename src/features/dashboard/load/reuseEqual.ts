import {isRecord} from '#/core/records'

/**
 * Returns the new value with structural sharing: parts that are equal to the old ones stay the same objects. Components
 * that show them needn't render again, which is most of the page after a reload.
 */
export function reuseEqual<Value>(before: unknown, next: Value): Value {
  if (JSON.stringify(before) === JSON.stringify(next)) return before as Value
  if (Array.isArray(before) && Array.isArray(next)) {
    const known = new Map(before.map(item => [JSON.stringify(item), item]))
    return next.map(item => known.get(JSON.stringify(item)) ?? item) as Value
  }
  if (!isRecord(before) || !isRecord(next)) return next
  return Object.fromEntries(
    Object.entries(next).map(([key, value]) => [key, reuseEqual(before[key], value)]),
  ) as Value
}
