import {StyleSheet, View} from 'react-native'
import type {DashboardCollege} from '#/services/DiscoverCommonService'
import {getFormatedRank} from '#/shared/colleges/cardText'
import {StarIcon} from '#/ui/icons'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {COLLEGE_CARD_HEIGHT, CollegeCard} from '../kit/CollegeCard'
import {DashboardBlock} from '../kit/DashboardBlock'
import {cardLine} from '../kit/EntityCard'
import {useOpenListing} from '../kit/useOpenListing'
import {useBlock} from '../useDiscover'

export function IndianCollegesBlock() {
  const openListing = useOpenListing()
  const {content, choice} = useBlock('colleges')
  const tabs = useBlock('filters').content?.indian_college ?? []

  return (
    <DashboardBlock
      name="colleges"
      heading="Recommended Indian colleges"
      chips={tabs}
      entries={tabs[choice.tab]?.dropdown}
      data={content?.listing}
      keyOf={({college_id}) => college_id}
      rows={3}
      cardHeight={COLLEGE_CARD_HEIGHT}
      viewAll="View all colleges"
      onViewAll={() => openListing('CollegeListing', content?.viewAllParams)}
      feedback={0}
    >
      {college => <CollegesCard college={college} />}
    </DashboardBlock>
  )
}

const CollegesCard = ({college}: {college: DashboardCollege}) => (
  <CollegeCard kind="indian_college" college={college} above={<Rating {...college} />} />
)

/** Shows, for example, "4.2 ★ | Rank 11th By NIRF". Nothing for a college without a rating. */
function Rating({rating, nirf_ranking, rank_qlr}: DashboardCollege) {
  if (!rating) return null
  return (
    <View style={styles.line}>
      <CustomText {...cardLine} color={THEME_COLORS.DARK_5}>
        {`${rating}`.split('/')[0]}
      </CustomText>
      <StarIcon size={10} color={THEME_COLORS.PRIMARY} filled accessibilityLabel="stars" />
      {nirf_ranking ? (
        <CustomText {...cardLine} color={THEME_COLORS.DARK_5}>
          {`| Rank ${getFormatedRank(`${nirf_ranking}`)} `}
          <CustomText fontSize={11} color={cardLine.color}>
            By NIRF
          </CustomText>
        </CustomText>
      ) : (
        !!rank_qlr && <CustomText {...cardLine}>{`| Quillora ${rank_qlr} `}</CustomText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({line: {flexDirection: 'row', alignItems: 'center', gap: 3}})
