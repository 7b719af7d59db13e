import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {DashboardBookCategory} from '#/services/DiscoverCommonService'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {DashboardBlock} from '../kit/DashboardBlock'
import {useOpenListing} from '../kit/useOpenListing'
import {useBlock} from '../useDiscover'

const CARD_HEIGHT = 140
const BACKGROUNDS = ['#FFDA7A', '#DAF9C1', '#B9E9FE', '#FFBA9D', '#FCC4C4']

export function DashboardEbooksBlock() {
  const navigation = useNavigation()
  const {content: ebooks = []} = useBlock('ebooks')

  return (
    <DashboardBlock
      name="ebooks"
      heading="Books customised for you"
      data={ebooks}
      keyOf={({key}) => key}
      rows={1}
      cardHeight={CARD_HEIGHT}
      viewAll="View All"
      onViewAll={() => navToScreen(navigation, APP_SCREENS.E_LIBRARY_HOME, NAV_ACTION.NAVIGATE)}
      line="above"
    >
      {item => (
        <ColoredCard item={item} background={BACKGROUNDS[ebooks.indexOf(item) % BACKGROUNDS.length]} />
      )}
    </DashboardBlock>
  )
}

function ColoredCard({item, background}: {item: DashboardBookCategory; background?: string}) {
  const openListing = useOpenListing()
  const {key, value, description, new_count, total_count} = item
  return (
    <PressableFade
      onPress={() => openListing('BookListingScreen', {page_type: value, category: value, category_id: key})}
      accessibilityRole="link"
      style={[styles.card, {backgroundColor: background}]}
    >
      <CustomText numberOfLines={2} style={styles.name}>
        {value}
      </CustomText>
      <CustomText fontSize={11} lineHeight={15} numberOfLines={3}>
        {description}
      </CustomText>
      <View style={styles.count}>
        <CustomText fontSize={10} lineHeight={16} color={COLORS.WHITE_COLOR}>
          {Number(new_count) > 0 ? `${new_count} New` : `${total_count ?? 0} Books`}
        </CustomText>
      </View>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  card: {width: 158, height: CARD_HEIGHT, gap: 2, padding: 12, borderRadius: 10},
  name: {fontSize: 16, lineHeight: 21, fontFamily: FONTS.POPPINS_BOLD, color: THEME_COLORS.DARK_MAIN},
  count: {
    marginTop: 'auto',
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: THEME_COLORS.DARK_MAIN,
  },
})
