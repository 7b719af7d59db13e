import {useContext} from 'react'
import {type EdgeInsets, initialWindowMetrics, SafeAreaInsetsContext} from 'react-native-safe-area-context'

const NONE: EdgeInsets = {top: 0, bottom: 0, left: 0, right: 0}

/** The room that the system's bars take. Beside the screens nobody measures it: there it is what it was at the start. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? NONE
