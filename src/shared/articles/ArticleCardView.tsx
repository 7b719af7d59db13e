/*
 * Shows an article as a card: category and title beside a thumbnail, with the author, the date and
 * a bookmark below. The card keeps no state: the caller passes in whether the article is saved,
 * and gets the article back through onOpen and onSave. Thumbnail decides by isPremium whether to
 * lay a strip over the picture.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {Article} from '#/services/ArticleService'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {CategoryBadge} from '#/ui/CategoryBadge'
import {StarIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface ArticleCardViewProps {
  article: Article
  isSaved: boolean
  onSave: (article: Article) => void
  onOpen: (article: Article) => void
  containerStyle?: StyleProp<ViewStyle>
  /** The style of the part that opens the article. */
  cardStyle?: StyleProp<ViewStyle>
}

/** An article's card in a list. */
export function ArticleCardView({
  article,
  isSaved,
  onSave,
  onOpen,
  containerStyle,
  cardStyle,
}: ArticleCardViewProps) {
  const {title = '', main_category, author_name, updated} = article
  // Only the first category is shown. Without one, the badge is left out.
  const category = main_category?.[0]?.keyword_name

  // The foot lies outside the pressable part, so a tap on the bookmark doesn't open the article.
  // Its author text is rendered even when empty, because with a single child "space-between" would
  // move the bookmark to the start. The date only appears together with an author.
  return (
    <View style={containerStyle}>
      <PressableFade
        onPress={() => onOpen(article)}
        accessibilityRole="link"
        style={[styles.article, cardStyle]}
      >
        <View style={styles.texts}>
          {!!category && <CategoryBadge text={category} />}
          <CustomText style={styles.title}>{title}</CustomText>
        </View>
        <Thumbnail article={article} />
      </PressableFade>
      <View style={styles.foot}>
        <CustomText numberOfLines={1} fontSize={11} lineHeight={16} style={styles.author}>
          {author_name ? [`${author_name} .`, updated].filter(Boolean).join(' ') : ''}
        </CustomText>
        <Bookmark name={title} isSaved={isSaved} onPress={() => onSave(article)} style={styles.bookmark} />
      </View>
    </View>
  )
}

/** An article without the flag counts as premium. */
const isPremium = ({is_premium}: Article) => is_premium == null || Number(is_premium) !== 0

/**
 * The strip comes before the picture, so it needs its zIndex of 1 to be drawn above it. The
 * fallback has 2 and hides the strip. An is_premium of 0, "0" or false shows no strip, while a
 * missing one does.
 */
const Thumbnail = ({article}: {article: Article}) => (
  <View style={styles.thumbnail}>
    {isPremium(article) && (
      <View style={styles.premium}>
        <StarIcon size={7} color={GOLD} filled />
        <CustomText fontSize={7} lineHeight={10} fontFamily={FONTS.POPPINS_BOLD} color={DARK_GOLD}>
          PREMIUM
        </CustomText>
      </View>
    )}
    <Picture
      uri={article.image_url}
      style={styles.picture}
      // Covers the "PREMIUM" strip, which belongs on a picture only.
      fallback={<PlaceholderTile kind="article" style={[styles.picture, styles.missing]} />}
    />
  </View>
)

/**
 * The side of the square thumbnail: a screen 390 wide gives 60. It is computed once, when the
 * module loads.
 */
const SIDE = Math.round(SCREEN.WIDTH / 6.5)
const GOLD = '#D9A21B'
const DARK_GOLD = '#7A5A0B'

/**
 * The author may shrink, so a long name is cut to one line instead of pushing the bookmark out.
 */
const styles = StyleSheet.create({
  article: {flexDirection: 'row', justifyContent: 'space-between', gap: 12},
  texts: {flexShrink: 1, maxWidth: '75%', alignItems: 'flex-start', gap: 6},
  title: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  thumbnail: {width: SIDE, height: SIDE, borderRadius: 8, overflow: 'hidden'},
  picture: {width: SIDE, height: SIDE},
  missing: {position: 'absolute', zIndex: 2},
  premium: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 1,
    backgroundColor: '#FBF0CF',
  },
  foot: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  // Aligns the icon with the picture's edge, in spite of the button's padding.
  bookmark: {marginEnd: -10},
  author: {flexShrink: 1, color: THEME_COLORS.DARK_4},
})
