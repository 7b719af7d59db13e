import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {isSet} from '#/core/records'
import {LazyBlock} from '#/platform/lazyPictures'
import {DashboardHorizontalScroll} from '#/ui/DashboardHorizontalScroll'
import {DashboardViewAllButton} from '#/ui/DashboardViewAllButton'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {Tabs} from '#/ui/Tabs'
import {CustomText, Heading2} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import type {BlockChoice, BlockName} from '../load/blockRequests'
import {useBlock, useDiscover, useDiscoverPage} from '../useDiscover'
import {ChoiceButton, ChoicePanel} from './ChoicePanel'
import {DashboardFeedbackBanner} from './DashboardFeedbackBanner'
import {CardsSkeleton, ListSkeleton} from './skeletons'

interface DashboardBlockProps<Row> {
  /** The block in the page's state. */
  name: BlockName
  heading: string
  /** The chips above the cards. Each has its own list. */
  chips?: readonly {title?: string; label?: string}[]
  /** By default, another chip also resets the drop-down to its first entry. */
  onChip?: (tab: number) => void
  /** The entries of the drop-down, which filters the chip's list. Hidden if there is only one. */
  entries?: readonly {label: string}[] | null
  data: readonly Row[] | undefined
  keyOf: (row: Row) => number | string
  /** The number of rows of cards. */
  rows: 1 | 2 | 3
  cardHeight: number
  /** Renders a card. */
  children: (row: Row) => ReactNode
  viewAll: string
  onViewAll: () => void
  /** The block's index in `block_feedback`, if it asks for feedback. */
  feedback?: number
  /** Draws a line between this block and the next or previous one. */
  line?: 'above' | 'below'
}

/** The layout of most blocks: a heading, chips, cards that scroll horizontally, and a button for the whole listing. */
export function DashboardBlock<Row>({
  name,
  heading,
  chips,
  onChip,
  entries,
  data = [],
  keyOf,
  rows,
  cardHeight,
  children: card,
  viewAll,
  onViewAll,
  feedback,
  line,
}: DashboardBlockProps<Row>) {
  const page = useDiscoverPage()
  const {status, choice, shown} = useBlock(name)
  const asksForFeedback = useDiscover(
    ({user}) => feedback !== undefined && isSet(user?.block_feedback?.[feedback]?.show_status),
  )
  const [hasShown, setShown] = useState(false)
  const [isPanelOpen, setPanelOpen] = useState(false)

  const stripHeight = rows * (cardHeight + CARD_GAP) - CARD_GAP
  const titleHeight = Math.max(HEAD, heading.split('\n').length * TITLE)
  if (status === 'loading') {
    // As high as the loaded block, so that the layout doesn't shift.
    const parts = [
      titleHeight,
      chips && CHIPS,
      stripHeight,
      BUTTON,
      asksForFeedback && FEEDBACK,
      line && LINE,
    ]
    const heights = parts.filter(part => typeof part === 'number')
    return (
      <LazyBlock style={styles.block}>
        <ListSkeleton rows={rows} height={heights.reduce((sum, height) => sum + GAP + height, -GAP)} />
      </LazyBlock>
    )
  }

  if (status === 'hidden') return null
  // An empty block is hidden. But if a choice has no results, it stays, so that the student can choose something else.
  const isFirst = choice.tab === 0 && !choice.dropdown
  if (data.length > 0 && !hasShown) setShown(true)
  if (data.length === 0 && (!hasShown || !chips?.length) && isFirst && status === 'ready') return null

  const choose = (next: BlockChoice) => page.choose(name, next)
  const isPending = choice !== shown
  const labels = entries?.map(({label}) => label) ?? []

  const list = () => {
    if (data.length > 0)
      return (
        <DashboardHorizontalScroll
          // Resets the scroll position after each press.
          key={shown.press}
          data={data}
          keyOf={keyOf}
          rows={rows}
          style={isPending && styles.pending}
        >
          {card}
        </DashboardHorizontalScroll>
      )
    if (isPending) return <CardsSkeleton rows={rows} />
    if (status === 'ready') return <CustomText>There is nothing for this choice.</CustomText>
    return <TryAgain message="This could not be loaded." onPress={() => page.retry(name)} />
  }

  return (
    <LazyBlock style={[styles.block, isPanelOpen && styles.inFront]}>
      {line === 'above' && <GradientLineSeparator />}
      <View style={[styles.block, styles.inFront]}>
        <View style={styles.head}>
          <Heading2 text={heading} style={styles.heading} textStyle={styles.headingText} />
          {labels.length > 1 && (
            <ChoiceButton
              label={labels[choice.dropdown ?? 0] ?? ''}
              of={heading}
              isOpen={isPanelOpen}
              onPress={() => setPanelOpen(!isPanelOpen)}
            />
          )}
        </View>
        {!!chips?.length && (
          <Tabs
            look="grey"
            tabs={chips.map(({title, label}, id) => ({id, label: title || label || ''}))}
            chosen={choice.tab}
            onChoose={onChip ?? (tab => choose({tab}))}
          />
        )}
        <View style={data.length === 0 && [styles.message, {height: stripHeight}]}>{list()}</View>
        <DashboardViewAllButton text={viewAll} of={heading} callback={onViewAll} />
        {isPanelOpen && labels.length > 1 && (
          <ChoicePanel
            labels={labels}
            onChoose={dropdown => {
              setPanelOpen(false)
              choose({...choice, dropdown})
            }}
          />
        )}
      </View>
      {feedback !== undefined && hasShown && <DashboardFeedbackBanner index={feedback} />}
      {line === 'below' && <GradientLineSeparator />}
    </LazyBlock>
  )
}

const INSET = actuatedNormalizeHorizontal(16)
const GAP = 12
/** The heights of the parts. */
const HEAD = 30
const TITLE = 22
const CHIPS = 30
const BUTTON = 40
const FEEDBACK = 86
const LINE = 17
const CARD_GAP = 12

const styles = StyleSheet.create({
  block: {gap: GAP},
  // A long drop-down also overlays what follows.
  inFront: {zIndex: 1},
  head: {
    minHeight: HEAD,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: INSET,
  },
  heading: {flexShrink: 1},
  headingText: {fontSize: 16, lineHeight: TITLE},
  message: {justifyContent: 'center', paddingHorizontal: INSET},
  pending: {opacity: 0.5},
})
