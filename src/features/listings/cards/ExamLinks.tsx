import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {College} from '#/services/ListingServices'
import {Text} from '#/ui/Text'
import {textStyles} from './textStyles'

interface ExamLinksProps {
  exams: NonNullable<College['exams']>
  onMore: () => void
}

const SHOWN = 2

/** The exams that a college accepts: the first ones by name, the others on its page. */
export function ExamLinks({exams, onMore}: ExamLinksProps) {
  const navigation = useNavigation()
  const openExam = (url: string) =>
    navToScreen(navigation, APP_SCREENS.EXAM_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.EXAM_DETAIL_WEB_VIEW_SCREEN,
      params: {url, page_source: 'CollegeListing'},
    })

  return (
    <View style={styles.column}>
      <Text style={textStyles.label}>Exams</Text>
      <View style={styles.names}>
        {exams.slice(0, SHOWN).map(({exam_short_name, exam_name, exam_slug}, index) => (
          <Text
            key={exam_slug}
            accessibilityRole="link"
            onPress={() => openExam(exam_slug)}
            style={[textStyles.detail, index === 0 ? styles.first : styles.next]}
          >
            {exam_short_name || exam_name}
            {index === 0 && exams.length > 1 && ','}
          </Text>
        ))}
        {exams.length > SHOWN && (
          <Text accessibilityRole="link" onPress={onMore} style={[textStyles.more, styles.next]}>
            +{exams.length - SHOWN} more
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // On a narrow phone the next column goes below.
  column: {flexGrow: 1, flexShrink: 1, flexBasis: 160},
  // A name that is cut off says little, so what doesn't fit goes below.
  names: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 4, rowGap: 4},
  // Easier to hit than they look, and a second line leaves the first one its taps.
  first: {maxWidth: '100%', paddingVertical: 11, marginVertical: -11},
  next: {maxWidth: '100%', paddingTop: 2, marginTop: -2, paddingBottom: 11, marginBottom: -11},
})
