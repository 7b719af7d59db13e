/*
 * Shows a bought almanac and lets the student supply a shipping address if one is asked for.
 * Pressing the address button opens a modal for the order; once that reports a save, the card
 * marks itself as done and tells its owner, which can reload the list. The local mark and the
 * server's record together decide what the button says and whether it can be pressed.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {isSet} from '#/core/records'
import type {PurchasedAlmanac} from '#/services/Product'
import {BookCover} from '#/ui/BookCover'
import {DoneIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {ShippingAddressModal} from './ShippingAddressModal'

interface AlmanacCardProps {
  item: PurchasedAlmanac
  onAddressSaved: () => void
}

/**
 * Leaves 30 in total beside the card on narrow screens and stops growing at 345: a screen 360 wide
 * gives 330, one 375 or wider gives 345. The height is a minimum for the card, which may grow with
 * its text, but a fixed size for the loading skeleton.
 */
export const almanacSize = {width: Math.min(345, SCREEN.WIDTH - 30), height: 180}

export function AlmanacCard({item, onAddressSaved}: AlmanacCardProps) {
  const [isAsking, setAsking] = useState(false)
  /** Set before the almanac is reloaded, in case that fails. */
  const [isSaved, setSaved] = useState(false)
  // A save made here counts at once, even though `item` still holds the old record until a reload
  // brings a new one.
  const needsAddress = isSet(item.ask_address) && !isSaved

  return (
    <View style={styles.card}>
      <BookCover uri={item.logo} />
      <View style={styles.texts}>
        <CustomText style={styles.title}>{item.title}</CustomText>
        <CustomText fontSize={10} lineHeight={15} color={THEME_COLORS.DARK_4}>
          {item.description}
        </CustomText>
        <PressableFade
          onPress={() => setAsking(true)}
          disabled={!needsAddress}
          hitSlop={8}
          style={[styles.address, !item.address && !isSaved && styles.button]}
        >
          <CustomText style={styles.label}>
            {needsAddress ? 'Add Shipping Address' : 'Shipping address added'}
          </CustomText>
          {!needsAddress && <DoneIcon size={16} color={THEME_COLORS.SECONDARY_BUTTON_TEXT} />}
        </PressableFade>
      </View>
      <ShippingAddressModal
        modalVisible={isAsking}
        setModalVisible={setAsking}
        order_id={item.order_id}
        onSaved={() => {
          // Has to come before the callback: the button then changes to its done state whether or
          // not the reload succeeds.
          setSaved(true)
          onAddressSaved()
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: almanacSize.width,
    minHeight: almanacSize.height,
    flexDirection: 'row',
    gap: 16,
    padding: 12,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
  },
  texts: {flex: 1, gap: 6},
  title: {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  address: {flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 'auto', paddingVertical: 6},
  button: {
    alignSelf: 'flex-start',
    paddingHorizontal: 12,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
  },
  label: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.SECONDARY_BUTTON_TEXT},
})
