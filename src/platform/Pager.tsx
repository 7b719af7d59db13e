import {Children} from 'react'
import {StyleSheet, View} from 'react-native'
import type {PagerProps} from './types'
import {swiped, useSwipe} from './useSwipe'

/**
 * Pages side by side, for browsers and Android, whose native pager could end the app if a page was left while it moved.
 */
export function Pager({shown, onShow, children}: PagerProps) {
  const swipe = useSwipe(by => {
    if (shown + by in children) onShow(shown + by)
  }, true)
  return (
    <View style={styles.pages} {...swipe}>
      {Children.map(children, (page, index) => (
        <View style={index === shown ? styles.page : styles.hidden}>{page}</View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pages: {...swiped, flex: 1},
  page: {flex: 1},
  hidden: {display: 'none'},
})
