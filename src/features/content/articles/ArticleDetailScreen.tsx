import {type ComponentType, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getFormatedDate} from '#/core/text'
import {useVisitor} from '#/core/useVisitor'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {lazyScreen} from '#/navigation/lazyScreen'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import {LazyScrollView} from '#/platform/lazyPictures'
import type {ArticleDetail} from '#/services/ArticleService'
import {useSaved} from '#/shared/bookmarks/useSaved'
import {getArticleDetailData} from '#/store/article'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {getBottomBarPadding} from '#/ui/getBottomBarPadding'
import {Picture} from '#/ui/Picture'
import {actuatedNormalizeVertical, SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {AppBarArticle} from './AppBarArticle'
import type {ArticleBodyProps} from './ArticleBody'
import {ArticleDetailSkeleton} from './ArticleDetailSkeleton'

const bodyCode = lazyScreen(() => import('./ArticleBody'), 'ArticleBody')
// Loads in parallel with the article, since this code is many times larger than the rest of the screen.
bodyCode.preload()
const ArticleBody = bodyCode as ComponentType<ArticleBodyProps>

/** An article. Related ones replace it on the same screen. */
function Article({route: {params}, navigation}: ScreenProps<'ArticleDetailScreen'>) {
  const user = useVisitor('article_detail')
  const [article_id, setArticleId] = useState(params.article_id)
  const detail = useRequest(
    getArticleDetailData,
    user && article_id != null && {article_id, user_id: user.id},
  )

  if (article_id == null || (detail.status !== 'loading' && !detail.data?.data?.article))
    return (
      <AppBase showTopStatusBar>
        <ErrorSomethingWentWrong
          onBackPress={() => navigation.goBack()}
          // A link without an article's id can't be retried.
          onRetry={article_id == null ? undefined : detail.reload}
        />
      </AppBase>
    )
  return (
    <AppBase showTopStatusBar>
      {detail.data?.data ? (
        <ArticlePage
          key={article_id}
          detail={detail.data.data}
          onOpen={({article_id}) => {
            DeepLinkHandler.cancelOpening()
            setArticleId(article_id)
          }}
        />
      ) : (
        <>
          <AppBarArticle />
          <ArticleDetailSkeleton />
        </>
      )}
    </AppBase>
  )
}
export const ArticleDetailScreen = perParams(Article)

const PLACE = {action_location: 'article_view_header', url: 'article_detail', isPrivate: true} as const

function ArticlePage({detail, onOpen}: Omit<ArticleBodyProps, 'saved'>) {
  const saved = useSaved('article', PLACE)
  const {article} = detail
  return (
    <LazyScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <AppBarArticle
        name={article?.title}
        isBookmarked={!!article && saved.has(article)}
        onBookmark={article && (() => saved.toggle(article))}
      />
      {article && <ArticleHead article={article} />}
      <ArticleBody detail={detail} saved={saved} onOpen={onOpen} />
    </LazyScrollView>
  )
}

const ArticleHead = ({article}: {article: NonNullable<ArticleDetail['article']>}) => {
  const {title, author_name, updated, synopsis, article_image, caption} = article
  return (
    <View style={styles.head}>
      <CustomText role="heading" numberOfLines={3} style={styles.title}>
        {title}
      </CustomText>
      {!!author_name && (
        <View>
          <CustomText numberOfLines={1}>Edited by</CustomText>
          <CustomText numberOfLines={1} fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.DARK_MAIN}>
            {author_name}
          </CustomText>
          {!!updated && <CustomText numberOfLines={1}>{getFormatedDate(updated)}</CustomText>}
        </View>
      )}
      {!!synopsis && (
        <View>
          <CustomText numberOfLines={1} style={styles.synopsisTitle}>
            Synopsis
          </CustomText>
          <CustomText style={styles.synopsis}>{synopsis}</CustomText>
        </View>
      )}
      <Picture uri={article_image} isWhole label={caption || title} style={styles.picture} />
      {!!caption && (
        <CustomText fontSize={10} lineHeight={14} color={THEME_COLORS.DARK_4}>
          {caption}
        </CustomText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: {paddingBottom: getBottomBarPadding()},
  head: {gap: 12, paddingHorizontal: 12, paddingBottom: 12},
  title: {
    fontSize: actuatedNormalizeVertical(20),
    lineHeight: actuatedNormalizeVertical(28),
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  synopsisTitle: {
    fontSize: 16,
    lineHeight: 24,
    fontFamily: FONTS.POPPINS_BOLD_ITALIC,
    // iPhones would use an upright font without it.
    fontStyle: 'italic',
    color: THEME_COLORS.DARK_MAIN,
  },
  synopsis: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.LORA_ITALIC, fontStyle: 'italic'},
  picture: {width: SCREEN.WIDTH / 1.05, height: SCREEN.WIDTH / 1.8, alignSelf: 'center'},
})
