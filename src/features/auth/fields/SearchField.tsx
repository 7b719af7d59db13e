import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {NavBackArrowSVG} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {TextInput} from '#/ui/TextInput'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface Props {
  placeholder?: string
  value: string
  /** Told the text without blanks at its start or in a row. */
  onChangeText: (text: string) => void
  onBackPress?: () => void
  style?: StyleProp<TextStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** What a list of options is searched with. */
export const SearchField = ({
  placeholder = 'Search',
  value,
  onChangeText,
  onBackPress,
  style,
  containerStyle,
}: Props) => (
  <View style={[styles.box, containerStyle]}>
    {onBackPress && (
      <PressableFade onPress={onBackPress} accessibilityLabel="Back" hitSlop={12} style={styles.back}>
        <NavBackArrowSVG />
      </PressableFade>
    )}
    <TextInput
      role="searchbox"
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      autoCorrect={false}
      returnKeyType="search"
      value={value}
      onChangeText={text => onChangeText(text.replace(/\s{2,}/g, ' ').trimStart())}
      style={[styles.input, style]}
    />
  </View>
)

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.DARK_MAIN,
  },
  back: {marginStart: 16},
  input: {
    flex: 1,
    alignSelf: 'stretch',
    paddingHorizontal: 16,
    fontSize: 16,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.BLACK_5,
  },
})
