import {StyleSheet, View} from 'react-native'
import {textOf} from '#/core/records'
import {LazyBlock} from '#/platform/lazyPictures'
import type {Campaign} from '#/services/BaseCommonService'
import {TRACKING} from '#/services/cta/campaignMatch'
import {useApplication} from '#/shared/colleges/useApplication'
import {DashboardHorizontalScroll} from '#/ui/DashboardHorizontalScroll'
import {CheckIcon} from '#/ui/icons'
import {OutOfSight} from '#/ui/OutOfSight'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical, SCREEN} from '#/ui/scaling'
import {CustomText, NAME_LINES} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {useBlock} from '../useDiscover'

/** Sponsored application forms. There is no skeleton, since most students get none. */
export function AdmissionsOpenBlock({gap}: {gap: number}) {
  const {content} = useBlock('rightHandBlock')
  if (!content?.tallimo.length) return null

  return (
    <OutOfSight gap={gap} end={FOOT}>
      <LazyBlock style={styles.block}>
        <View style={styles.moon} />
        <CustomText role="heading" style={styles.heading}>
          {content.headline || 'Applications for Admissions are open'}
        </CustomText>
        <DashboardHorizontalScroll data={content.tallimo} keyOf={({campaign_id}) => campaign_id} rows={2}>
          {campaign => <CtaCard campaign={campaign} />}
        </DashboardHorizontalScroll>
      </LazyBlock>
    </OutOfSight>
  )
}

/**
 * Without the blocks for colleges in India, the place is just above the tab bar when the page opens. It counts as out of
 * sight there, or these students would scroll past it before it shows.
 */
const FOOT = SCREEN.HEIGHT * 0.8

const PLACE = {tracking: TRACKING.entity, sharesOutside: true} as const

function CtaCard({campaign}: {campaign: Campaign}) {
  const {isApplied, isSending, apply} = useApplication(campaign, PLACE)
  const {logo, caption, btn_text} = campaign
  const name = textOf(campaign.form_name) ?? ''

  return (
    <View style={styles.card}>
      <View style={styles.form}>
        <Picture
          uri={logo}
          style={styles.logo}
          fallback={<PlaceholderTile kind="college" style={styles.logo} />}
        />
        <CustomText
          numberOfLines={NAME_LINES}
          fontFamily={FONTS.POPPINS_MEDIUM}
          color={THEME_COLORS.DARK_MAIN}
          style={styles.name}
        >
          {name}
        </CustomText>
      </View>
      <CustomText fontSize={11} lineHeight={16} numberOfLines={3} color={THEME_COLORS.DARK_4}>
        {caption}
      </CustomText>
      {isApplied ? (
        <View style={styles.mark}>
          <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.PRIMARY}>
            Applied
          </CustomText>
          <CheckIcon size={16} color={THEME_COLORS.PRIMARY} />
        </View>
      ) : (
        <PressableFade
          onPress={apply}
          hitSlop={6}
          disabled={isSending}
          accessibilityLabel={`${btn_text}: ${name}`}
          style={[styles.button, isSending && styles.sending]}
        >
          <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={COLORS.WHITE_COLOR}>
            {btn_text}
          </CustomText>
        </PressableFade>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {gap: 12, paddingVertical: 20, overflow: 'hidden', backgroundColor: THEME_COLORS.PURPLE_14},
  moon: {
    position: 'absolute',
    top: -60,
    end: -50,
    width: 180,
    height: 180,
    borderRadius: 90,
    borderWidth: 28,
    borderColor: 'rgba(255, 255, 255, 0.12)',
  },
  heading: {
    width: '70%',
    marginStart: actuatedNormalizeHorizontal(16),
    fontSize: 18,
    lineHeight: 25,
    fontFamily: FONTS.POPPINS_BOLD,
    color: COLORS.WHITE_COLOR,
  },
  card: {
    width: 248,
    // The texts don't scale with the screen's height.
    minHeight: Math.max(160, actuatedNormalizeVertical(160)),
    gap: 6,
    padding: 12,
    borderRadius: 16,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  form: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingBottom: 6,
    borderBottomWidth: 1,
    borderColor: COLORS.COLOR_GREY_14,
  },
  logo: {width: 24, height: 24, borderRadius: 12},
  name: {flex: 1},
  button: {
    height: 32,
    marginTop: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  sending: {opacity: 0.6},
  mark: {flexDirection: 'row', alignItems: 'center', gap: 4, height: 32, marginTop: 'auto'},
})
