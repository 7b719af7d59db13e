import {StyleSheet, View} from 'react-native'
import {useOpenLink} from '#/navigation/useOpenLink'
import type {DashboardArticle} from '#/services/DiscoverCommonService'
import {CategoryBadge} from '#/ui/CategoryBadge'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {DashboardBlock} from '../kit/DashboardBlock'
import {DiscoverBookmark} from '../kit/DiscoverBookmark'
import {cardLine, cardStyles} from '../kit/EntityCard'
import {useOpenListing} from '../kit/useOpenListing'
import {useBlock} from '../useDiscover'

const CARD_HEIGHT = 124

export function DashboardArticlesBlock() {
  const openListing = useOpenListing()
  const {content, choice} = useBlock('articles')
  const tabs = useBlock('filters').content?.article ?? []

  return (
    <DashboardBlock
      name="articles"
      heading="Read popular articles"
      chips={tabs}
      data={content}
      keyOf={({id}) => id}
      rows={2}
      cardHeight={CARD_HEIGHT}
      viewAll="View All"
      onViewAll={() => openListing('ArticleListing', {content_category: tabs[choice.tab]?.id})}
      feedback={3}
    >
      {article => <ArticleCard article={article} />}
    </DashboardBlock>
  )
}

function ArticleCard({article}: {article: DashboardArticle}) {
  const open = useOpenLink()
  const {title, article_url, sub_category, image_url, author_name, updated} = article
  const category = sub_category?.[0]?.keyword_name

  return (
    <View style={[cardStyles.card, styles.card]}>
      <PressableFade onPress={() => open(article_url)} accessibilityRole="link" style={styles.body}>
        <View style={styles.texts}>
          {!!category && <CategoryBadge text={category} />}
          <CustomText numberOfLines={2} style={cardStyles.name}>
            {title}
          </CustomText>
        </View>
        <Picture
          uri={image_url}
          style={styles.picture}
          fallback={<PlaceholderTile kind="article" style={styles.picture} />}
        />
      </PressableFade>
      <View style={styles.foot}>
        <CustomText {...cardLine}>
          <CustomText fontSize={11} fontFamily={FONTS.POPPINS_SEMI_BOLD} color={THEME_COLORS.DARK_5}>
            {author_name}
          </CustomText>
          {` . ${updated ?? ''}`}
        </CustomText>
        <DiscoverBookmark kind="article" thing={article} name={title ?? ''} style={styles.bookmark} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {width: SCREEN.WIDTH / 1.2, height: CARD_HEIGHT, flexDirection: 'column', paddingStart: 12},
  body: {flex: 1, flexDirection: 'row', gap: 10, paddingTop: 12, paddingEnd: 12},
  texts: {flex: 1, alignItems: 'flex-start', gap: 4},
  picture: {width: 52, height: 52, borderRadius: 8},
  foot: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 36},
  bookmark: {height: 36, paddingVertical: 8},
})
