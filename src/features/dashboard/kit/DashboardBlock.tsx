import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {isSet} from '#/core/records'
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
  /** Whose answer it shows. */
  name: BlockName
  heading: string
  /** Each has a list of its own. */
  chips?: readonly {title?: string; label?: string}[]
  /** Unless told otherwise, another chip begins with its first entry. */
  onChip?: (tab: number) => void
  /** They narrow the list of the chosen chip. A single one is no choice. */
  entries?: readonly {label: string}[] | null
  data: readonly Row[] | undefined
  keyOf: (row: Row) => number | string
  /** How many cards stand over each other, and how high each is. */
  rows: 1 | 2 | 3
  cardHeight: number
  /** One card. */
  children: (row: Row) => ReactNode
  viewAll: string
  onViewAll: () => void
  /** Its place among the blocks that ask whether they are of use. */
  feedback?: number
  /** Sets it off from the rest of the page. */
  line?: 'above' | 'below'
}

/** What most of the page is made of: a heading, chips, cards that scroll sideways, and the way to all the others. */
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
    // As high as the block will be, so that nothing moves when it comes.
    const parts = [
      titleHeight,
      chips && CHIPS,
      stripHeight,
      BUTTON,
      asksForFeedback && FEEDBACK,
      line && LINE,
    ]
    const heights = parts.filter(part => typeof part === 'number')
    return <ListSkeleton rows={rows} height={heights.reduce((sum, height) => sum + GAP + height, -GAP)} />
  }

  if (status === 'unwanted') return null
  // A choice without rows must not take the others away. A block that is empty from the start has nothing to say.
  const isFirst = choice.tab === 0 && !choice.dropdown
  if (data.length > 0 && !hasShown) setShown(true)
  if (data.length === 0 && !hasShown && isFirst && status === 'ready') return null

  const choose = (next: BlockChoice) => page.choose(name, next)
  const isComing = choice !== shown
  const labels = entries?.map(({label}) => label) ?? []

  const list = () => {
    if (data.length > 0)
      return (
        <DashboardHorizontalScroll
          // Another choice begins at its first column.
          key={`${shown.tab} ${shown.dropdown}`}
          data={data}
          keyOf={keyOf}
          rows={rows}
          style={isComing && styles.coming}
        >
          {card}
        </DashboardHorizontalScroll>
      )
    if (isComing) return <CardsSkeleton rows={rows} />
    if (status === 'ready') return <CustomText>There is nothing for this choice.</CustomText>
    return <TryAgain message="This could not be loaded." onPress={() => page.tryAgain(name)} />
  }

  return (
    <View style={styles.block}>
      {line === 'above' && <GradientLineSeparator />}
      <View style={styles.block}>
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
        {isPanelOpen && (
          <ChoicePanel
            labels={labels}
            onChoose={dropdown => {
              setPanelOpen(false)
              choose({...choice, dropdown})
            }}
          />
        )}
      </View>
      {feedback !== undefined && hasShown && <DashboardFeedbackBanner place={feedback} />}
      {line === 'below' && <GradientLineSeparator />}
    </View>
  )
}

const INSET = actuatedNormalizeHorizontal(16)
const GAP = 12
/** How high the parts are. */
const HEAD = 30
const TITLE = 22
const CHIPS = 30
const BUTTON = 40
const FEEDBACK = 86
const LINE = 17
const CARD_GAP = 12

const styles = StyleSheet.create({
  block: {gap: GAP},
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
  coming: {opacity: 0.5},
})
