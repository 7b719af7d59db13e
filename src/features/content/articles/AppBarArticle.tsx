import {StyleSheet, View} from 'react-native'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {BackButton} from '#/ui/BackButton'
import {THEME_COLORS} from '#/ui/theme'

interface AppBarArticleProps {
  name?: string
  isBookmarked?: boolean
  /** Missing until the article is loaded. */
  onBookmark?: () => void
}

/** The header of an article, with its bookmark. It scrolls with the text, which then gets the whole screen. */
export function AppBarArticle({name, isBookmarked = false, onBookmark}: AppBarArticleProps) {
  return (
    <View style={styles.bar}>
      <BackButton style={styles.back} />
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
