import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {actuatedNormalizeVertical} from '#/ui/scaling'
import {Text} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {CODE_LENGTH, EMPTY_CELLS} from './otpCells'

interface Props {
  onOtpChange: (code: string) => void
  disabled?: boolean
}

/**
 * Four boxes that show the text of one invisible input, since iPhones fill a code from a message into a single input.
 * The input lies over the boxes, so that a long press offers to paste.
 */
export function OtpInputIOS({onOtpChange, disabled = false}: Props) {
  const [code, setCode] = useState('')
  const [highlighted, setHighlighted] = useState(0)
  const width = useRef(0)
  const lastWhole = useRef('')

  return (
    <View
      onLayout={({nativeEvent}) => {
        width.current = nativeEvent.layout.width
      }}
    >
      <View style={styles.row} aria-hidden>
        {EMPTY_CELLS.map((_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the boxes never change their order
          <View key={index} style={[styles.box, index === highlighted && styles.highlighted]}>
            <Text style={styles.digit}>{code[index]}</Text>
          </View>
        ))}
      </View>
      <TextInput
        value={code}
        onChangeText={message => {
          const typed = message.replace(/\D/g, '')
          // Digits after a complete, wrong code start a new one. With `maxLength`, the input would refuse them.
          const isNew = typed.length > CODE_LENGTH
          const text = (isNew ? typed.replace(lastWhole.current, '') : typed).slice(0, CODE_LENGTH)
          if (text.length === CODE_LENGTH) lastWhole.current = text
          onOtpChange(text)
          setCode(text)
          setHighlighted(text.length)
        }}
        onPressIn={({nativeEvent}) =>
          setHighlighted(Math.floor((nativeEvent.locationX / width.current) * CODE_LENGTH))
        }
        editable={!disabled}
        autoFocus
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        caretHidden
        accessibilityLabel={`Code, ${CODE_LENGTH} digits`}
        style={styles.input}
      />
    </View>
  )
}

const BOX = actuatedNormalizeVertical(60)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between', width: '100%'},
  box: {
    width: BOX,
    height: BOX,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: COLORS.COLOR_LIGHT_GREY_2,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    alignItems: 'center',
    justifyContent: 'center',
  },
  highlighted: {borderColor: COLORS.BLACK_COLOR},
  digit: {fontSize: 24, fontFamily: FONTS.POPPINS_REGULAR, color: THEME_COLORS.DARK_MAIN},
  // Hidden by its colours, not its opacity, since iOS ignores touches on fully transparent views.
  input: {...StyleSheet.absoluteFill, color: COLORS.TRANSPARENT, backgroundColor: COLORS.TRANSPARENT},
})
