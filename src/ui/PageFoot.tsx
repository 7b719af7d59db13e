import {type ReactNode, useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {useInsets} from './insets'
import {useNoticesAbove} from './notices'

interface PageFootProps {
  /** It ends with the screen, and keeps clear of the phone's own bar by a padding. */
  isBehindBar?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** What stays at the foot of a page, such as a form's button. No notice covers it. */
export function PageFoot({isBehindBar = false, style, children}: PageFootProps) {
  const insets = useInsets()
  const [height, setHeight] = useState(0)
  useNoticesAbove(isBehindBar ? Math.max(0, height - insets.bottom) : height)
  return (
    <View onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)} style={style}>
      {children}
    </View>
  )
}
