import {VirtualizedListContextResetter} from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext'

/** Without it, a list in a window that was opened from a list's row would leave the scrolling to the one outside. */
export const OutsideLists = VirtualizedListContextResetter
