import type {StyleProp, ViewStyle} from 'react-native'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {type SavingPlace, useBookmark} from '#/shared/bookmarks/useSaved'
import {useDiscoverPage} from '../useDiscover'

const PLACE = {action_location: 'discover_panel', url: 'discover', isDashboard: true} as const

/** The notices and the statistics for each kind. */
const PLACES = {
  indian_college: {...PLACE, saved: 'College Shortlisted. Moved to My Activity'},
  abroad_college: {
    ...PLACE,
    saved: 'College Shortlisted. Moved to My Activity',
    countsAllAsSaving: true,
  },
  exam: {...PLACE, saved: 'Exam Shortlisted. Moved to My Activity', countsAllAsSaving: true},
  article: {
    ...PLACE,
    saved: 'Article Shortlisted. Moved to My Activity',
    removed: 'Article removed from my activity',
    countsAllAsSaving: true,
  },
} satisfies Record<string, SavingPlace>
type Kind = keyof typeof PLACES

interface DiscoverBookmarkProps<K extends Kind> {
  kind: K
  thing: Parameters<typeof useBookmark<K>>[1]
  name: string
  style?: StyleProp<ViewStyle>
}

/** A bookmark that also reloads the page, since its lists leave out what is saved. After a failure, too. */
export function DiscoverBookmark<K extends Kind>({kind, thing, name, style}: DiscoverBookmarkProps<K>) {
  const {requestApiData} = useDiscoverPage()
  const {isSaved, toggle} = useBookmark(kind, thing, PLACES[kind])
  const onPress = async () => {
    // `undefined` means that another tap followed, which will reload the page itself.
    if ((await toggle()) !== undefined) void requestApiData()
  }
  return <Bookmark name={name} isSaved={isSaved} onPress={onPress} style={style} />
}
