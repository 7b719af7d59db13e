import {StyleSheet, View} from 'react-native'
import {isSet} from '#/core/records'
import type {Book} from '#/services/ELibraryService'
import {BookActions, BookFacts} from '#/shared/books/BookCard'
import type {useBook} from '#/shared/books/useBook'
import {BookCover} from '#/ui/BookCover'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'
import {TapArea} from '#/ui/TapArea'

interface BookDetailCardProps {
  book: Book
  actions: ReturnType<typeof useBook>
}

/** The book at the top of its page. */
export function BookDetailCard({book, actions}: BookDetailCardProps) {
  const isDelivered = isSet(book.user_download_ebook)
  return (
    <TapArea
      onPress={isDelivered ? actions.read : undefined}
      style={({pressed}) => [styles.card, pressed && isDelivered && styles.pressed]}
    >
      <BookCover
        uri={book.image_url}
        width={actuatedNormalizeHorizontal(126)}
        height={actuatedNormalizeVertical(176)}
      />
      <View style={styles.beside}>
        <BookFacts book={book} />
        <BookActions book={book} actions={actions} isRead={isDelivered} />
      </View>
    </TapArea>
  )
}

const styles = StyleSheet.create({
  card: {flexDirection: 'row', gap: 12, paddingHorizontal: 16},
  pressed: {opacity: 0.7},
  beside: {flex: 1, gap: 6},
})
