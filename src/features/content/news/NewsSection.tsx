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
import {MOST, type NewsHomeSection, reportsOf} from './newsSections'
import {listingQuery} from './newsSlugs'
import {NewsBaseView, NewsDoubleSlider, NewsSliderView} from './newsViews'

const VIEWS = {base: NewsBaseView, slider: NewsSliderView, double: NewsDoubleSlider}

interface NewsSectionProps {
  section: NewsHomeSection
  chips: NewsSubCategoryChip[]
  /** The slug of the chip that was tapped, if one was. */
  chosen?: string
  onChoose: (slug: string) => void
}

/** A part of the news home: a heading, chips, some reports, and the way to all the others. */
export function NewsSection({section, chips, chosen, onChoose}: NewsSectionProps) {
  const {slug, name, news, view, tint = COLORS.WHITE_COLOR} = section
  const navigation = useNavigation()
  const isPart = chosen !== undefined && chosen !== slug
  const part = useRequest(getNewsListingData, isPart && listingQuery(chosen))

  const found = isPart ? reportsOf(part.data?.data?.news_listing) : news
  // A part without news shows those of the whole section.
  const shown = chosen !== undefined && found.length > 0 ? found.slice(0, MOST) : news
  const View_ = VIEWS[view]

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
      {isPart && part.status === 'failed' && (
        <TryAgain message="This news could not be loaded." onPress={part.reload} style={styles.lost} />
      )}
      <View style={isPart && part.status === 'loading' && styles.coming}>
        {shown.length > 0 ? (
          <View_ key={chosen} news={shown} />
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
  lost: {marginHorizontal: 16},
  coming: {opacity: 0.5},
})
