import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ScreenProps} from '#/navigation/routes'
import {type WebStory, WebStoryService} from '#/services/WebStoryService'
import {body, request} from '#/store/requests'
import {usePages} from '#/store/usePages'
import {AppBase} from '#/ui/AppBase'
import {BackButton} from '#/ui/BackButton'
import {PagedList} from '#/ui/PagedList'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {Tabs} from '#/ui/Tabs'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {BrandCard, CARD, FRAGMENT, WebStoryCard} from './storyCards'

const getWebStories = request({call: WebStoryService.getWebStories, takes: body})

/** A placeholder for the brand's card, which comes before the stories. */
const BRAND: WebStory = {id: 'local'}

/** A list of web stories, each of which opens as a web page. */
export function UserWebStoriesLists({route}: ScreenProps<'userWebStoriesListing'>) {
  const {tabs, selectedTab: opensWith = ''} = route.params
  const [selectedTab, setSelectedTab] = useState(opensWith)
  const entity_type = tabs?.[selectedTab]?.toLowerCase()
  const stories = usePages({
    request: getWebStories,
    query: {count: '' as const, ...(entity_type && {entity_type})},
    read: answer =>
      Array.isArray(answer?.results) ? {rows: answer.results, marks: {next: answer.next}} : undefined,
    idOf: ({id, link}) => id ?? link,
  })
  const rows = stories.rows.length > 0 ? [BRAND, ...stories.rows] : []

  return (
    <AppBase showTopStatusBar bgColor={THEME_COLORS.PURPLE_4}>
      <View style={styles.page}>
        <StoriesHeader />
        {tabs && (
          <Tabs
            tabs={Object.keys(tabs).map(label => ({id: label, label}))}
            chosen={selectedTab}
            onChoose={setSelectedTab}
            style={styles.tabs}
            contentContainerStyle={styles.chips}
          />
        )}
        <View style={styles.fill}>
          <PagedList
            // Resets the scroll position when the tab changes.
            key={selectedTab}
            pages={{...stories, rows}}
            loader={<StoriesSkeleton />}
            keyExtractor={({id}, index) => `story-${index}-${id}`}
            numColumns={2}
            columnWrapperStyle={styles.row}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.grid}
            ListEmptyComponent={<CustomText style={styles.empty}>No Stories Found!</CustomText>}
            renderItem={({item, index}) => (
              // The brand's card is lower than the others, so all cards below it move up.
              <View style={[styles.cell, index > 0 && index % 2 === 0 && styles.ahead]}>
                {item === BRAND ? <BrandCard /> : <WebStoryCard story={item} />}
              </View>
            )}
          />
        </View>
      </View>
    </AppBase>
  )
}

function StoriesHeader() {
  return (
    <View style={styles.header}>
      <BackButton />
      <CustomText role="heading" numberOfLines={1} ellipsizeMode="tail" style={styles.title}>
        Snipora - Learn Fast. Stay Ahead
      </CustomText>
    </View>
  )
}

const CARDS = [0, 1, 2, 3, 4, 5]

const StoriesSkeleton = () => (
  <Skeletons style={styles.skeletons}>
    {CARDS.map(index => (
      <Skeleton key={index} {...CARD} radius={8} />
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  fill: {flex: 1},
  page: {flex: 1, padding: FRAGMENT / 4, backgroundColor: THEME_COLORS.WHITE_COLOR},
  header: {
    width: FRAGMENT * 9.5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: actuatedNormalizeHorizontal(12),
    paddingTop: 10,
    paddingHorizontal: actuatedNormalizeHorizontal(10),
  },
  title: {
    flex: 1,
    fontSize: 18,
    lineHeight: 22,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.BLACK_5,
  },
  tabs: {marginTop: 26, marginBottom: 10},
  chips: {paddingHorizontal: '1.5%'},
  grid: {paddingVertical: FRAGMENT * 0.3, marginBottom: 10},
  row: {alignItems: 'flex-start'},
  cell: {marginHorizontal: '1.5%', paddingTop: 10},
  ahead: {marginTop: -2 * FRAGMENT},
  empty: {marginTop: '30%', fontSize: 14, lineHeight: 20, textAlign: 'center'},
  skeletons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 10,
    paddingTop: FRAGMENT * 0.3 + 10,
    paddingHorizontal: '1.5%',
    overflow: 'hidden',
  },
})
