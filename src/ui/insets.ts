import {useContext} from 'react'
import {type EdgeInsets, SafeAreaInsetsContext} from 'react-native-safe-area-context'

const NONE: EdgeInsets = {top: 0, bottom: 0, left: 0, right: 0}

/** The room that the system's bars take, or none where nobody measured it. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? NONE
