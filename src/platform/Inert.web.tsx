import {useLayoutEffect, useRef} from 'react'
import {View} from 'react-native'
import type {InertProps} from './types'

/** Sets the HTML attribute `inert`, which React Native Web's views don't pass on. */
export function Inert({when, style, children}: InertProps) {
  const box = useRef<View>(null)
  useLayoutEffect(() => {
    const element = box.current as unknown as HTMLElement | null
    if (element) element.inert = when
  }, [when])

  return (
    <View ref={box} style={style}>
      {children}
    </View>
  )
}
