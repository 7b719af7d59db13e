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
import {useStreams} from './useStreams'

/** The kinds of exams that fit the student. Usually the calendar has read them. */
function useExamCategories() {
  const dispatch = useAppDispatch()
  const filters = useAppSelector(state => state.dashboardCommonReducer.discoverFiltersData)
  const [isLost, setLost] = useState(false)
  const reload = async () => {
    setLost(false)
    const isThere = await loadFiltersDataOnFocus(dispatch)
    setLost(!isThere)
    return isThere
  }
  const open = useEffectEvent(() => {
    if (!filters) reload()
  })
  useEffect(() => open(), [])

  const status = filters ? 'ready' : isLost ? 'failed' : 'loading'
  return {status, data: listOf(filters?.exam), reload} as const
}

/** Exams to follow in the calendar. */
export function ExamsTabs({route}: ScreenProps<'ExamsTabs'>) {
  const {params} = route.params
  const user = useStudent()
  const streams = useStreams(user, params)
  const categories = useExamCategories()
  const loader = <RowsSkeleton count={18} height={50} />

  return (
    <AppBase showTopStatusBar>
      <HamburgerMenuHeader title="Add exams to track" />
      <Loaded request={categories} loader={loader}>
        {tabs =>
          !user || !streams ? (
            loader
          ) : tabs.length === 0 ? (
            <CollegesAndExamsScreen kind="exam" user={user} streams={streams} params={params} />
          ) : (
            <SwipeTabs labels={tabs.map(({label, title}) => label ?? title ?? '')}>
              {(index, isShown) => (
                <CollegesAndExamsScreen
                  kind="exam"
                  category={tabs[index]}
                  isShown={isShown}
                  user={user}
                  streams={streams}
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
