import {StyleSheet, View} from 'react-native'
import {isSet, listOf} from '#/core/records'
import type {EducationPreferenceEntry} from '#/services/EditProfileService'
import {CustomText, Heading4} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {EditButton} from '../ProfileSection'
import {namesOf} from '../records'

interface PreferenceCardProps {
  card: EducationPreferenceEntry
  onEditClick?: () => void
}

/** A preference with its details. */
export function PreferenceCard({card, onEditClick}: PreferenceCardProps) {
  const {is_primary, education_interest, degrees, mode_of_study, target_year} = card
  const mode = mode_of_study?.title
  const facts = [
    namesOf(card.branches),
    namesOf(card.preferred_cities),
    card.budget?.name,
    target_year?.name && `Admission target year ${target_year.name}`,
  ]
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <CustomText style={[styles.badge, isSet(is_primary) && styles.primary]}>
          {isSet(is_primary) ? 'Primary interest' : 'Secondary interest'}
        </CustomText>
        {onEditClick && (
          <EditButton label={`Edit ${education_interest?.name ?? 'preference'}`} onPress={onEditClick} />
        )}
      </View>
      {!!education_interest?.name && <Heading4 text={education_interest.name} textStyle={styles.name} />}
      {(listOf(degrees).length > 0 || !!mode) && (
        <CustomText style={styles.degrees}>
          {namesOf(degrees, ' / ')} {mode && `(${mode})`}
        </CustomText>
      )}
      {facts.map(
        fact =>
          !!fact && (
            <View key={fact} style={styles.fact}>
              <CustomText fontSize={7} color={THEME_COLORS.DARK_4}>
                ●
              </CustomText>
              <CustomText color={THEME_COLORS.DARK_4} style={styles.factText}>
                {fact}
              </CustomText>
            </View>
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {gap: 4, paddingTop: 8},
  head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  badge: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 4,
    fontSize: 11,
    overflow: 'hidden',
    color: THEME_COLORS.DARK_4,
    backgroundColor: THEME_COLORS.DARK_1,
  },
  primary: {color: THEME_COLORS.BLUE_2, backgroundColor: THEME_COLORS.BLUE_2_08},
  name: {color: THEME_COLORS.DARK_MAIN, fontFamily: FONTS.POPPINS_MEDIUM},
  degrees: {fontSize: 13, lineHeight: 20, color: THEME_COLORS.DARK_5},
  fact: {flexDirection: 'row', paddingStart: 8},
  factText: {flex: 1, marginStart: 10},
})
