import {useCallback, useEffect, useRef} from 'react'
import {
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import {PressableFade, type PressableFadeProps} from './PressableFade'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from './scaling'
import {CustomText} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

interface TabsProps<Id> {
  tabs: readonly {id: Id; label: string}[]
  chosen?: Id
  /** Also called for a press on the selected tab. */
  onChoose: (id: Id) => void
  look?: Look
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}

/** A row of tabs that scrolls the selected one to its middle. */
export function Tabs<Id extends string | number>({
  tabs,
  chosen,
  onChoose,
  look = 'white',
  style,
  contentContainerStyle,
}: TabsProps<Id>) {
  const row = useRef<ScrollView>(null)
  const rowWidth = useRef(0)
  const places = useRef(new Map<Id | undefined, LayoutRectangle>())
  const reveal = useCallback((id?: Id) => {
    const place = places.current.get(id)
    if (place && rowWidth.current) row.current?.scrollTo({x: place.x + (place.width - rowWidth.current) / 2})
  }, [])
  useEffect(() => reveal(chosen), [chosen, reveal])

  return (
    <ScrollView
      ref={row}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      onLayout={({nativeEvent}) => {
        rowWidth.current = nativeEvent.layout.width
        reveal(chosen)
      }}
      style={[styles.row, style]}
      contentContainerStyle={[LOOKS[look].tabs, contentContainerStyle]}
    >
      {tabs.map(({id, label}) => (
        <Tab
          key={id}
          label={label}
          isChosen={id === chosen}
          onPress={() => onChoose(id)}
          onLayout={({nativeEvent}) => {
            places.current.set(id, nativeEvent.layout)
            if (id === chosen) reveal(id)
          }}
          look={look}
        />
      ))}
    </ScrollView>
  )
}

interface TabProps extends Pick<PressableFadeProps, 'onPress' | 'onLayout'> {
  label: string
  isChosen?: boolean
  look?: Look
}

/** A single tab, for rows that also hold other things. */
export function Tab({label, isChosen = false, look = 'white', ...props}: TabProps) {
  const {tab, chosen, text, chosenText} = LOOKS[look]
  return (
    <PressableFade
      {...props}
      activeOpacity={0.8}
      accessibilityRole="tab"
      aria-selected={isChosen}
      hitSlop={{top: 9, bottom: 9}}
      style={[tab, isChosen && chosen]}
    >
      <CustomText style={[text, isChosen && chosenText]}>{label}</CustomText>
    </PressableFade>
  )
}

const styles = StyleSheet.create({row: {flexGrow: 0, flexShrink: 0}})

/** Named after the background or the shape of the tabs. */
type Look = 'white' | 'warm' | 'products' | 'grey' | 'outlined' | 'boxed' | 'underlined' | 'halves'

interface TabLook {
  /** The row. */
  tabs?: ViewStyle
  tab: ViewStyle
  chosen: ViewStyle
  text?: TextStyle
  chosenText?: TextStyle
}

const {WHITE_COLOR, PURPLE_1, PURPLE_2, PURPLE_2_5, PURPLE_6, PURPLE_10, PURPLE_MAIN, DARK_4, DARK_MAIN} =
  THEME_COLORS
const chip: ViewStyle = {borderWidth: 1, borderRadius: 8, paddingHorizontal: 12, paddingVertical: 5}
const scaledChip: ViewStyle = {
  borderWidth: 1,
  borderRadius: actuatedNormalizeVertical(8),
  paddingHorizontal: actuatedNormalizeHorizontal(12),
  paddingVertical: actuatedNormalizeVertical(4),
}
const whiteChip: ViewStyle = {...scaledChip, borderColor: WHITE_COLOR, backgroundColor: WHITE_COLOR}
const lavender: ViewStyle = {borderColor: PURPLE_2, backgroundColor: PURPLE_1}
const greyText: TextStyle = {fontFamily: FONTS.POPPINS_MEDIUM, color: DARK_4}
const darkText: TextStyle = {fontFamily: FONTS.POPPINS_MEDIUM, color: DARK_MAIN}
const boldText: TextStyle = {fontFamily: FONTS.POPPINS_SEMI_BOLD}

const LOOKS: Record<Look, TabLook> = {
  white: StyleSheet.create({
    tabs: {gap: 8, paddingHorizontal: 16},
    tab: whiteChip,
    chosen: lavender,
    chosenText: boldText,
  }),
  warm: StyleSheet.create({
    tab: {...scaledChip, borderColor: COLORS.TRANSPARENT},
    chosen: {
      borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
      backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
      boxShadow: '0 1px 4px rgba(47, 45, 78, 0.12)',
    },
    chosenText: boldText,
  }),
  products: StyleSheet.create({
    tabs: {gap: 8},
    tab: whiteChip,
    chosen: lavender,
    text: greyText,
    chosenText: darkText,
  }),
  grey: StyleSheet.create({
    tabs: {gap: 8, paddingHorizontal: actuatedNormalizeHorizontal(16)},
    tab: {...chip, borderColor: COLORS.TRANSPARENT, backgroundColor: PURPLE_2_5},
    chosen: lavender,
    text: greyText,
    chosenText: darkText,
  }),
  outlined: StyleSheet.create({
    tabs: {gap: 8, paddingHorizontal: 16},
    tab: {...chip, borderColor: PURPLE_2, backgroundColor: WHITE_COLOR},
    chosen: {backgroundColor: PURPLE_10},
    text: darkText,
    chosenText: {color: PURPLE_MAIN},
  }),
  boxed: StyleSheet.create({
    tabs: {gap: 8},
    tab: {...chip, paddingVertical: 7, borderColor: COLORS.TRANSPARENT},
    chosen: {borderColor: PURPLE_2, backgroundColor: PURPLE_2_5},
    text: {fontSize: 13, lineHeight: 20, color: DARK_4},
    chosenText: darkText,
  }),
  underlined: StyleSheet.create({
    tabs: {flexGrow: 1, backgroundColor: WHITE_COLOR},
    tab: {
      flexGrow: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderBottomWidth: 3,
      borderColor: WHITE_COLOR,
    },
    chosen: {borderColor: PURPLE_MAIN},
    text: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_LIGHT, color: DARK_4},
    chosenText: {fontFamily: FONTS.POPPINS_MEDIUM, color: PURPLE_MAIN},
  }),
  halves: StyleSheet.create({
    tabs: {flexGrow: 1, borderWidth: 1, borderRadius: 8, borderColor: PURPLE_2, overflow: 'hidden'},
    tab: {
      flex: 1,
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: WHITE_COLOR,
    },
    chosen: {backgroundColor: PURPLE_2},
    text: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: PURPLE_6},
  }),
}
