import {StyleSheet, View} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import {isSet} from '#/core/records'
import {getDayInUS} from '#/core/text'
import {useOpenLink} from '#/navigation/useOpenLink'
import type {DashboardNews} from '#/services/DiscoverCommonService'
import {ShareIcon} from '#/ui/icons'
import {LiveChip} from '#/ui/LiveChip'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {shareLink} from '#/ui/shareLink'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {DashboardBlock} from '../kit/DashboardBlock'
import {cardLine, cardStyles} from '../kit/EntityCard'
import {useOpenNews} from '../kit/useOpenNews'
import {useBlock} from '../useDiscover'

const CARD_HEIGHT = 88

export function DashboardNewsBlock() {
  const openNews = useOpenNews()
  const {content, choice} = useBlock('news')
  const tabs = useBlock('filters').content?.news ?? []

  return (
    <DashboardBlock
      name="news"
      heading="Stay updated with the latest news"
      chips={tabs}
      data={content}
      keyOf={({url}) => url}
      rows={2}
      cardHeight={CARD_HEIGHT}
      viewAll="View all"
      onViewAll={() => openNews(tabs[choice.tab]?.value)}
      line="above"
    >
      {item => <NewsCard item={item} />}
    </DashboardBlock>
  )
}

function NewsCard({item}: {item: DashboardNews}) {
  const open = useOpenLink()
  const {title, url, image_path, page_description, updated, live_blog} = item
  const onShare = () => shareLink({title, message: `${page_description ?? ''} Read more at ${url}`})

  return (
    <View style={[cardStyles.card, styles.card]}>
      <PressableFade onPress={() => open(url)} accessibilityRole="link" style={styles.body}>
        <Picture
          uri={checkImageUrl(image_path)}
          style={styles.picture}
          fallback={<PlaceholderTile kind="article" style={styles.picture} />}
        />
        <View style={styles.texts}>
          <View style={styles.line}>
            {isSet(live_blog) && <LiveChip />}
            <CustomText {...cardLine}>{updated && getDayInUS(updated)}</CustomText>
          </View>
          <CustomText numberOfLines={2} style={cardStyles.name}>
            {title}
          </CustomText>
        </View>
      </PressableFade>
      <PressableFade onPress={onShare} accessibilityLabel={`Share ${title}`} style={styles.share}>
        <ShareIcon size={18} color={THEME_COLORS.DARK_5} />
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {width: SCREEN.WIDTH - 100, height: CARD_HEIGHT},
  body: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12},
  picture: {width: 60, height: 60, borderRadius: 30},
  texts: {flex: 1, gap: 2},
  line: {flexDirection: 'row', alignItems: 'center'},
  // Beside the date, so that the title can use the card's whole width.
  share: {position: 'absolute', top: 0, end: 0, width: 44, height: 40, alignItems: 'center', paddingTop: 16},
})
