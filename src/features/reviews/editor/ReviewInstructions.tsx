/*
 * Lists the writing hints of one section, showing just the first until the parent sets
 * `isUnfolded`.
 */
import {StyleSheet, View} from 'react-native'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {ShowMore} from '../ShowMore'

interface ReviewInstructionsProps {
  sectionTitle: string
  /**
   * Each text also serves as the React key of its row, so the texts of one section must differ.
   * With a single entry there is nothing to unfold and the button is left out; with none, just the
   * title remains.
   */
  instructions: readonly string[]
  isUnfolded: boolean
  onToggle: () => void
}

/** Questions that help students to start writing. */
export const ReviewInstructions = ({
  sectionTitle,
  instructions,
  isUnfolded,
  onToggle,
}: ReviewInstructionsProps) => (
  <View style={styles.block}>
    <CustomText style={styles.title}>{`How to write ${sectionTitle}?`}</CustomText>
    {instructions.slice(0, isUnfolded ? undefined : 1).map(instruction => (
      <View key={instruction} style={styles.point}>
        <CustomText>●</CustomText>
        <CustomText style={styles.text}>{instruction}</CustomText>
      </View>
    ))}
    {instructions.length > 1 && <ShowMore isUnfolded={isUnfolded} onPress={onToggle} />}
  </View>
)

const styles = StyleSheet.create({
  block: {gap: 8},
  title: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  point: {flexDirection: 'row', gap: 8},
  text: {flex: 1, fontSize: 14, lineHeight: 20},
})
