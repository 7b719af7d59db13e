import {type ReactNode, useRef, useState} from 'react'
import {StyleSheet, View, type ViewToken} from 'react-native'
import type {FilterGroup, FilterItem} from '#/services/ListingServices'
import {ActionButton} from '#/ui/ActionButton'
import {BackToTopCta} from '#/ui/BackToTopCta'
import {BottomLoading} from '#/ui/BottomLoading'
import {List, type ListRef} from '#/ui/List'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {InlineFilterStrip} from './InlineFilterStrip'
import {getCtaLabel} from './kit/filterVocabulary'
import {type StripPlace, stripBelow} from './strips'
import type {ListingOf} from './useListing'

const NO_STRIPS: FilterGroup[] = []

export interface RowsProps<Row> {
  renderRow: (row: Row, index: number) => ReactNode
  /** The filters that are offered between the rows. */
  strips?: FilterGroup[]
  onStrip?: (item: FilterItem, strip: StripPlace) => void
}

interface ListingRowsProps<Row> extends RowsProps<Row> {
  listing: ListingOf<Row>
  heading?: string
  showsPaging: boolean
  onViewAll: (group: string) => void
}

/** The list itself: its heading, the rows with the strips between them, and whatever comes at its end. */
export function ListingRows<Row>({
  listing: {pageType, first, rows, paging, more, refresh, showAll},
  heading,
  showsPaging,
  renderRow,
  strips = NO_STRIPS,
  onStrip,
  onViewAll,
}: ListingRowsProps<Row>) {
  const list = useRef<ListRef<Row>>(null)
  const [isFarDown, setFarDown] = useState(false)
  const total = first?.total_records ?? 0
  const things = getCtaLabel(pageType).toLowerCase()

  // A list doesn't take another one later.
  const [noteVisible] = useState(() => ({viewableItems}: {viewableItems: ViewToken[]}) => {
    const top = viewableItems[0]?.index
    if (top != null) setFarDown(top > LAST_ROW_NEAR_TOP)
  })

  const backToTop = () => {
    list.current?.scrollToOffset({offset: 0, animated: true})
    setFarDown(false)
  }

  return (
    <>
      <List
        ref={list}
        data={rows}
        keyExtractor={(_, index) => String(index)}
        // Two fill the screen; the others follow while the student looks.
        initialNumToRender={2}
        ListHeaderComponent={
          <View style={styles.heading}>
            {rows.length > 0 && !!heading && (
              <CustomText
                fontSize={16}
                lineHeight={22}
                fontFamily={FONTS.POPPINS_SEMI_BOLD}
                color={THEME_COLORS.DARK_MAIN}
                role="heading"
              >
                {heading}
              </CustomText>
            )}
            {(total > 0 || !rows.length) && <CustomText>{`Showing ${total} results`}</CustomText>}
          </View>
        }
        renderItem={({item, index}) => (
          <RowWithStrip
            row={item}
            index={index}
            renderRow={renderRow}
            strips={strips}
            onStrip={onStrip}
            onViewAll={onViewAll}
          />
        )}
        ListEmptyComponent={
          <Message text={`No ${things} match these filters.`} button="Clear filters" onPress={showAll} />
        }
        ListFooterComponent={
          paging === 'failed' ? (
            <Message text="The next results could not be loaded." button="Try again" onPress={more} />
          ) : paging && showsPaging ? (
            <BottomLoading />
          ) : null
        }
        onEndReached={() => {
          if (paging !== 'failed') more()
        }}
        onRefresh={refresh}
        onViewableItemsChanged={noteVisible}
        viewabilityConfig={HALF_VISIBLE}
      />
      {isFarDown && (
        <View style={styles.floating} pointerEvents="box-none">
          <BackToTopCta onPress={backToTop} />
        </View>
      )}
    </>
  )
}

type RowWithStripProps<Row> = Required<Pick<ListingRowsProps<Row>, 'renderRow' | 'strips' | 'onViewAll'>> &
  Pick<RowsProps<Row>, 'onStrip'> & {row: Row; index: number}

/** A component of its own, so that a list that scrolls doesn't draw the rows again that it has. */
function RowWithStrip<Row>({row, index, renderRow, strips, onStrip, onViewAll}: RowWithStripProps<Row>) {
  const strip = stripBelow(index, strips)
  return (
    <View style={styles.row}>
      {renderRow(row, index)}
      {strip && (
        <InlineFilterStrip
          group={strip.group}
          onSelect={option => onStrip?.(option, strip)}
          onViewAll={() => onViewAll(strip.group.type)}
        />
      )}
    </View>
  )
}

const Message = ({text, button, onPress}: {text: string; button: string; onPress: () => void}) => (
  <View style={styles.message}>
    <CustomText fontSize={14} lineHeight={22} style={styles.centred}>
      {text}
    </CustomText>
    <ActionButton label={button} isActive onClick={onPress} style={styles.button} />
  </View>
)

const LAST_ROW_NEAR_TOP = 4
const HALF_VISIBLE = {itemVisiblePercentThreshold: 50}

const styles = StyleSheet.create({
  heading: {gap: 4, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16},
  row: {gap: 20, paddingBottom: 20},
  floating: {position: 'absolute', top: 8, start: 0, end: 0, alignItems: 'center'},
  message: {alignItems: 'center', gap: 16, paddingVertical: 32, paddingHorizontal: 24},
  centred: {textAlign: 'center'},
  button: {minWidth: 160, minHeight: 44},
})
