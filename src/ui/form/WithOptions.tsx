import type {ReactNode} from 'react'
import {ActivityIndicator, StyleSheet} from 'react-native'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'
import {loaded, type Options} from './options'

interface Props<Option> {
  options: Options<Option>
  children: (rows: readonly Option[]) => ReactNode
}

/** Renders the options, or their loader or error. */
export function WithOptions<Option>({options, children}: Props<Option>) {
  const {status, rows, retry} = loaded(options)
  if (status === 'loading') return <OptionsLoading />
  if (status === 'ready') return children(rows ?? [])
  return <OptionsLost onRetry={retry} />
}

export const OptionsLoading = () => (
  <ActivityIndicator accessibilityLabel="Loading" color={THEME_COLORS.PRIMARY} style={styles.place} />
)

export const OptionsLost = ({onRetry}: {onRetry: () => unknown}) => (
  <TryAgain message="We couldn’t load the options." onPress={onRetry} style={styles.place} />
)

const styles = StyleSheet.create({place: {marginVertical: 16}})
