import {useLayoutEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import PagerView from 'react-native-pager-view'
import type {PagerProps} from './types'

/** Pages side by side. A swipe leads to the next one. */
export function Pager({shown, onShow, children}: PagerProps) {
  const pager = useRef<PagerView>(null)
  /** Where the pager is, or where it was last sent. Sending it there again would take back a swipe made meanwhile. */
  const place = useRef(shown)
  // A normal effect could run after the next swipe.
  useLayoutEffect(() => {
    if (place.current === shown) return
    place.current = shown
    pager.current?.setPage(shown)
  }, [shown])
  return (
    <PagerView
      ref={pager}
      initialPage={shown}
      onPageSelected={({nativeEvent: {position}}) => {
        place.current = position
        onShow(position)
      }}
      style={styles.pages}
    >
      {children.map((page, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: with the page's own key, opening it would replace its view
        <View key={index}>{page}</View>
      ))}
    </PagerView>
  )
}

const styles = StyleSheet.create({pages: {flex: 1}})
