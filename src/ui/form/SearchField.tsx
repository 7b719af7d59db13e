import {StyleSheet} from 'react-native'
import {TextInput} from '#/ui/TextInput'
import {FONTS, THEME_COLORS} from '#/ui/theme'

export interface SearchFieldProps {
  value: string
  /** Called with the text without leading or repeated spaces. */
  onChangeText: (text: string) => void
  placeholder?: string
}

/** The search field of a list. */
export const SearchField = ({value, onChangeText, placeholder = 'Search'}: SearchFieldProps) => (
  <TextInput
    role="searchbox"
    accessibilityLabel={placeholder}
    placeholder={placeholder}
    autoCorrect={false}
    returnKeyType="search"
    value={value}
    onChangeText={text => onChangeText(text.replace(/\s{2,}/g, ' ').trimStart())}
    style={styles.input}
  />
)

const styles = StyleSheet.create({
  input: {
    height: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.DARK_MAIN,
    fontSize: 16,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.BLACK_5,
  },
})
