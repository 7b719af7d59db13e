import {useIsFocused} from '@react-navigation/native'
import {type ReactNode, useEffect, useSyncExternalStore} from 'react'
import {AccessibilityInfo, ActivityIndicator, StyleSheet} from 'react-native'
import {observable} from '#/core/observable'
import {DownloadBrochureIcon} from './DownloadBrochureIcon'
import {useInsets} from './insets'
import {OverScreen} from './OverScreen'
import {PressableFade} from './PressableFade'
import {CustomText} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

interface Notice {
  text: string
  color: string
  /** Milliseconds until it goes by itself. */
  lasts?: number
  icon?: ReactNode
  /** A tap doesn't take it away, but goes to what lies below. */
  isFirm?: boolean
}

interface Place {
  notice?: Notice
  /** Shows while there is no notice. */
  wait?: Notice
  /** What the pages in front have at their foot. */
  feet: {height: number}[]
}
const place = observable<Place>({feet: []})

/** Says at the foot of the screen that something was done. It stays while the student goes on to another screen. */
export const showNotice = (text: string, {isFirm}: Pick<Notice, 'isFirm'> = {}) =>
  place.update({
    notice: {text, color: THEME_COLORS.GREEN_3, lasts: 3000, icon: <DownloadBrochureIcon />, isFirm},
  })

/** Says there why something can't be done. */
export function showProblem(text = 'Something went wrong', lasts = 5000) {
  if (!isHushed) place.update({notice: {text, color: THEME_COLORS.DARK_MAIN, lasts}})
}

/** A second try has worked, so the student needn't read any more why the first one didn't. */
export function endProblem(text: string) {
  if (place.getState().notice?.text === text) place.update({notice: undefined})
}

let isHushed = false
/** For the time of a greater problem that has been told already: what fails with it stays silent. */
export const hushProblems = (isOn: boolean) => {
  isHushed = isOn
}

/** Most waits end sooner, and a sign would only flash up. */
const QUIET_MS = 400

/** Says there that a tap was heard, if what it asks for takes a while. The caller ends it. */
export function showWait(text: string) {
  const icon = <ActivityIndicator color={THEME_COLORS.WHITE_COLOR} style={styles.spinner} />
  const wait: Notice = {text, color: THEME_COLORS.PURPLE_MAIN, icon, isFirm: true}
  const timer = setTimeout(() => place.update({wait}), QUIET_MS)
  return () => {
    clearTimeout(timer)
    if (place.getState().wait === wait) place.update({wait: undefined})
  }
}

/** For what stands at the foot of a page: while the page is in front, notices stand above it. */
export function useNoticesAbove(height: number) {
  const isInFront = useIsFocused()
  useEffect(() => {
    if (!isInFront) return
    const foot = {height}
    place.update({feet: [...place.getState().feet, foot]})
    return () => place.update({feet: place.getState().feet.filter(other => other !== foot)})
  }, [isInFront, height])
}

/** Where all of them show. The app has one such place. */
export function NoticePlace() {
  const insets = useInsets()
  const {notice, wait, feet} = useSyncExternalStore(place.subscribe, place.getState)
  const shown = notice ?? wait
  const foot = Math.max(0, ...feet.map(({height}) => height))

  // What was said before there was a place for it is old.
  useEffect(() => place.update({notice: undefined, wait: undefined}), [])
  useEffect(() => {
    if (!shown) return
    // Phones don't read it out by themselves.
    AccessibilityInfo.announceForAccessibility(shown.text)
    if (!shown.lasts) return
    const timer = setTimeout(() => place.update({notice: undefined}), shown.lasts)
    return () => clearTimeout(timer)
  }, [shown])

  return (
    <OverScreen>
      {shown && (
        <PressableFade
          onPress={() => place.update({notice: undefined})}
          accessibilityRole="alert"
          pointerEvents={shown.isFirm ? 'none' : 'auto'}
          style={[styles.card, {marginBottom: insets.bottom + foot + 16, backgroundColor: shown.color}]}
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
