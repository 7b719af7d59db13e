/*
 * Draws the search field, which holds no text of its own: it shows the `text` of its parent and
 * sends each change back through `onChangeText`. The clear button uses the same callback with an
 * empty text, so the parent has one place to handle both.
 */
import {StyleSheet, View} from 'react-native'
import {BackButton} from '#/ui/BackButton'
import {RoundCrossIconGray} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {TextInput} from '#/ui/TextInput'
import {COLORS, THEME_COLORS} from '#/ui/theme'

/**
 * The parent has to pass the changed text back as `text`. Otherwise the field would return to the
 * old one.
 */
interface SearchBarProps {
  text: string
  onChangeText: (text: string) => void
}

/** The search field, with buttons to go back and to clear it. */
export function SearchBar({text, onChangeText}: SearchBarProps) {
  return (
    <View style={styles.bar}>
      <BackButton style={styles.button} />
      <TextInput
        role="searchbox"
        placeholder={HINT}
        accessibilityLabel={HINT}
        placeholderTextColor={THEME_COLORS.DARK_4}
        value={text}
        onChangeText={onChangeText}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
      />
      {text !== '' && (
        <PressableFade onPress={() => onChangeText('')} accessibilityLabel="Clear" style={styles.button}>
          <RoundCrossIconGray width={16} height={16} />
        </PressableFade>
      )}
    </View>
  )
}

const HINT = 'Search for Colleges, Exams, Schools & more'

/**
 * The buttons are 48 high in a bar of 36, so they reach 6 beyond it above and below.
 */
const styles = StyleSheet.create({
  bar: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.PURPLE_MAIN,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  // Larger than their icons, so that they are easy to hit.
  button: {width: 40, height: 48, alignItems: 'center', justifyContent: 'center'},
  input: {flex: 1, height: '100%', fontSize: 12},
})
