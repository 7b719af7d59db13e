import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {convertToPascalCase} from '#/core/text'
import {useOpenLink} from '#/navigation/useOpenLink'
import {DashboardHorizontalScroll} from '#/ui/DashboardHorizontalScroll'
import {ChevronDownIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {QuicklinksSkeleton} from '../kit/skeletons'
import type {ContentOf} from '../load/blockRequests'
import {useBlock, useDiscoverPage} from '../useDiscover'

/** The quick links and the banners below them, which come in one answer. */
export function QuickLinksAndBanners({gap}: {gap: number}) {
  const page = useDiscoverPage()
  const {status, content, choice, shown} = useBlock('links')
  if (status === 'loading' || choice !== shown)
    return (
      <View>
        <QuicklinksSkeleton />
      </View>
    )
  if (status === 'failed')
    return (
      <View style={styles.inset}>
        <TryAgain message="The shortcuts could not be loaded." onPress={() => page.retry('links')} />
      </View>
    )
  const {quick_links = [], banners = []} = content ?? {}
  if (quick_links.length + banners.length === 0) return null
  return (
    <View style={{gap}}>
      {quick_links.length > 0 && <DashboardQuickLinks links={quick_links} />}
      {banners.length > 0 && <DashboardBanners banners={banners} />}
    </View>
  )
}
type Links = ContentOf<'links'>

/** Two rows of four. The other links are collapsed. */
const MAX_COLLAPSED = 8

function DashboardQuickLinks({links}: {links: Links['quick_links']}) {
  const open = useOpenLink()
  const [isExpanded, setExpanded] = useState(false)

  return (
    <View>
      <View style={styles.panel}>
        {(isExpanded ? links : links.slice(0, MAX_COLLAPSED)).map(({url, icon, link_text}) => (
          <PressableFade
            key={link_text}
            accessibilityRole="link"
            onPress={() => open(url)}
            style={styles.link}
          >
            <Picture uri={icon} isWhole style={styles.icon} fallback={<View style={styles.icon} />} />
            <CustomText fontSize={11} lineHeight={15} numberOfLines={2} style={styles.text}>
              {link_text}
            </CustomText>
          </PressableFade>
        ))}
      </View>
      {links.length > MAX_COLLAPSED && (
        <PressableFade
          onPress={() => setExpanded(!isExpanded)}
          accessibilityLabel={isExpanded ? 'Fewer links' : 'More links'}
          aria-expanded={isExpanded}
          hitSlop={14}
          style={styles.tab}
        >
          <View style={isExpanded && styles.upsideDown}>
            <ChevronDownIcon size={14} color={THEME_COLORS.PURPLE_MAIN} />
          </View>
        </PressableFade>
      )}
    </View>
  )
}

/** Derives a banner's label for screen readers from its address, since its text is part of the picture. */
const labelOf = (address: string) =>
  convertToPascalCase(`${address}`.match(/[^/?#]+(?=\/?([?#]|$))/)?.[0] ?? 'Page')

function DashboardBanners({banners}: {banners: Links['banners']}) {
  const open = useOpenLink()
  return (
    <DashboardHorizontalScroll data={banners} keyOf={({image}) => image}>
      {({image, banner_url}) => (
        <PressableFade
          accessibilityRole="link"
          accessibilityLabel={`Banner: ${labelOf(banner_url)}`}
          onPress={() => open(banner_url)}
        >
          <Picture uri={image} style={styles.banner} />
        </PressableFade>
      )}
    </DashboardHorizontalScroll>
  )
}

const styles = StyleSheet.create({
  inset: {marginHorizontal: actuatedNormalizeHorizontal(16)},
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 12,
    marginHorizontal: actuatedNormalizeHorizontal(16),
    paddingVertical: 14,
    borderRadius: 16,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  link: {width: '25%', alignItems: 'center', gap: 6},
  icon: {width: 56, height: 56},
  text: {width: 72, textAlign: 'center'},
  tab: {
    alignSelf: 'center',
    width: 76,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  banner: {width: 328, height: 100, borderRadius: 16},
  upsideDown: {transform: [{rotate: '180deg'}]},
})
