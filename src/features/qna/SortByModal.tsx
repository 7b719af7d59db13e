import {StyleSheet} from 'react-native'
import {ChoiceRows} from '#/ui/form/ChoiceList'
import {Sheet} from '#/ui/Sheet'

const SORT_OPTIONS = [
  {title: 'Latest', filter_by: 'latest'},
  {title: 'Answered', filter_by: 'answered'},
  {title: 'Unanswered', filter_by: 'unanswered'},
] as const

export type QuestionFilter = (typeof SORT_OPTIONS)[number]['filter_by']

interface SortByModalProps {
  sortModalOpen: boolean
  setSortModalOpen: (isOpen: boolean) => void
  selectedFilter: QuestionFilter
  setSelectedFilter: (filter: QuestionFilter) => void
}

export const SortByModal = ({
  sortModalOpen,
  setSortModalOpen,
  selectedFilter,
  setSelectedFilter,
}: SortByModalProps) => (
  <Sheet
    visible={sortModalOpen}
    onClose={() => setSortModalOpen(false)}
    title="Sort by"
    bodyStyle={styles.body}
  >
    <ChoiceRows
      options={SORT_OPTIONS}
      text={({title}) => title}
      isChosen={({filter_by}) => filter_by === selectedFilter}
      onPress={({filter_by}) => {
        setSelectedFilter(filter_by)
        setSortModalOpen(false)
      }}
    />
  </Sheet>
)

const styles = StyleSheet.create({body: {paddingHorizontal: 24, paddingBottom: 16}})
