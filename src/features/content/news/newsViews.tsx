/** The three layouts for the sections of the news home page. */
import {StyleSheet, View} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import type {News} from '#/services/NewsRequests'
import {framedBox} from '#/ui/cardBox'
import {DashboardHorizontalScroll, inTwoLines} from '#/ui/DashboardHorizontalScroll'
import {Picture} from '#/ui/Picture'
import {THEME_COLORS} from '#/ui/theme'
import {NewsLink, NewsRow, NewsTitle} from './NewsLink'
import {ShareNews} from './ShareNews'

/**
 * The order of the list decides the places. With five items, NewsBaseView shows the first one
 * large and the second and third small, and leaves out the other two. With an empty list, `first`
 * is undefined and just the padded container is left. The slug is the key of the small items and
 * of the sliders' cards, so it has to be unique within the list. ShareNews stands outside the
 * NewsLink or NewsRow, so that pressing it doesn't press them too.
 */
interface NewsViewProps {
  news: News[]
}

/** A large news item, and two small ones below it. */
export const NewsBaseView = ({news: [first, ...others]}: NewsViewProps) => (
  <View style={styles.base}>
    {first && (
      <View>
        <NewsLink news={first} style={styles.big}>
          <Picture
            uri={checkImageUrl(first.image)}
            style={styles.bigPicture}
            fallback={<View style={[styles.bigPicture, styles.empty]} />}
          />
          <NewsTitle news={first} lines={2} />
        </NewsLink>
        <ShareNews news={first} />
      </View>
    )}
    {others.slice(0, 2).map((item, index) => (
      <View key={item.slug}>
        <NewsRow news={item} lines={3} />
        <ShareNews news={item} noBorder={index === 1} />
      </View>
    ))}
  </View>
)

/** Cards in a row that scrolls sideways. */
export const NewsSliderView = ({news}: NewsViewProps) => (
  <DashboardHorizontalScroll data={news} keyOf={({slug}) => slug}>
    {item => (
      <View style={[styles.card, styles.tall]}>
        <NewsLink news={item} style={styles.tallLink}>
          <Picture
            uri={checkImageUrl(item.image)}
            style={styles.tallPicture}
            fallback={<View style={[styles.tallPicture, styles.empty]} />}
          />
          <View style={styles.texts}>
            <NewsTitle news={item} lines={3} />
          </View>
        </NewsLink>
        <View style={styles.texts}>
          <ShareNews news={item} noBorder />
        </View>
      </View>
    )}
  </DashboardHorizontalScroll>
)

/** Low cards in two rows that scroll sideways together. */
export const NewsDoubleSlider = ({news}: NewsViewProps) => (
  <DashboardHorizontalScroll data={inTwoLines(news)} keyOf={({slug}) => slug} rows={2}>
    {item => (
      <View style={[styles.card, styles.low]}>
        <NewsRow news={item} lines={3} />
        <ShareNews news={item} noBorder />
      </View>
    )}
  </DashboardHorizontalScroll>
)

/**
 * `empty` only adds a colour, so each fallback combines it with the style of the picture that it
 * replaces, and the layout keeps its size. A card takes `card` first and then `tall` or `low`. In
 * a tall one, the picture takes 116 of the 242 and the gap 10, which leaves at most 116 for the
 * title and ShareNews. Anything beyond that is cut off.
 */
const styles = StyleSheet.create({
  base: {paddingHorizontal: 16},
  big: {gap: 10},
  bigPicture: {width: '100%', height: 170, borderRadius: 12},
  empty: {backgroundColor: THEME_COLORS.PURPLE_10},
  card: {
    ...framedBox,
    justifyContent: 'space-between',
  },
  // Fixed sizes, since the titles differ in length.
  tall: {width: 188, height: 242, overflow: 'hidden'},
  tallLink: {gap: 10},
  tallPicture: {width: '100%', height: 116},
  texts: {paddingHorizontal: 12},
  low: {width: 268, height: 120, paddingHorizontal: 12},
})
