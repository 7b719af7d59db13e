import {StyleSheet, View} from 'react-native'
import {isSet, textOf} from '#/core/records'
import type {Campaign} from '#/services/BaseCommonService'
import {TRACKING} from '#/services/cta/campaignMatch'
import {useApplication} from '#/shared/colleges/useApplication'
import {List} from '#/ui/List'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText, NAME_LINES} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {
  AppliedPrimarySVg,
  CollegeIconSVG,
  DefaultTallimoCollegeSVG,
  FeaturedCollegesBGVector,
} from './drawings'

/** The sponsored colleges between the rows of a listing. */
export function FeaturedCollegeBlock({campaigns}: {campaigns: Campaign[]}) {
  return (
    <View style={styles.block}>
      <View style={styles.backdrop}>
        <FeaturedCollegesBGVector />
      </View>
      <View style={styles.header}>
        <CollegeIconSVG />
        <CustomText
          fontSize={16}
          lineHeight={22}
          color={THEME_COLORS.DARK_MAIN}
          fontFamily={FONTS.POPPINS_SEMI_BOLD}
          role="heading"
        >
          Featured colleges
        </CustomText>
      </View>
      <List
        horizontal
        data={campaigns}
        keyExtractor={({campaign_id}) => String(campaign_id)}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
        renderItem={({item}) => <CampaignCard campaign={item} />}
      />
    </View>
  )
}

const PLACE = {tracking: TRACKING.listing}

function CampaignCard({campaign}: {campaign: Campaign}) {
  const {isApplied, isSending, apply} = useApplication(campaign, PLACE)
  const name = textOf(campaign.form_name) ?? ''
  const label = isApplied ? 'Applied' : campaign.btn_text

  return (
    <View style={styles.card}>
      <View style={styles.college}>
        <Picture
          uri={textOf(campaign.logo)}
          style={styles.logo}
          fallback={<DefaultTallimoCollegeSVG width={30} height={30} />}
        />
        <CustomText
          fontSize={14}
          lineHeight={20}
          color={THEME_COLORS.DARK_MAIN}
          fontFamily={FONTS.POPPINS_MEDIUM}
          numberOfLines={NAME_LINES}
          style={styles.name}
        >
          {name}
        </CustomText>
      </View>
      <View style={styles.divider} />
      <CustomText numberOfLines={3}>{campaign.caption}</CustomText>
      <PressableFade
        onPress={apply}
        // Each application posts a lead, so a second one would be a duplicate.
        disabled={!isSet(campaign.external) && (isApplied || isSending)}
        accessibilityLabel={`${label}: ${name}`}
        hitSlop={5}
        style={[styles.button, isApplied && styles.applied, isSending && styles.sending]}
      >
        <CustomText
          lineHeight={20}
          fontFamily={FONTS.POPPINS_MEDIUM}
          color={isApplied ? THEME_COLORS.PRIMARY : THEME_COLORS.WHITE_COLOR}
        >
          {label}
        </CustomText>
        {isApplied && <AppliedPrimarySVg />}
      </PressableFade>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {paddingVertical: 16, backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND},
  backdrop: {position: 'absolute', bottom: 0, start: 0},
  header: {flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 7, paddingHorizontal: 16},
  cards: {gap: 12, paddingHorizontal: 16, paddingVertical: 5},
  card: {
    width: SCREEN.WIDTH / 1.5,
    gap: 8,
    padding: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER_70,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    shadowColor: THEME_COLORS.CONTAINER_SHADOW_COLOR_PRIMARY,
    shadowOpacity: 0.5,
    shadowRadius: 4,
    shadowOffset: {width: 0, height: 1},
    elevation: 2,
  },
  college: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40},
  logo: {width: 30, height: 30, borderRadius: 4},
  name: {flex: 1},
  divider: {height: 1, backgroundColor: THEME_COLORS.PURPLE_2_70},
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 34,
    marginTop: 'auto',
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  applied: {justifyContent: 'flex-start', backgroundColor: THEME_COLORS.WHITE_COLOR},
  sending: {opacity: 0.6},
})
