import {type ReactNode, useState} from 'react'
import {Pager} from '#/platform/Pager'
import {Tabs} from './Tabs'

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
    setShown(index)
    setOpened(before => (before.includes(index) ? before : [...before, index]))
  }

  return (
    <>
      <Tabs
        look="underlined"
        tabs={labels.map((label, id) => ({id, label}))}
        chosen={shown}
        onChoose={show}
      />
      <Pager shown={shown} onShow={show}>
        {labels.map((_, index) => opened.includes(index) && children(index, index === shown))}
      </Pager>
    </>
  )
}
