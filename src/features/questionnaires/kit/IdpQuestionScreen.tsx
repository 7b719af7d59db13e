import {createContext, type ReactNode, useContext, useEffect, useEffectEvent, useRef} from 'react'
import {type HostInstance, type ScrollView, StyleSheet, View} from 'react-native'
import {FormScroll} from '#/ui/form/FormScroll'
import {CustomText, Heading1, Heading3} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

interface Props {
  heading: string
  subheading?: string
  /** Called when less than two screens are left below the viewport. */
  onNearEnd: () => void
  children: ReactNode
}

const ScrollToLine = createContext((_: HostInstance) => {})

/** The page of a step, which can scroll to an error. */
export function IdpQuestionScreen({heading, subheading, onNearEnd, children}: Props) {
  const page = useRef<ScrollView>(null)

  /** Leaves a third of the page above the error, so that its question is visible. */
  function scrollTo(line: HostInstance) {
    const view = page.current?.getNativeScrollRef()
    if (!view) return
    const {top, height} = view.getBoundingClientRect()
    const y = view.scrollTop + line.getBoundingClientRect().top - top - height / 3
    page.current?.scrollTo({y: Math.max(0, y)})
  }

  function checkEnd() {
    const view = page.current?.getNativeScrollRef()
    if (view && view.scrollHeight - view.scrollTop < 3 * view.clientHeight) onNearEnd()
  }

  return (
    <ScrollToLine value={scrollTo}>
      <FormScroll
        ref={page}
        onScroll={checkEnd}
        scrollEventThrottle={100}
        onContentSizeChange={checkEnd}
        // After a scroll, a choice that is added above the options doesn't move them. They have to be direct children.
        maintainVisibleContentPosition={{minIndexForVisible: 0}}
        contentContainerStyle={styles.page}
      >
        <Heading1 text={heading} />
        {!!subheading && <Heading3 text={subheading} style={styles.subheading} />}
        {children}
      </FormScroll>
    </ScrollToLine>
  )
}

interface RevealedErrorLineProps {
  text: string
  /** Hides the text, but keeps its space, so that the options don't move during a tap. */
  isHidden?: boolean
}

/** An error line that scrolls into view when it mounts. Without a text, it only scrolls there. */
export function RevealedErrorLine({text, isHidden}: RevealedErrorLineProps) {
  const line = useRef<View>(null)
  const scrollTo = useContext(ScrollToLine)
  const onShown = useEffectEvent(() => {
    if (line.current) scrollTo(line.current)
  })
  useEffect(() => onShown(), [])
  return (
    <View ref={line} aria-hidden={isHidden} style={isHidden && styles.over}>
      {!!text && <ErrorLine text={text} />}
    </View>
  )
}

export const ErrorLine = ({text}: {text: string}) => (
  <View style={styles.error}>
    <CustomText role="alert" style={styles.errorText}>
      {text}
    </CustomText>
  </View>
)

const styles = StyleSheet.create({
  // The padding lets the last options scroll clear of the floating button.
  page: {paddingHorizontal: 24, paddingBottom: 150},
  subheading: {marginVertical: 16},
  error: {
    alignSelf: 'flex-start',
    marginTop: 15,
    marginBottom: 20,
    padding: 4,
    borderRadius: 6,
    backgroundColor: 'rgba(236, 25, 25, 0.09)',
  },
  over: {opacity: 0},
  errorText: {fontSize: 12, lineHeight: 18, fontWeight: '700', color: COLORS.COLOR_RED_21},
})
