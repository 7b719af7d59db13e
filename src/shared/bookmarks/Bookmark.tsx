import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {BookmarkIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {THEME_COLORS} from '#/ui/theme'

interface BookmarkProps {
  /** The name of what it saves, for screen readers. */
  name: string
  isSaved: boolean
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** The button that adds something to the shortlist or removes it (see useSaved.ts). */
export const Bookmark = ({name, isSaved, onPress, style}: BookmarkProps) => (
  <PressableFade
    onPress={onPress}
    hitSlop={4}
    accessibilityLabel={isSaved ? `Remove ${name} from shortlist` : `Shortlist ${name}`}
    style={[styles.corner, style]}
  >
    <BookmarkIcon size={SIZE} color={isSaved ? THEME_COLORS.BLUE_2 : THEME_COLORS.DARK_5} filled={isSaved} />
  </PressableFade>
)

const SIZE = Math.ceil(SCREEN.WIDTH * 0.045)

// The touch target is larger than the icon, which is ten points away from the corner.
const styles = StyleSheet.create({corner: {width: 44, height: 44, alignItems: 'flex-end', padding: 10}})
