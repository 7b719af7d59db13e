import {useContext} from 'react'
import {type EdgeInsets, initialWindowMetrics, SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {isAndroid} from '#/core/flags'

const NONE: EdgeInsets = {top: 0, bottom: 0, left: 0, right: 0}

/** The insets of the system's bars. Outside the navigator, where they aren't measured, the initial ones. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? NONE

/** The height of Android's own bar. Pages end above it, but pictures, absolute positions and modals extend behind it. */
export function useAndroidBar() {
  const {bottom} = useInsets()
  return isAndroid ? bottom : 0
}
