import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Path, Svg} from '#/platform/svg'
import {CollegeIcon, DocumentIcon, NewspaperIcon} from './icons'
import {THEME_COLORS} from './theme'

const SIGNS = {college: CollegeIcon, exam: DocumentIcon, article: NewspaperIcon}

interface PlaceholderTileProps {
  /** The kind of picture that is missing. */
  kind: keyof typeof SIGNS
  style?: StyleProp<ViewStyle>
}

/** The placeholder for a picture that is missing or fails to load. */
export function PlaceholderTile({kind, style}: PlaceholderTileProps) {
  const Sign = SIGNS[kind]
  return (
    <View style={[styles.tile, style]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%" viewBox="0 0 10 10" preserveAspectRatio="none">
          <Path d="M0 0h10L0 10Z" fill={THEME_COLORS.PURPLE_2} />
        </Svg>
      </View>
      {/* A browser would draw the sign itself below its ground. */}
      <View>
        <Sign size={20} color={THEME_COLORS.PURPLE_MAIN} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: THEME_COLORS.PURPLE_10,
  },
})
