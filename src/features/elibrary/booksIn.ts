import {listOf} from '#/core/records'
import type {Book} from '#/services/ELibraryService'

/** Returns the books of an answer that have an id. The others can't be opened or downloaded. */
export const booksIn = (books: Book[] | null | undefined) => listOf(books).filter(({id}) => id != null)
