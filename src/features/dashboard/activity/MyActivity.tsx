import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStudent} from '#/core/useStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {ListingScreenLoading} from '#/shared/listing/ListingScreenLoading'
import {getMyActivityData} from '#/store/activity'
import {readShortlist} from '#/store/dashboardCommon'
import {useAppDispatch} from '#/store/hooks'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {List} from '#/ui/List'
import {Loaded} from '#/ui/Loaded'
import {NoDataFound} from '#/ui/NoDataFound'
import {Tabs} from '#/ui/Tabs'
import {TopBar} from '#/ui/TopBar'
import {SavedItemCard} from './SavedItemCard'
import {useSavedTabs} from './useSavedTabs'

/** All items that the student has saved. */
export function MyActivity({route, navigation}: ScreenProps<'MY_ACTIVITY_SCREEN'>) {
  const activity = useRequest(getMyActivityData, {})
  const dispatch = useAppDispatch()
  const user_id = useStudent()?.id
  // Items may have been saved elsewhere, such as on the web site. The listings must show them as saved, too.
  useEffect(() => void (user_id && dispatch(readShortlist({user_id}))), [dispatch, user_id])
  const {saved, tabs, selectedTab, setSelectedTab} = useSavedTabs(activity.data, route.params.selectedTab)
  const openDiscover = () =>
    navToScreen(navigation, APP_SCREENS.USER_DASHBOARD_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.USER_DISCOVERY_SCREEN,
    })

  return (
    <AppBase showTopStatusBar>
      <TopBar title="My Activity" />
      {selectedTab && <Tabs tabs={tabs} chosen={selectedTab} onChoose={setSelectedTab} style={styles.tabs} />}
      <Loaded request={activity} loader={<ListingScreenLoading />}>
        {() =>
          selectedTab ? (
            <List
              // Resets the scroll position when the tab changes.
              key={selectedTab}
              data={saved[selectedTab]}
              keyExtractor={({kind, id}) => `${kind} ${id}`}
              initialNumToRender={3}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.list}
              ItemSeparatorComponent={Gap}
              renderItem={({item}) => <SavedItemCard item={item} onRemoved={activity.reload} />}
            />
          ) : (
            <NoDataFound
              heading="No shortlisted items"
              description="Click here to add from your personalized recommendations"
              onPress={openDiscover}
            />
          )
        }
      </Loaded>
    </AppBase>
  )
}

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  tabs: {marginTop: 4, marginBottom: 12},
  list: {paddingHorizontal: 16, paddingTop: 4, paddingBottom: 100},
  gap: {height: 20},
})
