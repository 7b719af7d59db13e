import {StyleSheet} from 'react-native'
import {listOf, textOf} from '#/core/records'
import {getMonthAndDay} from '#/core/text'
import {useOpenLink} from '#/navigation/useOpenLink'
import type {Exam} from '#/services/Exam'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {DashboardBlock} from '../kit/DashboardBlock'
import {DiscoverBookmark} from '../kit/DiscoverBookmark'
import {cardLine, EntityCard} from '../kit/EntityCard'
import {useOpenListing} from '../kit/useOpenListing'
import {useBlock, useDiscoverPage} from '../useDiscover'

const CARD_HEIGHT = 88

export function DashboardExamsBlock() {
  const openListing = useOpenListing()
  const {queryOf} = useDiscoverPage()
  const {content, choice} = useBlock('examListing')
  const tabs = useBlock('filters').content?.exam ?? []

  const viewAll = () => {
    const {origin, prefered_level, ...query} = queryOf('examListing') as Record<string, unknown>
    openListing('ExamListing', Object.fromEntries(Object.entries(query).filter(([, value]) => `${value}`)))
  }

  return (
    <DashboardBlock
      name="examListing"
      heading="Explore popular exams"
      chips={tabs}
      entries={tabs[choice.tab]?.dropdown}
      data={content}
      keyOf={({exam_id}) => exam_id}
      rows={2}
      cardHeight={CARD_HEIGHT}
      viewAll="View all"
      onViewAll={viewAll}
      feedback={2}
    >
      {exam => <ExamCard exam={exam} />}
    </DashboardBlock>
  )
}

function ExamCard({exam}: {exam: Exam}) {
  const open = useOpenLink()
  const {short_name, exam_name, logo, url} = exam
  const name = [short_name, exam_name].filter(Boolean).join(' - ')
  return (
    <EntityCard
      kind="exam"
      name={name}
      picture={logo}
      pictureStyle={styles.logo}
      onPress={() => open(url)}
      bookmark={<DiscoverBookmark kind="exam" thing={exam} name={name} />}
      style={styles.card}
    >
      <CustomText {...cardLine}>{dateAndMode(exam)}</CustomText>
    </EntityCard>
  )
}

/** "Jan 05 - Jan 07 | Online", or "Jan 05 | Online" for an exam of a single day. */
export function dateAndMode({event_start_date: start, event_end_date: end, mode}: Exam) {
  const modes = listOf(mode)
  const exam = modes.find(({mode_type}) => `${mode_type}`.toLowerCase() === 'exam') ?? modes[0]
  const [first, last] = [start, end].map(day => day && getMonthAndDay(day))
  const dates = [first && first !== last && `${first} - `, last && `${last} `].filter(Boolean)
  return [...dates, dates.length > 0 && exam && '|', ' ', textOf(exam?.mode_value)].filter(Boolean).join('')
}

const styles = StyleSheet.create({
  card: {width: (SCREEN.WIDTH * 2) / 3, height: CARD_HEIGHT},
  logo: {width: 36, height: 36, borderRadius: 18},
})
