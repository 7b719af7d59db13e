import {listOf} from '#/core/records'
import type {Book} from '#/services/ELibraryService'

/** The books of an answer. One without its id can be neither opened nor sent. */
export const booksIn = (books: Book[] | null | undefined) => listOf(books).filter(({id}) => id != null)
