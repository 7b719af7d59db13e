import {useNavigation} from '@react-navigation/native'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {Book} from '#/services/ELibraryService'
import {ThumbsDownIcon, ThumbsUpIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

/** Asks whether a book is helpful. Either answer opens the review form, with that answer filled in. */
export function HelpfulQuestion({book, style}: {book: Book; style?: StyleProp<ViewStyle>}) {
  const navigation = useNavigation()
  const answer = (flag: 0 | 1) =>
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.WRITE_REVIEW_SCREEN,
      params: {ebook_id: book.id, flag},
    })
  return (
    <View style={[styles.row, style]}>
      <CustomText style={styles.text}>Is this book helpful for you?</CustomText>
      <PressableFade onPress={() => answer(1)} accessibilityLabel={`Helpful: ${book.title}`} hitSlop={12}>
        <ThumbsUpIcon color={THEME_COLORS.DARK_5} />
      </PressableFade>
      <PressableFade onPress={() => answer(0)} accessibilityLabel={`Not helpful: ${book.title}`} hitSlop={12}>
        <ThumbsDownIcon color={THEME_COLORS.DARK_5} />
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 16},
  text: {flexShrink: 1},
})
