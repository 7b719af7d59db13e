import {useEffect, useEffectEvent, useState} from 'react'
import {listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {ScreenProps} from '#/navigation/routes'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {AppBase} from '#/ui/AppBase'
import {HamburgerMenuHeader} from '#/ui/HamburgerMenuHeader'
import {Loaded} from '#/ui/Loaded'
import {SwipeTabs} from '#/ui/SwipeTabs'
import {loadFiltersDataOnFocus} from '../loadFiltersDataOnFocus'
import {RowsSkeleton} from '../widgets/skeletons'
import {CollegesAndExamsScreen} from './CollegesAndExamsScreen'

/** Returns the exam categories for the student. The calendar has usually loaded them already. */
function useExamCategories() {
  const dispatch = useAppDispatch()
  const filters = useAppSelector(state => state.dashboardCommonReducer.discoverFiltersData)
  const [hasFailed, setFailed] = useState(false)
  const reload = async () => {
    setFailed(false)
    const isLoaded = await loadFiltersDataOnFocus(dispatch)
    setFailed(!isLoaded)
    return isLoaded
  }
  const open = useEffectEvent(() => {
    if (!filters) reload()
  })
  useEffect(() => open(), [])

  const status = filters ? 'ready' : hasFailed ? 'failed' : 'loading'
  return {status, data: listOf(filters?.exam), reload} as const
}

/** Exams to track in the calendar, with a tab for each category. */
export function ExamsTabs({route}: ScreenProps<'ExamsTabs'>) {
  const {params} = route.params
  const user = useStudent()
  const categories = useExamCategories()
  const loader = <RowsSkeleton count={18} height={50} />

  return (
    <AppBase showTopStatusBar>
      <HamburgerMenuHeader title="Add exams to track" />
      <Loaded request={categories} loader={loader}>
        {tabs =>
          !user ? (
            loader
          ) : tabs.length === 0 ? (
            <CollegesAndExamsScreen kind="exam" user={user} params={params} />
          ) : (
            <SwipeTabs labels={tabs.map(({label, title}) => label ?? title ?? '')}>
              {(index, isShown) => (
                <CollegesAndExamsScreen
                  kind="exam"
                  category={tabs[index]}
                  isShown={isShown}
                  user={user}
                  params={params}
                />
              )}
            </SwipeTabs>
          )
        }
      </Loaded>
    </AppBase>
  )
}
