import {StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {textOf} from '#/core/records'
import {useOpenLink} from '#/navigation/useOpenLink'
import type {CalendarEvent} from '#/services/CalendarEvents'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {useBookmark} from '#/shared/bookmarks/useSaved'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN, scaleFont} from '#/ui/scaling'
import {CustomText, NAME_LINES} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {capitalizeFirst, EVENT_COLORS, getUTCDate, isKind, kindLine, monthAndYear} from '../events'
import {GradientCardContainer} from './GradientCardContainer'

interface EventCardProps {
  item: CalendarEvent
  /** The page's name for the statistics. */
  CTASource: 'MyCalendar' | 'MyCalendar event listing'
  /** The maximum number of lines for the description. */
  truncate?: number
}

/** The card of an event. Webinars have a bookmark. */
export function EventCard({item, CTASource, truncate = 2}: EventCardProps) {
  const openLink = useOpenLink()
  const {entity_name, entity_type, event_start_date, description, url} = item
  const title = capitalizeFirst(entity_name)
  const [kind, state] = kindLine(item)

  const open = () => {
    pushEvent(ClevertapEvents.calendar_event_clicked, {
      event_name: textOf(entity_name) ?? '',
      source_section: CTASource,
    })
    if (url) openLink(url)
  }

  return (
    <View style={styles.card}>
      <PressableFade activeOpacity={0.7} onPress={open} style={styles.event}>
        <GradientCardContainer
          colors={EVENT_COLORS[isKind(entity_type) ? entity_type : 'exam'].gradient}
          style={styles.date}
        >
          <CustomText style={styles.day}>{getUTCDate(event_start_date)}</CustomText>
          <CustomText style={styles.month}>{monthAndYear(event_start_date)}</CustomText>
        </GradientCardContainer>
        <View style={styles.texts}>
          <CustomText color={THEME_COLORS.DARK_MAIN} numberOfLines={1} style={styles.kind}>
            {kind}
            <CustomText style={styles.separator}> | </CustomText>
            {state}
          </CustomText>
          <CustomText style={styles.title} numberOfLines={NAME_LINES}>
            {title}
          </CustomText>
          <CustomText color={THEME_COLORS.DARK_5} numberOfLines={truncate}>
            {textOf(description)}
          </CustomText>
        </View>
      </PressableFade>
      {entity_type === 'webinar' && <WebinarBookmark webinar={item} name={title} />}
    </View>
  )
}

function WebinarBookmark({webinar, name}: {webinar: CalendarEvent; name: string}) {
  const {isSaved, toggle} = useBookmark('webinar', webinar, {
    action_location: 'My_Calendar',
    url: 'My Calendar',
    // The dashboard shows no webinars, so it needn't reload.
    keepsDashboard: true,
  })
  return <Bookmark name={name} isSaved={isSaved} onPress={toggle} style={styles.bookmark} />
}

const styles = StyleSheet.create({
  card: {
    marginVertical: 5,
    marginHorizontal: 15,
    borderRadius: 5,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    boxShadow: '0 1px 3px rgba(47, 45, 78, 0.12)',
  },
  event: {flexDirection: 'row', justifyContent: 'space-between', padding: 8},
  date: {
    width: '20%',
    height: 'auto',
    minHeight: SCREEN.WIDTH * 0.19,
    maxHeight: SCREEN.WIDTH * 0.25,
    borderRadius: SCREEN.WIDTH * 0.01,
  },
  day: {
    fontSize: scaleFont(16),
    lineHeight: scaleFont(24),
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  month: {fontSize: scaleFont(12), fontFamily: FONTS.POPPINS_LIGHT, color: THEME_COLORS.DARK_5},
  texts: {width: '77%'},
  kind: {paddingRight: 32},
  separator: {fontFamily: FONTS.POPPINS_BOLD, color: THEME_COLORS.DARK_2},
  title: {
    fontSize: scaleFont(14),
    lineHeight: Math.max(20, SCREEN.WIDTH * 0.045),
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.PURPLE_6,
  },
  bookmark: {position: 'absolute', top: 0, right: 0},
})
