/*
 * Shows a bought e-book with its cover, title and a button that opens it in the app's reader. A
 * press is first reported and then navigates into the e-library stack, passing the PDF's address
 * and the title along.
 */
import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {PurchasedEbook} from '#/services/Product'
import {BookCover} from '#/ui/BookCover'
import {DownloadIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {reportTap} from './reportTap'

/**
 * Spread into the card's style and also used for the loading skeleton, so that the placeholders
 * take up the same room as the cards that replace them.
 */
export const ebookSize = {width: 128, height: 245}

export function EbookCard({item}: {item: PurchasedEbook}) {
  const navigation = useNavigation()

  // Names both the stack and the screen inside it, since the reader belongs to another stack than
  // this card.
  function read() {
    reportTap('ebook', item.id)
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.BOOK_READER_VIEW_SCREEN,
      params: {pdf_url: item.ebook_pdf, title: item.title},
    })
  }

  return (
    <View style={styles.card}>
      <BookCover uri={item.logo} />
      <CustomText numberOfLines={2} style={styles.title}>
        {item.title}
      </CustomText>
      <PressableFade
        onPress={read}
        accessibilityLabel={`Read now: ${item.title}`}
        hitSlop={8}
        style={styles.button}
      >
        <DownloadIcon size={14} color={THEME_COLORS.WHITE_COLOR} />
        <CustomText style={styles.label}>Read now</CustomText>
      </PressableFade>
    </View>
  )
}

/**
 * The card's height is fixed, and the button's automatic top margin takes up what is left. Buttons
 * therefore line up across the row whether a title fills one line or two.
 */
const styles = StyleSheet.create({
  card: {
    ...ebookSize,
    padding: 8,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
  },
  title: {marginTop: 6, fontSize: 11, lineHeight: 16, fontFamily: FONTS.POPPINS_SEMI_BOLD},
  button: {
    height: 28,
    marginTop: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 6,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  label: {color: THEME_COLORS.WHITE_COLOR, fontFamily: FONTS.POPPINS_MEDIUM},
})
