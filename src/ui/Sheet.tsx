import {memo, type ReactNode, useEffect, useState} from 'react'
import {
  Animated,
  type DimensionValue,
  Easing,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {pressedOnce} from '#/platform/doubleTap'
import {useFocusReturn} from '#/platform/focus'
import {ModalContent, useModalQueue} from '#/platform/modalQueue'
import {OutsideLists} from '#/platform/OutsideLists'
import {FullScreenModal} from './FullScreenModal'
import {AboveKeyboard} from './form/AboveKeyboard'
import {FormScroll} from './form/FormScroll'
import {SearchField, type SearchFieldProps} from './form/SearchField'
import {CloseIcon} from './icons'
import {useInsets} from './insets'
import {PressableFade} from './PressableFade'
import {SCREEN} from './scaling'
import {Text} from './Text'
import {FONTS, THEME_COLORS} from './theme'

/** A screen reader says the title when the sheet opens, or a name where the content brings its own heading. */
type Named = {title: string; label?: string} | {title?: undefined; label: string}

type SheetProps = Named & {
  visible: boolean
  /** The user wants it gone: a press beside it, a drag down, the back button, the cross. */
  onClose?: () => void
  /** Only the app takes it away again. */
  locked?: boolean
  /** What the back button does to it while it is locked. */
  onBackWhileLocked?: () => void
  /** Off for sheets that a stray tap must not lose. */
  closeOnBackdrop?: boolean
  /** Without it the sheet is as high as its content, which scrolls when the screen ends. */
  height?: DimensionValue
  /** A search field below the title. */
  search?: SearchFieldProps | false
  /** Stays in place below the body. */
  footer?: ReactNode
  backdropColor?: string
  backdropOpacity?: number
  /** For the panel, for instance its corners or colour. */
  style?: StyleProp<ViewStyle>
  /** For the body, which has no padding of its own. */
  bodyStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function Sheet({
  visible,
  onClose,
  locked = false,
  onBackWhileLocked,
  closeOnBackdrop = true,
  height,
  title,
  label = title,
  search,
  footer,
  backdropColor = THEME_COLORS.MODAL_BACKDROP_COLOR,
  backdropOpacity = 0.5,
  style,
  bodyStyle,
  children,
}: SheetProps) {
  const insets = useInsets()
  // How far the panel is below its place. Its height is known once it was laid out, out of sight.
  const [offset] = useState(() => new Animated.Value(SCREEN.HEIGHT))
  const [panelHeight, setPanelHeight] = useState(0)
  const [present, setPresent] = useState(visible)
  const measured = panelHeight > 0
  if (visible && !present) setPresent(true)
  // Taken back before it was ever seen.
  if (!visible && present && !measured) setPresent(false)
  const isMyTurn = useModalQueue(present)
  useFocusReturn(isMyTurn)

  useEffect(() => {
    if (!measured) return
    if (visible) {
      Animated.timing(offset, {
        toValue: 0,
        duration: 280,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: nativeDriver,
      }).start()
      return
    }
    let isLeaving = true
    Animated.timing(offset, {
      toValue: SCREEN.HEIGHT,
      duration: 220,
      easing: Easing.in(Easing.quad),
      useNativeDriver: nativeDriver,
    }).start(() => {
      // Even if something has interrupted the animation: a sheet that stayed would block the whole app.
      if (!isLeaving) return
      setPresent(false)
      setPanelHeight(0)
    })
    return () => {
      isLeaving = false
    }
  }, [visible, measured, offset])

  const close = () => {
    if (!locked) onClose?.()
  }
  const goBack = () => {
    if (locked) onBackWhileLocked?.()
    else onClose?.()
  }

  const settle = () => {
    if (visible) Animated.spring(offset, {toValue: 0, bounciness: 4, useNativeDriver: nativeDriver}).start()
  }

  // The app may close a sheet while a finger holds it: from then on, only the closing animation moves it.
  const drag = PanResponder.create({
    onMoveShouldSetPanResponder: (_, {dx, dy}) => visible && dy > 4 && dy > Math.abs(dx),
    onPanResponderMove: (_, {dy}) => visible && offset.setValue(Math.max(0, locked ? dy / 4 : dy)),
    onPanResponderRelease: (_, {dy, vy}) => {
      if (!visible) return
      settle()
      if (dy > panelHeight / 3 || vy > 0.8) close()
    },
    onPanResponderTerminate: settle,
  })

  if (!isMyTurn) return null

  const Body = height === undefined ? FormScroll : View
  return (
    <FullScreenModal isLeaving={!visible} onBackPress={goBack} accessibilityLabel={label}>
      {/* On its way out it takes no second press of the button that closed it. */}
      <AboveKeyboard isWholeScreen style={[styles.fill, {pointerEvents: visible ? 'auto' : 'none'}]}>
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            {
              backgroundColor: backdropColor,
              opacity: offset.interpolate({
                inputRange: [0, panelHeight || SCREEN.HEIGHT],
                outputRange: [backdropOpacity, 0],
                extrapolate: 'clamp',
              }),
            },
          ]}
        />
        {/* Not a button: keyboards and screen readers have the cross and the back button. */}
        <View
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => true}
          onResponderRelease={closeOnBackdrop ? pressedOnce(close) : undefined}
        />
        <Animated.View
          testID="sheet"
          accessibilityViewIsModal
          tabIndex={-1}
          onLayout={({nativeEvent}) => setPanelHeight(nativeEvent.layout.height)}
          style={[
            styles.panel,
            {height, paddingBottom: insets.bottom, transform: [{translateY: offset}]},
            style,
          ]}
          {...(locked && drag.panHandlers)}
        >
          {!locked && (
            <View style={styles.head} {...drag.panHandlers}>
              <View style={styles.grip} />
            </View>
          )}
          {title !== undefined && (
            <View style={styles.titleRow} {...drag.panHandlers}>
              <Text style={styles.title} numberOfLines={2} accessibilityRole="header">
                {title}
              </Text>
              {!locked && (
                <PressableFade onPress={close} accessibilityLabel="Close" hitSlop={12}>
                  <CloseIcon />
                </PressableFade>
              )}
            </View>
          )}
          {search && (
            <View style={styles.search}>
              <SearchField {...search} />
            </View>
          )}
          <Body
            style={[height === undefined ? styles.shrinking : styles.fill, bodyStyle]}
            keyboardShouldPersistTaps="handled"
          >
            <ModalContent>
              <OutsideLists>
                <Kept while={!visible}>{children}</Kept>
              </OutsideLists>
            </ModalContent>
          </Body>
          <Kept while={!visible}>{footer}</Kept>
        </Animated.View>
      </AboveKeyboard>
    </FullScreenModal>
  )
}

/** What a sheet shows often goes with the state that opened it: keep the last picture until it is out of sight. */
const Kept = memo(
  ({children}: {while: boolean; children: ReactNode}) => children,
  (_, next) => next.while,
)

/** Else a browser would select the texts that a mouse drags, and take a finger's way down for its own "reload". */
const draggable = {userSelect: 'none', touchAction: 'none'} as const

const styles = StyleSheet.create({
  fill: {flex: 1},
  shrinking: {flexGrow: 0, flexShrink: 1},
  panel: {
    marginTop: 'auto',
    maxHeight: '92%',
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    // In a browser the panel takes the focus when it opens; it isn't a control that should show it.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  head: {...draggable, alignItems: 'center', paddingTop: 10, paddingBottom: 8},
  grip: {width: 40, height: 4, borderRadius: 2, backgroundColor: THEME_COLORS.PURPLE_2},
  titleRow: {
    ...draggable,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 24,
    paddingTop: 4,
    paddingBottom: 12,
  },
  search: {paddingHorizontal: 24, paddingBottom: 12},
  title: {
    flex: 1,
    fontSize: 18,
    lineHeight: 26,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
})
