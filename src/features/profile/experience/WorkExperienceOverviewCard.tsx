import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {Reply, WorkExperienceGroup, WorkExperienceRole} from '#/services/EditProfileService'
import type {Requested} from '#/store/useRequest'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {CustomText, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {AddItemCard} from '../AddItemCard'
import {BriefCaseIconSVG} from '../drawings'
import {workExperienceConstants} from '../form/fieldTables'
import {AddButton, EditButton, SectionContent, SectionHead, SkeletonLines} from '../ProfileSection'
import {EntryCardsLoading} from '../SectionPage'

const {sectionHeader, addSectionMessage, colors} = workExperienceConstants

interface WorkExperienceOverviewCardProps {
  request: Requested<Reply<WorkExperienceGroup[]>>
  heading?: string
  /** On the profile's overview: opens the page where jobs can be edited. */
  onEditClick?: () => void
  /** On that page: opens the form for a new job, or for an existing one by its id. */
  moveToEdit?: (headerName: 'Add new' | 'Edit', experienceId?: number) => void
}

/** The student's jobs, grouped by company. */
export function WorkExperienceOverviewCard({
  request,
  heading = sectionHeader,
  onEditClick,
  moveToEdit,
}: WorkExperienceOverviewCardProps) {
  const navigation = useNavigation()
  const add = () =>
    navToScreen(navigation, APP_SCREENS.EDIT_WORK_EXPERIENCE, NAV_ACTION.NAVIGATE, {headerName: 'Add new'})
  const hasJobs = listOf(request.data?.data?.response_json).length > 0

  return (
    <View>
      <SectionHead title={heading}>
        {hasJobs && moveToEdit && <AddButton label="+ Add new" onPress={() => moveToEdit('Add new')} />}
        {hasJobs && onEditClick && <EditButton label="Edit my work experience" onPress={onEditClick} />}
      </SectionHead>
      <SectionContent
        request={request}
        what="your work experience"
        loader={moveToEdit ? <EntryCardsLoading /> : <SkeletonLines lines={LOADING} />}
      >
        {reply => {
          const companies = listOf(reply?.data?.response_json)
          if (companies.length === 0)
            return (
              <AddItemCard
                labelText={addSectionMessage}
                icon={<BriefCaseIconSVG stroke={colors.svgStrokeColor} />}
                onAdd={add}
              />
            )
          return companies.map((company, index) => (
            <View key={company.company?.id ?? index}>
              {index > 0 && !moveToEdit && <GradientLineSeparator />}
              <Company company={company} onEdit={moveToEdit && (role => moveToEdit('Edit', role.id))} />
            </View>
          ))
        }}
      </SectionContent>
    </View>
  )
}

const LOADING: [number, number][] = [
  [220, 20],
  [187, 20],
  [120, 20],
]

interface CompanyProps {
  company: WorkExperienceGroup
  onEdit?: (role: WorkExperienceRole) => void
}

/** A company with a single role, or with a timeline of several. */
function Company({company: {company, total_exp_string, detail}, onEdit}: CompanyProps) {
  const roles = listOf(detail)
  const [only] = roles
  if (!only) return null
  return (
    <View style={[styles.company, !!onEdit && styles.boxed]}>
      {roles.length === 1 ? (
        <Role role={only} name={only.company?.name} onEdit={onEdit} />
      ) : (
        <>
          <Heading4 text={company?.name} textStyle={styles.name} />
          <CustomText color={THEME_COLORS.DARK_4}>{total_exp_string}</CustomText>
          {roles.map((role, index) => (
            <View key={role.id} style={styles.moment}>
              <View style={styles.time}>
                <View style={[styles.dot, index === 0 && styles.latest]} />
                {index < roles.length - 1 && <View style={styles.line} />}
              </View>
              <Role role={role} onEdit={onEdit} />
            </View>
          ))}
        </>
      )}
    </View>
  )
}

interface RoleProps extends Pick<CompanyProps, 'onEdit'> {
  role: WorkExperienceRole
  /** The company's name, if there is no heading with it. */
  name?: string
}

const Role = ({role, name, onEdit}: RoleProps) => (
  <View style={styles.role}>
    <View style={styles.about}>
      {name !== undefined && <Heading4 text={name} textStyle={styles.name} />}
      <CustomText style={styles.designation}>{role.designation?.name}</CustomText>
      <CustomText color={THEME_COLORS.DARK_4}>
        {yearOf(role.joining_date)} - {yearOf(role.leaving_date) || 'Present'} . {role.exp_string}
      </CustomText>
    </View>
    {onEdit && (
      <EditButton
        label={`Edit ${role.designation?.name}, ${role.company?.name}`}
        onPress={() => onEdit(role)}
      />
    )}
  </View>
)

const yearOf = (date?: string | null) => `${date ?? ''}`.slice(0, 4)

const DOT = 10

const styles = StyleSheet.create({
  company: {paddingTop: 8},
  boxed: {
    marginTop: 12,
    padding: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
  },
  name: {color: THEME_COLORS.DARK_MAIN, fontFamily: FONTS.POPPINS_MEDIUM},
  moment: {flexDirection: 'row', gap: 12, marginTop: 8},
  time: {width: DOT, alignItems: 'center'},
  dot: {
    width: DOT,
    height: DOT,
    marginTop: 5,
    borderRadius: DOT / 2,
    backgroundColor: COLORS.COLOR_LIGHT_GREY_2,
  },
  latest: {backgroundColor: THEME_COLORS.DARK_5},
  // Down to the next dot, over the gap between the rows.
  line: {flex: 1, width: 1, marginBottom: -13, backgroundColor: COLORS.COLOR_LIGHT_GREY_2},
  role: {flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: 12},
  about: {flex: 1, gap: 2},
  designation: {fontSize: 13, lineHeight: 20, color: THEME_COLORS.DARK_5},
})
