import {ClevertapEvents, pushEvent} from '#/core/analytics'
import type {UserDetailsRecord} from '#/core/loginStore'
import type {ScreenProps} from '#/navigation/routes'
import type {FilterItem, FilterMap} from '#/services/ListingServices'
import {useSaved} from '#/store/useSaved'
import {CollegeListingRow} from './CollegeListingRow'
import {FeaturedCollegeBlock} from './cards/FeaturedCollegeBlock'
import {type FilterSelection, filterGroups, selectionOf} from './kit/filterVocabulary'
import {ListingPage} from './ListingPage'
import {ListingScreenLoading} from './ListingScreenLoading'
import {indianColleges} from './sources'
import type {StripPlace} from './strips'
import {useFeaturedColleges} from './useFeaturedColleges'
import {useListing} from './useListing'

const STRIPS = ['state', 'city', 'exam', 'degree', 'branch', 'ownership']
const PLACE = {action_location: 'college-shortlist-app', url: 'college-shortlist-app'}
/** The campaigns follow this row. */
const FIFTH = 4

/** Colleges in India. Its parameters are the query that it opens with. */
export function CollegeListingScreen({route}: ScreenProps<'CollegeListing'>) {
  const featured = useFeaturedColleges('data')
  const listing = useListing({
    source: indianColleges,
    params: route.params,
    onOpen(user) {
      pushEvent(ClevertapEvents.page_viewed, {
        page_name: 'indian_college_listing',
        domain: user.domain_details?.name,
      })
      featured.ask(featuredQuery(user))
    },
    onFilter: reportFilters,
  })
  const saved = useSaved('indian_college', PLACE)
  // What the rows take must not change with every page that joins them.
  const {filters, first, sort, user, show} = listing

  const strips = STRIPS.flatMap(type => {
    const data = first?.inline_filters?.[type]
    return filters && data?.length ? [{type, label: type, data}] : []
  })

  const applyStrip = ({id, value, is_selected}: FilterItem, {group, position}: StripPlace) => {
    const selection = selectionOf(filterGroups(filters, 'CollegeListing'))
    if (is_selected) {
      const others = selection[group.type]?.filter(other => other !== id) ?? []
      return show({...selection, [group.type]: others})
    }
    pushEvent(ClevertapEvents.college_inline_filter, {
      filter_type: group.type,
      filter_value: value,
      user_stream: user?.education_stream_name,
      filter_position: position + 1,
      source: 'College listing screen',
    })
    show({...selection, [group.type]: id})
  }

  return (
    <ListingPage
      listing={listing}
      page_source="indian_college_listing"
      heading="Best Indian Colleges"
      loader={<ListingScreenLoading />}
      strips={strips}
      onStrip={applyStrip}
      renderRow={(college, index) => (
        <>
          <CollegeListingRow
            college={college}
            isSaved={saved.has(college)}
            onSave={saved.toggle}
            pageType="indianCollegeListing"
            sortedBy={sort?.id}
          />
          {index === FIFTH && featured.campaigns.length > 0 && (
            <FeaturedCollegeBlock listOfColleges={featured.campaigns} onApplied={featured.markApplied} />
          )}
        </>
      )}
    />
  )
}

const LEVEL_12 = 12

/** Which campaigns are for this student. Levels are the main site's own numbers. */
function featuredQuery(user: UserDetailsRecord) {
  const stream = user.user_interests?.indian_colleges?.find(({is_primary}) => is_primary === 1)?.stream_id
  const level = user.education_level?.id ?? 0
  return {
    stream: stream === undefined ? undefined : String(stream),
    level: level === LEVEL_12 ? 1 : level > LEVEL_12 ? 2 : 23,
    uid: user.id,
    target_year: user.current_education_passing_year,
    state_id: user.state?.[0]?.id,
  }
}

/** The event's name of each filter that it tells. */
const REPORTED = {state: 'state', city: 'city', exam: 'exam_name', branch: 'branch'}

function reportFilters(selection: FilterSelection, filters?: FilterMap) {
  const chosen = Object.entries(REPORTED).map(([group, name]) => {
    const options = filters?.[group]
    const labels = Array.isArray(options)
      ? options.filter(({id}) => selection[group]?.includes(id)).map(({label}) => label)
      : []
    return [name, labels.join(', ')]
  })
  pushEvent(ClevertapEvents.filter_college, Object.fromEntries(chosen))
}
