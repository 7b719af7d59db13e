import {useNavigation} from '@react-navigation/native'
import {StyleSheet} from 'react-native'
import {isSet} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {ProductRecord} from '#/services/Product'
import {THEME_COLORS} from '#/ui/theme'
import {pageAt} from '../MenuRow'
import {ProductCard} from './ProductCard'
import {reportTap} from './reportTap'

const SINGLE_OFFERING = 1

const ORANGE = {backgroundColor: '#FEEEE5', borderColor: '#FFD8C2', color: THEME_COLORS.GOOD_RATING}
const BLUE = {backgroundColor: '#EAEEFF', borderColor: '#D3DBFD', color: '#3D53B1'}

/** The card of a product that the student has bought. A bundle opens the list of its products. */
export function PurchasedProductCard({item}: {item: ProductRecord}) {
  const navigation = useNavigation()
  const isSingle = Number(item.offering_type_id) === SINGLE_OFFERING

  function open() {
    reportTap('purchased', item.id)
    const [screen, params] = isSingle
      ? pageAt((isSet(item.learn_dashboard) ? item.next_url : item.landing_url) ?? '')
      : [APP_SCREENS.PURCHASED_PRODUCTS, {spg_id: item.id}]
    navToScreen(navigation, screen, NAV_ACTION.NAVIGATE, params)
  }

  return (
    <ProductCard
      heading={item.display_name}
      description={item.description}
      cta={item.custom_cta}
      ctaStyle={isSingle ? ORANGE : BLUE}
      onPress={open}
      style={styles.card}
    />
  )
}

const styles = StyleSheet.create({card: {backgroundColor: THEME_COLORS.WHITE_COLOR}})
