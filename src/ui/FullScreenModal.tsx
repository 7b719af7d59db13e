import {useEffect, useEffectEvent} from 'react'
import {Modal, type ModalProps} from 'react-native'
import {onBack} from '#/platform/back'

interface FullScreenModalProps extends Omit<ModalProps, 'onRequestClose'> {
  /** Without it, the back button does nothing while this shows. */
  onBackPress?: () => void
}

/** Lies over everything, the system's bars too. */
export function FullScreenModal({visible = true, onBackPress, ...props}: FullScreenModalProps) {
  // A phone's back button reaches the modal's own window; a browser's reaches whoever listens.
  const back = useEffectEvent(() => {
    onBackPress?.()
    return true
  })
  useEffect(() => {
    if (visible) return onBack(back)
  }, [visible])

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
