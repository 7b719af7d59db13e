/*
 * Fills a page with a picture, an apology and up to two controls, each present only if its handler
 * is given. It loads nothing itself: the caller does the retry and has to replace this page once
 * there is data.
 */
import {StyleSheet, View} from 'react-native'
import {ActionButton} from './ActionButton'
import {BackNavBar} from './BackNavBar'
import {ErrorImageSomethingWentWrong} from './ErrorImageSomethingWentWrong'
import {Heading1, Heading3} from './Text'
import {COLORS} from './theme'

interface ErrorSomethingWentWrongProps {
  /** For a page that has no header of its own. */
  onBackPress?: () => void
  /** Shows "Try again". */
  onRetry?: () => void
}

/** Replaces a screen whose data failed to load. */
export function ErrorSomethingWentWrong({onBackPress, onRetry}: ErrorSomethingWentWrongProps) {
  return (
    <View style={styles.page}>
      {onBackPress && <BackNavBar onBackPressed={onBackPress} containerStyle={styles.back} />}
      <View style={styles.picture}>
        <ErrorImageSomethingWentWrong />
      </View>
      <View style={styles.texts}>
        <Heading1 text="Something went wrong" />
        <Heading3
          text="This is unexpected! Don't worry we will be back soon!"
          style={styles.message}
          textStyle={styles.centred}
        />
        {onRetry && <ActionButton label="Try again" isActive onClick={onRetry} style={styles.retry} />}
      </View>
    </View>
  )
}

/**
 * The automatic top margins of `picture` and `texts` share the free height equally. If 200 points
 * are left, 100 go above the picture and 100 between it and the texts, which stay 32 above the
 * bottom.
 */
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: COLORS.WHITE_COLOR},
  back: {marginStart: 16, paddingVertical: 8},
  picture: {width: '100%', alignItems: 'center', marginTop: 'auto'},
  texts: {alignItems: 'center', marginTop: 'auto', marginBottom: 32},
  message: {marginTop: 8, marginHorizontal: 24},
  retry: {marginTop: 20, minWidth: 160, minHeight: 44},
  centred: {textAlign: 'center'},
})
