import {useState} from 'react'
import {StyleSheet} from 'react-native'
import type {UserDetailsRecord} from '#/core/loginStore'
import type {PrimaryStreams} from '#/core/userParams'
import type {TrackPickerParams} from '#/navigation/screens'
import {Inert} from '#/platform/Inert'
import {useAppSelector} from '#/store/hooks'
import {usePages} from '#/store/usePages'
import {BottomButtons} from '#/ui/BottomButtons'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {ListMessage, PagedList} from '#/ui/PagedList'
import {PageFoot} from '#/ui/PageFoot'
import {useOnReturn} from '../useOnReturn'
import {RowsSkeleton} from '../widgets/skeletons'
import {type Category, choicesIn, type Kind, TRACKABLE_KINDS, type Trackable} from './kinds'
import {TrackableRow} from './TrackableRow'
import {useChoice} from './useChoice'

interface CollegesAndExamsScreenProps {
  kind: Kind
  category?: Category
  isShown?: boolean
  user: UserDetailsRecord
  /** Only colleges depend on them. */
  streams?: PrimaryStreams
  params?: TrackPickerParams
}

/** A list of colleges or exams to track, with its own selection and "Submit" button. */
export function CollegesAndExamsScreen({
  kind,
  category,
  isShown = true,
  user,
  streams,
  params,
}: CollegesAndExamsScreenProps) {
  const {request, query: queryFor, empty, filters} = TRACKABLE_KINDS[kind]
  const shortlist = useAppSelector(state => state.dashboardCommonReducer.shortListEntitiesData)
  // The query never changes, so that a profile or shortlist that loads later doesn't move the rows under the finger.
  const [query] = useState(() => queryFor({user, shortlist, category, streams}))
  const list = usePages({
    request,
    query,
    read: answer => ({rows: choicesIn(answer), marks: {next_page: answer.hasNext}}),
    idOf: choice => choice.id,
  })
  useOnReturn(isShown, list.refresh)

  const {chosen, setChosen, submit, isSubmitting} = useChoice(kind, category, params?.CTASource)
  const isChosen = ({id}: Trackable) => chosen.some(other => other.id === id)
  const toggleSelection = (choice: Trackable) =>
    setChosen(before =>
      before.some(({id}) => id === choice.id)
        ? before.filter(({id}) => id !== choice.id)
        : [...before, choice],
    )

  return (
    <>
      <Inert when={isSubmitting} style={styles.list}>
        <PagedList
          pages={list}
          loader={<RowsSkeleton count={18} height={50} />}
          keyExtractor={({id}) => id}
          extraData={chosen}
          renderItem={({item}) => (
            <TrackableRow
              choice={item}
              kind={filters}
              isChosen={isChosen(item)}
              onPress={() => toggleSelection(item)}
            />
          )}
          ListEmptyComponent={<ListMessage text={empty} />}
          contentContainerStyle={styles.rows}
        />
      </Inert>
      <PageFoot>
        <BottomButtons
          submitButtonText="Submit"
          isDisabled={chosen.length === 0 || isSubmitting}
          onSubmit={submit}
        />
      </PageFoot>
      {isSubmitting && <FullScreenLoading />}
    </>
  )
}

const styles = StyleSheet.create({list: {flex: 1, overflow: 'hidden'}, rows: {paddingVertical: 8}})
