import {useNavigation} from '@react-navigation/native'
import {LinearGradient} from 'expo-linear-gradient'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {NewsSubCategoryChip} from '#/services/NewsRequests'
import {getNewsListingData} from '#/store/newsListing'
import {useRequest} from '#/store/useRequest'
import {DashboardViewAllButton} from '#/ui/DashboardViewAllButton'
import {CustomText, Heading2} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {CategoryRow} from './CategoryRow'
import {MAX_NEWS, type NewsHomeSection, newsIn} from './newsSections'
import {listingQuery} from './newsSlugs'
import {NewsBaseView, NewsDoubleSlider, NewsSliderView} from './newsViews'

const LAYOUTS = {base: NewsBaseView, slider: NewsSliderView, double: NewsDoubleSlider}

interface NewsSectionProps {
  section: NewsHomeSection
  chips: NewsSubCategoryChip[]
  /** The slug of the selected chip, if any. */
  chosen?: string
  onChoose: (slug: string) => void
}

/** A section of the news home page, with its latest news. */
export function NewsSection({section, chips, chosen, onChoose}: NewsSectionProps) {
  const {slug, name, news, view, tint = COLORS.WHITE_COLOR} = section
  const navigation = useNavigation()
  const isSubCategory = chosen !== undefined && chosen !== slug
  const subCategory = useRequest(getNewsListingData, isSubCategory && listingQuery(chosen))

  const found = isSubCategory ? newsIn(subCategory.data?.data?.news_listing) : news
  // A subcategory without news shows those of the whole section.
  const shown = chosen !== undefined && found.length > 0 ? found.slice(0, MAX_NEWS) : news
  const Layout = LAYOUTS[view]

  const viewAll = () => {
    const current = chosen ?? slug
    navToScreen(navigation, APP_SCREENS.NEWS_LISTING, NAV_ACTION.NAVIGATE, {
      params: {
        slug: current,
        subCategory: chips.map(chip => ({...chip, selected: chip.url === current})),
      },
    })
  }

  return (
    <LinearGradient colors={[tint, COLORS.WHITE_COLOR]} style={styles.section}>
      <Heading2 text={name} style={styles.inset} />
      <CategoryRow chips={chips} slug={chosen ?? slug} onChoose={onChoose} />
      {isSubCategory && subCategory.status === 'failed' && (
        <TryAgain
          message="This news could not be loaded."
          onPress={subCategory.reload}
          style={styles.failure}
        />
      )}
      <View style={isSubCategory && subCategory.status === 'loading' && styles.outdated}>
        {shown.length > 0 ? (
          <Layout key={chosen} news={shown} />
        ) : (
          <CustomText style={styles.inset}>There is no news here yet.</CustomText>
        )}
      </View>
      <DashboardViewAllButton text="View All" of={name} callback={viewAll} />
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  section: {gap: 12, paddingVertical: 20, borderBottomWidth: 1, borderBottomColor: THEME_COLORS.DARK_1},
  inset: {paddingHorizontal: 16},
  failure: {marginHorizontal: 16},
  outdated: {opacity: 0.5},
})
