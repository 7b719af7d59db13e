import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {listOf, textOf, wholeRecords} from '#/core/records'
import type {EventKind, TrackedEntity} from '#/services/CalendarEvents'
import {getUpcomingEvents} from '#/store/calendar'
import {useAppSelector} from '#/store/hooks'
import {usePages} from '#/store/usePages'
import {PagedList} from '#/ui/PagedList'
import {Tabs} from '#/ui/Tabs'
import {THEME_COLORS} from '#/ui/theme'
import {eventsIn, idsByChip, keyOf} from './events'
import {useEventStatus} from './useEventStatus'
import {useOnReturn} from './useOnReturn'
import {EventCard} from './widgets/EventCard'
import {EventEmpty} from './widgets/EventEmpty'
import {RowsSkeleton} from './widgets/skeletons'

interface EventsTabProps {
  filters: 'all' | EventKind
  isShown: boolean
  /** The text of an empty list. */
  empty: string
  onAdd?: () => void
  truncate?: number
}

const ALL = 'All'

const examLabel = ({short_name, name}: TrackedEntity) => textOf(short_name || name) ?? ''
const collegeLabel = ({short_name, name}: TrackedEntity) =>
  textOf(short_name) || `${textOf(name)?.slice(0, 18) ?? ''}...`

/** Returns the exams or colleges that the student tracks, as chips and for the query. Nothing for other tabs. */
function useTracked(kind: 'all' | EventKind) {
  const {stats} = useEventStatus()
  const saved = useAppSelector(state => state.dashboardCommonReducer.shortListEntitiesData)
  if (kind !== 'exam' && kind !== 'college') return
  const [name, label, savedIds] =
    kind === 'exam'
      ? (['exams', examLabel, saved?.all_exams] as const)
      : (['colleges', collegeLabel, saved?.all_colleges] as const)
  const entities = wholeRecords(stats?.[name], 'id')
  const chips = idsByChip(entities.map(entity => ({id: entity.id, label: label(entity)})))
  // The shortlist is the fallback while the stats are missing.
  return {name, chips: stats ? chips : {[ALL]: listOf(savedIds).map(String)}, hasChips: entities.length > 0}
}

/** A paged list of upcoming events of one kind. Chips filter those of exams and colleges. */
export function EventsTab({filters, isShown, empty, onAdd, truncate}: EventsTabProps) {
  const tracked = useTracked(filters)
  const [chosen, setChosen] = useState(ALL)
  const ids = tracked && (tracked.chips[chosen] ?? tracked.chips[ALL])
  const events = usePages({
    request: getUpcomingEvents,
    query: {filters, ...(tracked && {[tracked.name]: ids?.join()})},
    read: answer => ({rows: eventsIn(answer), marks: {total_pages: answer.data?.total_pages ?? 1}}),
    idOf: keyOf,
  })
  useOnReturn(isShown, () => (chosen === ALL ? events.refresh() : setChosen(ALL)))

  return (
    <>
      {tracked?.hasChips && (
        <Tabs
          tabs={Object.keys(tracked.chips).map(label => ({id: label, label}))}
          chosen={chosen}
          onChoose={setChosen}
          style={styles.chips}
          contentContainerStyle={styles.strip}
        />
      )}
      <PagedList
        pages={events}
        loader={<RowsSkeleton count={5} height={88} />}
        keyExtractor={keyOf}
        renderItem={({item}) => (
          <EventCard item={item} CTASource="MyCalendar event listing" truncate={truncate} />
        )}
        ListEmptyComponent={<EventEmpty title={empty} addButtonAction={onAdd} />}
        contentContainerStyle={styles.list}
      />
    </>
  )
}

const styles = StyleSheet.create({
  chips: {backgroundColor: THEME_COLORS.WHITE_COLOR},
  strip: {paddingVertical: 8, paddingHorizontal: 15},
  list: {paddingVertical: 8},
})
