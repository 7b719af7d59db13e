/*
 * Shows a dark Notice for five seconds; both the timeout and a press only clear the flag, which
 * the caller owns.
 */
import {THEME_COLORS} from '#/ui/theme'
import {Notice} from './Notice'

interface BottomFlashBarProps {
  bottomFlashBar: boolean
  setBottomFlashBar: (visible: boolean) => void
  text: string
}

/** Says why something can't be done. */
export const BottomFlashBar = ({bottomFlashBar, setBottomFlashBar, text}: BottomFlashBarProps) => (
  <Notice
    visible={bottomFlashBar}
    text={text}
    onHide={() => setBottomFlashBar(false)}
    lasts={5000}
    style={{backgroundColor: THEME_COLORS.DARK_MAIN}}
  />
)
