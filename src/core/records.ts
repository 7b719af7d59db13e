/** The records of a list. A backend may leave the list out, and sends null in the place of either. */
export const listOf = <Item>(list: readonly Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter((item): item is NonNullable<Item> => item != null) : []

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** What should be a text, and may be a number. Nothing else can be shown. */
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? `${value}` : undefined
