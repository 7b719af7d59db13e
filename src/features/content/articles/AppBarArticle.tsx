import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {Bookmark} from '#/ui/Bookmark'
import {NavBackArrowSVG} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {THEME_COLORS} from '#/ui/theme'

interface AppBarArticleProps {
  name?: string
  isBookmarked?: boolean
  /** Missing until there is something to save. */
  onBookmark?: () => void
}

/** The way back, and a bookmark. It scrolls away with the text, which then has the whole screen. */
export function AppBarArticle({name, isBookmarked = false, onBookmark}: AppBarArticleProps) {
  const navigation = useNavigation()
  return (
    <View style={styles.bar}>
      <PressableFade onPress={() => navigation.goBack()} accessibilityLabel="Back" style={styles.back}>
        <NavBackArrowSVG />
      </PressableFade>
      {onBookmark && <Bookmark name={name || 'article'} isSaved={isBookmarked} onPress={onBookmark} />}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: 6,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  back: {paddingVertical: 16, paddingLeft: 12, paddingRight: 16},
})
