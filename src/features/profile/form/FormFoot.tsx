import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {ActionButton} from '#/ui/ActionButton'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {CustomText} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS} from '#/ui/theme'

interface FormFootProps {
  /** A validation error, which disables the button. */
  message?: string | false
  /** Why the last request has failed. */
  problem?: string
  /** Enables the button, once the form has loaded. */
  canSave: boolean
  onSave: () => void
  /** Repeats something other than a save, so it doesn't need a valid form. */
  onRetry?: () => void
  /** Shown before the button. */
  children?: ReactNode
}

/** The button that saves a form, with its error messages. */
export function FormFoot({message, problem, canSave, onSave, onRetry, children}: FormFootProps) {
  const isValid = canSave && !message
  return (
    <View style={styles.foot}>
      {!!message && (
        <CustomText role="alert" style={styles.message}>
          {message}
        </CustomText>
      )}
      {problem && (isValid || onRetry) && <TryAgain message={problem} onPress={onRetry ?? onSave} />}
      <View style={styles.buttons}>
        {children}
        <ActionButton label="Save" isActive={isValid} onClick={onSave} style={styles.button} />
      </View>
    </View>
  )
}

/** The skeleton of a form. */
export const FieldsLoading = () => (
  <Skeletons style={styles.loading}>
    {['1', '2', '3', '4'].map(field => (
      <Skeleton key={field} height={76} />
    ))}
  </Skeletons>
)

const styles = StyleSheet.create({
  foot: {gap: 12},
  message: {fontSize: 13, lineHeight: 20, textAlign: 'center', color: COLORS.COLOR_RED_18},
  buttons: {flexDirection: 'row', gap: 16},
  button: {flex: 1, minHeight: 44},
  loading: {gap: 26},
})
