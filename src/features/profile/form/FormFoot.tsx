import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {ActionButton} from '#/ui/ActionButton'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {CustomText} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS} from '#/ui/theme'

interface FormFootProps {
  /** Why the form can't be saved as it is. */
  message?: string | false
  /** Why it could not be saved just now. */
  problem?: string
  /** Off until it is known what there is to change. */
  isOpen: boolean
  onSave: () => void
  onRetry?: () => void
  /** Stands before the button. */
  children?: ReactNode
}

/** Saves a form, or says why not. */
export const FormFoot = ({message, problem, isOpen, onSave, onRetry = onSave, children}: FormFootProps) => (
  <View style={styles.foot}>
    {!!message && (
      <CustomText role="alert" style={styles.message}>
        {message}
      </CustomText>
    )}
    {problem && <TryAgain message={problem} onPress={onRetry} />}
    <View style={styles.buttons}>
      {children}
      <ActionButton label="Save" isActive={isOpen && !message} onClick={onSave} style={styles.button} />
    </View>
  </View>
)

/** In the place of a form that is still to come. */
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
