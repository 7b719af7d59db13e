/*
 * Shows the purchased products of one type, choosing a layout by the type's name and id. The known
 * types get their own cards and extras, such as status tabs or a link to the student's reads, and
 * the rest share a general card. All layouts go through `Items`, which makes the request, handles
 * loading and failure, and passes the records to a `CardCarousel`. It also hands each card a way
 * to reload the list.
 */
import {useNavigation} from '@react-navigation/native'
import {type ReactNode, useState} from 'react'
import {StyleSheet} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {
  ProductDetailQuery,
  ProductRecord,
  PurchasedAlmanac,
  PurchasedEbook,
  PurchasedWebinar,
} from '#/services/Product'
import {getProductDetail} from '#/store/products'
import {useRequest} from '#/store/useRequest'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {PressableFade} from '#/ui/PressableFade'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {Tabs} from '#/ui/Tabs'
import {CustomText} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {AlmanacCard, almanacSize} from './AlmanacCard'
import {CardCarousel} from './CardCarousel'
import {EbookCard, ebookSize} from './EbookCard'
import {OtherProductsCard} from './OtherProductsCard'
import {productSize} from './ProductCard'
import {WebinarCard, webinarSize} from './WebinarCard'

interface SectionProps {
  /** The query for the products of this section. */
  query: ProductDetailQuery
}

/** The types of products that have cards of their own. Both the name and the id have to match. */
const SECTIONS: Record<string, {id: number; Section: (props: SectionProps) => ReactNode}> = {
  Ebook: {id: 16, Section: EbookSection},
  Webinar: {id: 17, Section: WebinarSection},
  Almanac: {id: 18, Section: AlmanacSection},
}

/**
 * The table above refers to section functions declared further down, which works because function
 * declarations are hoisted.
 */
export function OfferingSection({name, query}: SectionProps & {name: string}) {
  const known = SECTIONS[name]
  // 'Ebook' with id 16 or '16' gives `EbookSection`, while 'Ebook' with id 20 falls through to
  // `OtherSection`. An unlisted name makes `known` undefined, which equals no number, so it ends
  // there too.
  const Section = known?.id === Number(query.product_type_id) ? known.Section : OtherSection
  return <Section query={query} />
}

/**
 * The array's order is the order of the tabs and differs from that of the ids. `as const` keeps
 * the ids as the literals 1, 2 and 3, which the type of the chosen status requires.
 */
const STATUSES = [
  {id: 2, label: 'Upcoming'},
  {id: 1, label: 'Live'},
  {id: 3, label: 'Streamed'},
] as const

function WebinarSection({query}: SectionProps) {
  // Starts on the first tab, Upcoming. The status is part of the query below, so choosing a tab
  // changes what is requested.
  const [webinar_status, setStatus] = useState<1 | 2 | 3>(2)
  return (
    <>
      <Tabs
        look="products"
        tabs={STATUSES}
        chosen={webinar_status}
        onChoose={setStatus}
        style={styles.tabs}
      />
      <Items<PurchasedWebinar>
        query={{...query, webinar_status}}
        size={webinarSize}
        gap={12}
        card={webinar => <WebinarCard item={webinar} />}
      />
    </>
  )
}

/**
 * The only section that passes `reload` on to its cards, since saving an address changes the
 * record on the server.
 */
function AlmanacSection({query}: SectionProps) {
  return (
    <>
      <Items<PurchasedAlmanac>
        query={query}
        size={almanacSize}
        gap={16}
        card={(almanac, reload) => <AlmanacCard item={almanac} onAddressSaved={reload} />}
      />
      <GradientLineSeparator />
    </>
  )
}

function EbookSection({query}: SectionProps) {
  const navigation = useNavigation()
  const openMyReads = () =>
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.BOOK_LISTING_SCREEN,
      params: {pageType: 'my_reads'},
    })
  return (
    <>
      <Items<PurchasedEbook>
        query={query}
        size={ebookSize}
        gap={12}
        card={book => <EbookCard item={book} />}
      />
      <PressableFade onPress={openMyReads} style={styles.all}>
        <CustomText style={styles.allLabel}>{'View all  >'}</CustomText>
      </PressableFade>
      <GradientLineSeparator />
    </>
  )
}

/**
 * Sets no gap, so the carousel's default of 20 applies.
 */
function OtherSection({query}: SectionProps) {
  return (
    <>
      <Items<ProductRecord>
        query={query}
        size={productSize}
        card={item => <OtherProductsCard item={item} product_type="other_purchased" />}
      />
      <GradientLineSeparator />
    </>
  )
}

interface ItemsProps<Item> extends SectionProps {
  /** The size of a card, for the skeleton. */
  size: {width: number; height: number}
  /**
   * Passed on even when undefined; a default parameter also applies to an explicit undefined.
   */
  gap?: number
  /**
   * `reload` repeats the request for the whole section, not just for this card.
   */
  card: (item: Item, reload: () => void) => ReactNode
}

/** Each section has its own request, so that a slow or failed one doesn't hold up the others. */
function Items<Item extends {id: number}>({query, size, gap, card}: ItemsProps<Item>) {
  const items = useRequest(getProductDetail, query)
  if (items.status === 'loading') return <Loading size={size} />
  if (items.status === 'failed')
    return <TryAgain message="These could not be loaded." onPress={items.reload} style={styles.lost} />
  // The cast is a promise by the caller: nothing here checks that the records have the shape of
  // `Item`, so a section's type argument has to fit its query. A missing list is passed on as
  // undefined and shown as empty.
  return (
    <CardCarousel
      items={items.data?.data?.product_data as Item[] | undefined}
      gap={gap}
      card={item => card(item, items.reload)}
    />
  )
}

/**
 * Two placeholders of the real card's size. The row hides whatever runs past the edge of the
 * screen, as the second one may when cards are wide.
 */
const Loading = ({size}: Pick<ItemsProps<unknown>, 'size'>) => (
  <Skeletons style={[styles.loading, {height: size.height}]}>
    <Skeleton {...size} radius={10} />
    <Skeleton {...size} radius={10} />
  </Skeletons>
)

const styles = StyleSheet.create({
  tabs: {marginHorizontal: 20},
  all: {
    minHeight: 44,
    marginHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: THEME_COLORS.DARK_1,
  },
  allLabel: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM},
  lost: {marginHorizontal: 20},
  loading: {flexDirection: 'row', gap: 12, paddingLeft: 20, overflow: 'hidden'},
})
