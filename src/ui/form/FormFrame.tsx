import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useIgnoredSecondTap} from '#/platform/doubleTap'
import {Inert} from '#/platform/Inert'
import {AppBase, type AppBaseProps} from '#/ui/AppBase'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {PageFoot} from '#/ui/PageFoot'
import {THEME_COLORS} from '#/ui/theme'
import {AboveKeyboard} from './AboveKeyboard'
import {FormScroll} from './FormScroll'

interface Props extends Omit<AppBaseProps, 'showTopStatusBar' | 'showBottomStatusBar'> {
  /** Fixed at the top of the page. */
  header?: ReactNode
  /** Fixed at the foot of the page, above the keyboard: the submit button and its error. */
  footer?: ReactNode
  /** For forms of several pages: scrolls to the top when it changes. */
  page?: string
  /** The form is being sent. The fields are disabled, since changes wouldn't be sent with it. */
  isBusy?: boolean
  /** Covers the page while `isBusy`. Null for a form that shows its own progress. */
  loader?: ReactNode
  /** For the panel. The area outside it has the status bar's colour. */
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

const OVER_ALL = <FullScreenLoading />

/**
 * The frame of every form. The fields scroll between a fixed header and footer, which stay above the keyboard. A tap
 * beside the fields closes the keyboard.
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
          {footer && <PageFoot style={styles.footer}>{footer}</PageFoot>}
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
    // Shows that the page scrolls behind the footer.
    borderTopWidth: 1,
    borderColor: THEME_COLORS.LAVENDER_MIST,
  },
})
