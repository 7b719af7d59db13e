/** The records of a list. A backend may leave the list out, and sends null in the place of either. */
export const listOf = <Item>(list: readonly Item[] | null | undefined) =>
  Array.isArray(list) ? list.filter((item): item is NonNullable<Item> => item != null) : []
