import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {BackButton} from '#/ui/BackButton'
import {SearchIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {FONTS} from '#/ui/theme'
import {navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION} from './routes'

interface HeaderNavigationProps {
  title?: string
  /** Of the icons and the title. */
  color: string
  bgColor?: string
  searchIcon?: boolean
  page_source?: string
  /** Goes back one screen unless told otherwise. */
  onBackPress?: () => void
}

const LONGEST_TITLE = 22
const TITLE_HEIGHT = 27

export function HeaderNavigation({
  title,
  color,
  bgColor,
  searchIcon,
  page_source,
  onBackPress,
}: HeaderNavigationProps) {
  const navigation = useNavigation()
  const search = () => navToScreen(navigation, APP_SCREENS.SEARCH_SCREEN, NAV_ACTION.NAVIGATE, {page_source})

  return (
    <View style={[styles.bar, {backgroundColor: bgColor}]}>
      <View style={styles.left}>
        <BackButton onPress={onBackPress} color={color} />
        {!!title && (
          <Text style={[styles.title, {color}]} numberOfLines={1} accessibilityRole="header">
            {title.length > LONGEST_TITLE ? `${title.slice(0, LONGEST_TITLE)}...` : title}
          </Text>
        )}
      </View>
      {searchIcon && (
        <PressableFade onPress={search} accessibilityLabel="Search" hitSlop={12} style={styles.search}>
          <SearchIcon color={color} />
        </PressableFade>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center', paddingHorizontal: 24, paddingVertical: 16},
  // As high before the title has come.
  left: {flex: 1, minHeight: TITLE_HEIGHT, flexDirection: 'row', alignItems: 'center'},
  title: {
    flexShrink: 1,
    marginHorizontal: 12,
    fontSize: 18,
    lineHeight: TITLE_HEIGHT,
    fontFamily: FONTS.POPPINS_REGULAR,
  },
  search: {marginLeft: 4},
})
