import {LinearGradient} from 'expo-linear-gradient'
import {ScrollView, StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {SCREEN_WIDTH_FRAGMENT} from '#/core/flags'
import {formatDateToUS} from '#/core/text'
import {useOpenLink} from '#/navigation/useOpenLink'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import type {DashboardNews} from '#/services/DiscoverCommonService'
import {ArrowRightIcon} from '#/ui/icons'
import {LiveChip} from '#/ui/LiveChip'
import {PressableFade} from '#/ui/PressableFade'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'
import {CustomText, Heading3} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {useOpenNews} from '../kit/useOpenNews'
import {useBlock, useDiscover} from '../useDiscover'

const MAX_NEWS = 8

/** The news of the first category, whatever is chosen in the news block further down. */
export function LatestNewsUpdate() {
  const openNews = useOpenNews()
  const userId = useDiscover(({user}) => user?.id)
  const {status, first: news = []} = useBlock('news')
  const [category] = useBlock('filters').content?.news ?? []
  if (status === 'loading')
    return (
      <View>
        <Skeletons style={styles.place}>
          <Skeleton height={actuatedNormalizeVertical(132)} />
        </Skeletons>
      </View>
    )
  if (news.length === 0) return null

  const viewAll = () => {
    // Only the id: more data about the student are for campaigns, which need an entity.
    handleCollegeCTA({
      user: userId,
      action: 'view_all_news_carousel',
      action_location: 'Discover_App',
      url: 'discover',
      shortlisted: null,
    })
    openNews(category?.value)
  }

  return (
    <View>
      <LinearGradient
        colors={[THEME_COLORS.LIGHT_PURPLE, THEME_COLORS.LIGHT_ORANGE]}
        start={LEFT}
        end={RIGHT}
        style={styles.place}
      >
        <Heading3
          text="Catch up on the latest updates!"
          role="heading"
          style={styles.title}
          textStyle={{fontFamily: FONTS.POPPINS_SEMI_BOLD}}
        />
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.strip}
          contentContainerStyle={styles.cards}
        >
          {news.slice(0, MAX_NEWS).map(item => (
            <NewsItem key={item.id ?? item.url} item={item} />
          ))}
          <PressableFade
            onPress={viewAll}
            accessibilityRole="link"
            accessibilityLabel="View All: latest updates"
            style={[styles.card, styles.all]}
          >
            <ArrowRightIcon size={20} color={THEME_COLORS.PURPLE_MAIN} />
            <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.PURPLE_MAIN}>
              View All
            </CustomText>
          </PressableFade>
        </ScrollView>
      </LinearGradient>
    </View>
  )
}

function NewsItem({item}: {item: DashboardNews}) {
  const open = useOpenLink()
  const {title, url, date, live_blog} = item
  const press = () => {
    pushEvent(ClevertapEvents.latest_news_carousel, {news_name: title, news_url: url})
    open(url)
  }
  return (
    <PressableFade onPress={press} accessibilityRole="link" style={styles.card}>
      <View style={styles.line}>
        {Number(live_blog) === 1 && <LiveChip />}
        <CustomText fontSize={10} lineHeight={16} color={THEME_COLORS.GRAY_SCALE_500}>
          {date && formatDateToUS(date)}
        </CustomText>
      </View>
      <CustomText numberOfLines={3} style={styles.name}>
        {title}
      </CustomText>
    </PressableFade>
  )
}

const LEFT = {x: 0, y: 0.5}
const RIGHT = {x: 1, y: 0.5}
const INSET = actuatedNormalizeHorizontal(16)
/** With a minimum, since the texts don't scale with the screen's width. */
const CARD_HEIGHT = Math.max(92, SCREEN_WIDTH_FRAGMENT * 2.6)

const styles = StyleSheet.create({
  place: {height: CARD_HEIGHT + 62, justifyContent: 'center', gap: 8},
  title: {paddingHorizontal: INSET},
  strip: {flexGrow: 0},
  cards: {gap: 10, paddingHorizontal: INSET},
  card: {
    width: SCREEN_WIDTH_FRAGMENT * 4,
    height: CARD_HEIGHT,
    gap: 4,
    padding: 10,
    borderRadius: 10,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  all: {width: CARD_HEIGHT, alignItems: 'center', justifyContent: 'center'},
  line: {flexDirection: 'row', alignItems: 'center'},
  name: {lineHeight: 17, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.PURPLE_MAIN},
})
