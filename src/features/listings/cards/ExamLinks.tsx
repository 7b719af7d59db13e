import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {College} from '#/services/ListingServices'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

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
      <CustomText color={THEME_COLORS.PURPLE_7}>Exams</CustomText>
      <View style={styles.names}>
        {exams.slice(0, SHOWN).map(({exam_short_name, exam_name, exam_slug}, index) => (
          <PressableFade
            key={exam_slug}
            accessibilityRole="link"
            onPress={() => openExam(exam_slug)}
            hitSlop={TOUCH}
            style={index === 0 ? styles.first : styles.second}
          >
            <CustomText color={THEME_COLORS.DARK_4} numberOfLines={1}>
              {exam_short_name || exam_name}
              {index === 0 && exams.length > 1 && ','}
            </CustomText>
          </PressableFade>
        ))}
        {exams.length > SHOWN && (
          <PressableFade accessibilityRole="link" onPress={onMore} hitSlop={TOUCH}>
            <CustomText color={THEME_COLORS.PURPLE_MAIN}>+{exams.length - SHOWN} more</CustomText>
          </PressableFade>
        )}
      </View>
    </View>
  )
}

// Upwards there is only the heading, sideways the next name.
const TOUCH = {top: 14, bottom: 10, left: 2, right: 2}

const styles = StyleSheet.create({
  // On a narrow phone the next column goes below.
  column: {flexGrow: 1, flexShrink: 1, flexBasis: 160},
  names: {flexDirection: 'row', gap: 4},
  // The second name gives way before the first does.
  first: {flexShrink: 1},
  second: {flexShrink: 1000},
})
