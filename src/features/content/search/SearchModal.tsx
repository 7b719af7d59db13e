import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import type {ScreenProps} from '#/navigation/routes'
import {showStatusBar} from '#/platform/statusBar'
import {MyQnaLandingScreen} from '#/shared/questions/MyQnaLandingScreen'
import {AboveKeyboard} from '#/ui/form/AboveKeyboard'
import {useInsets} from '#/ui/insets'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS} from '#/ui/theme'
import {SearchBar} from './SearchBar'
import {SearchResults, TrendingSearches, Waiting} from './SearchRows'
import {useOpenRow} from './useOpenRow'
import {useSearch} from './useSearch'

/** Shorter texts are still being typed. */
const LONG_ENOUGH = 3

/** The shortest way to anything: it answers while the student types. */
export function SearchModal({route}: ScreenProps<'SearchScreen'>) {
  const insets = useInsets()
  const [text, setText] = useState('')
  const panel = useRef<ScrollView>(null)
  const {trending, isFindingTrending, results, isSearching, isLost, retry} = useSearch(text)
  const {open, ask} = useOpenRow(text, route.params.page_source)

  const hasFound = text !== '' && results.length > 1
  // The one row that always comes offers to ask the text as a question.
  const hasFoundNothing =
    text.length >= LONG_ENOUGH && results.length === 1 && String(results[0]?.title) === text

  useFocusEffect(
    useCallback(
      () => showStatusBar({translucent: true, color: COLORS.WHITE_COLOR, style: 'dark-content'}),
      [],
    ),
  )

  return (
    <AboveKeyboard isWholeScreen style={styles.screen}>
      <View style={[styles.page, {paddingTop: insets.top + 8, paddingBottom: insets.bottom}]}>
        <SearchBar text={text} onChangeText={typed => setText(typed.trimStart())} />
        {isLost && <TryAgain message="The search didn’t get through." onPress={retry} />}
        {isFindingTrending ? (
          <Waiting />
        ) : (
          (!text || !results.length) &&
          trending.length > 0 && <TrendingSearches rows={trending} onOpen={open} />
        )}
        {isSearching ? (
          <Waiting />
        ) : hasFound ? (
          <SearchResults rows={results} onOpen={open} onAsk={ask} />
        ) : (
          hasFoundNothing && (
            <ScrollView
              ref={panel}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={styles.panel}
              // Above the keyboard of a small phone is no room for all of it. The words and the button matter most.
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
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  panel: {flexGrow: 1},
  screen: {flex: 1},
  page: {flex: 1, gap: 16, paddingHorizontal: 16, backgroundColor: COLORS.WHITE_COLOR},
})
