import type {StyleProp, ViewStyle} from 'react-native'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {type SavingPlace, useBookmark} from '#/shared/bookmarks/useSaved'
import {useDiscoverPage} from '../useDiscover'

const PLACE = {action_location: 'discover_panel', url: 'discover', isDashboard: true} as const

/** What this page says of each kind, and counts. */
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

/** The lists recommend what isn't saved yet: after each change they are loaded again, also when it has failed. */
export function DiscoverBookmark<K extends Kind>({kind, thing, name, style}: DiscoverBookmarkProps<K>) {
  const {requestApiData} = useDiscoverPage()
  const {isSaved, toggle} = useBookmark(kind, thing, PLACES[kind])
  const onPress = async () => {
    // A second tap changes nothing.
    if ((await toggle()) !== undefined) void requestApiData()
  }
  return <Bookmark name={name} isSaved={isSaved} onPress={onPress} style={style} />
}
