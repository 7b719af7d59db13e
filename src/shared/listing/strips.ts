import type {FilterGroup, FilterItem} from '#/services/ListingServices'

/** The number of rows between two strips. It is smaller until each group has shown once. */
const FIRST_ROUND = 4
const LATER = 8

export interface StripPlace {
  /** Counts the strips from the top, from 0. */
  position: number
  group: FilterGroup
}

/** Returns the strip below a row, if there is one. The groups take turns. */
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

/** Returns the groups of these types, in the order of the types. */
export const groupsOf = (types: string[], groups: FilterGroup[] = []) =>
  types.flatMap(type => groups.find(group => group.type === type) ?? [])

export const chosenFirst = (items: FilterItem[]) => [
  ...items.filter(item => item.is_selected),
  ...items.filter(item => !item.is_selected),
]
