import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {CollegeHamburger} from '#/shared/header/CollegeHamburger'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {onDemand} from '#/ui/onDemand'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {ChipRowSkeleton} from './filters/ChipRowSkeleton'
import {getCtaLabel} from './filters/filterVocabulary'
import {StickyHeaderFilters} from './filters/StickyHeaderFilters'
import {ListingRows, type RowsProps} from './ListingRows'
import type {ListingOf} from './useListing'

const FilterSheet = onDemand(() => import('./filters/FilterSheet'), 'FilterSheet')

interface ListingPageProps<Row> extends RowsProps<Row> {
  listing: ListingOf<Row>
  /** What the search field asks for. By default, what is listed. */
  searchPlaceHolder?: string
  /** Tells the search and the question form where the student came from. */
  page_source: string
  askParams?: object
}

/** The page of every listing, with its header, filters and rows (see ListingSource.ts). */
export function ListingPage<Row>({
  listing,
  searchPlaceHolder,
  page_source,
  askParams,
  ...rows
}: ListingPageProps<Row>) {
  const navigation = useNavigation()
  const [sheet, setSheet] = useState<{isOpen: boolean; group?: string}>({isOpen: false})
  const {pageType, status, filters, chips, request, isFiltered, retry, clearFilters, refine, apply} = listing

  const openSheet = (group?: string) => setSheet({isOpen: true, group})
  const closeSheet = () => setSheet(({group}) => ({isOpen: false, group}))

  if (status === 'failed')
    return (
      <AppBase showTopStatusBar>
        <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} onRetry={retry} />
        {/* The filters may be the reason why the server fails. */}
        {isFiltered && (
          <PressableFade onPress={clearFilters} style={styles.clear}>
            <CustomText
              fontSize={14}
              lineHeight={20}
              fontFamily={FONTS.POPPINS_MEDIUM}
              color={THEME_COLORS.PURPLE_MAIN}
            >
              Clear filters
            </CustomText>
          </PressableFade>
        )}
      </AppBase>
    )

  return (
    <AppBase showTopStatusBar>
      <CollegeHamburger
        searchPlaceHolder={searchPlaceHolder ?? getCtaLabel(pageType)}
        page_source={page_source}
        askParams={askParams}
      />
      {chips ? (
        <StickyHeaderFilters
          groups={chips}
          request={request}
          fixed={filters.fixed}
          onOpenAll={() => openSheet()}
          onChoose={refine}
        />
      ) : (
        <ChipRowSkeleton />
      )}
      <View style={styles.body}>
        <ListingRows listing={listing} onViewAll={openSheet} {...rows} />
      </View>
      <FilterSheet
        visible={sheet.isOpen}
        pageType={pageType}
        filters={filters}
        firstType={sheet.group}
        onClose={closeSheet}
        onSubmit={(selection, groups) => {
          closeSheet()
          apply(selection, groups)
        }}
      />
    </AppBase>
  )
}

const styles = StyleSheet.create({
  body: {flex: 1},
  // Directly below "Try again".
  clear: {alignSelf: 'center', marginTop: -16, marginBottom: 16, padding: 12},
})
