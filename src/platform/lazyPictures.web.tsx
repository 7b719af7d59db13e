import {createContext, useContext} from 'react'
import {FlatList, type FlatListProps, View} from 'react-native'
import {isFirstRow} from './isFirstRow'
import type {LazyBlockProps} from './types'

/*
 * Browsers fetch a picture as soon as React creates its element, even before the element is on the page. That saves time
 * for those that are certainly in view. All others are observed: see RemoteImage.web.tsx.
 */

const IsNear = createContext(true)

export const useIsNear = () => useContext(IsNear)

export function LazyBlock({index, ...view}: LazyBlockProps) {
  const isParentNear = useIsNear()
  return (
    <IsNear value={isParentNear && isFirstRow(index)}>
      <View {...view} />
    </IsNear>
  )
}

export const LazyFlatList = <Item,>(list: FlatListProps<Item>) => (
  <FlatList {...list} CellRendererComponent={LazyBlock} />
)

export {ScrollView as LazyScrollView} from 'react-native'
