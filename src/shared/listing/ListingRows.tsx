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
  /** Stands once among the cards, below the one with this number. */
  inset?: {below: number; content: ReactNode} | false
  /** The filters that are offered between the cards. */
  strips?: FilterGroup[]
  onStrip?: (item: FilterItem, strip: StripPlace) => void
  /** In the place of the first rows. */
  loader?: ReactNode
  /** Where the next page comes. Some listings load it without a word. */
  nextLoader?: ReactElement | null
  /** In the place of rows that there are none of. */
  empty?: ReactElement
  /** Of the list, where something lies over its end. */
  contentContainerStyle?: StyleProp<ViewStyle>
}

interface ListingRowsProps<Row> extends RowsProps<Row> {
  listing: ListingOf<Row>
  onViewAll: (type: string) => void
}

/** The list itself: its heading, the cards, and what stands between them. */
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
      // Two fill the screen; the others follow while the student looks.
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

/** A component of its own, so that a list that scrolls doesn't draw the rows again that it has. */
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

/** Content that loads later than its card is inserted off screen: the next cards would else move under the finger. */
function BelowCard({children}: {children: ReactNode}) {
  const [wasThere] = useState(!!children)
  if (!children || wasThere) return children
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
