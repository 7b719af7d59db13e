import {StyleSheet} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {navToScreen} from '#/navigation/navToScreen'
import {perParams} from '#/navigation/perParams'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {ArticleCardView} from '#/shared/articles/ArticleCardView'
import {useSaved} from '#/shared/bookmarks/useSaved'
import {ListingPage} from '#/shared/listing/ListingPage'
import {ListingScreenLoading} from '#/shared/listing/ListingScreenLoading'
import {useListing} from '#/shared/listing/useListing'
import {THEME_COLORS} from '#/ui/theme'
import {allArticles} from './articleSource'

const PLACE = {
  action_location: 'article_listing_tuple',
  url: 'article_listing',
  keepsDashboard: true,
} as const

/** The editors' articles. The parameters are the opening query. */
function ArticleListing({route, navigation}: ScreenProps<'ArticleListing'>) {
  const saved = useSaved('article', PLACE)
  const listing = useListing({
    source: allArticles,
    params: route.params,
    onOpen: user =>
      pushEvent(ClevertapEvents.page_viewed, {
        page_name: 'article_listing',
        domain: user.domain_details?.name,
      }),
  })

  return (
    <ListingPage
      listing={listing}
      searchPlaceHolder="Article"
      page_source="article_listing"
      heading="Latest informative reads"
      loader={<ListingScreenLoading cardHeight={150} />}
      renderCard={article => (
        <ArticleCardView
          article={article}
          isSaved={saved.has(article)}
          onSave={saved.toggle}
          onOpen={({article_id}) =>
            navToScreen(navigation, APP_SCREENS.ARTICLE_DETAILS_SCREEN, NAV_ACTION.NAVIGATE, {article_id})
          }
          containerStyle={styles.card}
        />
      )}
    />
  )
}
export const ArticleListingScreen = perParams(ArticleListing)

const styles = StyleSheet.create({card: {borderBottomWidth: 1, borderBottomColor: THEME_COLORS.DARK_2}})
