import {StyleSheet, View} from 'react-native'
import {isSet} from '#/core/records'
import {NEWS_SHARE_URL} from '#/core/serviceUrls'
import {getDayInUS} from '#/core/text'
import type {News} from '#/services/NewsRequests'
import {ShareIcon} from '#/ui/icons'
import {LiveChip} from '#/ui/LiveChip'
import {PressableFade} from '#/ui/PressableFade'
import {shareLink} from '#/ui/shareLink'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

interface ShareNewsProps {
  news: News
  noBorder?: boolean
}

/** The foot of a news item: its date, and the share button. */
export function ShareNews({news, noBorder}: ShareNewsProps) {
  const {title, slug, sub_heading, updated, live_blog} = news
  const onShare = () => {
    const url = `${NEWS_SHARE_URL}/${slug}`
    const text = `${sub_heading ?? ''} Read more at ${url}`.trimStart()
    void shareLink({title, message: text})
  }

  return (
    <View style={[styles.row, !noBorder && styles.line]}>
      <CustomText numberOfLines={1} fontSize={11} lineHeight={16} color={THEME_COLORS.DARK_4}>
        {updated ? getDayInUS(updated) : ''}
      </CustomText>
      {isSet(live_blog) && <LiveChip text="Live" />}
      <PressableFade onPress={onShare} accessibilityLabel={`Share ${title}`} hitSlop={4} style={styles.share}>
        <ShareIcon size={16} color={THEME_COLORS.DARK_5} />
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {height: 40, flexDirection: 'row', alignItems: 'center', gap: 6},
  line: {borderBottomWidth: 1, borderBottomColor: THEME_COLORS.DARK_2},
  // Aligns the icon with the text above, although the touch target is larger.
  share: {
    width: 36,
    height: 40,
    alignItems: 'flex-end',
    justifyContent: 'center',
    marginStart: 'auto',
  },
})
