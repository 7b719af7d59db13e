import {StyleSheet} from 'react-native'
import {CheckboxFilledSVG, CheckboxUnfilled} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Heading3} from '#/ui/Text'

interface Props {
  label: string
  value: boolean
  onChange: (isTicked: boolean) => void
}

/** One thing to agree to or not. */
export const Checkbox = ({label, value, onChange}: Props) => (
  <PressableFade
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    accessibilityState={{checked: value}}
    onPress={() => onChange(!value)}
    hitSlop={2}
    style={styles.row}
  >
    <Heading3 text={label} style={styles.text} />
    {value ? <CheckboxFilledSVG /> : <CheckboxUnfilled />}
  </PressableFade>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40},
  text: {flex: 1},
})
