import {ClevertapEvents, pushEvent} from '#/core/analytics'
import type {UserDetailsRecord} from '#/core/loginStore'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import {useSaved} from '#/shared/bookmarks/useSaved'
import {CollegeCardView} from '#/shared/colleges/CollegeCardView'
import {getSubDomainFromUrl} from '#/shared/colleges/cardText'
import {ListingPage} from '#/shared/listing/ListingPage'
import {useListing} from '#/shared/listing/useListing'
import {FeaturedCollegeBlock} from './FeaturedCollegeBlock'
import {collegesAbroad} from './sources'
import {useFeaturedColleges} from './useFeaturedColleges'

const NO_PARAMS = {}
const PLACE = {action_location: 'college-listing-app', url: 'study_abroad_college_listing'}

/** Colleges abroad. The parameters are the opening query. */
function StudyAbroadListing({route}: ScreenProps<'StudyAbroadListing'>) {
  const listing = useListing({
    source: collegesAbroad,
    params: route.params,
    onOpen(_, isRefresh) {
      pushEvent(ClevertapEvents.page_viewed, {
        page_name: 'study_abroad_college_listing',
        domain: 'Study Abroad',
      })
      if (isRefresh) featured.reload()
    },
  })
  const {sort, user} = listing
  const featured = useFeaturedColleges('tallimo', user && featuredQuery(user))
  const saved = useSaved('abroad_college', PLACE)

  return (
    <ListingPage
      listing={listing}
      page_source="study_abroad_college_listing"
      askParams={NO_PARAMS}
      heading="Best Study Abroad Colleges"
      nextLoader={null}
      renderCard={college => (
        <CollegeCardView
          college={college}
          isSaved={saved.has(college)}
          onSave={saved.toggle}
          pageType="studyAbroadListing"
          sortedBy={sort?.id}
        />
      )}
      inset={featured.campaigns.length > 0 && {below: 4, content: <FeaturedCollegeBlock {...featured} />}}
    />
  )
}
export const StudyAbroadListingScreen = perParams(StudyAbroadListing)

const featuredQuery = ({id, domain_id, domain_details}: UserDetailsRecord) => ({
  entity_type: 'college',
  utm_source: 'College Listing',
  i_utm_medium: 'Right Hand Block',
  i_utm_source: 'College Listing',
  adm_state_id: '',
  adm_level: 1,
  populate_page: 'college',
  utm_medium: 'College Tuple',
  inventory_type: 'college_ranking_facet',
  action_location: 'RHB_',
  uid: id,
  domain: getSubDomainFromUrl(domain_details?.old_domain_name),
  adm_domain_id: domain_id,
})
