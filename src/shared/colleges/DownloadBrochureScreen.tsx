import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {Inert} from '#/platform/Inert'
import type {BrochureGroup} from '#/services/CollegeCommonService'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import {getdownloadBrochureListData, getdownloadBrochureMailerData} from '#/store/collegeCommon'
import {useAppDispatch} from '#/store/hooks'
import {useRequest} from '#/store/useRequest'
import {DownloadBrochureCta} from '#/ui/DownloadBrochureCta'
import {CHOICE_INSET, ChoiceRow} from '#/ui/form/ChoiceRow'
import {searchAll} from '#/ui/form/searchOptions'
import {useSubmission} from '#/ui/form/useSubmission'
import {List} from '#/ui/List'
import {Loaded} from '#/ui/Loaded'
import {SearchFieldWithIcon} from '#/ui/SearchFieldWithIcon'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {DownloadBrochureLoading} from './DownloadBrochureLoading'
import type {CollegeTuple} from './records'

export type Course = BrochureGroup['options'][number]

interface DownloadBrochureScreenProps {
  college: CollegeTuple
  /** The chosen course. Not kept here, since a page that covers the sheet unmounts its content. */
  course?: Course
  onChoose: (course: Course) => void
  /** Called once the server has accepted the request. */
  onSent: () => void
}

/** Lets the student pick a course, whose brochure the server then mails. */
export function DownloadBrochureScreen(props: DownloadBrochureScreenProps) {
  const courses = useRequest(getdownloadBrochureListData, {
    college_id: props.college.college_id,
    enquire_status: 1 as const,
  })
  return (
    <View style={styles.page}>
      <Loaded request={courses} loader={<DownloadBrochureLoading />} lost="Something went wrong">
        {answer => <CoursePicker {...props} groups={coursesIn(answer)} />}
      </Loaded>
    </View>
  )
}

const coursesIn = (answer?: {data?: BrochureGroup[] | null} | null) =>
  wholeRecords(answer?.data, 'options').map(({label, options}) => ({
    label,
    options: wholeRecords(options, 'id').filter(({course_name}) => course_name),
  }))

function CoursePicker({
  college,
  course,
  groups,
  onChoose,
  onSent,
}: DownloadBrochureScreenProps & {groups: BrochureGroup[]}) {
  const dispatch = useAppDispatch()
  const user = useStudent()
  const [text, setText] = useState('')
  const {run, isBusy, problem, setProblem} = useSubmission('The brochure wasn’t sent.', {
    form: `brochure of college ${college.college_id}`,
  })

  const send = (chosen: Course) =>
    run(async () => {
      const {college_id, displayName} = college
      const query = {college_id, course_id: chosen.id, user_id: user?.id}
      const mail = dispatch(getdownloadBrochureMailerData(query))
      // Counted even if the request fails.
      handleCollegeCTA({
        user,
        entity_id: college_id,
        entity_type: 'college',
        entityDetails: college,
        shortlisted: true,
        action: 'download-brochure',
        action_location: 'college_listing_tuple',
        url: 'indian_college_listing',
        course_id: chosen.id,
        brochure_types: 'Offcial/Qlr',
      })
      pushEvent(ClevertapEvents.brochure_clicked, {
        brochure_name: displayName,
        course_name: chosen.course_name,
      })

      if ((await mail).done) onSent()
      else setProblem('Something went wrong. Please try again.')
    })

  return (
    <>
      <Inert when={isBusy} style={styles.choice}>
        <SearchFieldWithIcon placeholder="course" onTextChange={setText} />
        <List
          // What a search finds starts at its top.
          key={text.trim()}
          data={search(groups, text).flatMap(({label, options}) => [
            ...(label ? [{heading: label}] : []),
            ...options,
          ])}
          keyExtractor={(_, index) => String(index)}
          // The rows are cheap to render, and large batches keep up with a fast scroll.
          initialNumToRender={20}
          maxToRenderPerBatch={20}
          showsVerticalScrollIndicator={false}
          style={styles.courses}
          contentContainerStyle={styles.rows}
          renderItem={({item}) =>
            'heading' in item ? (
              <CustomText
                fontSize={16}
                lineHeight={22}
                color={THEME_COLORS.DARK_MAIN}
                fontFamily={FONTS.POPPINS_MEDIUM}
                style={styles.heading}
                role="heading"
              >
                {item.heading}
              </CustomText>
            ) : (
              <ChoiceRow
                text={item.course_name}
                isChosen={item.id === course?.id}
                onPress={() => onChoose(item)}
              />
            )
          }
          ListEmptyComponent={
            <CustomText fontSize={14} style={styles.nothing}>
              {groups.length ? 'No course with this name' : 'This college has no brochures yet'}
            </CustomText>
          }
        />
      </Inert>
      {problem && (
        <CustomText role="alert" color={COLORS.COLOR_RED_21} style={styles.failure}>
          {problem}
        </CustomText>
      )}
      <DownloadBrochureCta
        onClick={() => course && send(course)}
        isActive={!!course}
        isBusy={isBusy}
        containerStyle={[styles.button, !!course && styles.ready]}
      />
    </>
  )
}

/** Keeps all courses of a group if one of them matches. */
const search = (groups: BrochureGroup[], text: string) =>
  groups.filter(({options}) => searchAll(options, text, ({course_name}) => `${course_name}`).length > 0)

const styles = StyleSheet.create({
  page: {flex: 1, paddingHorizontal: 24},
  nothing: {paddingVertical: 48, textAlign: 'center'},
  choice: {flex: 1},
  courses: {flex: 1, marginTop: 10, marginHorizontal: -CHOICE_INSET},
  rows: {paddingHorizontal: CHOICE_INSET},
  heading: {paddingTop: 12, paddingBottom: 4},
  failure: {paddingTop: 8, textAlign: 'center'},
  button: {minHeight: 44, marginHorizontal: 0, marginVertical: 8, backgroundColor: THEME_COLORS.PURPLE_5},
  ready: {backgroundColor: THEME_COLORS.PURPLE_MAIN},
})
