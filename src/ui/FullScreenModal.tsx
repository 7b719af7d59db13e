import {useEffect, useEffectEvent} from 'react'
import {Modal, type ModalProps} from 'react-native'
import {onBack} from '#/platform/back'

interface FullScreenModalProps extends Omit<ModalProps, 'onRequestClose'> {
  /** Without it, the back button does nothing while this shows. */
  onBackPress?: () => void
  /** On its way out, the back button belongs to what lies below. */
  isLeaving?: boolean
}

/** Lies over everything, the system's bars too. */
export function FullScreenModal({visible = true, isLeaving, onBackPress, ...props}: FullScreenModalProps) {
  // A phone's back button reaches the modal's own window; a browser's reaches whoever listens.
  const back = useEffectEvent(() => {
    onBackPress?.()
    return true
  })
  const isInFront = visible && !isLeaving
  useEffect(() => {
    if (isInFront) return onBack(back)
  }, [isInFront])

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      visible={visible}
      onRequestClose={onBackPress}
      {...props}
    />
  )
}
