/*
 * Asks the student to rate the app, in a sheet with a row of stars and two buttons. The parent
 * holds the visibility: the sheet asks to be closed through `onClose` and keeps no state. The
 * stars are mere decoration and don't react to presses.
 */
import {StyleSheet, View} from 'react-native'
import {StarIcon} from '#/ui/icons'
import {Sheet} from '#/ui/Sheet'
import {SheetButton} from '#/ui/SheetButton'
import {CustomText, Heading2} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {openStore} from './openStore'

interface RatingSheetProps {
  visible: boolean
  /**
   * Serves both the sheet itself and the button for later. The rating button calls `openStore`
   * instead.
   */
  onClose: () => void
}

export const RatingSheet = ({visible, onClose}: RatingSheetProps) => (
  <Sheet
    label="Rate the app"
    visible={visible}
    onClose={onClose}
    backdropOpacity={0.2}
    bodyStyle={styles.body}
  >
    <View style={styles.stars}>
      {Object.entries(STARS).map(([place, size]) => (
        <StarIcon key={place} size={size} color={THEME_COLORS.PRIMARY} filled />
      ))}
    </View>
    <Heading2 text={'Your opinion/feedback\nmatters to us'} textStyle={styles.centred} />
    <CustomText fontSize={14} lineHeight={22} style={[styles.centred, styles.text]}>
      We are working continuously to make your experience better & would love to know how you would rate our
      app
    </CustomText>
    <View style={styles.buttons}>
      <SheetButton label="Rate us now" onPress={openStore} isFilled />
      <SheetButton label="Do it later" onPress={onClose} />
    </View>
  </Sheet>
)

/**
 * The sizes in order from left to right, largest in the middle. The names serve as React keys,
 * since the sizes repeat and wouldn't be unique. Sizes and gaps add up to a width of 156 + 4 × 4 =
 * 172.
 */
const STARS = {first: 24, second: 32, third: 44, fourth: 32, fifth: 24}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 24, paddingTop: 16, paddingBottom: 16},
  stars: {flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 4, marginBottom: 16},
  centred: {textAlign: 'center'},
  text: {marginTop: 8, marginBottom: 20},
  buttons: {gap: 12},
})
