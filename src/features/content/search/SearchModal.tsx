/*
 * Keeps the typed text and chooses what to show below the search bar. The text goes to useSearch,
 * which returns the trending searches and the results, and to useOpenRow, which opens or asks the
 * pressed row and reports it. Trending searches show while there is no text or no result, and
 * results or the offer to ask a question come below them.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import type {ScreenProps} from '#/navigation/routes'
import {showStatusBar} from '#/platform/statusBar'
import {MyQnaLandingScreen} from '#/shared/questions/MyQnaLandingScreen'
import {AboveKeyboard, BarSpace} from '#/ui/form/AboveKeyboard'
import {useInsets} from '#/ui/insets'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS} from '#/ui/theme'
import {SearchBar} from './SearchBar'
import {SearchResults, Spinner, TrendingSearches} from './SearchRows'
import {useOpenRow} from './useOpenRow'
import {useSearch} from './useSearch'

/** A shorter text without results is probably still being typed. */
const MIN_LENGTH = 3

/** The search of the whole app, with results while the student types. */
export function SearchModal({route}: ScreenProps<'SearchScreen'>) {
  const insets = useInsets()
  // Never starts with a space, because the handler trims it. Typing only spaces leaves it empty.
  const [text, setText] = useState('')
  const panel = useRef<ScrollView>(null)
  const {trending, isLoadingTrending, results, isSearching, hasFailed, retry} = useSearch(text)
  const {open, ask} = useOpenRow(text, route.params.page_source)

  // One row means that nothing was found, as the last row is the question. For "exam", the rows
  // "Exams" and "exam" make a list, and "exam" alone leads to the panel. The text is checked too,
  // since useSearch keeps older rows: if the search for "exam" fails after "exa", the single row
  // "exa" doesn't match and no panel appears.
  const hasFound = text !== '' && results.length > 1
  // The answer always has a row that offers to ask the text as a question.
  const hasFoundNothing =
    text.length >= MIN_LENGTH && results.length === 1 && String(results[0]?.title) === text

  // Without useCallback, the effect would run again after each render while the screen has focus.
  useFocusEffect(
    useCallback(
      () => showStatusBar({translucent: true, color: COLORS.WHITE_COLOR, style: 'dark-content'}),
      [],
    ),
  )

  // Trending searches and results load independently, so both spinners can show at once. After a
  // failed search, the rows of the last one can stay below the message.
  return (
    <AboveKeyboard isWholeScreen style={styles.screen}>
      <View style={[styles.page, {paddingTop: insets.top + 8}]}>
        <SearchBar text={text} onChangeText={typed => setText(typed.trimStart())} />
        {hasFailed && <TryAgain message="The search didn’t get through." onPress={retry} />}
        {isLoadingTrending ? (
          <Spinner />
        ) : (
          (!text || !results.length) &&
          trending.length > 0 && <TrendingSearches rows={trending} onOpen={open} />
        )}
        {isSearching ? (
          <Spinner />
        ) : hasFound ? (
          <SearchResults rows={results} onOpen={open} onAsk={ask} />
        ) : (
          hasFoundNothing && (
            <ScrollView
              ref={panel}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={styles.panel}
              // Shows the text and the button, if the space above the keyboard is too small for everything.
              onContentSizeChange={() => panel.current?.scrollToEnd({animated: false})}
            >
              <MyQnaLandingScreen
                h1Text="Search not found"
                h4Text="Brain freeze on finding what you need? Ask us your question and we'll guide you right."
                buttonText="Ask a Question"
                questionText={text}
              />
            </ScrollView>
          )
        )}
      </View>
      <BarSpace isWholeScreen />
    </AboveKeyboard>
  )
}

/**
 * `flexGrow` lets the panel fill the free height, and still grow beyond it and scroll.
 */
const styles = StyleSheet.create({
  panel: {flexGrow: 1},
  screen: {flex: 1, backgroundColor: COLORS.WHITE_COLOR},
  page: {flex: 1, gap: 16, paddingHorizontal: 16},
})
