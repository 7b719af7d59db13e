import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {EducationPreferenceGroup, Reply} from '#/services/EditProfileService'
import {INDIA, type InterestType} from '#/services/EditProfileService'
import type {Requested} from '#/store/useRequest'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {Tabs} from '#/ui/Tabs'
import {AddItemCard} from '../AddItemCard'
import {EditButton, SectionContent, SectionHead} from '../ProfileSection'
import {interestsAt} from '../preferences/interests'
import {PreferenceCard} from '../preferences/PreferenceCard'
import {preferencesFor} from '../records'

interface PreferenceSectionProps {
  request: Requested<Reply<EducationPreferenceGroup[]>['data']>
  onEditClick: () => void
  current_education_level?: number
}

export function PreferenceSection({request, onEditClick, current_education_level}: PreferenceSectionProps) {
  const navigation = useNavigation()
  const [tab, setTab] = useState<InterestType>(INDIA)
  const tabs = interestsAt(current_education_level)
  const interestType = tabs.some(({id}) => id === tab) ? tab : INDIA

  return (
    <View>
      <SectionHead title="My preferences">
        <EditButton label="Edit my preferences" onPress={onEditClick} />
      </SectionHead>
      <Tabs look="boxed" tabs={tabs} chosen={interestType} onChoose={setTab} style={styles.tabs} />
      <SectionContent request={request} what="your preferences">
        {reply => {
          const cards = listOf(preferencesFor(interestType, reply?.response_json)?.cards)
          return cards.length > 0 ? (
            cards.map((card, index) => (
              <View key={card.education_preference_id ?? index}>
                {index > 0 && <GradientLineSeparator width="100%" />}
                <PreferenceCard card={card} />
              </View>
            ))
          ) : (
            <AddItemCard
              labelText="Add your stream, course interest, specialisation & other details"
              onAdd={() =>
                navToScreen(
                  navigation,
                  APP_SCREENS.ADD_EDIT_EDUCATION_PREFERENCE_OVERVIEW,
                  NAV_ACTION.NAVIGATE,
                  {interestType},
                )
              }
            />
          )
        }}
      </SectionContent>
    </View>
  )
}

const styles = StyleSheet.create({tabs: {marginTop: 8}})
