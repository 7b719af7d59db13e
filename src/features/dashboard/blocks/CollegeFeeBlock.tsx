import {useEffect, useRef} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import type {DashboardCollege} from '#/services/DiscoverCommonService'
import {toLakhs} from '#/shared/listing/filters/filterVocabulary'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {COLLEGE_CARD_HEIGHT, CollegeCard} from '../kit/CollegeCard'
import {DashboardBlock} from '../kit/DashboardBlock'
import {cardLine} from '../kit/EntityCard'
import {useOpenListing} from '../kit/useOpenListing'
import {useBlock, useDiscoverPage} from '../useDiscover'

const BLOCK = {source: 'Discover', block_name: 'CollegeFeeBlock'}

export function CollegeFeeBlock() {
  const {choose} = useDiscoverPage()
  const openListing = useOpenListing()
  const {content, choice} = useBlock('collegesByFee')
  const recommended = useBlock('colleges').content
  const fees = useBlock('fees').content ?? []
  const [tab] = useBlock('filters').content?.indian_college ?? []

  // Reports the block once, when it shows, since not all students get it.
  const isShown = !!content?.listing.length
  const isReported = useRef(false)
  useEffect(() => {
    if (!isShown || isReported.current) return
    isReported.current = true
    pushEvent(ClevertapEvents.FeeTagClicked_CollegeBlock, BLOCK)
  }, [isShown])

  const chooseFee = (tab: number) => {
    if (tab === choice.tab) return
    pushEvent(ClevertapEvents.FeeTagClicked_CollegeBlock, {...BLOCK, fee_range_selected: fees[tab]?.label})
    choose('collegesByFee', {...choice, tab})
  }
  const viewAll = () => {
    const fee_range_selected = fees[choice.tab]?.label
    pushEvent(ClevertapEvents.ViewAllClicked_CollegeByFee, {...BLOCK, fee_range_selected})
    openListing('CollegeListing', recommended?.viewAllParams)
  }

  return (
    <DashboardBlock
      name="collegesByFee"
      heading={'Explore colleges\nbased on your budget'}
      chips={fees}
      onChip={chooseFee}
      entries={tab?.dropdown}
      data={content?.listing}
      keyOf={({college_id}) => college_id}
      rows={3}
      cardHeight={COLLEGE_CARD_HEIGHT}
      viewAll="View all colleges"
      onViewAll={viewAll}
    >
      {college => <CollegesCard college={college} />}
    </DashboardBlock>
  )
}

const CollegesCard = ({college}: {college: DashboardCollege}) => (
  <CollegeCard
    kind="indian_college"
    college={college}
    below={
      Number(college.flagship_fee) > 0 && (
        <CustomText {...cardLine}>
          {'Fees: '}
          <CustomText fontSize={11} fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.DARK_5}>
            ₹{toLakhs(college.flagship_fee, 2)}
          </CustomText>
        </CustomText>
      )
    }
  />
)
