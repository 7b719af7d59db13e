import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {wholeRecords} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import type {ScreenProps} from '#/navigation/routes'
import {MyQnaLandingScreen} from '#/shared/questions/MyQnaLandingScreen'
import {getCareerQuestion} from '#/store/myQna'
import {usePages} from '#/store/usePages'
import {AppBase} from '#/ui/AppBase'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {AboveKeyboard} from '#/ui/form/AboveKeyboard'
import {FormScroll} from '#/ui/form/FormScroll'
import {SortIcon} from '#/ui/icons'
import {PagedList} from '#/ui/PagedList'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {CareerListing} from './CareerListing'
import {HaveMoreDoubt} from './HaveMoreDoubt'
import {type QuestionFilter, SortByModal} from './SortByModal'

/** The student's questions, each with a preview of its first answer. */
export function MyQnaListing({navigation}: ScreenProps<'MyQnaListing'>) {
  const student = useStudent()
  const [filter, setFilter] = useState<QuestionFilter>('latest')
  const [isSorting, setSorting] = useState(false)
  const questions = usePages({
    request: getCareerQuestion,
    query: student && {user_id: student.id, filter_by: filter, itemsOnPage: 10},
    read: answer =>
      answer.data && {rows: wholeRecords(answer.data.results, 'question_id'), marks: answer.data},
    idOf: question => question.question_id,
  })
  const {status, rows, query} = questions

  // A question may have been asked or answered meanwhile. On the first focus, the list is loading already.
  const refreshOnFocus = useEffectEvent(() => {
    if (status === 'loading') return
    // The page for an empty list has no filter: without this reset, the other questions would stay hidden.
    if (status === 'ready' && !rows.length && filter !== 'latest') setFilter('latest')
    else questions.refresh()
  })
  useEffect(() => navigation.addListener('focus', () => refreshOnFocus()), [navigation])

  const sort = (chosen: QuestionFilter) => {
    if (chosen !== filter) setFilter(chosen)
    else if (query) questions.load(query)
  }
  // A filtered list keeps the button, however short it is, since only there the filter can be changed back.
  const canSort = rows.length > 1 || (rows.length === 1 && filter !== 'latest')

  return (
    <AppBase showTopStatusBar>
      <AboveKeyboard style={styles.fill}>
        <View style={styles.head}>
          <View style={styles.fill}>
            <HeaderNavigation title="My QnA" color={THEME_COLORS.DARK_MAIN} />
          </View>
          {canSort && (
            <PressableFade onPress={() => setSorting(true)} hitSlop={8} style={styles.sort}>
              <SortIcon size={16} color={THEME_COLORS.PURPLE_MAIN} />
              <CustomText style={styles.sortLabel}>Sort</CustomText>
            </PressableFade>
          )}
        </View>
        <View style={styles.fill}>
          <PagedList
            pages={questions}
            loader={<FullScreenLoading />}
            keyExtractor={({question_id}) => `${question_id}`}
            initialNumToRender={3}
            showsVerticalScrollIndicator={false}
            renderScrollComponent={props => <FormScroll {...props} />}
            contentContainerStyle={styles.list}
            renderItem={({item}) => (
              <View style={styles.card}>
                <CareerListing questionData={item} userId={student?.id} />
              </View>
            )}
            ListEmptyComponent={<MyQnaLandingScreen />}
            footer={
              rows.length > 0 && (
                <View style={styles.card}>
                  <HaveMoreDoubt />
                </View>
              )
            }
          />
        </View>
      </AboveKeyboard>
      <SortByModal
        sortModalOpen={isSorting}
        setSortModalOpen={setSorting}
        selectedFilter={filter}
        setSelectedFilter={sort}
      />
    </AppBase>
  )
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  head: {flexDirection: 'row', alignItems: 'center', paddingRight: 24},
  sort: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  sortLabel: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
  list: {flexGrow: 1, paddingVertical: 8},
  card: {paddingHorizontal: 24, paddingBottom: 16},
})
