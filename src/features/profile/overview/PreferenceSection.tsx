import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {EducationPreferenceGroup, Reply} from '#/services/EditProfileService'
import {ABROAD, INDIA, type InterestType} from '#/services/EditProfileService'
import type {Requested} from '#/store/useRequest'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {AddItemCard} from '../AddItemCard'
import {EditButton, SectionContent, SectionHead, SkeletonLines} from '../ProfileSection'
import {PreferenceCard} from '../preferences/PreferenceCard'
import {preferencesFor} from '../records'

const TABS = [
  {interest: INDIA, label: 'Indian colleges', above: 0},
  // Up to class 10 nobody goes abroad.
  {interest: ABROAD, label: 'Study abroad', above: 10},
]

interface PreferenceSectionProps {
  request: Requested<Reply<EducationPreferenceGroup[]>['data']>
  onEditClick: () => void
  current_education_level?: number
}

export function PreferenceSection({
  request,
  onEditClick,
  current_education_level = 0,
}: PreferenceSectionProps) {
  const navigation = useNavigation()
  const [tab, setTab] = useState<InterestType>(INDIA)
  const tabs = TABS.filter(({above}) => current_education_level > above || above === 0)
  const interestType = tabs.some(({interest}) => interest === tab) ? tab : INDIA

  return (
    <View>
      <SectionHead title="My preferences">
        <EditButton label="Edit my preferences" onPress={onEditClick} />
      </SectionHead>
      <View style={styles.tabs} accessibilityRole="tablist">
        {tabs.map(({interest, label}) => (
          <PressableFade
            key={interest}
            accessibilityRole="tab"
            accessibilityState={{selected: interest === interestType}}
            onPress={() => setTab(interest)}
            style={[styles.tab, interest === interestType && styles.selected]}
          >
            <CustomText style={[styles.tabText, interest === interestType && styles.selectedText]}>
              {label}
            </CustomText>
          </PressableFade>
        ))}
      </View>
      <SectionContent
        request={request}
        what="your preferences"
        loader={
          <SkeletonLines
            lines={[
              [220, 15],
              [187, 12],
            ]}
          />
        }
      >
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

const styles = StyleSheet.create({
  tabs: {flexDirection: 'row', gap: 8, marginTop: 8},
  tab: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  selected: {borderColor: THEME_COLORS.PURPLE_2, backgroundColor: THEME_COLORS.PURPLE_2_5},
  tabText: {fontSize: 13, lineHeight: 20, color: THEME_COLORS.DARK_4},
  selectedText: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
})
