import type {ReactNode} from 'react'
import {type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {framedBox} from '#/ui/cardBox'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, NAME_LINES} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface EntityCardProps {
  kind: 'college' | 'exam' | 'article'
  name: string
  picture?: string
  pictureStyle?: StyleProp<ImageStyle>
  onPress: () => void
  /** At the right end, outside of the card's press area. */
  bookmark: ReactNode
  /** An additional line above the name. The children go below it. */
  above?: ReactNode
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The card of a college, an exam or an article in a block. */
export const EntityCard = ({
  kind,
  name,
  picture,
  pictureStyle,
  onPress,
  bookmark,
  above,
  children,
  style,
}: EntityCardProps) => (
  <View style={[cardStyles.card, style]}>
    <PressableFade onPress={onPress} accessibilityRole="link" style={styles.body}>
      <Picture
        uri={picture}
        style={[styles.picture, pictureStyle]}
        fallback={<PlaceholderTile kind={kind} style={[styles.picture, pictureStyle as ViewStyle]} />}
      />
      <View style={styles.texts}>
        {above}
        <CustomText numberOfLines={NAME_LINES} style={cardStyles.name}>
          {name}
        </CustomText>
        {children}
      </View>
    </PressableFade>
    <View style={styles.bookmark}>{bookmark}</View>
  </View>
)

/** The props for a single line of small text: `<CustomText {...cardLine}>`. */
export const cardLine = {numberOfLines: 1, fontSize: 11, lineHeight: 16, color: THEME_COLORS.GRAY_SCALE_500}

export const cardStyles = StyleSheet.create({
  card: {
    ...framedBox,
    flexDirection: 'row',
  },
  name: {fontSize: 13, lineHeight: 18, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
})

const styles = StyleSheet.create({
  body: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingStart: 12},
  picture: {width: 72, height: 72, borderRadius: 8},
  texts: {flex: 1, gap: 2},
  // Most of the bookmark's width is its press area, which may overlap the texts.
  bookmark: {marginStart: -8},
})
