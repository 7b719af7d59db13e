/*
 * Plays the inbox in a browser with sample messages, which are kept in one module variable.
 * Reading and counting use that array, while marking, deleting and resetting replace it with a new
 * one. An array that a page has read before therefore keeps its old content until the page reads
 * again.
 */
import {record} from './recorder'
import type {InboxMessage} from './types'

const HOUR = 3600

const SITE = `${globalThis.location?.origin}/www.quillora.com`
/**
 * Paths need their leading slash, since they are joined to the site as they are.
 */
const link = (path: string) => ({android: {text: SITE + path}})

interface Sample {
  title: string
  text: string
  hoursAgo: number
  path: string
  photo?: string
  button?: {text: string; path: string}
}
const SAMPLES: Sample[] = [
  {
    title: 'Entrance exams: forms close soon',
    text: 'See which of the exams that fit your plans still take applications.',
    hoursAgo: 2,
    path: '/exams',
    button: {text: 'Ask a question', path: '/questions/ask'},
  },
  {
    title: 'New in the e-library',
    text: 'A first course in computer science, with exercises and a test.',
    hoursAgo: 27,
    path: '/ebooks/2',
    photo: 'Computer Science books',
  },
  {
    title: 'Welcome!',
    text: 'Shortlist colleges, exams and articles, and find them all in My Activity.',
    hoursAgo: 75,
    path: '/colleges',
  },
]

/**
 * Dates are in seconds and count back from the moment of the call: a message from 2 hours ago gets
 * the current time minus 7200. The ids come from the position in the list, so they are the same
 * after each reset. Without a photo or button, the field stays undefined.
 */
const createMessages = () =>
  SAMPLES.map(
    ({title, text, hoursAgo, path, photo, button}, index): InboxMessage => ({
      wzrk_id: `sample-${index}`,
      id: `sample-${index}`,
      date: Math.floor(Date.now() / 1000) - hoursAgo * HOUR,
      msg: {
        content: [
          {
            title: {text: title},
            message: {text},
            media: {url: photo && `${location.origin}/media/photo/${encodeURIComponent(photo)}.png`},
            action: {
              url: link(path),
              links: button && [{text: button.text, url: link(button.path)}],
            },
          },
        ],
      },
    }),
  )

/** Sample messages, since a browser gets none. They reset with each start and each login. */
let messages = createMessages()
export function resetInbox() {
  messages = createMessages()
}

/** Never calls the listener: only the app changes the samples, and reads them again itself. */
export const onInboxChange = (_listener: () => void) => () => {}

export async function countUnread() {
  record('inbox.countUnread')
  // New samples have no `isRead` at all, which counts as unread.
  return messages.filter(({isRead}) => !isRead).length
}

export async function readMessages(): Promise<InboxMessage[]> {
  record('inbox.readMessages')
  return messages
}

export async function markAsRead(id: string) {
  record('inbox.markAsRead', id)
  // Copies the message instead of changing it, so arrays returned earlier stay as they were. An
  // unknown id changes nothing.
  messages = messages.map(message => (message.id === id ? {...message, isRead: true} : message))
}

export async function deleteMessage(id: string) {
  record('inbox.deleteMessage', id)
  messages = messages.filter(message => message.id !== id)
}
