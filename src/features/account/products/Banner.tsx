/*
 * Draws the banner at the top of the products page: a curved hill at the bottom, a picture over it
 * and a line of text. When there are purchased products, an orange hill covers the white one,
 * matching the background of the purchased section in `ProductScreen`.
 */
import {Image, StyleSheet, View} from 'react-native'
import {Path, Svg} from '#/platform/svg'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** The banner of the page. Its hill has the colour of the section that follows. */
export const Banner = ({purchasedProducts}: {purchasedProducts: {length: number}}) => (
  <View style={styles.banner}>
    <Svg width="100%" height="100%" viewBox="0 0 380 255" preserveAspectRatio="none" style={styles.fill}>
      <Path d={HILL} fill={THEME_COLORS.WHITE_COLOR} />
      {purchasedProducts.length > 0 && <Path d={HILL} fill={COLORS.COLOR_ORANGE_7} />}
    </Svg>
    <Image source={require('../../../../assets/images/products.webp')} style={styles.picture} />
    <CustomText style={styles.text}>
      Choose from our wide variety of tools, enabling to make an informed career choice
    </CustomText>
  </View>
)

/**
 * Runs from the left edge at height 206 to the right edge at 196, then closes along 256, one unit
 * below the view box, so the fill reaches the bottom edge.
 */
const HILL = 'M0 206C70 176 130 196 196 194S320 168 380 196V256H0Z'

/**
 * The ratio 76 / 51 equals the hill's view box, 380 by 255, so stretching it to the full banner
 * doesn't distort the curve.
 */
const styles = StyleSheet.create({
  banner: {width: '100%', aspectRatio: 76 / 51, backgroundColor: THEME_COLORS.PURPLE_11},
  fill: {position: 'absolute', bottom: 0, start: 0},
  picture: {position: 'absolute', bottom: 12, start: 0, width: '100%', height: '78%', resizeMode: 'contain'},
  text: {
    width: 290,
    marginTop: 12,
    marginLeft: 20,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
})
