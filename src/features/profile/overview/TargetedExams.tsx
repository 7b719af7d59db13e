import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {Reply, TargetedExamEntry} from '#/services/EditProfileService'
import type {Requested} from '#/store/useRequest'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {ChevronDownIcon, ChevronUpIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading4} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {AddItemCard} from '../AddItemCard'
import {EmptyTargetExamSVG} from '../drawings'
import {EditButton, SectionContent, SectionHead} from '../ProfileSection'

const SHOWN_AT_FIRST = 4

interface TargetedExamsProps {
  request: Requested<Reply<TargetedExamEntry[]>>
  onEditClick: () => void
}

export function TargetedExams({request, onEditClick}: TargetedExamsProps) {
  const navigation = useNavigation()
  const [showsAll, setShowsAll] = useState(false)
  const hasExams = listOf(request.data?.data?.response_json).length > 0
  const Arrow = showsAll ? ChevronUpIcon : ChevronDownIcon

  return (
    <View>
      <SectionHead title="My targeted exams">
        {hasExams && <EditButton label="Edit my targeted exams" onPress={onEditClick} />}
      </SectionHead>
      <SectionContent request={request} what="your exams">
        {reply => {
          const exams = listOf(reply?.data?.response_json)
          if (exams.length === 0)
            return (
              <AddItemCard
                labelText="Add upcoming exams that you intend to target"
                icon={<EmptyTargetExamSVG />}
                onAdd={() =>
                  navToScreen(navigation, APP_SCREENS.EDIT_TARGET_EXAMS_SCREEN, NAV_ACTION.NAVIGATE)
                }
              />
            )
          return (
            <>
              {exams.slice(0, showsAll ? undefined : SHOWN_AT_FIRST).map((exam, index) => (
                <View key={exam.id} style={styles.exam}>
                  <Heading4 text={titleOf(exam)} textStyle={styles.name} />
                  <CustomText color={THEME_COLORS.DARK_4}>Score: {exam.score || '--'}</CustomText>
                  {index < exams.length - 1 && <GradientLineSeparator />}
                </View>
              ))}
              {exams.length > SHOWN_AT_FIRST && (
                <PressableFade onPress={() => setShowsAll(!showsAll)} style={styles.more}>
                  <CustomText style={styles.moreText}>{showsAll ? 'Show Less' : 'Show More'}</CustomText>
                  <Arrow size={16} />
                </PressableFade>
              )}
            </>
          )
        }}
      </SectionContent>
    </View>
  )
}

const titleOf = ({exam, sub_exam}: TargetedExamEntry) =>
  [exam?.exam_name, sub_exam?.exam_name].filter(Boolean).join('-')

const styles = StyleSheet.create({
  exam: {paddingTop: 8},
  name: {color: THEME_COLORS.DARK_MAIN, fontFamily: FONTS.POPPINS_MEDIUM},
  more: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  moreText: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
})
