import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Tabs} from './Tabs'
import {swiped, useSwipe} from './useSwipe'

interface SwipeTabsProps {
  labels: readonly string[]
  /** The initial tab. */
  initial?: number
  /**
   * Renders a tab's page. It mounts when the tab is first opened and stays mounted; `isShown` tells whether it is
   * visible.
   */
  children: (index: number, isShown: boolean) => ReactNode
}

/** Tabs that can also be changed by a swipe. Others start afresh, since each page belongs to its tab. */
export const SwipeTabs = (props: SwipeTabsProps) => <Pages key={props.labels.join()} {...props} />

function Pages({labels, initial = 0, children}: SwipeTabsProps) {
  const [shown, setShown] = useState(initial)
  const [opened, setOpened] = useState([initial])
  const show = (index: number) => {
    if (index < 0 || index >= labels.length) return
    setShown(index)
    setOpened(before => (before.includes(index) ? before : [...before, index]))
  }
  const swipe = useSwipe(by => show(shown + by))

  return (
    <>
      <Tabs
        look="underlined"
        tabs={labels.map((label, id) => ({id, label}))}
        chosen={shown}
        onChoose={show}
      />
      <View style={styles.swipedPages} {...swipe}>
        {opened.map(index => (
          <View key={index} style={index === shown ? styles.pages : styles.hidden}>
            {children(index, index === shown)}
          </View>
        ))}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  pages: {flex: 1},
  swipedPages: {...swiped, flex: 1},
  hidden: {display: 'none'},
})
