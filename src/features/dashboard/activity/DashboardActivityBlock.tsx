import {useNavigation} from '@react-navigation/native'
import {LinearGradient} from 'expo-linear-gradient'
import {StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {LazyBlock} from '#/platform/lazyPictures'
import {ActivityIcon, ArrowRightIcon} from '#/ui/icons'
import {List} from '#/ui/List'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {Tabs} from '#/ui/Tabs'
import {CustomText, Heading2} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {CardsSkeleton} from '../kit/skeletons'
import {useBlock, useDiscoverPage} from '../useDiscover'
import {SavedItemTile} from './SavedItemTile'
import {useSavedTabs} from './useSavedTabs'

const MAX_TILES = 5

/** The student's first saved items, with a tab for each kind. */
export function DashboardActivityBlock() {
  const navigation = useNavigation()
  const page = useDiscoverPage()
  const {status, content, choice, shown} = useBlock('savedItems')
  const {saved, tabs, selectedTab, setSelectedTab} = useSavedTabs(content)
  if (status === 'ready' && !selectedTab) return null

  const viewAll = () => {
    pushEvent(ClevertapEvents.viewall_click_myactivity, {entity_type: selectedTab})
    navToScreen(navigation, APP_SCREENS.MY_ACTIVITY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.MY_ACTIVITY_SCREEN,
      params: {selectedTab},
    })
  }

  const list = () => {
    if (selectedTab)
      return (
        <List
          key={selectedTab}
          horizontal
          data={saved[selectedTab].slice(0, MAX_TILES)}
          keyExtractor={({kind, id}) => `${kind} ${id}`}
          initialNumToRender={2}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.cards}
          renderItem={({item}) => <SavedItemTile item={item} onRemoved={page.requestApiData} />}
          ListFooterComponent={
            saved[selectedTab].length > MAX_TILES ? <ViewAllButton onPress={viewAll} /> : null
          }
          ListFooterComponentStyle={styles.footer}
        />
      )
    if (status === 'loading' || choice !== shown) return <CardsSkeleton rows={1} />
    return (
      <TryAgain
        message="This could not be loaded."
        onPress={() => page.retry('savedItems')}
        style={styles.inset}
      />
    )
  }

  return (
    <LazyBlock>
      <LinearGradient
        colors={[THEME_COLORS.COLOR_ORANGE_8, THEME_COLORS.COLOR_ORANGE_9]}
        style={styles.block}
      >
        <View style={styles.drawing}>
          <ActivityIcon size={64} color={THEME_COLORS.SECONDARY_BUTTON_BORDER} />
        </View>
        <Heading2 text="Viewed & Shortlisted by You" style={styles.inset} textStyle={styles.heading} />
        {selectedTab && (
          <Tabs
            look="warm"
            tabs={tabs}
            chosen={selectedTab}
            onChoose={setSelectedTab}
            contentContainerStyle={styles.chips}
          />
        )}
        {list()}
      </LinearGradient>
    </LazyBlock>
  )
}

const ViewAllButton = ({onPress}: {onPress: () => void}) => (
  <PressableFade
    onPress={onPress}
    accessibilityLabel="View All: Viewed & Shortlisted by You"
    style={styles.viewAll}
  >
    <ArrowRightIcon size={20} color={THEME_COLORS.PURPLE_MAIN} />
    <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={THEME_COLORS.PURPLE_MAIN}>
      View All
    </CustomText>
  </PressableFade>
)

const INSET = actuatedNormalizeHorizontal(16)

const styles = StyleSheet.create({
  block: {gap: 12, paddingVertical: 16, overflow: 'hidden'},
  drawing: {position: 'absolute', top: 4, end: 12, transform: [{rotate: '-8deg'}]},
  inset: {marginHorizontal: INSET},
  heading: {fontSize: 16, lineHeight: 22},
  chips: {paddingHorizontal: INSET},
  cards: {paddingHorizontal: INSET, gap: 12},
  footer: {flexDirection: 'row'},
  viewAll: {
    width: 100,
    minHeight: 88,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 12,
    backgroundColor: COLORS.WHITE_COLOR,
  },
})
