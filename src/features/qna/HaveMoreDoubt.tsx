import {StyleSheet, View} from 'react-native'
import {useOpenAskScreen} from '#/shared/questions/useAskQuestion'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading2} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {DoubtCornersSVG, DoubtSVG} from './drawings'

/** A card that opens the page for a new question. */
export const HaveMoreDoubt = ({page_source_type}: {page_source_type?: string}) => (
  <PressableFade
    onPress={useOpenAskScreen({page_source: page_source_type, page_source_type})}
    accessibilityLabel="Have more doubts? Ask now"
    activeOpacity={0.8}
    style={styles.card}
  >
    <View style={styles.corners}>
      <DoubtCornersSVG />
    </View>
    <View style={styles.texts}>
      <Heading2 text={'Have more \ndoubts?'} textStyle={styles.title} />
      <View style={styles.chip}>
        <CustomText style={styles.chipLabel}>Ask now</CustomText>
      </View>
    </View>
    <View>
      <DoubtSVG />
    </View>
  </PressableFade>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingTop: 20,
    paddingHorizontal: 24,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: THEME_COLORS.BLUE_2,
  },
  corners: {position: 'absolute', bottom: 0, start: 0, end: 0},
  texts: {gap: 12, paddingBottom: 20},
  title: {lineHeight: 26, color: COLORS.WHITE_COLOR},
  chip: {
    alignSelf: 'flex-start',
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  chipLabel: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
})
