import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {CollegeHamburger} from '#/shared/header/CollegeHamburger'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {List} from '#/ui/List'
import {showProblemUnless} from '#/ui/notices'
import {NewsSection} from './NewsSection'
import {subCategoriesOf} from './newsSlugs'
import {useNewsHome} from './useNewsHome'

/** The home page of the news: nine sections, each with a link to all of its news. */
export function NewsHome() {
  const {status, sections, menu, refresh} = useNewsHome()
  const [isRefreshing, setRefreshing] = useState(false)
  /** The selected chip of each section. Kept here, since the list unmounts sections that are far from the window. */
  const [chosen, setChosen] = useState<Record<string, string>>({})

  const refreshAll = async () => {
    setRefreshing(true)
    const isDone = await refresh()
    setRefreshing(false)
    if (isDone) setChosen({})
    showProblemUnless(isDone)
  }

  return (
    <AppBase showTopStatusBar>
      <CollegeHamburger page_source="news_landing" />
      {status === 'loading' ? (
        <View style={styles.page}>
          <FullScreenLoading message="Loading..." />
        </View>
      ) : status === 'failed' ? (
        <ErrorSomethingWentWrong onRetry={refresh} />
      ) : (
        <List
          data={sections}
          keyExtractor={({slug}) => slug}
          initialNumToRender={2}
          extraData={[chosen, menu]}
          onRefresh={refreshAll}
          refreshing={isRefreshing}
          renderItem={({item: section}) => (
            <NewsSection
              section={section}
              chips={subCategoriesOf(menu, section.slug)}
              chosen={chosen[section.slug]}
              onChoose={slug => setChosen(before => ({...before, [section.slug]: slug}))}
            />
          )}
        />
      )}
    </AppBase>
  )
}

const styles = StyleSheet.create({page: {flex: 1}})
