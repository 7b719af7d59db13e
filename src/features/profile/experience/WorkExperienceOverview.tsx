import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {fetchWorkExperience} from '#/store/editProfile'
import {SectionPage} from '../SectionPage'
import {useSection} from '../useSection'
import {WorkExperienceOverviewCard} from './WorkExperienceOverviewCard'

/** The page with all jobs. */
export function WorkExperienceOverview({navigation}: ScreenProps<'WorkExperienceOverview'>) {
  const work = useSection(fetchWorkExperience)
  return (
    <SectionPage title="Work Experience">
      <WorkExperienceOverviewCard
        request={work}
        heading="Corporate"
        moveToEdit={(headerName, experienceId) =>
          navToScreen(navigation, APP_SCREENS.EDIT_WORK_EXPERIENCE, NAV_ACTION.NAVIGATE, {
            headerName,
            experienceId,
          })
        }
      />
    </SectionPage>
  )
}
