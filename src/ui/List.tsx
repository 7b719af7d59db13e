import {memo, type ReactNode, type Ref} from 'react'
import type {FlatList, FlatListProps, ListRenderItem, ListRenderItemInfo} from 'react-native'
import {LazyFlatList} from '#/platform/lazyPictures'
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
    | 'maxToRenderPerBatch'
    | 'ItemSeparatorComponent'
    | 'ListHeaderComponent'
    | 'ListEmptyComponent'
    | 'ListFooterComponent'
    | 'ListFooterComponentStyle'
    | 'onEndReached'
    | 'onEndReachedThreshold'
    | 'onScroll'
    | 'onScrollToIndexFailed'
    | 'renderScrollComponent'
    | 'onViewableItemsChanged'
    | 'viewabilityConfig'
    | 'stickyHeaderIndices'
    | 'stickyHeaderHiddenOnScroll'
    | 'style'
    | 'contentContainerStyle'
    | 'showsHorizontalScrollIndicator'
    | 'showsVerticalScrollIndicator'
    | 'keyboardShouldPersistTaps'
    | 'testID'
  > {
  /** Adds pull-to-refresh. */
  onRefresh?: () => void
  refreshing?: boolean
  ref?: Ref<FlatList<Item>>
}

/**
 * The virtual list behind every long list of the app. Its window of two screens on either side, rendered row by row,
 * was measured on a slow processor: a fast scroll through tall cards stays smooth and shows no gaps.
 */
export function List<Item>({onRefresh, refreshing = false, renderItem, ...props}: ListProps<Item>) {
  const {extraData} = props
  return (
    <LazyFlatList<Item>
      initialNumToRender={8}
      maxToRenderPerBatch={1}
      updateCellsBatchingPeriod={20}
      windowSize={5}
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
      renderItem={renderItem && (row => <Row {...row} render={renderItem} extraData={extraData} />)}
    />
  )
}

interface RowProps<Item> extends ListRenderItemInfo<Item> {
  render: ListRenderItem<Item>
  extraData?: unknown
}

/** Skips rendering unchanged rows, since the list renders all of its rows whenever its window moves. */
const Row = memo(function Row({render, extraData: _, ...row}: RowProps<unknown>) {
  return render(row)
}) as <Item>(props: RowProps<Item>) => ReactNode
