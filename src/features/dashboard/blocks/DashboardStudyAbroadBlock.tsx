import type {DashboardCollege} from '#/services/DiscoverCommonService'
import {getFormatedRank} from '#/shared/colleges/cardText'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {COLLEGE_CARD_HEIGHT, CollegeCard} from '../kit/CollegeCard'
import {DashboardBlock} from '../kit/DashboardBlock'
import {cardLine} from '../kit/EntityCard'
import {useOpenListing} from '../kit/useOpenListing'
import {useBlock} from '../useDiscover'

export function DashboardStudyAbroadBlock() {
  const openListing = useOpenListing()
  const {content} = useBlock('abroadListing')

  return (
    <DashboardBlock
      name="abroadListing"
      // No line break between the last two words.
      heading={'Recommended colleges for\u00a0abroad'}
      data={content?.listing}
      keyOf={({college_id}) => college_id}
      rows={3}
      cardHeight={COLLEGE_CARD_HEIGHT}
      viewAll="View All"
      onViewAll={() => openListing('StudyAbroadListing', content?.viewAllParams)}
      feedback={1}
      line="below"
    >
      {college => <StudyAbroadCard college={college} />}
    </DashboardBlock>
  )
}

const StudyAbroadCard = ({college}: {college: DashboardCollege}) => (
  <CollegeCard kind="abroad_college" college={college} above={<Rank {...college} />} />
)

/** Shows, for example, "Rank 101-150th By THE". */
function Rank({the_ranking, qs_ranking}: DashboardCollege) {
  const [rank, by] = Number(the_ranking) !== 0 && the_ranking ? [the_ranking, 'THE'] : [qs_ranking, 'QS']
  if (!rank || Number(rank) === 0) return null
  return (
    <CustomText {...cardLine} color={THEME_COLORS.DARK_5}>
      {`Rank ${getFormatedRank(`${rank}`)} `}
      <CustomText fontSize={11} color={cardLine.color}>
        By {by}
      </CustomText>
    </CustomText>
  )
}
