import {type ReactNode, useEffect, useState} from 'react'
import {AccessibilityInfo, StyleSheet} from 'react-native'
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
  lasts: number
  icon?: ReactNode
  /** A tap doesn't take it away, but goes to what lies below. */
  isFirm?: boolean
}

let show: (notice?: Notice) => void = () => {}

/** Says at the foot of the screen that something was done. It stays while the student goes on to another screen. */
export const showNotice = (text: string, {isFirm}: Pick<Notice, 'isFirm'> = {}) =>
  show({text, color: THEME_COLORS.GREEN_3, lasts: 3000, icon: <DownloadBrochureIcon />, isFirm})

/** Says there why something can't be done. */
export function showProblem(text = 'Something went wrong') {
  if (!isHushed) show({text, color: THEME_COLORS.DARK_MAIN, lasts: 5000})
}

let isHushed = false
/** For the time of a greater problem that has been told already: what fails with it stays silent. */
export const hushProblems = (isOn: boolean) => {
  isHushed = isOn
}

let foot = 0
/** For a page whose way on floats over its foot: as long as it shows, notices stand so much higher. */
export function useNoticesAbove(height: number) {
  useEffect(() => {
    foot = height
    return () => {
      foot = 0
    }
  }, [height])
}

/** Where both show. The app has one such place. */
export function NoticePlace() {
  const insets = useInsets()
  const [notice, setNotice] = useState<Notice & {above: number}>()

  useEffect(() => {
    show = notice => setNotice(notice && {...notice, above: foot})
    return () => {
      show = () => {}
    }
  }, [])
  useEffect(() => {
    if (!notice) return
    // Phones don't read it out by themselves.
    AccessibilityInfo.announceForAccessibility(notice.text)
    const timer = setTimeout(() => setNotice(undefined), notice.lasts)
    return () => clearTimeout(timer)
  }, [notice])

  return (
    <OverScreen>
      {notice && (
        <PressableFade
          onPress={() => setNotice(undefined)}
          accessibilityRole="alert"
          pointerEvents={notice.isFirm ? 'none' : 'auto'}
          style={[
            styles.card,
            {marginBottom: insets.bottom + notice.above + 16, backgroundColor: notice.color},
          ]}
        >
          {notice.icon}
          <CustomText style={styles.text}>{notice.text}</CustomText>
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
