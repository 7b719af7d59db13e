import {ClevertapEvents, pushEvent} from '#/core/analytics'
import type {UserDetailsRecord} from '#/core/loginStore'
import {primaryStream} from '#/core/userParams'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import type {FilterGroup, FilterItem} from '#/services/ListingServices'
import {useSaved} from '#/shared/bookmarks/useSaved'
import {CollegeCardView} from '#/shared/colleges/CollegeCardView'
import {type FilterSelection, filterGroups, selectionOf} from '#/shared/listing/filters/filterVocabulary'
import {ListingPage} from '#/shared/listing/ListingPage'
import {toggledOption, withSelection} from '#/shared/listing/listingQuery'
import {groupsOf, type StripPlace} from '#/shared/listing/strips'
import {useListing} from '#/shared/listing/useListing'
import {FeaturedCollegeBlock} from './FeaturedCollegeBlock'
import {indianColleges} from './sources'
import {useFeaturedColleges} from './useFeaturedColleges'

const STRIPS = ['state', 'city', 'exam', 'degree', 'branch', 'ownership']
const PLACE = {action_location: 'college-shortlist-app', url: 'college-shortlist-app'}

/** Colleges in India. The parameters are the opening query. */
function CollegeListing({route}: ScreenProps<'CollegeListing'>) {
  const listing = useListing({
    source: indianColleges,
    params: route.params,
    onOpen(user, isRefresh) {
      pushEvent(ClevertapEvents.page_viewed, {
        page_name: 'indian_college_listing',
        domain: user.domain_details?.name,
      })
      if (isRefresh) featured.reload()
    },
    onFilter: reportFilters,
  })
  // Destructured: `listing` changes with every page, and rows that use it would all render again.
  const {first, request, sort, user, showSelection} = listing
  const {groups} = listing.filters
  const featured = useFeaturedColleges('data', user && featuredQuery(user))
  const saved = useSaved('indian_college', PLACE)
  const strips = groupsOf(STRIPS, filterGroups(first?.data.inline_filters))

  const applyStrip = ({id, value, is_selected}: FilterItem, {group: {type}, position}: StripPlace) => {
    // If the request for filters failed, use the options that the strips mark as selected.
    const selection = groups ? selectionOf(groups) : withSelection(request, strips)
    if (is_selected) return showSelection(toggledOption(selection, type, id))
    pushEvent(ClevertapEvents.college_inline_filter, {
      filter_type: type,
      filter_value: value,
      user_stream: user?.education_stream_name,
      filter_position: position + 1,
      source: 'College listing screen',
    })
    showSelection({...selection, [type]: id})
  }

  return (
    <ListingPage
      listing={listing}
      page_source="indian_college_listing"
      heading="Best Indian Colleges"
      renderCard={college => (
        <CollegeCardView
          college={college}
          isSaved={saved.has(college)}
          onSave={saved.toggle}
          pageType="indianCollegeListing"
          sortedBy={sort?.id}
        />
      )}
      inset={featured.campaigns.length > 0 && {below: 5, content: <FeaturedCollegeBlock {...featured} />}}
      strips={strips}
      onStrip={applyStrip}
    />
  )
}
export const CollegeListingScreen = perParams(CollegeListing)

const LEVEL_12 = 12

/** Makes the query for the campaigns that fit the student. Its levels are numbers of the main site. */
function featuredQuery(user: UserDetailsRecord) {
  const stream = primaryStream(user, 'indian_colleges')
  const level = user.education_level?.id ?? 0
  return {
    stream: stream === undefined ? undefined : String(stream),
    level: level === LEVEL_12 ? 1 : level > LEVEL_12 ? 2 : 23,
    uid: user.id,
    target_year: user.current_education_passing_year,
    state_id: user.state?.[0]?.id,
  }
}

/** The filters that the analytics event reports, by their names in it. */
const REPORTED = {state: 'state', city: 'city', exam: 'exam_name', branch: 'branch'}

function reportFilters(selection: FilterSelection, groups: FilterGroup[]) {
  const chosen = Object.entries(REPORTED).map(([type, name]) => {
    const options = groups.find(group => group.type === type)?.data ?? []
    const labels = options.filter(({id}) => selection[type]?.includes(id)).map(({label}) => label)
    return [name, labels.join(', ')]
  })
  pushEvent(ClevertapEvents.filter_college, Object.fromEntries(chosen))
}
