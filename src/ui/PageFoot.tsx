import {type ReactNode, useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {BarSpace} from './form/AboveKeyboard'
import {useNoticesAbove} from './notices'

interface PageFootProps {
  /** Set if the page isn't in an `AppBase`. */
  isWholeScreen?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A fixed footer, such as a form's button. Notices show above it. */
export function PageFoot({isWholeScreen, style, children}: PageFootProps) {
  const [height, setHeight] = useState(0)
  useNoticesAbove(height)
  return (
    <>
      <View onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)} style={style}>
        {children}
      </View>
      <BarSpace isWholeScreen={isWholeScreen} />
    </>
  )
}
