import {type ReactElement, type ReactNode, useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {FilterGroup, FilterItem} from '#/services/ListingServices'
import {OutOfSight} from '#/ui/OutOfSight'
import {ListMessage, PagedList} from '#/ui/PagedList'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {getCtaLabel} from './filters/filterVocabulary'
import {InlineFilterStrip} from './InlineFilterStrip'
import {ListingScreenLoading} from './ListingScreenLoading'
import {type StripPlace, stripBelow} from './strips'
import type {ListingOf} from './useListing'

const NO_STRIPS: FilterGroup[] = []
const LOADER = <ListingScreenLoading />

export interface RowsProps<Row> {
  heading?: string
  renderCard: (row: Row) => ReactNode
  /** A block that shows once, below the card with this number. */
  inset?: {below: number; content: ReactNode} | false
  /** The filters whose options show between the cards. */
  strips?: FilterGroup[]
  onStrip?: (item: FilterItem, strip: StripPlace) => void
  /** Shows until the first rows are loaded. */
  loader?: ReactNode
  /** Shows while the next page loads. */
  nextLoader?: ReactElement | null
  /** Replaces the message that no rows match the filters. */
  empty?: ReactElement
  /** For instance a padding, if a button floats over the end of the list. */
  contentContainerStyle?: StyleProp<ViewStyle>
}

interface ListingRowsProps<Row> extends RowsProps<Row> {
  listing: ListingOf<Row>
  onViewAll: (type: string) => void
}

/** The list of a listing: its heading, the cards, and what shows between them. */
export function ListingRows<Row>({
  listing,
  heading,
  renderCard,
  inset,
  strips = NO_STRIPS,
  onStrip,
  loader = LOADER,
  nextLoader,
  empty,
  contentContainerStyle,
  onViewAll,
}: ListingRowsProps<Row>) {
  const {pageType, rows, total, clearFilters} = listing
  const things = getCtaLabel(pageType).toLowerCase()

  return (
    <PagedList
      pages={listing}
      loader={loader}
      nextLoader={nextLoader}
      keyExtractor={(_, index) => String(index)}
      // Two cards fill the screen. The others render afterwards.
      initialNumToRender={2}
      contentContainerStyle={contentContainerStyle}
      ListHeaderComponent={
        <View style={styles.heading}>
          {rows.length > 0 && typeof heading === 'string' && heading !== '' && (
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
          {(total > 0 || (!rows.length && !empty)) && (
            <CustomText role="status">{`Showing ${total} results`}</CustomText>
          )}
        </View>
      }
      renderItem={({item, index}) => (
        <RowWithStrip
          row={item}
          index={index}
          renderCard={renderCard}
          inset={inset}
          strips={strips}
          onStrip={onStrip}
          onViewAll={onViewAll}
        />
      )}
      ListEmptyComponent={
        empty ?? (
          <ListMessage
            text={`No ${things} match these filters.`}
            button="Clear filters"
            onPress={clearFilters}
          />
        )
      }
    />
  )
}

interface RowWithStripProps<Row>
  extends Pick<ListingRowsProps<Row>, 'renderCard' | 'inset' | 'onStrip' | 'onViewAll'> {
  row: Row
  index: number
  strips: FilterGroup[]
}

/** A component of its own, so that rows don't render again while the list scrolls. */
function RowWithStrip<Row>({
  row,
  index,
  renderCard,
  inset,
  strips,
  onStrip,
  onViewAll,
}: RowWithStripProps<Row>) {
  const strip = stripBelow(index, strips)
  return (
    <View style={styles.row}>
      <View style={styles.card}>{renderCard(row)}</View>
      <BelowCard>{inset && inset.below === index + 1 && inset.content}</BelowCard>
      <BelowCard>
        {strip && (
          <InlineFilterStrip
            group={strip.group}
            onSelect={option => onStrip?.(option, strip)}
            onViewAll={() => onViewAll(strip.group.type)}
          />
        )}
      </BelowCard>
    </View>
  )
}

/** Content that loads later than its card. It is inserted off screen, so that no card moves under the finger. */
function BelowCard({children}: {children: ReactNode}) {
  const [isInitial] = useState(!!children)
  if (!children || isInitial) return children
  return (
    <OutOfSight gap={GAP} onlyBelow>
      {children}
    </OutOfSight>
  )
}

const GAP = 20

const styles = StyleSheet.create({
  heading: {gap: 4, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16},
  row: {gap: GAP, paddingBottom: GAP},
  card: {marginHorizontal: 16},
})
