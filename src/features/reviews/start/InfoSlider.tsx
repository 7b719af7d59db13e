import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {HDotIndicator} from '#/ui/HDotIndicator'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {GuidelineIcon} from '../GuidelineIcon'

interface InfoSliderProps {
  data: readonly {title: string; content: string; isAdvice: boolean}[]
  heading: string
}

/** Advice to swipe through. */
export function InfoSlider({data, heading}: InfoSliderProps) {
  const [width, setWidth] = useState(0)
  const [current, setCurrent] = useState(0)
  return (
    <View style={styles.block} onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}>
      <Heading3 text={heading} textStyle={styles.heading} />
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => {
          if (width) setCurrent(Math.round(nativeEvent.contentOffset.x / width))
        }}
      >
        {data.map(({title, content, isAdvice}) => (
          <View key={title} style={[styles.slide, {width}]}>
            <View style={styles.title}>
              <GuidelineIcon isAdvice={isAdvice} />
              <Heading3 text={title} textStyle={styles.titleText} />
            </View>
            <CustomText style={styles.content}>{content}</CustomText>
          </View>
        ))}
      </ScrollView>
      <HDotIndicator
        count={data.length}
        index={current}
        isSingle
        activeDotColor={THEME_COLORS.PURPLE_MAIN}
        borderColor={THEME_COLORS.PURPLE_3}
        style={styles.dots}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  block: {gap: 16},
  heading: {textAlign: 'center', fontFamily: FONTS.POPPINS_MEDIUM},
  slide: {gap: 8},
  title: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8},
  titleText: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  content: {fontSize: 14, lineHeight: 22, textAlign: 'center'},
  dots: {justifyContent: 'center'},
})
