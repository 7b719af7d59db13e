import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {EducationHistory, EducationHistoryEntry, Reply} from '#/services/EditProfileService'
import type {Requested} from '#/store/useRequest'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading4} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {EditButton, SectionContent, SectionHead, SkeletonLines} from '../ProfileSection'
import {editorParams, educationIn, generateMissingFieldsText, scoreLine, scoreOf} from '../records'

interface EducationCardProps {
  request: Requested<Reply<EducationHistory>>
  onEditClick: () => void
}

export const EducationCard = ({request, onEditClick}: EducationCardProps) => (
  <View>
    <SectionHead title="My education background">
      <EditButton label="Edit my education background" onPress={onEditClick} />
    </SectionHead>
    <SectionContent
      request={request}
      what="your education"
      loader={
        <SkeletonLines
          lines={[
            [300, 15],
            [220, 20],
            [120, 20],
            [120, 20],
          ]}
        />
      }
    >
      {reply => {
        const {current, past} = educationIn(reply)
        return (
          <>
            {current.map((entry, index) => (
              <EducationDetailsCard
                key={entry.id ?? index}
                item={entry}
                heading={entry.display_level_name}
                courseName={entry.display_course_name}
                missingFields={generateMissingFieldsText(entry, true)}
                currentlyPursuing
              />
            ))}
            {past.map((entry, index) => (
              <View key={entry.id ?? index}>
                <GradientLineSeparator />
                <EducationDetailsCard
                  item={entry}
                  heading={entry.display_level_name || entry.display_course_name}
                  missingFields={generateMissingFieldsText({...entry, score: scoreOf(entry)})}
                />
              </View>
            ))}
          </>
        )
      }}
    </SectionContent>
  </View>
)

interface EducationDetailsCardProps {
  item: EducationHistoryEntry
  heading?: string
  courseName?: string
  missingFields: string
  currentlyPursuing?: boolean
}

function EducationDetailsCard({
  item,
  heading,
  courseName,
  missingFields,
  currentlyPursuing,
}: EducationDetailsCardProps) {
  const navigation = useNavigation()
  const score = scoreLine(item)
  const edit = () =>
    navToScreen(
      navigation,
      APP_SCREENS.EDIT_EDUCATION_HISTORY,
      NAV_ACTION.NAVIGATE,
      editorParams(item, currentlyPursuing),
    )

  return (
    <View style={styles.entry}>
      <Heading4 text={heading} textStyle={styles.heading} />
      {!!courseName && <CustomText style={styles.line}>{courseName}</CustomText>}
      {!!item.display_institute_name && (
        <CustomText style={styles.line}>{item.display_institute_name}</CustomText>
      )}
      {!!score && <CustomText color={THEME_COLORS.DARK_4}>{score}</CustomText>}
      {!!item.passing_year?.name && (
        <CustomText color={THEME_COLORS.DARK_4}>{item.passing_year.name}</CustomText>
      )}
      {!!missingFields && (
        <PressableFade onPress={edit} hitSlop={12}>
          <CustomText style={styles.link}>{missingFields}</CustomText>
        </PressableFade>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  entry: {gap: 4, paddingTop: 8},
  heading: {color: THEME_COLORS.DARK_MAIN, fontFamily: FONTS.POPPINS_MEDIUM},
  line: {fontSize: 13, lineHeight: 20},
  link: {fontSize: 13, lineHeight: 20, color: THEME_COLORS.BLUE_2},
})
