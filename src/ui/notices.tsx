import {useIsFocused} from '@react-navigation/native'
import {type ReactNode, useEffect, useSyncExternalStore} from 'react'
import {AccessibilityInfo, ActivityIndicator, StyleSheet} from 'react-native'
import {observable} from '#/core/observable'
import {afterSecondsInFront} from '#/core/timing'
import {DownloadBrochureIcon} from './DownloadBrochureIcon'
import {OverScreen} from './OverScreen'
import {PressableFade} from './PressableFade'
import {CustomText} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

interface Notice {
  text: string
  color: string
  /** Seconds until it disappears. Without it, the notice stays. */
  lasts?: number
  icon?: ReactNode
  /** Taps pass through instead of closing the notice. */
  isFirm?: boolean
}

interface Place {
  notice?: Notice
  /** Shows while there is no notice. */
  wait?: Notice
  /** The footers of the focused pages. */
  feet: {height: number}[]
}
const place = observable<Place>({feet: []})

/** Shows a success at the foot of the screen (a toast). It stays when the student changes the screen. */
export const showNotice = (text: string, {isFirm}: Pick<Notice, 'isFirm'> = {}) =>
  place.update({
    notice: {text, color: THEME_COLORS.GREEN_3, lasts: 3, icon: <DownloadBrochureIcon />, isFirm},
  })

const SOMETHING = 'Something went wrong'

/** Shows an error in the same place. */
export function showProblem(text = SOMETHING) {
  if (!hush.getState().isOn) place.update({notice: {text, color: THEME_COLORS.DARK_MAIN, lasts: 5}})
}

/** Removes the error after a successful retry. */
export function endProblem(text = SOMETHING) {
  if (place.getState().notice?.text === text) place.update({notice: undefined})
}

/** Shows an error, or removes it if the retry has worked. Does neither without an outcome, as for a stale answer. */
export function showProblemUnless(isDone: boolean | undefined, text?: string) {
  if (isDone) endProblem(text)
  else if (isDone === false) showProblem(text)
}

const hush = observable({isOn: false})
/** Suppresses the pages' errors and sheets while another message explains why the session ends. */
export const hushPages = (isOn: boolean) => hush.update({isOn})
export const useIsHushed = () => useSyncExternalStore(hush.subscribe, hush.getState).isOn

/** Most waits are shorter, and the notice would only flash. */
const QUIET_MS = 400

/** Shows a spinner in the same place if a wait takes longer. Returns the function that ends it. */
export function showWait(text: string) {
  const icon = <ActivityIndicator color={THEME_COLORS.WHITE_COLOR} style={styles.spinner} />
  const wait: Notice = {text, color: THEME_COLORS.PURPLE_MAIN, icon, isFirm: true}
  const timer = setTimeout(() => place.update({wait}), QUIET_MS)
  return () => {
    clearTimeout(timer)
    if (place.getState().wait === wait) place.update({wait: undefined})
  }
}

/** Shows notices above a page's footer while the page has the focus. */
export function useNoticesAbove(height: number) {
  const isInFront = useIsFocused()
  useEffect(() => {
    if (!isInFront) return
    const foot = {height}
    place.update({feet: [...place.getState().feet, foot]})
    return () => place.update({feet: place.getState().feet.filter(other => other !== foot)})
  }, [isInFront, height])
}

/** Renders the notices. Mounted once, beside the navigator. */
export function NoticePlace() {
  const {notice, wait, feet} = useSyncExternalStore(place.subscribe, place.getState)
  const shown = notice ?? wait
  const foot = Math.max(0, ...feet.map(({height}) => height))

  // Drops notices from before the mount.
  useEffect(() => place.update({notice: undefined, wait: undefined}), [])
  useEffect(() => {
    if (!shown) return
    // On phones, screen readers need an explicit announcement.
    AccessibilityInfo.announceForAccessibility(shown.text)
    if (!shown.lasts) return
    return afterSecondsInFront(shown.lasts, () => place.update({notice: undefined}))
  }, [shown])

  return (
    <OverScreen>
      {shown && (
        <PressableFade
          onPress={() => place.update({notice: undefined})}
          accessibilityRole="alert"
          pointerEvents={shown.isFirm ? 'none' : 'auto'}
          style={[styles.card, {marginBottom: foot + 16, backgroundColor: shown.color}]}
        >
          {shown.icon}
          <CustomText style={styles.text}>{shown.text}</CustomText>
        </PressableFade>
      )}
    </OverScreen>
  )
}

const styles = StyleSheet.create({
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    paddingRight: 16,
    borderRadius: 12,
    overflow: 'hidden',
  },
  spinner: {marginStart: 20},
  text: {
    flex: 1,
    marginLeft: 16,
    paddingVertical: 12,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: COLORS.WHITE_COLOR,
  },
})
