/*
 * Draws a title bar that shortens long titles and can carry a search button. The bar itself comes
 * from `TitleBar`; this component adds the colours, the length limit and the jump to the search
 * screen.
 */
import {useNavigation} from '@react-navigation/native'
import {StyleSheet} from 'react-native'
import {SearchIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {TitleBar, type TitleBarProps} from '#/ui/TitleBar'
import {navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION} from './routes'

interface HeaderNavigationProps extends TitleBarProps {
  /** The colour of the icons and the title. */
  color: string
  bgColor?: string
  searchIcon?: boolean
  page_source?: string
}

/**
 * Counted without the dots, so a title of 23 characters is shown as 22 plus "...", which is longer
 * than the original.
 */
const MAX_TITLE_LENGTH = 22

/** The header of reviews, questions and questionnaires, with an optional search button. */
export function HeaderNavigation({
  title = '',
  color,
  bgColor,
  searchIcon,
  page_source,
  onBackPress,
}: HeaderNavigationProps) {
  // Taken from the context, so the header must be rendered inside a navigation container.
  const navigation = useNavigation()
  // Passes `page_source` on to the search screen as a route parameter; without the prop, its value
  // there is undefined.
  const search = () => navToScreen(navigation, APP_SCREENS.SEARCH_SCREEN, NAV_ACTION.NAVIGATE, {page_source})

  return (
    <TitleBar
      title={title.length > MAX_TITLE_LENGTH ? `${title.slice(0, MAX_TITLE_LENGTH)}...` : title}
      onBackPress={onBackPress}
      color={color}
      style={[styles.bar, {backgroundColor: bgColor}]}
      titleStyle={{color}}
    >
      {searchIcon && (
        <PressableFade onPress={search} accessibilityLabel="Search" hitSlop={12} style={styles.search}>
          <SearchIcon color={color} />
        </PressableFade>
      )}
    </TitleBar>
  )
}

const styles = StyleSheet.create({
  bar: {height: 59, gap: 12, paddingHorizontal: 24},
  search: {marginLeft: 4},
})
