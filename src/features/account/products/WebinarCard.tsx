import {useNavigation} from '@react-navigation/native'
import {Image, StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {NAV_ACTION} from '#/navigation/routes'
import type {PurchasedWebinar} from '#/services/Product'
import {framedBox} from '#/ui/cardBox'
import {UserIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {pageAt} from '../MenuRow'
import {shortened} from './ProductCard'
import {reportTap} from './reportTap'
import {startTime} from './startTime'

const MAX_TITLE_LENGTH = 66
const MAX_DESIGNATION_LENGTH = 28

export const webinarSize = {width: SCREEN.WIDTH - 100, height: 279}

export function WebinarCard({item}: {item: PurchasedWebinar}) {
  const navigation = useNavigation()

  function open() {
    reportTap('webinar', item.id)
    const [screen, params] = pageAt(item.url ?? '')
    navToScreen(navigation, screen, NAV_ACTION.NAVIGATE, params)
  }

  return (
    <PressableFade onPress={open} style={styles.card}>
      <Picture
        uri={item.logo}
        style={styles.picture}
        fallback={
          <Image
            source={require('../../../../assets/images/dashboardCollegeCompare.webp')}
            resizeMode="contain"
            style={styles.picture}
          />
        }
      />
      <View style={styles.texts}>
        <CustomText style={styles.title} numberOfLines={2}>
          {shortened(item.title, MAX_TITLE_LENGTH)}
        </CustomText>
        <CustomText color={THEME_COLORS.DARK_4}>{startTime(item.webinar_start_date)}</CustomText>
      </View>
      <View style={styles.line} />
      <View style={styles.host}>
        <Picture
          uri={item.author_image}
          style={styles.photo}
          fallback={
            <View style={[styles.photo, styles.noPhoto]}>
              <UserIcon color={THEME_COLORS.PURPLE_MAIN} />
            </View>
          }
        />
        <View style={styles.hostTexts}>
          <CustomText style={styles.name} numberOfLines={1}>
            {item.author_name}
          </CustomText>
          <CustomText numberOfLines={1}>
            {shortened(item.author_desination, MAX_DESIGNATION_LENGTH)}
          </CustomText>
        </View>
      </View>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  card: {...framedBox, ...webinarSize, overflow: 'hidden'},
  picture: {width: '100%', height: 138, backgroundColor: THEME_COLORS.PURPLE_11},
  texts: {flex: 1, paddingHorizontal: 12, paddingTop: 10, gap: 2},
  title: {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  line: {
    width: 254,
    height: 1,
    marginVertical: 10,
    alignSelf: 'center',
    backgroundColor: THEME_COLORS.PURPLE_2_70,
  },
  host: {flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12, paddingBottom: 12},
  photo: {width: 40, height: 40, borderRadius: 20},
  noPhoto: {alignItems: 'center', justifyContent: 'center', backgroundColor: THEME_COLORS.PURPLE_1},
  hostTexts: {flex: 1},
  name: {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_SEMI_BOLD},
})
