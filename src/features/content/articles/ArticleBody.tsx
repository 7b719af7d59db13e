import {useNavigation} from '@react-navigation/native'
import {StyleSheet} from 'react-native'
import {listOf, textOf, wholeRecords} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {Article, ArticleDetail} from '#/services/ArticleService'
import type {useSaved} from '#/shared/bookmarks/useSaved'
import {CategoryContainerCard} from '#/ui/CategoryContainerCard'
import {SCREEN} from '#/ui/scaling'
import {THEME_COLORS} from '#/ui/theme'
import {ArticleFaqView} from './ArticleFaqView'
import {ExploreRelatedArticles} from './ExploreRelatedArticles'
import {articleTagsStyles} from './story/articleTagsStyles'
import {RenderHtml} from './story/RenderHtml'

export interface ArticleBodyProps {
  detail: ArticleDetail
  saved: ReturnType<typeof useSaved<'article'>>
  onOpen: (article: Article) => void
}

/**
 * An article's text, and what follows it. Everything that is empty or has no name is left out. The code loads as a whole,
 * so that nothing shows below the text before the text itself.
 */
export function ArticleBody({detail, saved, onOpen}: ArticleBodyProps) {
  const navigation = useNavigation()
  const story = detail.article?.story
  const categories = wholeRecords(detail.related_categories, 'id').filter(({keyword}) => keyword)
  const faqs = listOf(detail.faqs).filter(({question}) => textOf(question))
  const related = wholeRecords(detail.related_articles, 'id').filter(({title}) => title)

  const openCategory = ({id}: {id: number}) =>
    navToScreen(navigation, APP_SCREENS.ARTICLE_LISTING, NAV_ACTION.NAVIGATE, {content_sub_category: id})

  const following = (
    <>
      {categories.length > 0 && (
        <CategoryContainerCard
          categoryList={categories}
          onKeywordSelect={openCategory}
          cardStyle={styles.categories}
          chipStyle={styles.category}
        />
      )}
      {faqs.length > 0 && <ArticleFaqView faqs={faqs} />}
      {related.length > 0 && <ExploreRelatedArticles articles={related} saved={saved} onOpen={onOpen} />}
    </>
  )

  if (!story) return following
  return (
    <RenderHtml
      data={`<html><body><div class="article_body">${story}</div></body></html>`}
      tagStyle={articleTagsStyles}
      width={SCREEN.WIDTH - 2 * INSET}
      style={styles.story}
    >
      {following}
    </RenderHtml>
  )
}

const INSET = 12

const styles = StyleSheet.create({
  story: {paddingHorizontal: INSET, paddingBottom: 16},
  category: {backgroundColor: THEME_COLORS.PURPLE_1},
  categories: {paddingHorizontal: INSET, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
