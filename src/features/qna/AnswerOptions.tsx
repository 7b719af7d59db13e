import {useNavigation} from '@react-navigation/native'
import {type ReactNode, useEffect, useRef, useState} from 'react'
import {Animated, Modal, Pressable, StyleSheet, useWindowDimensions, View} from 'react-native'
import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {showAlert} from '#/platform/alert'
import {nativeDriver} from '#/platform/animation'
import {share} from '#/platform/share'
import {message} from '#/store/requests'
import {CloseIcon, InfoIcon, OptionsIcon, ShareIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** The question that an answer belongs to, as far as it can be shared. */
export interface ShownQuestion {
  question_url?: string
  question_title?: string
  status?: string
}

function shareQuestion({question_url: url = '', question_title: title = ''}: ShownQuestion) {
  const text = `🎉 Exciting news! ${title} solution revealed. Dive in & share! 🚀 ${url} Boost knowledge! 🌐 Explore Quillora: ${BREVANT_BASE_URL}/`
  share({title, url, message: text}).catch(error => showAlert(message(error)))
}

/** Shares the question, or reports its answer. */
export function AnswerOptions({answerId, ...question}: ShownQuestion & {answerId: number}) {
  const navigation = useNavigation()
  const [isOpen, setOpen] = useState(false)
  const report = () =>
    navToScreen(navigation, APP_SCREENS.MY_QNA_REPORT, NAV_ACTION.NAVIGATE, {answer_id: answerId})

  return (
    <PopUp isOpen={isOpen} setOpen={setOpen}>
      {leaveFor => (
        <>
          {question.status === 'published' && (
            <Option
              label="Share"
              icon={<ShareIcon size={16} color={COLORS.WHITE_COLOR} />}
              onPress={() => leaveFor(() => shareQuestion(question))}
            />
          )}
          <Option
            label="Report"
            icon={<InfoIcon size={16} color={COLORS.WHITE_COLOR} />}
            onPress={() => leaveFor(report)}
          />
        </>
      )}
    </PopUp>
  )
}

interface PopUpProps {
  isOpen: boolean
  setOpen: (isOpen: boolean) => void
  children: (leaveFor: (next: () => void) => void) => ReactNode
}

/** A button, and the panel that it shows and hides. */
function PopUp({isOpen, setOpen, children}: PopUpProps) {
  const window = useWindowDimensions()
  const button = useRef<View>(null)
  const [place, setPlace] = useState({top: 0, right: 0})
  const [progress] = useState(() => new Animated.Value(0))
  const [isPresent, setPresent] = useState(false)
  const next = useRef<() => void>(undefined)
  if (isOpen && !isPresent) setPresent(true)

  useEffect(() => {
    Animated.timing(progress, {
      toValue: Number(isOpen),
      duration: 500,
      useNativeDriver: nativeDriver,
    }).start(({finished}) => {
      if (finished && !isOpen) setPresent(false)
    })
  }, [isOpen, progress])

  // An iPhone takes the share sheet away together with the window that it was opened from.
  useEffect(() => {
    if (isPresent) return
    next.current?.()
    next.current = undefined
  }, [isPresent])

  const toggle = () =>
    button.current?.measureInWindow((x, y, width, height) => {
      setPlace({top: y + height - 150, right: window.width - (x + width) - 20})
      setOpen(!isOpen)
    })

  const translateX = progress.interpolate({inputRange: [0, 1], outputRange: [40, 0]})
  return (
    <View style={styles.end}>
      <PressableFade
        ref={button}
        onPress={toggle}
        accessibilityLabel="More options"
        accessibilityState={{expanded: isOpen}}
        hitSlop={6}
        style={styles.button}
      >
        {isOpen ? <CloseIcon size={16} /> : <OptionsIcon size={16} />}
      </PressableFade>
      {isPresent && (
        <Modal
          transparent
          visible
          animationType="none"
          statusBarTranslucent
          onRequestClose={() => setOpen(false)}
        >
          <Pressable
            accessibilityLabel="Close the options"
            style={StyleSheet.absoluteFill}
            onPress={() => setOpen(false)}
          />
          <Animated.View
            style={[styles.panel, place, {opacity: progress, transform: [{translateX}]}]}
            pointerEvents={isOpen ? 'auto' : 'none'}
          >
            {children(action => {
              next.current = action
              setOpen(false)
            })}
          </Animated.View>
        </Modal>
      )}
    </View>
  )
}

interface OptionProps {
  label: string
  icon: ReactNode
  onPress: () => void
}

const Option = ({label, icon, onPress}: OptionProps) => (
  <PressableFade onPress={onPress} style={styles.option}>
    {icon}
    <CustomText style={styles.label}>{label}</CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  end: {marginLeft: 'auto'},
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
  option: {flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 16},
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.WHITE_COLOR},
})
