/*
 * Shows one line of text in a coloured box that is at most half as wide as the screen.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getCategoryColor} from '#/core/text'
import {SCREEN} from './scaling'
import {CustomText} from './Text'

/** An article's category, each with its own colour. */
export function CategoryBadge({text}: {text: string}) {
  // React calls the function for the first render and keeps its result, so the colour stays the
  // same later, even if `text` changes.
  const [backgroundColor] = useState(getCategoryColor)
  return (
    <View style={[styles.badge, {backgroundColor}]}>
      <CustomText fontSize={10} lineHeight={16} numberOfLines={1}>
        {text}
      </CustomText>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {maxWidth: SCREEN.WIDTH / 2, paddingHorizontal: 6, borderRadius: 4},
})
