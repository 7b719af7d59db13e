import {StyleSheet, View} from 'react-native'
import {NavBackArrowSVG} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {TextInput} from '#/ui/TextInput'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface Props {
  value: string
  /** Told the text without blanks at its start or in a row. */
  onChangeText: (text: string) => void
  onBackPress?: () => void
}

/** What a list of options is searched with. */
export const SearchField = ({value, onChangeText, onBackPress}: Props) => (
  <View style={styles.box}>
    {onBackPress && (
      <PressableFade onPress={onBackPress} accessibilityLabel="Back" hitSlop={12} style={styles.back}>
        <NavBackArrowSVG />
      </PressableFade>
    )}
    <TextInput
      role="searchbox"
      accessibilityLabel="Search"
      placeholder="Search"
      autoCorrect={false}
      returnKeyType="search"
      value={value}
      onChangeText={text => onChangeText(text.replace(/\s{2,}/g, ' ').trimStart())}
      style={styles.input}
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
