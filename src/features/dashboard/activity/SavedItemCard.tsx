import {useOpenLink} from '#/navigation/useOpenLink'
import type {Exam} from '#/services/Exam'
import {ArticleCardView} from '#/shared/articles/ArticleCardView'
import {type SavingPlace, useSavedThing} from '#/shared/bookmarks/useSaved'
import {BookCard} from '#/shared/books/BookCard'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {CollegeCardView} from '#/shared/colleges/CollegeCardView'
import type {CollegeTuple} from '#/shared/colleges/records'
import {ExamCard} from '#/shared/exams/ExamCard'
import type {SavedArticle, SavedItem} from './savedItems'

const PLACE = {
  action_location: 'my-activity-panel',
  url: 'my_activity',
  isPrivate: true,
  countsWhenDone: true,
} satisfies SavingPlace
const removed = (thing: string): SavingPlace => ({...PLACE, removed: `${thing} removed from my activity`})
const PLACES = {college: removed('College'), exam: removed('Exam'), article: removed('Article')}

interface SavedItemCardProps {
  item: SavedItem
  /** Called after a removal, even a failed one, to reload the list. */
  onRemoved: () => void
}

/** A saved item, on the same card as in its listing. */
export function SavedItemCard({item, onRemoved}: SavedItemCardProps) {
  switch (item.kind) {
    case 'indian_college':
    case 'abroad_college':
      return <SavedCollege kind={item.kind} college={item.thing} onRemoved={onRemoved} />
    case 'exam':
      return <SavedExam exam={item.thing} onRemoved={onRemoved} />
    case 'ebook':
      return <BookCard book={item.thing} place={BOOK_PLACES.activity} pageType="my_reads" />
    case 'article':
      return <SavedArticleCard article={item.thing} onRemoved={onRemoved} />
  }
}

interface SavedCollegeProps extends Pick<SavedItemCardProps, 'onRemoved'> {
  kind: 'indian_college' | 'abroad_college'
  college: CollegeTuple
}
function SavedCollege({kind, college, onRemoved}: SavedCollegeProps) {
  const {isSaved, toggle} = useSavedThing(kind, college, PLACES.college, onRemoved)
  return (
    <CollegeCardView
      college={college}
      pageType={kind === 'indian_college' ? 'indianCollegeListing' : 'studyAbroadListing'}
      isSaved={isSaved}
      onSave={toggle}
    />
  )
}

function SavedExam({exam, onRemoved}: {exam: Exam; onRemoved: () => void}) {
  const open = useOpenLink()
  const {isSaved, toggle} = useSavedThing('exam', exam, PLACES.exam, onRemoved)
  return <ExamCard exam={exam} isSaved={isSaved} onSave={toggle} onOpen={open} />
}

function SavedArticleCard({article, onRemoved}: {article: SavedArticle; onRemoved: () => void}) {
  const open = useOpenLink()
  const {isSaved, toggle} = useSavedThing('article', article, PLACES.article, onRemoved)
  return (
    <ArticleCardView article={article} isSaved={isSaved} onSave={toggle} onOpen={() => open(article.url)} />
  )
}
