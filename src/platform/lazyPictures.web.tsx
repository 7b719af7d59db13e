import {createContext, useContext} from 'react'
import {
  FlatList,
  type FlatListProps,
  ScrollView,
  type ScrollViewProps,
  View,
  type ViewProps,
} from 'react-native'
import {isFirstRow} from './isFirstRow'
import type {LazyBlockProps} from './types'

/*
 * Browsers fetch a picture as soon as React creates its element, even before the element is on the page. That saves time
 * for those at the top of a page. All others are observed: see RemoteImage.web.tsx.
 */

const IsNear = createContext(false)

/** Whether the pictures here are fetched without being observed. */
export const useIsNear = () => useContext(IsNear)

export const LazyBlock = (view: ViewProps) => (
  <IsNear value={false}>
    <View {...view} />
  </IsNear>
)

const ListRow = ({index, ...view}: LazyBlockProps) => (
  <IsNear value={isFirstRow(index)}>
    <View {...view} />
  </IsNear>
)

/** A shelf may be far down its page, unlike a vertical list, which is a page itself. */
function ShelfItem({index, ...view}: LazyBlockProps) {
  const isShelfNear = useIsNear()
  return (
    <IsNear value={isShelfNear && isFirstRow(index)}>
      <View {...view} />
    </IsNear>
  )
}

export const LazyFlatList = <Item,>(list: FlatListProps<Item>) => (
  <FlatList {...list} CellRendererComponent={list.horizontal ? ShelfItem : ListRow} />
)

export const LazyScrollView = (page: ScrollViewProps) => (
  <IsNear value={true}>
    <ScrollView {...page} />
  </IsNear>
)
