import {VirtualizedListContextResetter} from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext'

/** Wraps a modal. Otherwise a list in a modal that was opened from a list's row wouldn't scroll by itself. */
export const OutsideLists = VirtualizedListContextResetter
