import {StyleSheet} from 'react-native'
import {LazyBlock} from '#/platform/lazyPictures'
import type {Article} from '#/services/ArticleService'
import {ArticleCardView} from '#/shared/articles/ArticleCardView'
import type {useSaved} from '#/shared/bookmarks/useSaved'
import {DashboardHorizontalScroll, inTwoLines} from '#/ui/DashboardHorizontalScroll'
import {SCREEN} from '#/ui/scaling'
import {Heading2} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

interface ExploreRelatedArticlesProps {
  articles: Article[]
  saved: ReturnType<typeof useSaved<'article'>>
  onOpen: (article: Article) => void
}

export const ExploreRelatedArticles = ({articles, saved, onOpen}: ExploreRelatedArticlesProps) => (
  <LazyBlock style={styles.block}>
    <Heading2 text="Explore related articles" numberOfLines={1} style={styles.heading} />
    <DashboardHorizontalScroll data={inTwoLines(articles)} keyOf={({id}) => id} rows={2}>
      {article => (
        <ArticleCardView
          article={article}
          isSaved={saved.has(article)}
          onSave={saved.toggle}
          onOpen={onOpen}
          containerStyle={styles.card}
          cardStyle={styles.article}
        />
      )}
    </DashboardHorizontalScroll>
  </LazyBlock>
)

const styles = StyleSheet.create({
  block: {gap: 12, paddingBottom: 16, backgroundColor: THEME_COLORS.WHITE_COLOR},
  heading: {paddingHorizontal: 12},
  card: {
    width: SCREEN.WIDTH / 1.3,
    paddingTop: 12,
    paddingHorizontal: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
  },
  // Reserves three lines for the title, so that the cards of both rows have the same height.
  article: {minHeight: 84},
})
