import {createContext, type Ref, useContext, useState, useSyncExternalStore} from 'react'
import {
  Dimensions,
  FlatList,
  type FlatListProps,
  I18nManager,
  type NativeScrollEvent,
  ScrollView,
  type ScrollViewProps,
  View,
} from 'react-native'
import {isFirstRow} from './isFirstRow'
import type {LazyBlockProps} from './types'

/*
 * Students pay for their data, and most pictures of a page never come into view, so each one is fetched when it comes near
 * the viewport. React Native has no intersection observer for that. Instead, each row of a list and each block of a page
 * knows its position from its layout, and compares it with how far the page was scrolled.
 */

/** How far ahead of the viewport pictures are fetched: beside and below. */
const AHEAD = {x: 200, y: 500}
/** Rows are only told of a scroll after so many points, not in every frame. */
const STEP = 100

/** The part of a page whose pictures are fetched. It begins at the top, and only grows. */
function createRange(axis: 'x' | 'y', isEndless = false) {
  const {width, height} = Dimensions.get('window')
  const ahead = AHEAD[axis] + (axis === 'x' ? width : height)
  const listeners = new Set<() => void>()
  let end = isEndless ? Number.POSITIVE_INFINITY : ahead

  return {
    axis,
    includes: (position: number) => position < end,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    scrollTo({contentOffset}: NativeScrollEvent) {
      const needed = contentOffset[axis] + ahead
      if (needed <= end) return
      end = needed + STEP
      for (const listener of listeners) listener()
    },
  }
}

const Range = createContext(createRange('y', true))
const IsNear = createContext(true)

/** Whether the pictures here may be fetched. */
export const useIsNear = () => useContext(IsNear)

/** A row of a list, or a block that is a direct child of a page. What it contains is fetched together. */
export function LazyBlock({index, onLayout, ...view}: LazyBlockProps) {
  const range = useContext(Range)
  const isParentNear = useIsNear()
  const [position, setPosition] = useState(isFirstRow(index) ? 0 : Number.POSITIVE_INFINITY)
  const isInRange = useSyncExternalStore(range.subscribe, () => range.includes(position))
  return (
    <IsNear value={isParentNear && isInRange}>
      <View
        {...view}
        onLayout={event => {
          if (!isInRange) setPosition(event.nativeEvent.layout[range.axis])
          onLayout?.(event)
        }}
      />
    </IsNear>
  )
}

export function LazyFlatList<Item>({onScroll, ...list}: FlatListProps<Item> & {ref?: Ref<FlatList<Item>>}) {
  const [range] = useState(() =>
    // A list that runs from right to left has its first row at the highest position.
    list.horizontal ? createRange('x', I18nManager.isRTL) : createRange('y'),
  )
  return (
    <Range value={range}>
      <FlatList
        {...list}
        CellRendererComponent={LazyBlock}
        onScroll={event => {
          range.scrollTo(event.nativeEvent)
          onScroll?.(event)
        }}
      />
    </Range>
  )
}

/** Pictures outside its `LazyBlock`s are fetched at once. */
export function LazyScrollView(props: Omit<ScrollViewProps, 'onScroll'>) {
  const [range] = useState(() => createRange('y'))
  return (
    <Range value={range}>
      <ScrollView
        scrollEventThrottle={100}
        {...props}
        onScroll={({nativeEvent}) => range.scrollTo(nativeEvent)}
      />
    </Range>
  )
}
