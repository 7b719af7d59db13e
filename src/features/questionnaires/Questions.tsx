import {useSyncExternalStore} from 'react'
import {StyleSheet, View} from 'react-native'
import {OptionsLoading} from '#/ui/form/WithOptions'
import {Heading3} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {IdpDropdown} from './kit/IdpDropdown'
import {SoughtErrorLine} from './kit/IdpQuestionScreen'
import {ShowSelectedOptions} from './kit/ShowSelectedOptions'
import {type Ask, type Choices, isChosenIn, questionIn, type Step} from './questionnaire'
import type {Problem} from './stepRules'
import type {Wizard} from './wizard'

/** What a step asks, one below the other, or side by side where they share a row. */
export const Questions = ({wizard, step: {asks, foot: Foot}}: {wizard: Wizard; step: Step}) => {
  const inRow = asks.filter(({share}) => share)
  return (
    <>
      {inRow.length > 0 && (
        <>
          <Problems wizard={wizard} asks={inRow} />
          <View style={styles.row}>
            {inRow.map(ask => (
              <View key={ask.of} style={{flex: ask.share}}>
                <AskedQuestion wizard={wizard} ask={ask} />
              </View>
            ))}
          </View>
        </>
      )}
      {asks
        .filter(({share}) => !share)
        .map(ask => (
          <AskedQuestion key={ask.of} wizard={wizard} ask={ask} />
        ))}
      {Foot && <Foot wizard={wizard} />}
    </>
  )
}

/** What is wrong with the answers to these questions. */
function Problems({wizard, asks}: {wizard: Wizard; asks: Ask[]}) {
  const {refusal, tooMany} = useSyncExternalStore(wizard.subscribe, wizard.getState)
  const isHere = (problem?: Problem) => !!problem && asks.some(({of}) => of === problem.of)
  const isFull = isHere(tooMany)
  return (
    <>
      {/* The room of a line that is over is taken by the next one. */}
      {refusal && isHere(refusal) && !(refusal.isOver && isFull) && <SoughtErrorLine {...refusal} />}
      {tooMany && isFull && <SoughtErrorLine key={tooMany.count} {...tooMany} />}
    </>
  )
}

function AskedQuestion({wizard, ask}: {wizard: Wizard; ask: Ask}) {
  const {form, awaited} = useSyncExternalStore(wizard.subscribe, wizard.getState)
  const {of, line, look: Look, title, isSingle, search, searchIcon, showsChosen, staysWhileLoading} = ask
  const asked = questionIn(form, of)
  const {options = [], isLost} = asked
  const isLoading = awaited.includes(of) && !(staysWhileLoading && options.length)
  const choices: Choices = {
    options: options.map(option => ({...option, selected: isChosenIn(asked, option)})),
    onPress: option => wizard.tap(ask, option),
    isSingle,
  }

  return (
    <View>
      {!!line && <Heading3 text={line} style={styles.line} />}
      {!ask.share && <Problems wizard={wizard} asks={[ask]} />}
      {isLoading ? (
        <OptionsLoading />
      ) : isLost ? (
        <TryAgain message="We couldn’t load the options." onPress={() => wizard.retry(of)} />
      ) : (
        <>
          {search && <IdpDropdown {...choices} text={search} searchIcon={searchIcon} />}
          {(search || showsChosen) && <ShowSelectedOptions {...choices} />}
          <Look {...choices} title={title} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12},
  line: {marginTop: 32, marginBottom: 16},
})
