/*
 * Draws the lists of the search screen and its loading indicator. Both lists hand the whole
 * pressed row to their callbacks and leave navigation and reports to the caller. The results
 * differ in that their last row isn't a result: it is taken off the list and becomes the button
 * below it.
 */
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import type {SearchRow} from '#/services/BaseCommonService'
import {TrendingIcon} from '#/ui/icons'
import {List} from '#/ui/List'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/**
 * `onOpen` gets the whole row, because useOpenRow compares its title and URL and reports its type
 * and ranking.
 */
interface RowsProps {
  rows: SearchRow[]
  onOpen: (row: SearchRow) => void
}

/**
 * SearchModal renders this only with at least one row, so the heading doesn't stand alone.
 */
export const TrendingSearches = ({rows, onOpen}: RowsProps) => (
  <List
    data={rows}
    keyExtractor={keyOf}
    style={styles.trending}
    ListHeaderComponent={
      <CustomText role="heading" style={styles.heading}>
        Trending Searches
      </CustomText>
    }
    renderItem={({item: row}) => (
      <PressableFade onPress={() => onOpen(row)} accessibilityRole="link" style={styles.row}>
        <TrendingIcon size={16} color={THEME_COLORS.PURPLE_MAIN} />
        <CustomText style={styles.title}>{row.title}</CustomText>
      </PressableFade>
    )}
  />
)

/** The results. The last row of an answer always offers to ask the text as a question. */
export function SearchResults({rows, onOpen, onAsk}: RowsProps & {onAsk: (row: SearchRow) => void}) {
  // For the rows "Exams" and "exam", the list shows "Exams" and the button asks "exam". Without
  // rows, `question` is undefined and there is no button. Code that filters or sorts the rows
  // before this point has to keep the question last, or a real result would turn into the button.
  const question = rows.at(-1)
  return (
    <List
      data={rows.slice(0, -1)}
      keyExtractor={keyOf}
      ListFooterComponent={
        question && (
          <PressableFade onPress={() => onAsk(question)} style={styles.ask}>
            <CustomText style={styles.askLabel}>{`Ask Question : "${question.title}"`}</CustomText>
          </PressableFade>
        )
      }
      renderItem={({item: row}) => (
        <PressableFade onPress={() => onOpen(row)} accessibilityRole="link" style={styles.row}>
          <CustomText style={styles.title}>{row.title}</CustomText>
          {!!row.type && <TypeChip type={row.type} />}
        </PressableFade>
      )}
    />
  )
}

/**
 * Rendered only for a type that isn't empty. The `!!` at the call matters: a bare '' would end up
 * as text outside a text component, which React Native doesn't allow.
 */
const TypeChip = ({type}: {type: string}) => (
  <View style={styles.chip}>
    <CustomText fontSize={10} lineHeight={16} numberOfLines={1}>
      {type}
    </CustomText>
  </View>
)

export const Spinner = () => (
  <ActivityIndicator size="small" color={THEME_COLORS.PURPLE_MAIN} accessibilityLabel="Loading" />
)

/** Rows have no id: two may have the same title, and some have no URL. */
const keyOf = (_: SearchRow, index: number) => String(index)

/**
 * `title` takes the width that the icon or chip leaves. The chip gets 30% of the row at most, and
 * its single line is cut off there, so a long type can't squeeze out the title.
 */
const styles = StyleSheet.create({
  // Only as high as its rows, so that the spinner shows below them.
  trending: {flexGrow: 0},
  heading: {
    paddingBottom: 8,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingVertical: 8},
  title: {flex: 1, fontSize: 13, color: THEME_COLORS.DARK_MAIN},
  chip: {
    maxWidth: '30%',
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 4,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  ask: {
    alignItems: 'center',
    marginVertical: 16,
    padding: 12,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  askLabel: {
    fontSize: 13,
    fontFamily: FONTS.POPPINS_MEDIUM,
    textAlign: 'center',
    color: THEME_COLORS.DARK_MAIN,
  },
})
