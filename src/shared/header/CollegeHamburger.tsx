import {useNavigation} from '@react-navigation/native'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {useAskQuestion} from '#/shared/questions/useAskQuestion'
import {AskQuestionSVG} from '#/ui/AskQuestionSVG'
import {BackButton} from '#/ui/BackButton'
import {PressableFade} from '#/ui/PressableFade'
import {SearchFieldWithIcon} from '#/ui/SearchFieldWithIcon'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

interface CollegeHamburgerProps {
  /** What the screen lists, for the text "Search Exams..". */
  searchPlaceHolder?: string
  /** Tells the search and the question form where the student came from. */
  page_source?: string
  /** Replaces the parameters for the question form. */
  askParams?: object
  /** By default, the arrow goes back one screen. */
  onBackPress?: () => void
  containerStyle?: StyleProp<ViewStyle>
}

/** The header of every listing: back, search, and "Ask". */
export function CollegeHamburger({
  searchPlaceHolder,
  page_source,
  askParams = {page_source, page_source_type: page_source},
  onBackPress,
  containerStyle,
}: CollegeHamburgerProps) {
  const navigation = useNavigation()
  const ask = useAskQuestion(askParams)
  const search = () => navToScreen(navigation, APP_SCREENS.SEARCH_SCREEN, NAV_ACTION.NAVIGATE, {page_source})

  return (
    <View style={[styles.header, containerStyle]}>
      <BackButton onPress={onBackPress} style={styles.back} />
      <SearchFieldWithIcon
        isActive={false}
        placeholder={searchPlaceHolder}
        onClick={search}
        containerStyle={styles.search}
      />
      <PressableFade onPress={ask} accessibilityLabel="Ask a question" style={styles.ask}>
        <AskQuestionSVG />
        <CustomText style={styles.askLabel}>Ask</CustomText>
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: 12,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  back: {paddingVertical: 6, paddingRight: 10},
  search: {flex: 1},
  // The touch target reaches up to the search field and the edge of the screen.
  ask: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    marginLeft: 4,
    marginRight: -10,
  },
  askLabel: {
    fontSize: 10,
    lineHeight: 14,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.GRAY_SCALE_500,
  },
})
