import {useState, useSyncExternalStore} from 'react'
import {StyleSheet, View} from 'react-native'
import {OptionsLoading} from '#/ui/form/WithOptions'
import {Heading3} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {IdpDropdown} from './kit/IdpDropdown'
import {IdpQuestionScreen, RevealedErrorLine} from './kit/IdpQuestionScreen'
import {ShowSelectedOptions} from './kit/ShowSelectedOptions'
import {type Ask, type Choices, isChosen, questionIn, type Step} from './questionnaire'
import type {Problem} from './stepRules'
import type {Wizard} from './wizard'

/** How many options show at first, and how many follow whenever the student comes near the end of the page. */
const BATCH = 40

/**
 * The page of a step: its questions, some of them side by side. A slow phone would freeze with thousands of options, so
 * they follow as the student scrolls. The next question waits for the end of the list, since it would move otherwise.
 */
export function Questions({wizard, step}: {wizard: Wizard; step: Step}) {
  const {heading, subheading, asks, foot: Foot} = step
  const {form, missing} = useSyncExternalStore(wizard.subscribe, wizard.getState)
  const [shown, setShown] = useState(BATCH)
  const inRow = asks.filter(({flex}) => flex)
  const listed = asks.filter(({flex}) => !flex)

  /** The number of options above each question, and at last of all. */
  const above = [0]
  for (const {question, showsFew} of listed) {
    const {options = []} = questionIn(form, question)
    above.push((above.at(-1) ?? 0) + (showsFew ? 0 : options.length))
  }
  const isWhole = shown > (above.at(-1) ?? 0)
  // The page has to scroll to an error, also below a long list.
  const needed = above[listed.findIndex(({question}) => question === missing?.question)] ?? 0
  if (needed >= shown) setShown(needed + BATCH)

  return (
    <IdpQuestionScreen
      heading={heading}
      subheading={subheading}
      onNearEnd={() => !isWhole && setShown(shown + BATCH)}
    >
      {inRow.length > 0 && (
        <>
          <Problems wizard={wizard} asks={inRow} />
          <View style={styles.row}>
            {inRow.map(ask => (
              <View key={ask.question} style={{flex: ask.flex}}>
                <AskedQuestion wizard={wizard} ask={ask} />
              </View>
            ))}
          </View>
        </>
      )}
      {listed.map((ask, index) => {
        const atMost = shown - (above[index] ?? 0)
        return atMost > 0 && <AskedQuestion key={ask.question} wizard={wizard} ask={ask} atMost={atMost} />
      })}
      {Foot && isWhole && <Foot wizard={wizard} />}
    </IdpQuestionScreen>
  )
}

/** The errors for these questions. */
function Problems({wizard, asks}: {wizard: Wizard; asks: Ask[]}) {
  const {missing, tooMany} = useSyncExternalStore(wizard.subscribe, wizard.getState)
  const isHere = (problem?: Problem) => !!problem && asks.some(({question}) => question === problem.question)
  const isFull = isHere(tooMany)
  return (
    <>
      {/* A hidden line only keeps its space, which the next one takes over. */}
      {missing && isHere(missing) && !(missing.isHidden && isFull) && <RevealedErrorLine {...missing} />}
      {tooMany && isFull && <RevealedErrorLine key={tooMany.count} {...tooMany} />}
    </>
  )
}

function AskedQuestion({wizard, ask, atMost}: {wizard: Wizard; ask: Ask; atMost?: number}) {
  const {form, loading} = useSyncExternalStore(wizard.subscribe, wizard.getState)
  const {
    question,
    line,
    look: Look,
    title,
    isSingle,
    search,
    searchIcon,
    showsChosen,
    keepsOptionsWhileLoading,
    showsFew,
  } = ask
  const state = questionIn(form, question)
  const {options = [], hasFailed} = state
  const isLoading = loading.includes(question) && !(keepsOptionsWhileLoading && options.length)
  const choices: Choices = {
    // The others stay the same objects, so that a tap renders only the options that change.
    options: options.map(option => (isChosen(state, option) ? {...option, selected: true} : option)),
    onPress: option => wizard.tap(question, option),
    isSingle,
  }

  return (
    <>
      {!!line && <Heading3 text={line} style={styles.line} />}
      {!ask.flex && <Problems wizard={wizard} asks={[ask]} />}
      {isLoading ? (
        <OptionsLoading />
      ) : hasFailed ? (
        <TryAgain message="We couldn’t load the options." onPress={() => wizard.retry(question)} />
      ) : (
        <>
          {search && <IdpDropdown {...choices} text={search} searchIcon={searchIcon} />}
          {(search || showsChosen) && <ShowSelectedOptions {...choices} />}
          <Look
            {...choices}
            options={showsFew ? choices.options : choices.options.slice(0, atMost)}
            title={title}
          />
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12},
  line: {marginTop: 32, marginBottom: 16},
})
