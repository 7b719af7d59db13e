import {Children} from 'react'
import {StyleSheet, View} from 'react-native'
import type {PagerProps} from './types'
import {swiped, useSwipe} from './useSwipe'

export function Pager({shown, onShow, children}: PagerProps) {
  const swipe = useSwipe(by => {
    if (shown + by in children) onShow(shown + by)
  })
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
