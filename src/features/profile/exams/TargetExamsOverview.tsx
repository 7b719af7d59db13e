import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {fetchTargetExam} from '#/store/editProfile'
import {CustomText, Heading3} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {AddItemCard} from '../AddItemCard'
import {EmptyTargetExamSVG} from '../drawings'
import {AddButton, EditButton, SectionContent, SectionHead} from '../ProfileSection'

import {EntryCard, EntryCardsLoading, SectionPage} from '../SectionPage'
import {useSection} from '../useSection'

/** The page with all target exams. */
export function TargetExamsOverview({navigation}: ScreenProps<'TargetExamsOverview'>) {
  const exams = useSection(fetchTargetExam)
  const hasExams = listOf(exams.data?.data?.response_json).length > 0
  const edit = (examId?: number) =>
    navToScreen(navigation, APP_SCREENS.EDIT_TARGET_EXAMS_SCREEN, NAV_ACTION.NAVIGATE, {examId})

  return (
    <SectionPage title="Targeted exams">
      <SectionHead title="Exams">
        {hasExams && <AddButton label="+ Add new" onPress={() => edit()} />}
      </SectionHead>
      <SectionContent request={exams} what="your exams" loader={<EntryCardsLoading count={4} />}>
        {reply =>
          hasExams ? (
            listOf(reply?.data?.response_json).map(({id, exam, grading_type, score}) => (
              <EntryCard key={id}>
                <View style={styles.head}>
                  <Heading3 text={exam?.exam_name} style={styles.name} />
                  <EditButton label={`Edit ${exam?.exam_name}`} onPress={() => edit(id)} />
                </View>
                {!!score && (
                  <CustomText color={THEME_COLORS.DARK_4}>
                    {grading_type?.title || 'Score'} : {score}
                  </CustomText>
                )}
              </EntryCard>
            ))
          ) : (
            <AddItemCard
              labelText="Add upcoming exams that you intend to target"
              icon={<EmptyTargetExamSVG />}
              onAdd={() => edit()}
            />
          )
        }
      </SectionContent>
    </SectionPage>
  )
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  name: {flex: 1},
})
