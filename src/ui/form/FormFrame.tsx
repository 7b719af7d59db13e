import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {isAndroid} from '#/core/flags'
import {useIgnoredSecondTap} from '#/platform/doubleTap'
import {Inert} from '#/platform/Inert'
import {AppBase, type AppBaseProps} from '#/ui/AppBase'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {useInsets} from '#/ui/insets'
import {PageFoot} from '#/ui/PageFoot'
import {THEME_COLORS} from '#/ui/theme'
import {AboveKeyboard} from './AboveKeyboard'
import {FormScroll} from './FormScroll'

interface Props extends Omit<AppBaseProps, 'showTopStatusBar' | 'showBottomStatusBar'> {
  /** Stays at the top of the page. */
  header?: ReactNode
  /** Stays at the foot of the page, above the keyboard: the form's button, and why it didn't work. */
  footer?: ReactNode
  /** Which of several pages the frame shows. Each begins at its top. */
  page?: string
  /** The form is on its way. What would be typed or chosen now wouldn't go with it, so the fields are closed. */
  isBusy?: boolean
  /** Lies over the page meanwhile. Null for a form that shows its progress itself. */
  loader?: ReactNode
  /** For the panel that holds all of this. What it leaves free has the colour of the status bar. */
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

const OVER_ALL = <FullScreenLoading />

/**
 * The frame of every page with something to fill in. Its fields scroll between header and footer, and the keyboard
 * covers neither. A press beside them closes it.
 *
 *   <FormFrame header={<TopBar title="Send feedback" />} footer={<BottomButtons … />}>
 *     <Fields>…</Fields>
 *   </FormFrame>
 */
export function FormFrame({
  header,
  footer,
  page,
  isBusy = false,
  loader = OVER_ALL,
  style,
  contentStyle,
  statusBgColor = THEME_COLORS.WHITE_COLOR,
  children,
  ...screen
}: Props) {
  const insets = useInsets()
  useIgnoredSecondTap(page)

  return (
    <AppBase {...screen} showTopStatusBar statusBgColor={statusBgColor}>
      <AboveKeyboard style={[styles.fill, {backgroundColor: statusBgColor}]}>
        <View style={[styles.fill, styles.panel, style]}>
          {header}
          <FormScroll key={page} style={styles.fill} contentContainerStyle={styles.whole}>
            <Inert when={isBusy} style={[styles.content, contentStyle]}>
              {children}
            </Inert>
          </FormScroll>
          {/* Android's frame keeps clear of the system's bar by itself. */}
          {footer && (
            <PageFoot
              isBehindBar={!isAndroid}
              style={[styles.footer, !isAndroid && {paddingBottom: 16 + insets.bottom}]}
            >
              {footer}
            </PageFoot>
          )}
          {isBusy && loader}
        </View>
      </AboveKeyboard>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  panel: {backgroundColor: THEME_COLORS.WHITE_COLOR},
  whole: {flexGrow: 1},
  content: {flexGrow: 1, padding: 24},
  footer: {
    paddingHorizontal: 24,
    paddingTop: 12,
    paddingBottom: 16,
    // One sees that the page goes on beneath.
    borderTopWidth: 1,
    borderColor: THEME_COLORS.LAVENDER_MIST,
  },
})
