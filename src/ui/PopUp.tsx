import {type ReactNode, useContext, useEffect, useRef, useState} from 'react'
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {pressedOnce} from '#/platform/doubleTap'
import {useFocusReturn} from '#/platform/focus'
import {useModalQueue} from '#/platform/modalQueue'
import {FullScreenModal, PageInFront} from './FullScreenModal'
import {frameOf} from './frameOf'
import {CloseIcon, OptionsIcon} from './icons'
import {useInsets} from './insets'
import {PressableFade} from './PressableFade'
import {COLORS, THEME_COLORS} from './theme'

interface PopUpProps {
  /** The button's accessible name. */
  label: string
  style?: StyleProp<ViewStyle>
  /** `leaveFor` closes the panel, and calls its argument when it has closed. */
  children: (leaveFor: (next: () => void) => void) => ReactNode
}

/** A round button that opens a small dark menu. */
export function PopUp({label, style, children}: PopUpProps) {
  const window = useWindowDimensions()
  const insets = useInsets()
  const button = useRef<View>(null)
  const [place, setPlace] = useState({top: 0, right: 0})
  const [progress] = useState(() => new Animated.Value(0))
  const [isOpen, setOpen] = useState(false)
  const [isPresent, setPresent] = useState(false)
  const [next, setNext] = useState<() => void>()
  if (isOpen && !isPresent) setPresent(true)
  const isMyTurn = useModalQueue(useContext(PageInFront) && isPresent)
  useFocusReturn(isMyTurn)

  useEffect(() => {
    // Leaving the page interrupts the animation, so it starts again on return.
    if (!isMyTurn) return
    Animated.timing(progress, {toValue: Number(isOpen), duration: 500, useNativeDriver: nativeDriver}).start(
      () => {
        // Also if the animation was interrupted: a menu that stays mounted would block its page.
        if (!isOpen) setPresent(false)
      },
    )
  }, [isOpen, isMyTurn, progress])

  // An iPhone closes the share sheet together with the window that opened it.
  useEffect(() => {
    if (isPresent || !next) return
    next()
    setNext(undefined)
  }, [isPresent, next])

  async function open() {
    const frame = await frameOf(button)
    if (!frame) return
    const {x, y, width, height} = frame
    // Opens downwards if there is no room above the button.
    const top = Math.max(insets.top + 8, y + height - 150)
    setPlace({top, right: window.width - (x + width) - 20})
    setOpen(true)
  }
  const close = () => setOpen(false)
  const leaveFor = (action: () => void) => {
    setNext(() => action)
    close()
  }

  const translateX = progress.interpolate({inputRange: [0, 1], outputRange: [40, 0]})
  return (
    <View style={style}>
      <PressableFade
        ref={button}
        onPress={open}
        accessibilityLabel={label}
        accessibilityState={{expanded: isOpen}}
        hitSlop={6}
        style={styles.button}
      >
        {isOpen ? <CloseIcon size={16} /> : <OptionsIcon size={16} />}
      </PressableFade>
      {isMyTurn && (
        <FullScreenModal isLeaving={!isOpen} onBackPress={close} accessibilityLabel={label}>
          {/* It covers the button too, so that a second press closes the panel. */}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Close"
            style={StyleSheet.absoluteFill}
            onPress={pressedOnce(close)}
          />
          <Animated.View
            style={[
              styles.panel,
              place,
              {opacity: progress, transform: [{translateX}], pointerEvents: isOpen ? 'auto' : 'none'},
            ]}
          >
            {children(leaveFor)}
          </Animated.View>
        </FullScreenModal>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  button: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 17,
    borderColor: THEME_COLORS.DARK_2,
  },
  panel: {
    position: 'absolute',
    minWidth: 128,
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: COLORS.COLOR_WHITE_9,
  },
})
