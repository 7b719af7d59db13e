import {memo, type ReactNode, useContext, useEffect, useState} from 'react'
import {
  Animated,
  type DimensionValue,
  Easing,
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
import {useDrag} from '#/platform/useDrag'
import {FullScreenModal, PageInFront} from './FullScreenModal'
import {AboveKeyboard, BarSpace} from './form/AboveKeyboard'
import {FormScroll} from './form/FormScroll'
import {SearchField, type SearchFieldProps} from './form/SearchField'
import {CloseIcon} from './icons'
import {PressableFade} from './PressableFade'
import {isLowScreen, SCREEN} from './scaling'
import {Text} from './Text'
import {FONTS, THEME_COLORS} from './theme'

/** The accessible name of the dialog: its title, or a label where the content has its own heading. */
type Named = {title: string; label?: string} | {title?: undefined; label: string}

type SheetProps = Named & {
  visible: boolean
  /** Called by a press on the backdrop, a drag down, the back button or the cross. */
  onClose?: () => void
  /** The student can't close it. */
  locked?: boolean
  /** Called by the back button while the sheet is locked. */
  onBackWhileLocked?: () => void
  /** False for sheets that a stray tap must not close. */
  closeOnBackdrop?: boolean
  /** By default the sheet is as high as its content, which scrolls if it is too high. */
  height?: DimensionValue
  /** Adds a search field below the title. */
  search?: SearchFieldProps | false
  /** Fixed below the scrolling body. */
  footer?: ReactNode
  backdropColor?: string
  backdropOpacity?: number
  /** For the panel, such as its corners or its colour. */
  style?: StyleProp<ViewStyle>
  /** For the body, which has no padding of its own. */
  bodyStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function Sheet({
  visible: isOpen,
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
  const visible = useContext(PageInFront) && isOpen
  // The panel's vertical offset. It starts below the screen, until its height was measured.
  const [offset] = useState(() => new Animated.Value(SCREEN.HEIGHT))
  const [panelHeight, setPanelHeight] = useState(0)
  const [present, setPresent] = useState(visible)
  const measured = panelHeight > 0
  if (visible && !present) setPresent(true)
  // Closed before it was measured, so there is nothing to animate.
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
      // Also if the animation was interrupted: a sheet that stays mounted would block the whole app.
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

  // The app may close a sheet during a drag. From then on, the drag must not interrupt the closing animation.
  const drag = useDrag({
    // A tap may slip a few points down.
    isDrag: ({dx, dy}) => visible && dy > 8 && dy > Math.abs(dx),
    onMove: ({dy}) => visible && offset.setValue(Math.max(0, locked ? dy / 4 : dy)),
    onRelease({dy, vy}) {
      if (!visible) return
      settle()
      if (dy > panelHeight / 3 || vy > 0.8) close()
    },
    onCancel: settle,
  })

  if (!isMyTurn) return null

  const Body = height === undefined ? FormScroll : View
  return (
    <FullScreenModal isLeaving={!visible} onBackPress={goBack} accessibilityLabel={label}>
      {/* During the closing animation it ignores touches, so that a double tap doesn't press its buttons twice. */}
      <AboveKeyboard isWholeScreen style={[styles.fill, !visible && styles.closing]}>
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
        {/* Phones would take the panel’s 92 % from the whole screen, not from the part above the keyboard. */}
        <View style={[styles.room, !visible && styles.closing]}>
          <Animated.View
            testID="sheet"
            accessibilityViewIsModal
            tabIndex={-1}
            onLayout={({nativeEvent}) => setPanelHeight(nativeEvent.layout.height)}
            style={[styles.panel, {height, transform: [{translateY: offset}]}, style]}
            {...(locked && drag)}
          >
            {!locked && (
              <View style={styles.head} {...drag}>
                <View style={styles.grip} />
              </View>
            )}
            {title !== undefined && (
              <View style={styles.titleRow} {...drag}>
                <Text
                  style={styles.title}
                  numberOfLines={search && isLowScreen ? 1 : 2}
                  accessibilityRole="header"
                >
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
            <BarSpace isWholeScreen />
          </Animated.View>
        </View>
      </AboveKeyboard>
    </FullScreenModal>
  )
}

/** Keeps the last content while the sheet closes, since it often depends on the state that opened the sheet. */
const Kept = memo(
  ({children}: {while: boolean; children: ReactNode}) => children,
  (_, next) => next.while,
)

/** Prevents a browser from selecting text during a drag, and from its own pull-to-refresh. */
const draggable = {userSelect: 'none', touchAction: 'none'} as const

const styles = StyleSheet.create({
  fill: {flex: 1},
  room: {flex: 1, pointerEvents: 'box-none'},
  closing: {pointerEvents: 'none'},
  shrinking: {flexGrow: 0, flexShrink: 1},
  panel: {
    marginTop: 'auto',
    maxHeight: '92%',
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    // In browsers the panel gets the focus when it opens, but must not show a focus ring.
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
