import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {IdpOption} from '#/services/IdpService'
import {searchAnywhere} from '#/ui/form/searchOptions'
import {ChevronDownIcon, SearchIcon} from '#/ui/icons'
import {List} from '#/ui/List'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {CustomText, Heading3, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, labelOf} from './Choice'
import {look, MARK} from './look'

interface Props extends Choices {
  text: string
  /** Shows a magnifier on the left instead of an arrow on the right. */
  searchIcon?: boolean
  /** Shows the chosen option instead of `text`. */
  showsChoice?: boolean
}

const nameOf = (option: IdpOption) => labelOf(option, 'name', 'exam_short_name', 'short_name', 'value')
const chosenFirst = (options: IdpOption[]) => [
  ...options.filter(({selected}) => selected),
  ...options.filter(({selected}) => !selected),
]

/** A field that opens a sheet with all options and a search. */
export function IdpDropdown({options, text, searchIcon, showsChoice, onPress, isSingle}: Props) {
  const [isOpen, setOpen] = useState(false)
  const [typed, setTyped] = useState<string>()
  // Sorted only when the sheet opens: otherwise rows would move during a tap.
  const [opened, setOpened] = useState(options)
  const choice = showsChoice ? options.find(({selected}) => selected) : undefined
  const label = choice ? nameOf(choice) : text
  const found = typed === undefined ? opened : searchAnywhere(options, typed, nameOf)

  const open = () => {
    setTyped(undefined)
    setOpened(chosenFirst(options))
    setOpen(true)
  }

  return (
    <>
      <PressableFade
        accessibilityLabel={choice ? `${text}: ${label}` : text}
        accessibilityState={{expanded: isOpen}}
        activeOpacity={0.8}
        onPress={open}
        style={[look.card, styles.field, showsChoice && styles.answer]}
      >
        {searchIcon && <SearchIcon color="#2a2a2a" />}
        <CustomText
          numberOfLines={showsChoice ? 2 : 1}
          style={[styles.text, showsChoice && styles.answerText, choice && styles.chosen]}
        >
          {label}
        </CustomText>
        {!searchIcon && <ChevronDownIcon size={showsChoice ? 18 : undefined} />}
      </PressableFade>
      <Sheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={text.replace(/\.+$/, '')}
        search={{value: typed ?? '', onChangeText: setTyped, placeholder: text}}
        height="80%"
      >
        <List
          // What a search finds starts at its top.
          key={typed}
          data={found}
          keyExtractor={({id}) => `${id}`}
          // Fills the sheet at once.
          initialNumToRender={20}
          style={styles.list}
          contentContainerStyle={styles.rows}
          ListHeaderComponent={<Heading3 text="Popular" textStyle={styles.popular} />}
          ListEmptyComponent={<Heading4 text="No Result Found" />}
          renderItem={({item}) => (
            <Choice
              option={item}
              label={nameOf(item)}
              isSingle={isSingle}
              onPress={() => {
                setOpen(false)
                onPress(item)
              }}
              style={styles.row}
            >
              <Heading4 text={nameOf(item)} style={styles.name} textStyle={styles.medium} />
              <View style={[styles.ring, item.selected && styles.ringOn]} />
            </Choice>
          )}
        />
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 16,
    paddingHorizontal: 16,
    paddingVertical: 20,
    borderRadius: 12,
  },
  // Narrower, since two of these fit into a row.
  answer: {gap: 4, paddingHorizontal: 10},
  answerText: {fontSize: 14},
  text: {flex: 1, fontSize: 16, lineHeight: 22, color: THEME_COLORS.DARK_4},
  chosen: {color: COLORS.BLACK_COLOR},
  list: {flex: 1},
  rows: {paddingHorizontal: 24, paddingBottom: 100},
  popular: {fontWeight: '700', marginVertical: 12},
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: 6, gap: 12},
  name: {flex: 1},
  medium: {fontFamily: FONTS.POPPINS_MEDIUM},
  ring: {width: 20, height: 20, borderRadius: 10, borderWidth: 1, borderColor: THEME_COLORS.PURPLE_3},
  ringOn: {borderWidth: 5, borderColor: MARK},
})
