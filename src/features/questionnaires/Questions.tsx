import {useSyncExternalStore} from 'react'
import {StyleSheet, View} from 'react-native'
import {OptionsLoading} from '#/ui/form/WithOptions'
import {Heading3} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {IdpDropdown} from './kit/IdpDropdown'
import {RevealedErrorLine} from './kit/IdpQuestionScreen'
import {ShowSelectedOptions} from './kit/ShowSelectedOptions'
import {type Ask, type Choices, isChosen, questionIn, type Step} from './questionnaire'
import type {Problem} from './stepRules'
import type {Wizard} from './wizard'

/** A step's questions, some of them side by side. */
export const Questions = ({wizard, step: {asks, foot: Foot}}: {wizard: Wizard; step: Step}) => {
  const inRow = asks.filter(({flex}) => flex)
  return (
    <>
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
      {asks
        .filter(({flex}) => !flex)
        .map(ask => (
          <AskedQuestion key={ask.question} wizard={wizard} ask={ask} />
        ))}
      {Foot && <Foot wizard={wizard} />}
    </>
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

function AskedQuestion({wizard, ask}: {wizard: Wizard; ask: Ask}) {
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
  } = ask
  const state = questionIn(form, question)
  const {options = [], hasFailed} = state
  const isLoading = loading.includes(question) && !(keepsOptionsWhileLoading && options.length)
  const choices: Choices = {
    options: options.map(option => ({...option, selected: isChosen(state, option)})),
    onPress: option => wizard.tap(ask, option),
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
          <Look {...choices} title={title} />
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12},
  line: {marginTop: 32, marginBottom: 16},
})
