import {useEffect, useState} from 'react'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {isAndroid} from '#/core/flags'
import {afterSecondsInFront} from '#/core/timing'
import type {ScreenProps} from '#/navigation/routes'
import {PagedDocument} from '#/platform/PagedDocument'
import {AppBase} from '#/ui/AppBase'
import {BackButton} from '#/ui/BackButton'
import {useInsets} from '#/ui/insets'
import {PageLost} from '#/ui/PageLost'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

const MAX_TITLE_LENGTH = 40

/** A book, or any other PDF. */
export function BookReaderViewScreen({route}: ScreenProps<'BookReaderViewScreen'>) {
  const {pdf_url = '', title} = route.params
  const [attempt, setAttempt] = useState(0)

  return (
    <AppBase showTopStatusBar>
      <View style={styles.header}>
        <BackButton />
        <CustomText numberOfLines={1} ellipsizeMode="tail" role="heading" style={styles.title}>
          {title && `${title.slice(0, MAX_TITLE_LENGTH)}..`}
        </CustomText>
      </View>
      <Reader key={`${attempt} ${pdf_url}`} address={pdf_url} onRetry={() => setAttempt(attempt + 1)} />
    </AppBase>
  )
}

/** How many seconds the document may load without any progress. */
const TIMEOUT = 30

function Reader({address, onRetry}: {address: string; onRetry: () => void}) {
  const insets = useInsets()
  const [received, setReceived] = useState({bytes: 0, length: 0})
  const [pages, setPages] = useState(0)
  const [page, setPage] = useState(0)
  const [hasFailed, setFailed] = useState(!address)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timeout restarts with each part that is received
  useEffect(() => {
    if (pages) return
    return afterSecondsInFront(TIMEOUT, () => setFailed(true))
  }, [pages, received])

  const {bytes, length} = received
  if (hasFailed) return <PageLost onRetry={onRetry} />
  return (
    <View style={styles.document}>
      <PagedDocument
        address={address}
        onProgress={(bytes, length) => setReceived({bytes, length})}
        onCount={setPages}
        onPage={setPage}
        onFail={() => setFailed(true)}
      />
      {!pages && (
        <View style={styles.loader} pointerEvents="none">
          <ActivityIndicator color={THEME_COLORS.PURPLE_MAIN} accessibilityLabel="Loading" />
          {length > 0 && <CustomText>{Math.floor((bytes / length) * 100)} %</CustomText>}
        </View>
      )}
      {!!page && !!pages && (
        // The round corner of an iPhone's screen would cut its first digit.
        <CustomText numberOfLines={1} style={[styles.counter, !isAndroid && {bottom: insets.bottom}]}>
          {page}/{pages}
        </CustomText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: actuatedNormalizeHorizontal(16),
    marginTop: actuatedNormalizeVertical(20),
  },
  title: {
    flex: 1,
    marginLeft: actuatedNormalizeHorizontal(12),
    fontSize: actuatedNormalizeVertical(16),
    lineHeight: actuatedNormalizeVertical(24),
    color: THEME_COLORS.DARK_MAIN,
  },
  document: {flex: 1, marginTop: 25},
  loader: {position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', gap: 12},
  counter: {
    position: 'absolute',
    bottom: 0,
    left: 16,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_4,
  },
})
