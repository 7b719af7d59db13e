import type {ViewStyle} from 'react-native'

/** Does nothing on phones, which restore the focus when a modal closes. */
export const useFocusReturn = (_isOpen: boolean) => {}

/** The style of a screen behind the current one. Phones hide those themselves. */
export const hiddenScreen: ViewStyle = {}
