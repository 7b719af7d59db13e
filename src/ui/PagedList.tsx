import {type ReactElement, type ReactNode, useRef, useState} from 'react'
import {StyleSheet, View, type ViewToken} from 'react-native'
import type {Pages} from '#/store/usePages'
import {ActionButton} from './ActionButton'
import {BackToTopCta} from './BackToTopCta'
import {BottomLoading} from './BottomLoading'
import {ErrorSomethingWentWrong} from './ErrorSomethingWentWrong'
import {List, type ListProps, type ListRef} from './List'
import {showProblemUnless} from './notices'
import {CustomText} from './Text'

interface PagedListProps<Row>
  extends Omit<
    ListProps<Row>,
    'data' | 'ref' | 'onRefresh' | 'refreshing' | 'onEndReached' | 'ListFooterComponent'
  > {
  pages: Pages<Row>
  /** Shows while the first page loads; best a skeleton of the rows. */
  loader: ReactNode
  /** Shows at the end of the list while the next page loads. */
  nextLoader?: ReactElement | null
  /** The list's footer, below the loader. */
  footer?: ReactNode
}

/** A paged list (see store/usePages.ts) with its loader, errors with a retry, and "Back to top". */
export function PagedList<Row>({loader, ...list}: PagedListProps<Row>) {
  const {status, result, retry} = list.pages
  if (status === 'loading') return loader
  if (status === 'failed') return <ErrorSomethingWentWrong onRetry={retry} />
  // A new result starts at its top.
  return <Result key={result} {...list} />
}

function Result<Row>({
  pages: {rows, paging, isRefreshing, more, refresh, retry},
  nextLoader = NEXT_LOADER,
  footer,
  ...list
}: Omit<PagedListProps<Row>, 'loader'>) {
  const ref = useRef<ListRef<Row>>(null)
  const [isFarDown, setFarDown] = useState(false)

  // In a state, since FlatList doesn't allow this callback to change.
  const [noteVisible] = useState(() => ({viewableItems}: {viewableItems: ViewToken[]}) => {
    const top = viewableItems[0]?.index
    if (top != null) setFarDown(top > LAST_ROW_NEAR_TOP)
  })
  const refreshOrTell = async () => showProblemUnless(await refresh())
  const backToTop = () => {
    ref.current?.scrollToOffset({offset: 0, animated: true})
    setFarDown(false)
  }

  return (
    <View style={styles.whole}>
      <List
        {...list}
        ref={ref}
        data={rows}
        ListFooterComponent={
          <>
            {paging === 'failed' ? (
              <ListMessage text="The next results could not be loaded." button="Try again" onPress={retry} />
            ) : (
              paging && nextLoader
            )}
            {footer}
          </>
        }
        onEndReached={more}
        onRefresh={refreshOrTell}
        refreshing={isRefreshing}
        onViewableItemsChanged={noteVisible}
        viewabilityConfig={HALF_VISIBLE}
      />
      {isFarDown && (
        <View
          style={[styles.floating, list.stickyHeaderIndices && styles.belowHeader]}
          pointerEvents="box-none"
        >
          <BackToTopCta onPress={backToTop} />
        </View>
      )}
    </View>
  )
}

interface ListMessageProps {
  text: string
  button?: string
  onPress?: () => void
}

/** Replaces the rows: why there are none, and a button. */
export const ListMessage = ({text, button, onPress}: ListMessageProps) => (
  <View style={styles.message}>
    <CustomText fontSize={14} lineHeight={22} style={styles.centred}>
      {text}
    </CustomText>
    {button && <ActionButton label={button} isActive onClick={onPress} style={styles.button} />}
  </View>
)

const NEXT_LOADER = <BottomLoading />
const LAST_ROW_NEAR_TOP = 4
const HALF_VISIBLE = {itemVisiblePercentThreshold: 50}

const styles = StyleSheet.create({
  // The same size as the list, so that "Back to top" floats over its first rows and not over the page's header.
  whole: {flexGrow: 1, flexShrink: 1},
  floating: {position: 'absolute', top: 8, start: 0, end: 0, alignItems: 'center'},
  belowHeader: {top: 72},
  message: {alignItems: 'center', gap: 16, paddingVertical: 32, paddingHorizontal: 24},
  centred: {textAlign: 'center'},
  button: {minWidth: 160, minHeight: 44},
})
