import {useNavigation} from '@react-navigation/native'
import {type ReactNode, useRef, useState} from 'react'
import {StyleSheet, View, type ViewToken} from 'react-native'
import type {FilterGroup, FilterItem} from '#/services/ListingServices'
import {ActionButton} from '#/ui/ActionButton'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {List, type ListRef} from '#/ui/List'
import {onDemand} from '#/ui/onDemand'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {BottomLoading} from './BottomLoading'
import {InlineFilterStrip} from './InlineFilterStrip'
import {BackToTopCta} from './kit/BackToTopCta'
import {ChipRowSkeleton} from './kit/ChipRowSkeleton'
import {CollegeHamburger} from './kit/CollegeHamburger'
import {getCtaLabel} from './kit/filterVocabulary'
import {StickyHeaderFilters} from './kit/StickyHeaderFilters'
import {type StripPlace, stripBelow} from './strips'
import type {ListingOf} from './useListing'

const AllFilter = onDemand(() => import('./kit/AllFilter'), 'AllFilter')

interface ListingPageProps<Row> {
  listing: ListingOf<Row>
  /** Names the page to the search and to the questions. */
  page_source: string
  askParams?: object
  heading?: string
  /** Stands in the place of the first rows. */
  loader: ReactNode
  /** Some listings load their next page without a word. */
  showsPaging?: boolean
  renderRow: (row: Row, index: number) => ReactNode
  /** The filters that are offered between the rows. */
  strips?: FilterGroup[]
  onStrip?: (item: FilterItem, strip: StripPlace) => void
}

/** What the listings of colleges and exams have in common, from the header to the end of the list. */
export function ListingPage<Row>({
  listing,
  page_source,
  askParams,
  heading,
  loader,
  showsPaging = true,
  renderRow,
  strips = [],
  onStrip,
}: ListingPageProps<Row>) {
  const {pageType, status, request, paging} = listing
  const total = listing.first?.total_records ?? 0
  const navigation = useNavigation()
  const list = useRef<ListRef<Row>>(null)
  const [isFarDown, setFarDown] = useState(false)
  const [sheet, setSheet] = useState<{isOpen: boolean; group?: string}>({isOpen: false})
  const things = getCtaLabel(pageType)

  // A list doesn't take another one later.
  const [noteVisible] = useState(() => ({viewableItems}: {viewableItems: ViewToken[]}) => {
    const top = viewableItems[0]?.index
    if (top != null) setFarDown(top > LAST_ROW_NEAR_TOP)
  })

  if (status === 'failed')
    return (
      <AppBase showTopStatusBar>
        <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} onRetry={listing.retry} />
      </AppBase>
    )

  const renderItem = ({item, index}: {item: Row; index: number}) => {
    const strip = stripBelow(index, strips)
    return (
      <View style={styles.row}>
        {renderRow(item, index)}
        {strip && (
          <InlineFilterStrip
            group={strip.group}
            onSelect={option => onStrip?.(option, strip)}
            onViewAll={() => setSheet({isOpen: true, group: strip.group.type})}
          />
        )}
      </View>
    )
  }

  return (
    <AppBase showTopStatusBar>
      <CollegeHamburger searchPlaceHolder={things} page_source={page_source} askParams={askParams} />
      {listing.chips ? (
        <StickyHeaderFilters
          list={listing.chips}
          preSelected={request}
          onClick={() => setSheet({isOpen: true})}
          onFilterSelect={listing.refine}
        />
      ) : (
        <ChipRowSkeleton />
      )}
      <View style={styles.body}>
        {status === 'loading' ? (
          loader
        ) : (
          <List
            ref={list}
            data={listing.rows}
            keyExtractor={(_, index) => String(index)}
            renderItem={renderItem}
            ListHeaderComponent={
              <View style={styles.heading}>
                {total > 0 && !!heading && (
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
                <CustomText>{`Showing ${total} results`}</CustomText>
              </View>
            }
            ListEmptyComponent={<NothingFound things={things} onClear={listing.showAll} />}
            ListFooterComponent={
              paging === 'failed' ? (
                <PageFailed onRetry={listing.more} />
              ) : paging && showsPaging ? (
                <BottomLoading />
              ) : null
            }
            onEndReached={() => {
              if (paging !== 'failed') listing.more()
            }}
            onRefresh={listing.refresh}
            onViewableItemsChanged={noteVisible}
            viewabilityConfig={HALF_VISIBLE}
          />
        )}
        {isFarDown && status === 'ready' && (
          <View style={styles.floating} pointerEvents="box-none">
            <BackToTopCta
              onPress={() => {
                list.current?.scrollToOffset({offset: 0, animated: true})
                setFarDown(false)
              }}
            />
          </View>
        )}
      </View>
      <AllFilter
        visible={sheet.isOpen}
        pageType={pageType}
        preSelected={request}
        selectedViewAllType={sheet.group}
        onClose={() => setSheet({...sheet, isOpen: false})}
        onSubmit={selection => {
          setSheet({...sheet, isOpen: false})
          listing.apply(selection)
        }}
      />
    </AppBase>
  )
}

function NothingFound({things, onClear}: {things: string; onClear: () => void}) {
  return (
    <View style={styles.message}>
      <CustomText fontSize={14} lineHeight={22} style={styles.centred}>
        {`No ${things.toLowerCase()} match these filters.`}
      </CustomText>
      <ActionButton label="Clear filters" isActive onClick={onClear} style={styles.button} />
    </View>
  )
}

function PageFailed({onRetry}: {onRetry: () => void}) {
  return (
    <View style={styles.message}>
      <CustomText fontSize={14} lineHeight={22} style={styles.centred}>
        The next results could not be loaded.
      </CustomText>
      <ActionButton label="Try again" isActive onClick={onRetry} style={styles.button} />
    </View>
  )
}

const LAST_ROW_NEAR_TOP = 4
const HALF_VISIBLE = {itemVisiblePercentThreshold: 50}

const styles = StyleSheet.create({
  body: {flex: 1},
  heading: {gap: 4, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16},
  row: {gap: 20, paddingBottom: 20},
  floating: {position: 'absolute', top: 8, start: 0, end: 0, alignItems: 'center'},
  message: {alignItems: 'center', gap: 16, paddingVertical: 32, paddingHorizontal: 24},
  centred: {textAlign: 'center'},
  button: {minWidth: 160, minHeight: 44},
})
