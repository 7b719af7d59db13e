import {StyleSheet, View} from 'react-native'
import {CustomText} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {Notice} from './Notice'

interface BottomFlashBarProps {
  bottomFlashBar: boolean
  setBottomFlashBar: (visible: boolean) => void
  text: string
}

/** Says why something can't be done now. */
export const BottomFlashBar = ({bottomFlashBar, setBottomFlashBar, text}: BottomFlashBarProps) => (
  <Notice visible={bottomFlashBar} onHide={() => setBottomFlashBar(false)} lasts={5000}>
    <View style={styles.bar}>
      <CustomText color={COLORS.WHITE_COLOR} fontSize={14} lineHeight={20}>
        {text}
      </CustomText>
    </View>
  </Notice>
)

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: THEME_COLORS.DARK_MAIN,
  },
})
