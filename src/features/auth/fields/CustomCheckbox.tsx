import {StyleSheet} from 'react-native'
import {CheckboxFilledSVG, CheckboxUnfilled} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Heading3} from '#/ui/Text'

interface Props {
  text: string
  isTicked: boolean
  onSelect: (isTicked: boolean) => void
}

/** One thing to agree to or not. */
export const CustomCheckbox = ({text, isTicked, onSelect}: Props) => (
  <PressableFade
    accessibilityRole="checkbox"
    accessibilityLabel={text}
    accessibilityState={{checked: isTicked}}
    onPress={() => onSelect(!isTicked)}
    style={styles.row}
  >
    <Heading3 text={text} style={styles.text} />
    {isTicked ? <CheckboxFilledSVG /> : <CheckboxUnfilled />}
  </PressableFade>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40},
  text: {flex: 1},
})
