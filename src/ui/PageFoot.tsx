import {type ReactNode, useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {useInsets} from './insets'
import {useNoticesAbove} from './notices'

interface PageFootProps {
  /** The footer reaches the bottom of the screen, with a padding for the system's bar. */
  isBehindBar?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A fixed footer, such as a form's button. Notices show above it. */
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
