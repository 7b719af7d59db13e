import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {ChevronDownIcon} from './icons'
import {PressableFade} from './PressableFade'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

const LINE = 22

/** Truncates a text to a number of lines, with "Read more" if it is longer. */
export function ReadMoreText({text, lines = 5}: {text: string; lines?: number}) {
  const [state, setState] = useState<'whole' | 'cut' | 'opened'>('whole')
  const height = lines * LINE

  return (
    <>
      {/* The text lies in it at its whole height, which tells whether something is cut off: a browser counts no lines. */}
      <View style={state !== 'opened' && {maxHeight: height, overflow: 'hidden'}}>
        <View
          style={styles.whole}
          onLayout={({nativeEvent}) => {
            if (state === 'whole' && nativeEvent.layout.height > height + 1) setState('cut')
          }}
        >
          <CustomText
            fontSize={14}
            lineHeight={LINE}
            numberOfLines={state === 'cut' ? lines : undefined}
            ellipsizeMode="tail"
          >
            {text}
          </CustomText>
        </View>
      </View>
      {state === 'cut' && (
        <PressableFade onPress={() => setState('opened')} hitSlop={10} style={styles.button}>
          <CustomText fontFamily={FONTS.POPPINS_MEDIUM}>Read more</CustomText>
          <ChevronDownIcon size={16} />
        </PressableFade>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  whole: {flexShrink: 0},
  button: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 16,
    backgroundColor: THEME_COLORS.DARK_1,
  },
})
