import {createContext, useEffect, useEffectEvent} from 'react'
import {Modal, type ModalProps} from 'react-native'
import {onBack} from '#/platform/back'

interface FullScreenModalProps extends Omit<ModalProps, 'onRequestClose'> {
  /** Without it, the back button is ignored while the modal is open. */
  onBackPress?: () => void
  /** While the modal closes, the back button belongs to the page below. */
  isLeaving?: boolean
}

/**
 * Whether the page is in front. Its modals hide while it is covered, for example by a link from outside: otherwise they
 * would lie over the other page.
 */
export const PageInFront = createContext(true)

/** A transparent modal over the whole screen, including the system's bars. */
export function FullScreenModal({visible = true, isLeaving, onBackPress, ...props}: FullScreenModalProps) {
  // On phones, the modal's window gets the back button; in browsers, a listener does.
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
