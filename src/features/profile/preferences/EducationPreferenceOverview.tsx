import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {ABROAD, INDIA, type InterestType} from '#/services/EditProfileService'
import {fetchEducationPreference} from '#/store/editProfile'
import {THEME_COLORS} from '#/ui/theme'
import {AddItemCard} from '../AddItemCard'
import {AddButton, SectionContent, SectionHead} from '../ProfileSection'
import {preferencesFor} from '../records'
import {EntryCard, EntryCardsLoading, SectionPage} from '../SectionPage'
import {useSection} from '../useSection'
import {interestsAt} from './interests'
import {PreferenceCard} from './PreferenceCard'

/** The most preferences for each kind. */
const MAX_PREFERENCES = 3

/** The page with all preferences, in India and abroad. */
export function EducationPreferenceOverview({navigation}: ScreenProps<'EducationPreferenceOverview'>) {
  const preferences = useSection(fetchEducationPreference)
  const level = useStudent()?.education_level?.id
  const serverGroups = listOf(preferences.data?.response_json)
  // The server may send no groups for a student without preferences.
  const groups = serverGroups.length
    ? serverGroups
    : interestsAt(level).map(({id, label}) => ({id, title: label, cards: []}))
  const edit = (interestType: InterestType, education_preference_id?: number) =>
    navToScreen(navigation, APP_SCREENS.ADD_EDIT_EDUCATION_PREFERENCE_OVERVIEW, NAV_ACTION.NAVIGATE, {
      interestType,
      education_preference_id,
    })

  return (
    <SectionPage title="My Preference">
      <SectionContent request={preferences} what="your preferences" loader={<EntryCardsLoading count={7} />}>
        {() =>
          [INDIA, ABROAD].map(interest => {
            const group = preferencesFor(interest, groups)
            const cards = listOf(group?.cards)
            return (
              <View key={interest}>
                {interest === ABROAD && <View style={styles.divider} />}
                {group && (
                  <SectionHead title={group.title}>
                    {cards.length > 0 && cards.length < MAX_PREFERENCES && (
                      <AddButton label="+Add new" onPress={() => edit(interest)} />
                    )}
                  </SectionHead>
                )}
                {cards.map((card, index) => (
                  <EntryCard key={card.education_preference_id ?? index}>
                    <PreferenceCard
                      card={card}
                      onEditClick={() => edit(interest, card.education_preference_id)}
                    />
                  </EntryCard>
                ))}
                {group && cards.length === 0 && (
                  <AddItemCard
                    labelText="Add your stream, course interest, specialisation & other details"
                    onAdd={() => edit(interest)}
                  />
                )}
              </View>
            )
          })
        }
      </SectionContent>
    </SectionPage>
  )
}

const styles = StyleSheet.create({
  divider: {height: 6, marginVertical: 24, marginHorizontal: -16, backgroundColor: THEME_COLORS.PURPLE_1},
})
