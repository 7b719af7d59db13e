import {StyleSheet, View} from 'react-native'
import {useVisitor} from '#/core/useVisitor'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import type {News} from '#/services/NewsRequests'
import {CollegeHamburger} from '#/shared/header/CollegeHamburger'
import {getNewsListingData} from '#/store/newsListing'
import {usePages} from '#/store/usePages'
import {AppBase} from '#/ui/AppBase'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {ListMessage, PagedList} from '#/ui/PagedList'
import {CustomText, Heading1} from '#/ui/Text'
import {CategoryRow} from './CategoryRow'
import {NewsRow} from './NewsLink'
import {colorsOf} from './newsListingColorScheme'
import {newsIn} from './newsSections'
import {listingQuery, slugIn} from './newsSlugs'
import {ShareNews} from './ShareNews'

/** The default, if the parameters have no category. */
const ALL_NEWS = 'latest'

/** All news of a category. */
function NewsOfCategory({route: {params}}: ScreenProps<'NewsListing'>) {
  useVisitor('news_listing')
  const {params: category, url} = params
  const query = listingQuery(category?.slug || (url && slugIn(url)) || ALL_NEWS)

  const pages = usePages({
    request: getNewsListingData,
    query,
    read: ({data}) => data && {rows: newsIn(data.news_listing), marks: data.pagination},
    idOf: (news: News) => news.slug,
  })
  const choose = (slug: string) => void pages.load(listingQuery(slug))
  /** Also returns to the category with which the screen was opened. */
  const refresh = () => pages.refresh(query)

  return (
    <AppBase showTopStatusBar>
      <CollegeHamburger page_source="news_listing" />
      <View style={styles.head}>
        <Heading1
          text={pages.first?.data.page_heading}
          style={styles.heading}
          textStyle={styles.headingText}
        />
        <CategoryRow
          chips={category?.subCategory ?? []}
          slug={pages.query?.slug ?? query.slug}
          onChoose={choose}
        />
      </View>
      <View style={styles.list}>
        <PagedList
          pages={{...pages, refresh}}
          loader={<FullScreenLoading message="Loading..." />}
          keyExtractor={({slug}) => slug}
          renderItem={({item}) => <NewsListingCard item={item} />}
          ListEmptyComponent={<ListMessage text="There is no news here yet." />}
          contentContainerStyle={styles.rows}
        />
      </View>
    </AppBase>
  )
}
export const NewsListing = perParams(NewsOfCategory)

const NewsListingCard = ({item}: {item: News}) => (
  <View>
    <NewsRow news={item} lines={2} badge={<Badge category={item.category_relation_name} />} />
    <ShareNews news={item} />
  </View>
)

function Badge({category}: {category?: string}) {
  const {backgroundColor, textColor} = colorsOf(category)
  return (
    !!category && (
      <View style={[styles.badge, {backgroundColor}]}>
        <CustomText fontSize={10} lineHeight={16} color={textColor}>
          {category}
        </CustomText>
      </View>
    )
  )
}

const styles = StyleSheet.create({
  head: {gap: 8, paddingBottom: 8},
  heading: {minHeight: 30, paddingHorizontal: 16},
  headingText: {fontSize: 20},
  list: {flex: 1},
  // So that nothing at the foot of the screen covers the last news item.
  rows: {paddingHorizontal: 16, paddingBottom: 270},
  badge: {paddingHorizontal: 6, borderRadius: 4},
})
