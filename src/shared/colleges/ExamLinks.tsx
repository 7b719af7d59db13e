import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {listOf, textOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {College} from '#/services/ListingServices'
import {cardTexts} from '#/ui/cardTexts'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'

interface ExamLinksProps {
  exams: College['exams']
  onMore: () => void
}

/** The exams that a college accepts: the first two, and a link to the others. */
export function ExamLinks({exams, onMore}: ExamLinksProps) {
  const navigation = useNavigation()
  const links = listOf(exams).flatMap(({exam_short_name, exam_name, exam_slug}) => {
    const name = textOf(exam_short_name) || textOf(exam_name)
    return name ? [{name, url: textOf(exam_slug)}] : []
  })
  if (!links.length) return null
  const shown = links.slice(0, 2)
  const others = links.length - shown.length

  const openExam = (url?: string) => {
    if (!url) return
    navToScreen(navigation, APP_SCREENS.EXAM_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.EXAM_DETAIL_WEB_VIEW_SCREEN,
      params: {url, page_source: 'CollegeListing'},
    })
  }

  return (
    <View style={styles.column}>
      <Text style={cardTexts.label}>Exams</Text>
      <View style={styles.line}>
        {shown.map(({name, url}, index) => (
          <PressableFade
            key={name}
            accessibilityRole="link"
            onPress={() => openExam(url)}
            style={[styles.link, cardTexts.shrinking]}
          >
            <Text numberOfLines={1} style={cardTexts.detail}>
              {name}
              {index < shown.length - 1 && ','}
            </Text>
          </PressableFade>
        ))}
        {others > 0 && (
          <PressableFade accessibilityRole="link" onPress={onMore} style={[styles.link, styles.whole]}>
            <Text numberOfLines={1} style={cardTexts.more}>
              +{others} more
            </Text>
          </PressableFade>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // Not `flexShrink`: phones would squeeze the names instead of wrapping the row.
  column: {flexGrow: 1, maxWidth: '100%'},
  line: {flexDirection: 'row', gap: 4},
  // Enlarges the touch target, not the layout.
  link: {minWidth: 44, paddingVertical: 13, marginVertical: -13},
  whole: {flexShrink: 0},
})
