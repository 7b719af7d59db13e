import type {ViewStyle} from 'react-native'

/** Phones give the focus back themselves when a window closes. */
export const useFocusReturn = (_isOpen: boolean) => {}

/** For a page behind the one that shows. Phones keep those out of reach themselves. */
export const behind: ViewStyle = {}
