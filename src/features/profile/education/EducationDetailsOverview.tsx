import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import type {EducationHistoryEntry} from '#/services/EditProfileService'
import {fetchEducationHistory} from '#/store/editProfile'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading3} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {AddItemCard} from '../AddItemCard'
import {AddButton, EditButton, SectionContent, SectionHead} from '../ProfileSection'
import {editorParams, educationIn, generateMissingFieldsText, scoreLine, scoreOf} from '../records'
import {EntryCard, EntryCardsLoading, SectionPage} from '../SectionPage'
import {useSection} from '../useSection'

const INSTITUTIONS = [
  {title: 'College', type: 'college'},
  {title: 'School', type: 'school'},
]

/** The page with the current education and all past ones. */
export function EducationDetailsOverview({navigation}: ScreenProps<'EducationDetailOverview'>) {
  const education = useSection(fetchEducationHistory)
  const edit = (params?: object) =>
    navToScreen(navigation, APP_SCREENS.EDIT_EDUCATION_HISTORY, NAV_ACTION.NAVIGATE, params)

  return (
    <SectionPage title="Educational background">
      <SectionContent request={education} what="your education" loader={LOADING}>
        {reply => {
          const {current, past} = educationIn(reply)
          return (
            <>
              <SectionHead title={CURRENT} />
              {current.map((entry, index) => (
                <EducationEntry
                  key={entry.id ?? index}
                  entry={entry}
                  lines={[
                    entry.display_level_name,
                    entry.display_course_name,
                    entry.display_institute_name || 'Institute Name',
                  ]}
                  missing={generateMissingFieldsText(entry, true)}
                  onEdit={() => edit(editorParams(entry, true))}
                />
              ))}
              <View style={styles.divider} />
              <SectionHead title={PAST}>
                {past.length > 0 && <AddButton label="+ Add" onPress={() => edit()} />}
              </SectionHead>
              {past.length === 0 && (
                <AddItemCard
                  labelText="Add your schools, stream, board & other details"
                  onAdd={() => edit()}
                />
              )}
              {INSTITUTIONS.map(({title, type}) => {
                const entries = past.filter(({institution_type}) => institution_type === type)
                return (
                  entries.length > 0 && (
                    <View key={type} style={styles.group}>
                      <Heading3 text={title} />
                      {entries.map((entry, index) => (
                        <EducationEntry
                          key={entry.id ?? index}
                          entry={entry}
                          lines={[
                            type === 'college' ? entry.display_course_name : entry.display_level_name,
                            entry.institution?.name,
                          ]}
                          missing={generateMissingFieldsText({...entry, score: scoreOf(entry)})}
                          onEdit={() => edit(editorParams(entry))}
                        />
                      ))}
                    </View>
                  )
                )
              })}
            </>
          )
        }}
      </SectionContent>
    </SectionPage>
  )
}

const CURRENT = 'Currently pursuing'
const PAST = 'Past education summary'

interface EducationEntryProps {
  entry: EducationHistoryEntry
  /** The first line is the title. */
  lines: (string | undefined)[]
  missing: string
  onEdit: () => void
}

const EducationEntry = ({entry, lines: [title, ...lines], missing, onEdit}: EducationEntryProps) => (
  <EntryCard>
    <View style={styles.head}>
      <Heading3 text={title} style={styles.title} />
      <EditButton label={`Edit ${title}`} onPress={onEdit} />
    </View>
    {lines.map(
      line =>
        !!line && (
          <CustomText key={line} fontSize={14} lineHeight={20} numberOfLines={3}>
            {line}
          </CustomText>
        ),
    )}
    {[scoreLine(entry, ' : '), entry.passing_year?.name].map(
      line =>
        !!line && (
          <CustomText key={line} color={THEME_COLORS.DARK_4}>
            {line}
          </CustomText>
        ),
    )}
    {!!missing && (
      <PressableFade onPress={onEdit} hitSlop={12}>
        <CustomText fontSize={13} lineHeight={20} color={THEME_COLORS.BLUE_2}>
          {missing}
        </CustomText>
      </PressableFade>
    )}
  </EntryCard>
)

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  title: {flex: 1},
  divider: {height: 6, marginVertical: 24, marginHorizontal: -16, backgroundColor: THEME_COLORS.PURPLE_1},
  group: {marginTop: 16},
})

const LOADING = (
  <>
    <SectionHead title={CURRENT} />
    <EntryCardsLoading count={1} />
    <View style={styles.divider} />
    <SectionHead title={PAST} />
    <EntryCardsLoading count={4} />
  </>
)
