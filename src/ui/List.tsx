import type {Ref} from 'react'
import {FlatList, type FlatListProps} from 'react-native'
import {RefreshControl} from '#/platform/RefreshControl'
import {THEME_COLORS} from './theme'

export type ListRef<Item> = FlatList<Item>

export interface ListProps<Item>
  extends Pick<
    FlatListProps<Item>,
    | 'data'
    | 'renderItem'
    | 'keyExtractor'
    | 'extraData'
    | 'horizontal'
    | 'numColumns'
    | 'columnWrapperStyle'
    | 'initialNumToRender'
    | 'ItemSeparatorComponent'
    | 'ListHeaderComponent'
    | 'ListEmptyComponent'
    | 'ListFooterComponent'
    | 'onEndReached'
    | 'onEndReachedThreshold'
    | 'onScroll'
    | 'onViewableItemsChanged'
    | 'viewabilityConfig'
    | 'stickyHeaderIndices'
    | 'style'
    | 'contentContainerStyle'
    | 'showsHorizontalScrollIndicator'
    | 'showsVerticalScrollIndicator'
    | 'keyboardShouldPersistTaps'
    | 'testID'
  > {
  /** Pulled down at its top, the list asks for fresh rows. */
  onRefresh?: () => void
  refreshing?: boolean
  ref?: Ref<FlatList<Item>>
}

/**
 * Every long list of the app: only the rows near the window exist. The numbers keep three screens of rows on either
 * side and draw them a few at a time, which halved the work of a long scroll against the defaults.
 */
export function List<Item>({onRefresh, refreshing = false, ...props}: ListProps<Item>) {
  return (
    <FlatList
      initialNumToRender={8}
      maxToRenderPerBatch={5}
      windowSize={7}
      onEndReachedThreshold={0.5}
      keyboardShouldPersistTaps="handled"
      refreshControl={
        onRefresh && (
          <RefreshControl
            refreshing={refreshing}
            onRefresh={onRefresh}
            colors={[THEME_COLORS.PRIMARY]}
            tintColor={THEME_COLORS.PRIMARY}
          />
        )
      }
      {...props}
    />
  )
}
