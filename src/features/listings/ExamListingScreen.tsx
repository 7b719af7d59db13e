import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {removeEmptyKeys} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {perParams} from '#/navigation/perParams'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import type {FilterItem} from '#/services/ListingServices'
import {useSaved} from '#/shared/bookmarks/useSaved'
import {ExamCard} from '#/shared/exams/ExamCard'
import {ListingPage} from '#/shared/listing/ListingPage'
import {toggledOption} from '#/shared/listing/listingQuery'
import {chosenFirst, groupsOf, type StripPlace} from '#/shared/listing/strips'
import {useListing} from '#/shared/listing/useListing'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {exams} from './sources'

const STRIPS = ['examination_type', 'degree', 'mode', 'exam_category', 'linguistics']
const STRIP_LENGTH = 10

const PLACE = {action_location: 'exam_listing_tuple', url: 'exam-listing', isExamListing: true} as const

/** Exams. The parameters are the opening query. */
function ExamListing({route, navigation}: ScreenProps<'ExamListing'>) {
  const listing = useListing({
    source: exams,
    params: route.params,
    onOpen(user, isRefresh) {
      if (isRefresh) return
      pushEvent(ClevertapEvents.page_viewed, {
        page_name: 'exam_listing',
        domain: user.domain_details?.name,
      })
    },
  })

  const saved = useSaved('exam', PLACE)

  // Destructured: `listing` changes with every page, and rows that use it would all render again.
  const {request, sort, user, showSelection} = listing
  const strips = groupsOf(STRIPS, listing.filters.groups).map(group => ({
    ...group,
    data: chosenFirst(group.data).slice(0, STRIP_LENGTH),
  }))

  const applyStrip = ({id, value, is_selected}: FilterItem, {group, position}: StripPlace) => {
    if (!is_selected)
      pushEvent(ClevertapEvents.exam_inline_filter, {
        filter_type: group.type,
        filter_value: value,
        filter_position: position,
        source: 'Exam listing screen',
        user_stream: user?.education_stream_name,
      })
    showSelection(removeEmptyKeys(toggledOption(request, group.type, id)))
  }

  const openExam = (url?: string) => {
    if (url) navToScreen(navigation, APP_SCREENS.EXAM_DETAIL_WEB_VIEW_SCREEN, NAV_ACTION.NAVIGATE, {url})
  }

  return (
    <ListingPage
      listing={listing}
      page_source="exam_listing"
      heading={listing.first?.h1}
      loader={<FullScreenLoading />}
      strips={strips}
      onStrip={applyStrip}
      renderCard={exam => (
        <ExamCard
          exam={exam}
          sorting={sort}
          isSaved={saved.has(exam)}
          onSave={saved.toggle}
          onOpen={openExam}
        />
      )}
    />
  )
}
export const ExamListingScreen = perParams(ExamListing)
