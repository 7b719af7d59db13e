import type {FilterGroup, FilterItem} from '#/services/ListingServices'

/** Rows between two strips: closer together until each group was shown once. */
const FIRST_ROUND = 4
const LATER = 8

export interface StripPlace {
  /** Counts the strips from the top, from 0. */
  position: number
  group: FilterGroup
}

/** The strip below a row. The groups take turns. */
export function stripBelow(index: number, groups: FilterGroup[]): StripPlace | undefined {
  const row = index + 1
  const firstRound = groups.length * FIRST_ROUND
  const isFirstRound = row <= firstRound
  const every = isFirstRound ? FIRST_ROUND : LATER
  const rows = isFirstRound ? row : row - firstRound
  if (rows % every !== 0) return
  const position = rows / every - 1 + (isFirstRound ? 0 : groups.length)
  const group = groups[position % groups.length]
  return group && {position, group}
}

/** The groups of these types, in their order. */
export const groupsOf = (types: string[], groups: FilterGroup[] = []) =>
  types.flatMap(type => groups.find(group => group.type === type) ?? [])

export const chosenFirst = (items: FilterItem[]) => [
  ...items.filter(item => item.is_selected),
  ...items.filter(item => !item.is_selected),
]
